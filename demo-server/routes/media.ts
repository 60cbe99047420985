/*
 * Serves folders, files and player galleries to members, and a library feed to the public. Folder
 * listings share one helper and differ in the filter they pass and the access check behind it.
 * Galleries count or list a player's material by session. The feed routes rest on libraryFor, to
 * which the public ones pass null as the user.
 */
import type { LockedMediaSummary, PlayerMediaSummary } from '@/api-client';

import type { Api, Call } from '../core/api';
import { orNotFound } from '../core/errors';
import { fileResponse } from '../core/files';
import type { FolderRow } from '../data/media';
import { visiblePlayer } from '../rules/access';
import {
  assetsIn,
  libraryFor,
  publishedLibrary,
  readableFolder,
  sessionMaterial,
  topFolderOf,
} from '../rules/media';
import { activityOf } from '../rules/sessions';
import { assetView, countsOf, folderView, postView } from '../views/media';

function folders({ db, user }: Call, match: Partial<FolderRow>) {
  // match is spread last, so the children route can replace the null parent_id; the other callers
  // list top folders only.
  const rows = db.folders.where({ parent_id: null, ...match });
  return { data: rows.map((folder) => folderView(db, user, folder)) };
}

function browsingRoutes(api: Api) {
  api.as('admin').get('/club/folders', (call) => folders(call, { scope: 'club' }));

  api
    .as('admin', 'coach')
    .get('/activities/:id/folders', (call) =>
      folders(call, { scope: 'activity', target_id: call.id() }),
    );

  api.get('/players/:id/folders', (call) =>
    folders(call, { scope: 'player', target_id: visiblePlayer(call.db, call.user, call.id()).id }),
  );

  api.get('/folders/:id/children', (call) =>
    folders(call, { parent_id: readableFolder(call.db, call.user, call.id()).id }),
  );

  api.get('/folders/:id/assets', ({ db, user, id }) => ({
    data: assetsIn(db, [readableFolder(db, user, id())]).map(assetView),
  }));

  api.get('/assets/:id/file', ({ db, user, id }) => {
    const asset = db.assets.get(id());
    // An asset in the user's library needs no folder right. For others the call to readableFolder
    // is the check, and its result is not used. includes compares by reference, so libraryFor must
    // return the same row objects as the table.
    if (!libraryFor(db, user).includes(asset)) readableFolder(db, user, asset.folder_id);
    return fileResponse(orNotFound(asset.file));
  });
}

function playerGalleryRoutes(api: Api) {
  api.get('/players/:id/sessions-media', ({ db, user, id }): { data: PlayerMediaSummary } => {
    const player = visiblePlayer(db, user, id());
    // This filter has no parent_id, so subfolders count too if they carry the same scope and
    // target.
    const own = db.folders.where({ scope: 'player', target_id: player.id });
    const sessions = db.sessions.all().flatMap((session) => {
      const { id: session_id, session_date } = session;
      const material = sessionMaterial(db, player.id, session_id);
      // flatMap drops the empty array, so a session without material does not appear.
      if (material.length === 0) return [];
      const activity_name = activityOf(db, session).name;
      return [{ session_id, session_date, activity_name, ...countsOf(material) }];
    });
    // Newest first, as long as the dates sort as text, as year-month-day strings do.
    sessions.sort((a, b) => b.session_date.localeCompare(a.session_date));
    return { data: { individual: countsOf(assetsIn(db, own)), sessions } };
  });

  api.get('/players/:id/sessions/:sessionId/media', ({ db, user, id }) => ({
    data: sessionMaterial(db, visiblePlayer(db, user, id()).id, id('sessionId')).map(assetView),
  }));
}

function feedRoutes(api: Api) {
  api.get('/club/library', ({ db, user }) => ({ data: libraryFor(db, user).map(assetView) }));

  api.get('/public/library/feed', ({ db }) => ({ data: libraryFor(db, null).map(postView) }));

  api.get('/public/library/locked', ({ db }): { data: LockedMediaSummary } => {
    const open = libraryFor(db, null);
    const closed = publishedLibrary(db).filter((asset) => !open.includes(asset));
    const { photos: photo, videos: video, documents: document } = countsOf(closed);
    // The Set keeps one name for many assets: three locked assets under two top folders with
    // different names give total 3 and two folders.
    const names = new Set(closed.map((asset) => topFolderOf(db, asset.folder_id).name));
    const named = [...names].map((name) => ({ name }));
    return { data: { total: closed.length, photo, video, document, folders: named } };
  });
}

export function mediaRoutes(api: Api) {
  browsingRoutes(api);
  playerGalleryRoutes(api);
  feedRoutes(api);
}
