/*
 * Manages the media library: a tree of folders, the assets filed in them and their publication.
 * The routes for admins and coaches pass through requireManager, asked about the folder being
 * changed or the one that holds the asset. The publication routes are registered on `api` itself
 * instead. An asset whose published_at is null is a draft, and publishing means giving it a time.
 */
import type { Api, Call } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Fields } from '../../core/fields';
import {
  ASSET_DEFAULTS,
  type AssetRow,
  FOLDER_DEFAULTS,
  type FolderRow,
  videoOf,
} from '../../data/media';
import { assetsIn, requireManager, treeOf } from '../../rules/media';

const MOST_BYTES = 10 * 1024 * 1024;

/**
 * A video link makes one asset and wins over files, which are then not read. Otherwise each file
 * becomes an asset: a photo if there is no doc_type, or else a document, with the same type for
 * the whole upload.
 */
function contentsOf(body: Fields): (Partial<AssetRow> & Pick<AssetRow, 'type'>)[] {
  if (body.has('video_url')) {
    const texts = { title: body.optionalText('title'), caption: body.optionalText('caption') };
    return [{ ...videoOf(body.text('video_url')), ...texts }];
  }
  const files = body.files('files[]');
  // All sizes are checked before any asset is built, so one file over 10,485,760 bytes refuses the
  // whole upload.
  if (files.some((file) => file.read().length > MOST_BYTES)) {
    throw new Refusal(413, 'El fitxer és massa gran.');
  }
  if (!body.has('doc_type')) return files.map((file) => ({ type: 'photo', file }));
  const doc_type = body.oneOf('doc_type', ['diploma', 'certificate', 'report']);
  return files.map((file) => ({ type: 'document', file, doc_type }));
}

function managedFolder({ db, user }: Call, folderId: number): FolderRow {
  const folder = db.folders.get(folderId);
  requireManager(db, user, folder);
  return folder;
}

/**
 * An asset has no manager of its own: its folder decides. The id is returned only after that
 * check, so callers can use the call directly as the argument of their write.
 */
function managedAssetId(call: Call): number {
  const { id, folder_id } = call.db.assets.get(call.id());
  managedFolder(call, folder_id);
  return id;
}

export function adminMediaRoutes(api: Api) {
  const staff = api.as('admin', 'coach');

  staff.post('/admin/folders', ({ db, user, body }) => {
    // A subfolder takes its scope from the parent, and its target too when the parent has one. The
    // scope in the body is read only for a folder at the top.
    const parent = db.folders.find(body.optionalInt('parentId'));
    const folder = {
      ...FOLDER_DEFAULTS,
      name: body.text('name'),
      parent_id: parent?.id ?? null,
      scope: parent?.scope ?? body.oneOf('scope', ['player', 'activity', 'club']),
      target_id: parent?.target_id ?? body.optionalInt('targetId'),
    };
    // The check runs on the folder as it would be stored, before it is inserted.
    requireManager(db, user, folder);
    db.folders.insert(folder);
  });

  staff.patch('/admin/folders/:id', (call) => {
    const { db, id, body } = call;
    // managedFolder is evaluated before the update runs, so a refusal leaves the row unchanged.
    // Only the name and access level are picked; parent, scope and target stay fixed.
    db.folders.update(managedFolder(call, id()).id, body.pick<FolderRow>(['name', 'access_level']));
  });

  staff.delete('/admin/folders/:id', (call) => {
    const { db, id } = call;
    for (const folder of treeOf(db, managedFolder(call, id()))) {
      // Assets go before their folder, so none is left in a folder that is gone.
      db.assets.removeWhere({ folder_id: folder.id });
      db.folders.remove(folder.id);
    }
  });

  api.post('/admin/folders/:id/publicar', ({ db, id }) => {
    const inside = assetsIn(db, treeOf(db, db.folders.get(id())));
    // Assets already published are left out and keep their first time. The filtered list is a
    // separate array, so its length still gives the number just published after the dates are set.
    const drafts = inside.filter((asset) => asset.published_at === null);
    for (const draft of drafts) draft.published_at = db.clock.timestamp();
    return { data: { published: drafts.length } };
  });

  staff.post('/admin/folders/:id/assets', (call) => {
    const { db, id, body } = call;
    const folder = managedFolder(call, id());
    const now = db.clock.timestamp();
    // These values are shared by all the assets of one upload. The material date is parsed as a
    // date only when some text was sent; otherwise the empty value goes through.
    const filing = {
      folder_id: folder.id,
      material_date: body.optionalText('material_date') && body.date('material_date'),
      created_at: now,
      // Only the club's library has drafts.
      published_at: folder.scope === 'club' ? null : now,
    };
    for (const content of contentsOf(body)) {
      // Later spreads win: the upload's values replace the defaults, and what contentsOf read
      // replaces both.
      db.assets.insert({ ...ASSET_DEFAULTS, ...filing, ...content });
    }
  });

  staff.patch('/admin/assets/:id', (call) => {
    call.db.assets.update(managedAssetId(call), call.body.pick<AssetRow>(['title', 'caption']));
  });

  api.patch('/admin/assets/:id/publicacio', ({ db, id, body }) => {
    const asset = db.assets.update(id(), body.pick<AssetRow>(['access_level']));
    // Without `published` only the access level can change. When it is sent, true stamps the
    // current time and false turns the asset back into a draft.
    if (!body.has('published')) return;
    asset.published_at = body.flag('published') ? db.clock.timestamp() : null;
  });

  staff.delete('/admin/assets/:id', (call) => call.db.assets.remove(managedAssetId(call)));
}
