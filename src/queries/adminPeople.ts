/*
 * Defines the admin queries for staff, users, players, guardians and field labels. Whatever
 * narrows a request, be it an id or a search text, is also passed to the key. An empty search text
 * becomes undefined before it is sent, so it counts as no search.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminPlayerFieldLabelsApi,
  adminPlayerGuardiansApi,
  adminPlayersApi,
  adminStaffApi,
  adminUsersApi,
  queryKeys,
} from '@/api-client';

import { listQuery } from './listQuery';
import { bodyOf } from './payload';

/**
 * This limit is not passed to the key, so it has to stay the same for every player search.
 */
const SEARCH_RESULTS = 20;

/** Without a search text this is the entry of the coach pickers. */
export const adminStaffQuery = (search?: string) =>
  listQuery(queryKeys.admin.staff(search), () =>
    adminStaffApi.list({ search: search || undefined }),
  );

export const adminUserQuery = (userId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.user(userId),
    queryFn: () => bodyOf(adminUsersApi.show(userId)),
  });

/** The first matches only, for a picker without paging. */
export const adminPlayersSearchQuery = (search: string) =>
  listQuery(queryKeys.admin.playersSearch(search), () =>
    adminPlayersApi.list({ search: search || undefined, limit: SEARCH_RESULTS }),
  );

export const pendingPlayersQuery = () =>
  listQuery(queryKeys.admin.pendingPlayers(), adminPlayersApi.pendents);

/**
 * The arrow function holds the request back until the query runs; calling the API directly here
 * would send it whenever the options are built.
 */
export const adminPlayerGuardiansQuery = (playerId: number) =>
  listQuery(queryKeys.admin.playerGuardians(playerId), () =>
    adminPlayerGuardiansApi.list(playerId),
  );

export const adminPlayerFieldLabelsQuery = () =>
  listQuery(queryKeys.admin.playerFieldLabels(), adminPlayerFieldLabelsApi.list);
