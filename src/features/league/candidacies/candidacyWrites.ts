import { leagueActivesApi, leagueErrorText, queryKeys, type CandidacyVoteBody } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { alertError, crossAlert, useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { asksForFigure, CLUB_FIGURES, figureLabel } from './candidacyRules';

type Vote = CandidacyVoteBody & { id: number };

const invalidates = [queryKeys.league.actives()];
const errorAlert = leagueErrorAlert(t('common.error'));

function notice(key: TextKey) {
  return { title: t('league.actives.title'), message: t(key) };
}

export function useVolunteering() {
  return useAlertingMutation({
    mutationFn: leagueActivesApi.volunteer,
    invalidates,
    successAlert: notice('league.actives.volunteered'),
    errorAlert,
  });
}

export function useNominating(onSuccess: () => void) {
  return useAlertingMutation({
    mutationFn: leagueActivesApi.nominate,
    invalidates,
    successAlert: notice('league.actives.nominated'),
    errorAlert,
    onSuccess,
  });
}

/** A vote refused for want of a figure asks for one and is sent again, once. */
export function useVoting() {
  const voting = useAlertingMutation({
    mutationFn: ({ id, ...vote }: Vote) => leagueActivesApi.vote(id, vote),
    invalidates,
    successAlert: ({ data: body }) =>
      notice(
        body?.data?.status === 'selected' ? 'league.actives.selectedNow' : 'league.actives.voted',
      ),
    errorAlert: false,
    onError(error, vote): void {
      const refusal = leagueErrorText(error) ?? '';
      if (vote.role || !asksForFigure(refusal)) return alertError(refusal);
      crossAlert(t('league.actives.title'), t('league.actives.voteAsk'), [
        { text: t('common.cancel'), style: 'cancel' },
        ...CLUB_FIGURES.map((role) => ({
          text: figureLabel(role),
          onPress: () => voting.mutate({ ...vote, role }),
        })),
      ]);
    },
  });
  return voting;
}
