import type { TransferProposal, TransferStatus } from '@/api-client';
import { t, type TextKey } from '@/i18n';
import { Badge, Card, Column, Row, Text, type Tint } from '@/ui';

import { statusLabel } from '../labels';
import { VoteButtons } from '../votes/VoteButtons';
import { VoteChip } from '../votes/VoteChip';
import { proposalMeta, votableParties } from './proposalRules';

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
  const key = PARTY_KEYS[party];
  return key ? t(key) : party;
}

type Props = { proposal: TransferProposal; onVote: (accept: boolean) => void; isVoting: boolean };

export function ProposalCard({ proposal, onVote, isVoting }: Props) {
  const testID = `proposal-${proposal.id}`;
  const requiredVotes = Object.entries(proposal.votes ?? {}).filter(([, vote]) => vote?.required);

  return (
    <Card gap="md" testID={testID}>
      <Column gap="xs">
        <Row>
          <Text flex variant="strong" size={15} numberOfLines={1}>
            {proposal.subject}
          </Text>
          <Badge pill tone={STATUS_TINTS[proposal.status] ?? 'neutral'}>
            {statusLabel(proposal.status)}
          </Badge>
        </Row>
        <Text variant="small" tone="primary" numberOfLines={1}>
          {`${proposal.from_team_name ?? '—'}  →  ${proposal.to_team_name ?? '—'}`}
        </Text>
        <Text variant="caption">{proposalMeta(proposal)}</Text>
      </Column>
      <Row wrap gap="xs">
        {requiredVotes.map(([party, { value }]) => (
          <VoteChip
            key={party}
            voter={partyLabel(party)}
            vote={value}
            testID={`${testID}-vote-${party}`}
          />
        ))}
      </Row>
      {votableParties(proposal).length > 0 ? (
        <VoteButtons onVote={onVote} disabled={isVoting} testIDPrefix={testID} />
      ) : null}
    </Card>
  );
}
