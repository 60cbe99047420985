/*
 * Names the cache entries for media and for the public pages, with a separate family for each way
 * of listing folders, files and documents.
 */
import { keyFamily, type KeyFilters } from './keyFamily';

/**
 * `assetsInFolder` and `assetsInAnyFolder` share a family on purpose of reach:
 * `assetsInAnyFolder()` is the prefix of ['media-assets-folder', 7] and of every other folder's
 * key. Files in no folder need `assetsInNoFolder()` as well.
 */
export const media = {
  foldersByPlayer: keyFamily<[playerId: number]>('media-folders-player'),
  foldersByActivity: keyFamily<[scheduleId: number]>('media-folders-activity'),
  foldersByClub: keyFamily('media-folders-club'),
  foldersChildren: keyFamily<[folderId: number]>('media-folders-children'),
  clubLibrary: keyFamily('media-club-library'),
  publicFeed: keyFamily('media-public-feed'),
  publicLocked: keyFamily('media-public-locked'),
  assetsInFolder: keyFamily<[folderId: number]>('media-assets-folder'),
  assetsInAnyFolder: keyFamily('media-assets-folder'),
  assetsInNoFolder: keyFamily('media-assets-none'),
  documentsByPlayer: keyFamily<[playerId: number]>('media-documents-player'),
  playerSessionsMedia: keyFamily<[playerId: number | null]>('media-player-sessions'),
  playerSessionMedia: keyFamily<[playerId: number, sessionId: number]>('media-player-session'),
};

export const publicView = {
  activities: keyFamily('public-activities'),
  activity: keyFamily<[activityId: number]>('public-activity'),
  sessions: keyFamily<[filters: KeyFilters]>('public-sessions'),
  pages: keyFamily('public-pages'),
  page: keyFamily<[slug: string]>('public-page'),
};
