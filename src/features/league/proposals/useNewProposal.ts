import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { leagueProposalsApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { myTeamsQuery, proposalDestinationsQuery } from '@/queries/league';
import { usePlayerStore } from '@/store/player.store';
import { useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { idOptions } from '../lookups/lookupRules';
import { myTeamOptions } from '../lookups/memberOptions';
import {
  MYSELF,
  PROPOSAL_FORM_INITIAL,
  proposalFormToPayload,
  type ProposalForm,
} from './proposalRules';

function useProposalChoices(fromTeamId: string) {
  const children = usePlayerStore((state) => state.players);
  const { data: myTeams = [] } = useQuery(myTeamsQuery());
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
  const [isOpen, setOpen] = useState(false);
  const [form, setForm] = useState(PROPOSAL_FORM_INITIAL);
  const choices = useProposalChoices(form.fromTeam);
  const change = (changes: Partial<ProposalForm>) => setForm((now) => ({ ...now, ...changes }));

  const proposing = useAlertingMutation({
    mutationFn: leagueProposalsApi.propose,
    invalidates: [queryKeys.league.proposals()],
    successAlert: { title: t('league.proposals.title'), message: t('league.proposals.created') },
    errorAlert: leagueErrorAlert(t('common.error')),
    onSuccess() {
      setOpen(false);
      change({ destination: '' });
    },
  });

  return {
    form,
    choices,
    change,
    open: () => setOpen(true),
    sheet: {
      open: isOpen,
      onOpenChange: setOpen,
      onSave: () => proposing.mutate(proposalFormToPayload(form)),
      saveDisabled: !form.fromTeam || !form.subject || !form.destination,
      saving: proposing.isPending,
    },
  };
}
