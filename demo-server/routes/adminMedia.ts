/*
 * Manages media folders and the photos, documents and videos in them. An upload passes through
 * contentsOf, which turns the body into partial asset rows, and the route then adds the folder,
 * dates and defaults to each. The publication date decides what is a draft: null means not yet
 * published. Filing routes are registered for admins and coaches through api.as, while the two
 * publishing routes use api directly.
 */
import type { Api } from '../core/api';
import { Refusal } from '../core/errors';
import type { Fields } from '../core/fields';
import {
  ASSET_DEFAULTS,
  type AssetRow,
  FOLDER_DEFAULTS,
  type FolderRow,
  videoOf,
} from '../data/media';
import { assetsIn, treeOf } from '../rules/media';

/**
 * The largest size accepted for one file, 10,485,760 bytes; a file of exactly that length passes.
 */
const MOST_BYTES = 10 * 1024 * 1024;

/**
 * Gives one row per file, or a single row for a video link. The link is tested first, so files
 * sent along with it are not read.
 */
function contentsOf(body: Fields): (Partial<AssetRow> & Pick<AssetRow, 'type'>)[] {
  if (body.has('video_url')) {
    const texts = { title: body.optionalText('title'), caption: body.optionalText('caption') };
    return [{ ...videoOf(body.text('video_url')), ...texts }];
  }
  const files = body.files('files[]');
  // One file over the limit refuses the whole upload. The caller runs this before its first
  // insert, so no part of the batch is stored.
  if (files.some((file) => file.read().length > MOST_BYTES)) {
    throw new Refusal(413, 'El fitxer és massa gran.');
  }
  // Without a doc_type the files count as photos; with one, they all become documents of that same
  // type.
  if (!body.has('doc_type')) return files.map((file) => ({ type: 'photo', file }));
  const doc_type = body.oneOf('doc_type', ['diploma', 'certificate', 'report']);
  return files.map((file) => ({ type: 'document', file, doc_type }));
}

export function adminMediaRoutes(api: Api) {
  const staff = api.as('admin', 'coach');

  staff.post('/admin/folders', ({ db, body }) => {
    // A subfolder takes scope and target from its parent, and the body's values are read only
    // where the parent gives none. This keeps a branch of the tree under one scope.
    const parent = db.folders.find(body.optionalInt('parentId'));
    db.folders.insert({
      ...FOLDER_DEFAULTS,
      name: body.text('name'),
      parent_id: parent?.id ?? null,
      scope: parent?.scope ?? body.oneOf('scope', ['player', 'activity', 'club']),
      target_id: parent?.target_id ?? body.optionalInt('targetId'),
    });
  });

  staff.patch('/admin/folders/:id', ({ db, id, body }) => {
    db.folders.update(id(), body.pick<FolderRow>(['name', 'access_level']));
  });

  staff.delete('/admin/folders/:id', ({ db, id }) => {
    // Deleting a folder works through the tree that treeOf gives, and clears each folder's assets
    // before the folder, so none is left pointing at a removed id.
    for (const folder of treeOf(db, db.folders.get(id()))) {
      db.assets.removeWhere({ folder_id: folder.id });
      db.folders.remove(folder.id);
    }
  });

  api.post('/admin/folders/:id/publicar', ({ db, id }) => {
    const inside = assetsIn(db, treeOf(db, db.folders.get(id())));
    // Assets that are already out are skipped, so they keep their first publication date and are
    // not counted in published.
    const drafts = inside.filter((asset) => asset.published_at === null);
    for (const draft of drafts) draft.published_at = db.clock.timestamp();
    return { data: { published: drafts.length } };
  });

  staff.post('/admin/folders/:id/assets', ({ db, id, body }) => {
    const folder = db.folders.get(id());
    const now = db.clock.timestamp();
    // Shared by all items of one upload, so they carry the same creation time. An absent
    // material_date stops at the && and stays empty instead of being parsed as a date.
    const filing = {
      folder_id: folder.id,
      material_date: body.optionalText('material_date') && body.date('material_date'),
      created_at: now,
      // Only the club's library has drafts.
      published_at: folder.scope === 'club' ? null : now,
    };
    for (const content of contentsOf(body)) {
      // Later spreads win: the filing overrides the defaults, and the content overrides both.
      db.assets.insert({ ...ASSET_DEFAULTS, ...filing, ...content });
    }
  });

  staff.patch('/admin/assets/:id', ({ db, id, body }) => {
    db.assets.update(id(), body.pick<AssetRow>(['title', 'caption']));
  });

  api.patch('/admin/assets/:id/publicacio', ({ db, id, body }) => {
    const asset = db.assets.update(id(), body.pick<AssetRow>(['access_level']));
    // Leaving published out changes the access level alone. Sending true stamps the present time,
    // even on an asset that was published before, and false makes it a draft again.
    if (!body.has('published')) return;
    asset.published_at = body.flag('published') ? db.clock.timestamp() : null;
  });

  staff.delete('/admin/assets/:id', ({ db, id }) => db.assets.remove(id()));
}
