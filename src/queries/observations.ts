/*
 * Builds the query options for a player's observations and for the players one may be written
 * about. Both candidate queries call `bulkCandidates`, one by ids and the other by text.
 */
import { observationsApi, queryKeys } from '@/api-client';

import { listQuery } from './listQuery';

export const playerObservationsQuery = (playerId: number) =>
  listQuery(queryKeys.players.observations(playerId), () => observationsApi.list(playerId));

/** Those of the given children whom the user may write about. */
export const allowedCandidatesQuery = (playerIds: readonly number[]) =>
  listQuery(queryKeys.observations.allowedPlayers(playerIds), () =>
    observationsApi.bulkCandidates({ player_ids: playerIds }),
  );

/**
 * An empty term is sent too, so the caller decides when to search.
 */
export const candidateSearchQuery = (term: string) =>
  listQuery(queryKeys.observations.playerSearch(term), () =>
    observationsApi.bulkCandidates({ q: term }),
  );
