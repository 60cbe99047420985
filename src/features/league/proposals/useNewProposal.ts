/*
 * Supplies the sheet for proposing a transfer with its form, its choices and its save. The chosen
 * origin drives the rest: it picks one of the user's teams, whose category decides which standings
 * load, and those rows become the destinations. A successful save marks the list of proposals as
 * stale.
 */
import { useQuery } from '@tanstack/react-query';

import { leagueProposalsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { idOptions } from '@/lib/options';
import { fullName } from '@/lib/text';
import { myTeamsQuery, proposalDestinationsQuery } from '@/queries/league';
import { usePlayerStore } from '@/store/player.store';
import { useSheetForm } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { myTeamOptions } from '../lookups/memberOptions';
import { MYSELF, PROPOSAL_FORM_INITIAL, proposalFormToPayload } from './proposalRules';

function useProposalChoices(fromTeamId: string) {
  const children = usePlayerStore((state) => state.players);
  const { data: myTeams = [] } = useQuery(myTeamsQuery());
  // The form keeps ids as text, so 1 has to match '1'. With no match the query below stays
  // disabled, its 0 is just a filler, and the destinations are empty.
  const fromTeam = myTeams.find(({ id }) => String(id) === fromTeamId);
  const { data: standings = [] } = useQuery({
    ...proposalDestinationsQuery(fromTeam?.category_id ?? 0),
    enabled: fromTeam !== undefined,
  });

  return {
    fromTeams: myTeamOptions(myTeams),
    subjects: [
      ...idOptions(children, fullName),
      { value: MYSELF, label: t('league.proposals.meCoach') },
    ],
    destinations: standings
      .map((row) => ({ value: String(row.team_id), label: row.club_name ?? '' }))
      .filter(({ value }) => value !== fromTeamId),
  };
}

export type NewProposal = ReturnType<typeof useNewProposal>;

/** The form outlives its sheet, so that a family can try another destination without starting over. */
export function useNewProposal() {
  const { form, change, open, sheet } = useSheetForm({
    blank: PROPOSAL_FORM_INITIAL,
    // Only the destination is cleared, which also keeps the save disabled until another one is
    // chosen.
    keptDraft: (sent) => ({ ...sent, destination: '' }),
    mutationFn: (sent) => leagueProposalsApi.propose(proposalFormToPayload(sent.form)),
    invalidates: [queryKeys.league.proposals()],
    successAlert: { title: t('league.proposals.title'), message: t('league.proposals.created') },
    errorAlert: leagueErrorAlert(t('common.error'), PERHAPS_DONE),
  });
  const choices = useProposalChoices(form.fromTeam);

  return {
    form,
    choices,
    change,
    // Drops whatever a caller passes, such as a press event, before it reaches the sheet's own
    // open.
    open: () => open(),
    sheet: { ...sheet, saveDisabled: !form.fromTeam || !form.subject || !form.destination },
  };
}
