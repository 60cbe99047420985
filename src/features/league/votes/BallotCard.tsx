import type { ReactNode } from 'react';

import { Badge, Card, Column, Row, Text, type Tint } from '@/ui';

import { VoteButtons } from './VoteButtons';
import { VoteChip, type Vote } from './VoteChip';

type Props = {
  subject: string | null | undefined;
  status: { label: string; tone: Tint };
  /** The lines under the subject. */
  children: ReactNode;
  votes: readonly { id: string; voter: string; vote: Vote }[];
  canVote: boolean;
  /** A vote is under way on some card, or this one does not show its last vote yet. */
  isVoting: boolean;
  onVote: (accept: boolean) => void;
  /** Its parts add "-status", "-vote-" with the voter's id, "-reject" and "-accept" to it. */
  testID: string;
};

/** Something put to the vote: a proposed move or a candidacy. */
export function BallotCard({
  subject,
  status,
  children,
  votes,
  canVote,
  isVoting,
  onVote,
  testID,
}: Props) {
  return (
    <Card gap="md" testID={testID}>
      <Column gap="xs">
        <Row reflow>
          <Text flex variant="strong" size={15} numberOfLines={1}>
            {subject}
          </Text>
          <Badge pill tone={status.tone} testID={`${testID}-status`}>
            {status.label}
          </Badge>
        </Row>
        {children}
      </Column>
      {votes.length > 0 ? (
        <Row wrap gap="xs">
          {votes.map(({ id, voter, vote }) => (
            <VoteChip key={id} voter={voter} vote={vote} testID={`${testID}-vote-${id}`} />
          ))}
        </Row>
      ) : null}
      {canVote ? <VoteButtons onVote={onVote} disabled={isVoting} testIDPrefix={testID} /> : null}
    </Card>
  );
}
