import { useQuery } from '@tanstack/react-query';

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

  const awaited = [player, positions, categories, nivells];
  const isLoading = awaited.some(({ isPending }) => isPending) && !awaited.some(hasLoadFailed);
  if (!player.data || !positions.data || !categories.data || !nivells.data) {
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
