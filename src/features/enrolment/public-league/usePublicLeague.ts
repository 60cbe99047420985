import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { publicLeagueCategoriesQuery, publicLeagueSeasonsQuery } from '@/queries/league';

/** The season and the category on show: those chosen, else the current season and its first category. */
export function usePublicLeague() {
  const [chosen, setChosen] = useState<{ seasonId?: number; categoryId?: number }>({});

  const seasons = useQuery(publicLeagueSeasonsQuery()).data ?? [];
  const currentId = seasons.find((season) => season.is_current)?.id;
  const seasonId = chosen.seasonId ?? currentId ?? seasons[0]?.id;
  // The server answers for the current season by default.
  const seasonFilter = seasonId === currentId ? undefined : seasonId;

  const categories = useQuery(publicLeagueCategoriesQuery(seasonFilter));
  const category_id = chosen.categoryId ?? categories.data?.data[0]?.id;

  return {
    seasons,
    seasonId,
    categories,
    filter:
      category_id === undefined
        ? null
        : { category_id, ...(seasonFilter !== undefined && { season_id: seasonFilter }) },
    chooseSeason(id: number) {
      if (id !== seasonId) setChosen({ seasonId: id });
    },
    chooseCategory: (categoryId: number) => setChosen({ ...chosen, categoryId }),
  };
}
