/*
 * Fetches a category's standings and matches and shapes them as props for the two views.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import type { CompetitionFilters } from '@/api-client';
import { t } from '@/i18n';
import { leagueMatchesQuery, leagueStandingsQuery } from '@/queries/league';

import { splitMatches } from '../team-views/matchRules';

/**
 * `as const` keeps the values as literals, so a tab remains a closed set of names and not just a
 * string.
 */
export const COMPETITION_TABS = [
  { value: 'standings', label: t('league.standings.title') },
  { value: 'calendar', label: t('league.calendar.title') },
] as const;

/** What the standings and the calendar draw. Both load at once, so a change of tab never waits. */
export function useCompetitionViews(filters: CompetitionFilters) {
  // A category of 0 means that none is known yet, and neither request is sent.
  const enabled = filters.category_id > 0;
  const standings = useQuery({ ...leagueStandingsQuery(filters), enabled });
  const matches = useQuery({ ...leagueMatchesQuery(filters), enabled });
  // The matches are split again only when the query's data changes, not on every render.
  const calendar = useMemo(() => splitMatches(matches.data), [matches.data]);

  return {
    standings: { rows: standings.data, loading: standings.isLoading },
    calendar: { calendar, loading: matches.isLoading },
  };
}
