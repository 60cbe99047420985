import { useQueryClient } from '@tanstack/react-query';

import {
  adminLeagueAwardsApi,
  adminLeagueMatchesApi,
  queryKeys,
  unwrapList,
  type Competition,
} from '@/api-client';
import { t } from '@/i18n';
import { adminStandingsQuery } from '@/queries/leagueMatches';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { awardResultMessage } from './awardRules';

export function useRecalculation() {
  const queryClient = useQueryClient();
  const title = t('league.standingsAdmin.title');

  return useAlertingMutation({
    mutationFn: (competition: Competition) =>
      adminLeagueMatchesApi.standings({ ...competition, recalculate: 1 }),
    // The filters may have moved on, so the rows go to the table that was asked for.
    async onAccepted({ data }, competition) {
      const { queryKey } = adminStandingsQuery(competition);
      // An earlier load that landed after this would bring the old table back.
      await queryClient.cancelQueries({ queryKey });
      queryClient.setQueryData(queryKey, unwrapList(data));
    },
    invalidatesOnFailure: (_, competition) => [adminStandingsQuery(competition).queryKey],
    successAlert: { title, message: t('league.standingsAdmin.recalculated') },
    errorAlert: leagueErrorAlert(title),
  });
}

/** An award that had already been paid does not tell when, so its status is read for the date. */
async function requestAward({ category_id, season_id }: Competition) {
  const result = await recordOf(adminLeagueAwardsApi.award(category_id, { season_id }));
  const status = result?.already_awarded
    ? await recordOf(adminLeagueAwardsApi.status(category_id, { season_id })).catch(() => null)
    : null;
  return { result, status };
}

export function useAward() {
  const title = t('league.awards.title');

  return useAlertingMutation({
    mutationFn: requestAward,
    asks: {
      title,
      message: t('league.awards.confirm'),
      confirmText: t('league.awards.award'),
      destructive: true,
    },
    subject: 'league award',
    invalidates: (answer, { category_id }) => [
      queryKeys.league.awardStatus(category_id),
      ...(answer?.result?.already_awarded
        ? []
        : [queryKeys.coins.league(), queryKeys.coins.monthly()]),
    ],
    successAlert({ result, status }) {
      const message = awardResultMessage(result, status);
      return message !== null && { title, message };
    },
    errorAlert: leagueErrorAlert(title),
  });
}
