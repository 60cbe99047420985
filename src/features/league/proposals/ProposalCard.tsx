/*
 * Presents one transfer proposal as a ballot: who moves, between which teams, how each required
 * party has voted, and whether the user can still vote. The wording and voting rules live
 * elsewhere; this code maps their results to the props of the shared ballot card.
 */
import type { TransferProposal, TransferStatus } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { Text, type Tint } from '@/ui';

import { statusLabel } from '../labels';
import { BallotCard } from '../votes/BallotCard';
import { proposalMeta, votableParties } from './proposalRules';

/**
 * Statuses not listed here get the neutral tint.
 */
const STATUS_TINTS: Partial<Record<TransferStatus, Tint>> = {
  completed: 'accent',
  rejected: 'danger',
};

const PARTY_KEYS: Partial<Record<string, TextKey>> = {
  from: 'league.proposals.partyFrom',
  to: 'league.proposals.partyTo',
  academy: 'league.proposals.partyAcademy',
};

function partyLabel(party: string): string {
  // A party without a text of its own is shown by its raw code, so the row never loses its voter.
  const key = PARTY_KEYS[party];
  return key ? t(key) : party;
}

type Props = { proposal: TransferProposal; onVote: (accept: boolean) => void; isVoting: boolean };

export function ProposalCard({ proposal, ...voting }: Props) {
  const { status } = proposal;
  // Votes that are not required are left out, and a proposal without votes gives an empty list.
  // The entry's key serves as the row id.
  const requiredVotes = Object.entries(proposal.votes ?? {})
    .filter(([, vote]) => vote?.required)
    .map(([party, { value }]) => ({ id: party, voter: partyLabel(party), vote: value }));

  return (
    <BallotCard
      {...voting}
      subject={proposal.subject}
      status={{ label: statusLabel(status), tone: STATUS_TINTS[status] ?? 'neutral' }}
      votes={requiredVotes}
      canVote={votableParties(proposal).length > 0}
      testID={`proposal-${proposal.id}`}
    >
      <Text variant="small" tone="primary" numberOfLines={1}>
        {`${proposal.from_team_name ?? '—'}  →  ${proposal.to_team_name ?? '—'}`}
      </Text>
      <Text variant="caption">{proposalMeta(proposal)}</Text>
    </BallotCard>
  );
}
