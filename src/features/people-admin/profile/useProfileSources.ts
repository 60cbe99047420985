/*
 * Gathers the queries behind the edit form into one `sources` object, which is null while a
 * required one has no data. The player passes through `useFreshRecord`, which is told when a save
 * or a decision on this player is under way. The loading and failure flags are derived from the
 * same queries.
 */
import { useQuery } from '@tanstack/react-query';

import { PROFILE_SUBJECT, useCustomFields } from '@/features/player-file';
import { hasLoadFailed } from '@/lib/loadState';
import { playerDetailQuery } from '@/queries/players';
import { categoriesQuery, gendersQuery, nivellsQuery, positionsQuery } from '@/queries/reference';
import { useFreshRecord, useSendingRows } from '@/ui';

import { existingPlayer } from '../players/existingPlayer';
import { DECISION_SUBJECT } from './useValidateProfile';

export type ProfileSources = NonNullable<ReturnType<typeof useProfileSources>['sources']>;

/** What the form is drawn from. It waits for the player and three lists; the rest may come later. */
export function useProfileSources(playerId: number) {
  const detail = useQuery(playerDetailQuery(playerId));
  const positions = useQuery(positionsQuery());
  const categories = useQuery(categoriesQuery());
  const nivells = useQuery(nivellsQuery());
  const { data: genders = [] } = useQuery(gendersQuery());
  const custom = useCustomFields(playerId);

  const isSaving = useSendingRows(PROFILE_SUBJECT);
  const isDeciding = useSendingRows(DECISION_SUBJECT);
  const { record, ...filling } = useFreshRecord(detail, {
    isBeingSaved: isSaving(playerId) || isDeciding(playerId),
  });

  // `record` decides whether there is a player to show, while `detail.data` supplies the newest
  // values, so a reload reaches a form that is already open.
  const player = record && (detail.data ?? record);
  const sources =
    player && positions.data && categories.data && nivells.data
      ? {
          player,
          isPendingValidation: Boolean(player.pending_validation),
          positions: positions.data,
          categories: categories.data,
          nivells: nivells.data,
          genders,
          custom,
        }
      : null;

  const lists = [positions, categories, nivells];
  const hasFailed = filling.hasFailed || lists.some(hasLoadFailed);
  // A query that loads again after a failure counts as loading, even though `hasFailed` may still
  // be true because of another one.
  const isLoadingAgain = [detail, ...lists].some((query) => query.isLoading);
  return {
    sources,
    isLoading: sources === null && (isLoadingAgain || !hasFailed),
    hasReloadFailed: filling.hasFailed && existingPlayer(detail) !== undefined,
    retry: filling.retry,
  };
}
