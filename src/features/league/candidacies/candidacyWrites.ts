import { leagueActivesApi, leagueErrorText, queryKeys, type CandidacyVoteBody } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { REJECT_QUESTION } from '../votes/rejectQuestion';
import { asksForFigure, CLUB_FIGURES, figureLabel } from './candidacyRules';

type Vote = CandidacyVoteBody & { id: number };

const invalidates = [queryKeys.league.actives()];
const errorAlert = leagueErrorAlert(t('common.error'));

function notice(key: TextKey) {
  return { title: t('league.actives.title'), message: t(key) };
}

/** An offer asks nothing, and a child's button goes once offered: a tap must not offer the next one. */
export function useVolunteering(childIds: readonly number[]) {
  return useAlertingMutation({
    mutationFn: leagueActivesApi.volunteer,
    subject: 'market volunteer',
    rowOf: ({ player_id }) => player_id ?? 'me',
    rowIds: [...childIds, 'me'],
    invalidates,
    successAlert: notice('league.actives.volunteered'),
    errorAlert,
  });
}

/** The choices outlive the sheet, so that a club can nominate several players of one team. */
export function useNominationSheet(windowId: number | null) {
  return useSheetForm({
    blank: { teamId: '', playerId: '' },
    keptDraft: (sent) => ({ ...sent, playerId: '' }),
    mutationFn: ({ form }) =>
      leagueActivesApi.nominate({
        market_window_id: windowId,
        team_id: Number(form.teamId),
        player_id: Number(form.playerId),
      }),
    invalidates,
    successAlert: notice('league.actives.nominated'),
    errorAlert,
  });
}

/** A vote refused for want of a figure asks for one and is sent again, once. */
export function useVoting(candidacyIds: readonly number[]) {
  const voting = useAlertingMutation({
    mutationFn: ({ id, ...vote }: Vote) => leagueActivesApi.vote(id, vote),
    asks: ({ accept, role }) => !accept && !role && REJECT_QUESTION,
    subject: 'candidacy vote',
    rowOf: ({ id }) => id,
    rowIds: candidacyIds,
    invalidates,
    successAlert: ({ data: body }) =>
      notice(
        body?.data?.status === 'selected' ? 'league.actives.selectedNow' : 'league.actives.voted',
      ),
    errorAlert(error, vote) {
      if (vote.role || !asksForFigure(leagueErrorText(error) ?? '')) return errorAlert(error);
      return {
        ...notice('league.actives.voteAsk'),
        buttons: [
          { text: t('common.cancel'), style: 'cancel' },
          ...CLUB_FIGURES.map((role) => ({
            text: figureLabel(role),
            onPress: (): void => voting.mutate({ ...vote, role }),
          })),
        ],
      };
    },
  });
  return voting;
}
