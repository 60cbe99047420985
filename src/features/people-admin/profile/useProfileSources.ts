import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { hasLoadFailed } from '@/queries/loadState';
import { playerCustomFieldsQuery, playerDetailQuery } from '@/queries/players';
import { categoriesQuery, gendersQuery, nivellsQuery, positionsQuery } from '@/queries/reference';

export type ProfileSources = NonNullable<ReturnType<typeof useProfileSources>['sources']>;

/** What the form is drawn from. It waits for the player and three lists; the rest may come later. */
export function useProfileSources(playerId: number) {
  const player = useQuery(playerDetailQuery(playerId));
  const positions = useQuery(positionsQuery());
  const categories = useQuery(categoriesQuery());
  const nivells = useQuery(nivellsQuery());
  const { data: genders = [] } = useQuery(gendersQuery());
  const { data: customFields = [] } = useQuery(playerCustomFieldsQuery(playerId));

  // The form is filled once and saved whole: a record that is being reloaded as the screen opens
  // would have its outdated values written back.
  const [isRecordSettled, setRecordSettled] = useState(false);
  if (!isRecordSettled && !player.isFetching) setRecordSettled(true);

  const awaited = [player, positions, categories, nivells];
  const isWaiting = !isRecordSettled || awaited.some(({ isPending }) => isPending);
  const isLoading = isWaiting && !awaited.some(hasLoadFailed);
  if (!isRecordSettled || !player.data || !positions.data || !categories.data || !nivells.data) {
    return { isLoading, sources: null };
  }

  const sources = {
    player: player.data,
    positions: positions.data,
    categories: categories.data,
    nivells: nivells.data,
    genders,
    customFields,
  };
  return { isLoading, sources };
}
