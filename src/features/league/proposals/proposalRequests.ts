/*
 * Connects proposals to the server: voting on one, and composing a new one. The form holds
 * strings; the chosen team id decides which destinations are fetched, and the form becomes a
 * request body only on save. After each success the queries that may have changed are refreshed, a
 * wider set when a vote completes the move.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { leagueProposalsApi, queryKeys, type TransferProposal } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { myTeamsQuery, proposalDestinationsQuery } from '@/queries/league';
import { recordOf } from '@/queries/payload';
import { usePlayerStore } from '@/store/player.store';
import { useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { idOptions } from '../lookups/lookupRules';
import {
  MYSELF,
  PROPOSAL_FORM_INITIAL,
  proposalFormToPayload,
  voteBody,
  type ProposalForm,
} from './proposalRules';

const { league, coins } = queryKeys;

/** The last yes completes the move: coins change hands and somebody changes team. */
function staleAfterVote(voted: TransferProposal | null | undefined) {
  // A vote that leaves the proposal open changes nothing but the list itself, and so does an empty
  // reply.
  if (voted?.status !== 'completed') return [league.proposals()];
  // A coach's own move has no player, so there is no player's balance to refresh.
  const playerCoins = voted.player_id == null ? [] : [coins.player(voted.player_id)];
  return [league.proposals(), coins.mine(), ...playerCoins, league.myTeams()];
}

export function useProposalVote() {
  return useAlertingMutation({
    // Takes the whole proposal, not just its id, since `voteBody` has to see which parties the
    // user holds and which have voted.
    mutationFn: ({ proposal, accept }: { proposal: TransferProposal; accept: boolean }) =>
      recordOf(leagueProposalsApi.vote(proposal.id, voteBody(proposal, accept))),
    invalidates: staleAfterVote,
    successAlert: (voted) => ({
      title: t('league.proposals.title'),
      message: t(
        voted?.status === 'completed' ? 'league.proposals.completedNow' : 'league.proposals.voted',
      ),
    }),
    errorAlert: leagueErrorAlert(t('common.error')),
  });
}

function useProposalChoices(fromTeamId: string) {
  const children = usePlayerStore((state) => state.players);
  const { data: myTeams } = useQuery(myTeamsQuery());
  // Ids are compared as strings because the form stores them so. Before a choice is made the form
  // holds an empty string, no team matches, and the query below stays off with an empty list of
  // destinations.
  const fromTeam = myTeams?.find(({ id }) => String(id) === fromTeamId);
  const { data: standings = [] } = useQuery({
    ...proposalDestinationsQuery(fromTeam?.category_id ?? 0),
    enabled: fromTeam !== undefined,
  });

  // The coach's own entry is added after the children, so the list has a subject even for a user
  // without any. The origin team is removed from the destinations, as a move to the same team
  // makes no sense.
  return {
    fromTeams: idOptions(myTeams, (team) => team.club_name),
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
  // Merges into the latest form, so two changes in a row do not overwrite each other.
  const change = (changes: Partial<ProposalForm>) => setForm((now) => ({ ...now, ...changes }));

  const proposing = useAlertingMutation({
    mutationFn: leagueProposalsApi.propose,
    invalidates: [league.proposals()],
    successAlert: { title: t('league.proposals.title'), message: t('league.proposals.created') },
    errorAlert: leagueErrorAlert(t('common.error')),
    // Only success closes the sheet and clears the destination; after a refusal everything stays
    // as filled in.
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
      // Saving must stay disabled until the three choices are made: `Number('')` is 0, so an empty
      // destination would be sent as team 0.
      onSave: () => proposing.mutate(proposalFormToPayload(form)),
      saveDisabled: !form.fromTeam || !form.subject || !form.destination,
      saving: proposing.isPending,
    },
  };
}
