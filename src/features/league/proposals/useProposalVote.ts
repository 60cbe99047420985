/*
 * Sends a yes or a no on a transfer proposal, through one mutation shared by a list of them. The
 * status in the answer then decides which queries go stale and which message is shown.
 */
import { leagueProposalsApi, queryKeys, type TransferProposal } from '@/api-client';
import { t } from '@/i18n';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { REJECT_QUESTION } from '../votes/rejectQuestion';
import { voteBody } from './proposalRules';

type Vote = { proposal: TransferProposal; accept: boolean };

const { league, coins } = queryKeys;

/** The last yes completes the move: coins change hands and somebody changes team. */
function staleAfterVote(voted: TransferProposal | null | undefined, { proposal }: Vote) {
  // A missing answer counts as a possible completion and refreshes everything below; the success
  // message, in contrast, speaks of completion only when the status says so.
  if (voted && voted.status !== 'completed') return [league.proposals()];
  // A proposal without a player has no player wallet to refresh.
  const playerCoins = proposal.player_id == null ? [] : [coins.player(proposal.player_id)];
  return [league.proposals(), coins.mine(), ...playerCoins, league.myTeams(), league.squad()];
}

export function useProposalVote(proposalIds: readonly number[] | undefined) {
  return useAlertingMutation({
    mutationFn: ({ proposal, accept }: Vote) =>
      recordOf(leagueProposalsApi.vote(proposal.id, voteBody(proposal, accept))),
    // Gives false for a yes, which goes out unasked, and the question for a no.
    asks: ({ accept }) => !accept && REJECT_QUESTION,
    subject: 'proposal vote',
    rowOf: ({ proposal }) => proposal.id,
    rowIds: proposalIds,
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
