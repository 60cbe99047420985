/*
 * Builds the query options for media folders, their assets, a player's session media and the
 * public library. A folder tree starts from a player, a group or the club, goes down through
 * `subfoldersQuery`, and shows its files through `folderAssetsQuery`. Those that accept a null id
 * use `skipToken`, which keeps the query disabled and pending until an id arrives.
 */
import { queryOptions, skipToken } from '@tanstack/react-query';

import { assetsApi, foldersApi, type MediaAsset, publicLibraryApi, queryKeys } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

const { media } = queryKeys;

export const playerFoldersQuery = (playerId: number) =>
  listQuery(media.foldersByPlayer(playerId), () => foldersApi.byPlayer(playerId));

export const groupFoldersQuery = (scheduleId: number) =>
  listQuery(media.foldersByActivity(scheduleId), () => foldersApi.byActivity(scheduleId));

/**
 * The request takes no argument, so one entry serves the whole club.
 */
export const clubFoldersQuery = () => listQuery(media.foldersByClub(), foldersApi.byClub);

export const subfoldersQuery = (folderId: number) =>
  listQuery(media.foldersChildren(folderId), () => foldersApi.children(folderId));

/** At the top of a tree no folder is open, and nothing is requested. */
export const folderAssetsQuery = (folderId: number | null) =>
  folderId === null
    ? queryOptions<MediaAsset[]>({ queryKey: media.assetsInNoFolder(), queryFn: skipToken })
    : listQuery(media.assetsInFolder(folderId), () => assetsApi.inFolder(folderId));

export const clubLibraryQuery = () => listQuery(media.clubLibrary(), foldersApi.clubLibrary);

/** Without a child nothing is requested. */
export const playerMediaSummaryQuery = (playerId: number | null) =>
  queryOptions({
    queryKey: media.playerSessionsMedia(playerId),
    queryFn:
      playerId === null ? skipToken : () => recordOf(assetsApi.playerSessionsMedia(playerId)),
  });

/**
 * Both ids are in the key, because the answer is one player's part of a session.
 */
export const playerSessionMediaQuery = (playerId: number, sessionId: number) =>
  listQuery(media.playerSessionMedia(playerId, sessionId), () =>
    assetsApi.playerSessionMedia(playerId, sessionId),
  );

export const publicFeedQuery = () => listQuery(media.publicFeed(), publicLibraryApi.feed);

export const lockedMediaQuery = () =>
  queryOptions({
    queryKey: media.publicLocked(),
    // Null here means that the answer came without a record, not that the load failed.
    queryFn: () => recordOf(publicLibraryApi.locked()),
  });
