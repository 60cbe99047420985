/*
 * Decides who may see, open and manage media folders and the assets in them. The library starts
 * from published club assets and filters them by access level. A single folder is judged by
 * `manages` first and by family ties second. Refused folder access throws `forbidden()`, whereas
 * the library and the session material just come back shorter or empty.
 */
import type { MediaAccessLevel } from '@/api-client';

import { forbidden } from '../core/errors';
import type { AssetRow, FolderRow } from '../data/media';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { PLAN } from '../ids';
import { childrenOf, hasRole, isGuardianOf, isStaffOf } from './access';
import { groupsOf } from './groups';
import { rosterOf } from './sessions';

/**
 * One child with an active club plan is enough for the whole family. A subscription in 'trialing'
 * does not count, as the status must be 'active'.
 */
function hasMemberRights(db: Db, user: UserRow): boolean {
  return (
    hasRole(user, 'admin', 'coach') ||
    childrenOf(db, user).some(({ id }) =>
      db.subscriptions.has({ player_id: id, plan_id: PLAN.club, status: 'active' }),
    )
  );
}

export function isLocked(db: Db, user: UserRow, folder: FolderRow): boolean {
  return folder.members_only && !hasMemberRights(db, user);
}

/** The folder and all those inside it. */
export function treeOf(db: Db, folder: FolderRow): FolderRow[] {
  const children = db.folders.where({ parent_id: folder.id });
  return [folder, ...children.flatMap((child) => treeOf(db, child))];
}

/**
 * Looks directly inside the given folders, without descending; pass the result of `treeOf` to
 * include subfolders.
 */
export function assetsIn(db: Db, folders: FolderRow[]): AssetRow[] {
  return folders.flatMap(({ id }) => db.assets.where({ folder_id: id }));
}

/**
 * Climbs `parent_id` until it is null, so the chain of parents must not loop.
 */
export function topFolderOf(db: Db, folderId: number): FolderRow {
  const folder = db.folders.get(folderId);
  return folder.parent_id === null ? folder : topFolderOf(db, folder.parent_id);
}

/**
 * The asset's own level wins, then that of its top folder, then 'club'. Levels set on folders in
 * between are not consulted.
 */
function levelOf(db: Db, asset: AssetRow): MediaAccessLevel {
  return asset.access_level ?? topFolderOf(db, asset.folder_id).access_level ?? 'club';
}

/** What the club has published, newest first. */
export function publishedLibrary(db: Db): AssetRow[] {
  return assetsIn(db, db.folders.where({ scope: 'club' }))
    .filter((asset) => asset.published_at !== null)
    .sort((a, b) => b.created_at.localeCompare(a.created_at));
}

/** Null stands for a visitor. */
export function libraryFor(db: Db, user: UserRow | null): AssetRow[] {
  return publishedLibrary(db).filter((asset) => {
    const level = levelOf(db, asset);
    if (!user) return level === 'public';
    // Signed-in users see every level but 'club', which needs member rights.
    return level !== 'club' || hasMemberRights(db, user);
  });
}

type Shelf = Pick<FolderRow, 'scope' | 'target_id'>;

/** A coach keeps any group's folders and their own players', but not the club's library. */
function manages(db: Db, user: UserRow, { scope, target_id }: Shelf): boolean {
  if (hasRole(user, 'admin')) return true;
  if (scope === 'club' || !hasRole(user, 'coach')) return false;
  return scope === 'activity' || isStaffOf(db, user, target_id ?? 0);
}

/**
 * Takes just the scope and target, so a folder can be checked before it is stored.
 */
export function requireManager(db: Db, user: UserRow, shelf: Shelf): void {
  if (!manages(db, user, shelf)) throw forbidden();
}

/** Staff open the folders they keep; a family, those of its children and of their groups. */
export function readableFolder(db: Db, user: UserRow, folderId: number): FolderRow {
  const folder = db.folders.get(folderId);
  if (manages(db, user, folder)) return folder;
  const { scope, target_id } = folder;
  // Outside the 'player' scope the target is compared with group ids, so a folder with a null
  // target belongs to no family.
  const isOwn =
    scope === 'player'
      ? isGuardianOf(db, user, target_id ?? 0)
      : childrenOf(db, user).some((child) =>
          groupsOf(db, child.id).some(({ id }) => id === target_id),
        );
  // The lock applies even to a family's own folder. Managers have returned above and do not meet
  // it.
  if (!isOwn || isLocked(db, user, folder)) throw forbidden();
  return folder;
}

/** A session's material is what its group's folders hold with that day's date. */
export function sessionMaterial(db: Db, playerId: number, sessionId: number): AssetRow[] {
  const session = db.sessions.get(sessionId);
  const folders = db.folders.where({ scope: 'activity', target_id: session.schedule_id });
  const assets = assetsIn(db, folders).filter((row) => row.material_date === session.session_date);
  // A child who is not expected at the session gets an empty list, not an error. Testing the
  // length first spares building the roster when there is no material.
  return assets.length > 0 && rosterOf(db, session).includes(playerId) ? assets : [];
}
