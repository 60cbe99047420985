/*
 * Builds the query options for player lists, the player record and what hangs from it: guardians,
 * custom fields, health and timeline. The record is cached under three keys that share one
 * request, so that screens can be refreshed apart. A write has to invalidate each copy that should
 * change.
 */
import { queryOptions, type QueryKey } from '@tanstack/react-query';

import { guardiansApi, playerGuardiansApi, playersApi, queryKeys } from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

/**
 * Shared by the staff list and the coach list, which differ only in their key.
 */
const activePlayers = () => playersApi.list({ is_active: true });

/** A family's own children, or every active player that a member of staff may see. */
export const playersQuery = (userId: number, audience: 'family' | 'staff') =>
  listQuery(
    queryKeys.players.list(userId, audience),
    audience === 'family' ? guardiansApi.myPlayers : activePlayers,
  );

export const coachPlayersQuery = () => listQuery(queryKeys.players.coach(), activePlayers);

/**
 * Caches the whole body of the answer. The caller supplies the key, and must build it from the
 * same player as `playerId`.
 */
function playerRecordQuery(queryKey: QueryKey, playerId: number) {
  return queryOptions({ queryKey, queryFn: () => bodyOf(playersApi.get(playerId)) });
}

/**
 * The id stays a number in this key. `playerFrameQuery` passes it as text, and the cache holds 7
 * and '7' as different entries.
 */
export const playerQuery = (playerId: number) =>
  playerRecordQuery(queryKeys.players.record(playerId), playerId);

/** The entry of the player file's frame, which `useInvalidatePlayer` leaves alone. */
export const playerFrameQuery = (playerId: number) =>
  playerRecordQuery(queryKeys.players.record(String(playerId)), playerId);

/** The entry of the staff screens. */
export const playerDetailQuery = (playerId: number) =>
  playerRecordQuery(queryKeys.players.detail(playerId), playerId);

export const playerGuardiansQuery = (playerId: number) =>
  listQuery(queryKeys.players.guardians(playerId), () => playerGuardiansApi.list(playerId));

export const playerCustomFieldsQuery = (playerId: number) =>
  listQuery(queryKeys.players.customFields(playerId), () => playersApi.customFields(playerId));

export const playerHealthQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.players.health(playerId),
    queryFn: () => bodyOf(playersApi.getHealth(playerId)),
  });

export const healthStatusesQuery = () =>
  listQuery(queryKeys.reference.healthStatuses(), playersApi.getHealthStatuses);

export const playerTimelineQuery = (playerId: number) =>
  listQuery(queryKeys.players.timeline(playerId), () => playersApi.getTimeline(playerId));
