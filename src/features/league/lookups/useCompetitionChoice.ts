import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { lookupOptions } from '@/lib/options';
import { adminCategoriesQuery, adminSeasonsQuery } from '@/queries/adminReference';

import { competitionOf, pickDefaultSeason } from './lookupRules';

export type CompetitionChoice = ReturnType<typeof useCompetitionChoice>;

/**
 * The season and the category that a screen works on. The season starts on the active one. What it
 * starts on stays chosen, though the lists may come in another order later.
 */
export function useCompetitionChoice({ startOnFirstCategory = false } = {}) {
  const seasons = useQuery(adminSeasonsQuery());
  const categories = useQuery(adminCategoriesQuery());
  const [seasonId, setSeasonId] = useState('');
  const [categoryId, setCategoryId] = useState('');

  const categoryOptions = lookupOptions(categories.data);
  const defaultCategoryId = startOnFirstCategory ? (categoryOptions[0]?.value ?? '') : '';
  const defaultSeasonId = pickDefaultSeason(seasons.data);
  if (!seasonId && defaultSeasonId) setSeasonId(defaultSeasonId);
  if (!categoryId && defaultCategoryId) setCategoryId(defaultCategoryId);

  return {
    seasonId,
    categoryId,
    setSeasonId,
    setCategoryId,
    seasonOptions: lookupOptions(seasons.data),
    categoryOptions,
    competition: competitionOf(seasonId, categoryId),
    /** The failure that has left one of the two selects with nothing to offer. */
    loadError: [seasons, categories].find(({ data, error }) => error && !data)?.error ?? null,
  };
}
