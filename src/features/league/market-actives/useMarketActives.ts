/*
 * Holds the data and actions for the active people of one market window: the marks, the teams
 * below the minimum, a form for marking and a mutation for unmarking. Both writes invalidate the
 * two lists, since one mark can change who is listed and which teams fall short.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminMarketApi, leagueErrorText, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { belowMinimumQuery, marketActiveQuery } from '@/queries/leagueMarket';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import type { MarketSubject } from '../transfers/transferRules';

export type MarkForm = { teamId: string; subject: MarketSubject; player: string; coach: string };

const NOBODY: MarkForm = { teamId: '', subject: 'player', player: '', coach: '' };

export function useMarketActives(windowId: number) {
  const [teamFilter, setTeamFilter] = useState('');
  const inWindow = { market_window_id: windowId };
  // An empty filter leaves `team_id` out, because Number('') would ask for team 0.
  const actives = useQuery(
    marketActiveQuery(teamFilter ? { ...inWindow, team_id: Number(teamFilter) } : inWindow),
  );
  const belowMinimum = useQuery(belowMinimumQuery(windowId));
  const invalidates = [queryKeys.league.marketActive(), queryKeys.league.belowMinimum(windowId)];

  const marker = useSheetForm({
    blank: NOBODY,
    // Only the ID for the current subject is sent, so a person left in the other field has no
    // effect.
    mutationFn: ({ form: { teamId, subject, player, coach } }) =>
      adminMarketApi.mark({
        ...inWindow,
        team_id: Number(teamId),
        ...(subject === 'player'
          ? { player_id: Number(player) }
          : { staff_user_id: Number(coach) }),
      }),
    invalidates,
    errorText: leagueErrorText,
  });

  const unmarking = useAlertingMutation({
    mutationFn: adminMarketApi.unmark,
    subject: 'market active removal',
    rowOf: (markId) => markId,
    rowIds: actives.data?.map(({ id }) => id),
    invalidates,
    errorAlert: leagueErrorAlert(t('league.market.active')),
  });

  return {
    actives,
    belowMinimum,
    teamFilter,
    setTeamFilter,
    marker,
    // The sheet starts on the filtered team. Without a filter the team is '' and has to be chosen
    // there.
    startMarking: () => marker.open({ ...NOBODY, teamId: teamFilter }),
    unmark: unmarking.mutate,
    isUnmarking: unmarking.isBusy,
  };
}
