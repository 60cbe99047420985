import type { ActiveCandidacy } from '@/api-client';
import { Badge, Card, Column, Row, Text } from '@/ui';

import { VoteButtons } from '../votes/VoteButtons';
import { VoteChip } from '../votes/VoteChip';
import { CLUB_FIGURES, figureLabel, isVotable, sourceLabel, statusLook } from './candidacyRules';

type Props = {
  candidacy: ActiveCandidacy;
  /** A vote is under way, on this candidacy or on another. */
  isVoting: boolean;
  onVote: (accept: boolean) => void;
};

export function NominationCard({ candidacy, isVoting, onVote }: Props) {
  const { votes } = candidacy;
  const status = statusLook(candidacy);
  const testID = `nomination-${candidacy.id}`;

  return (
    <Card gap="md" testID={testID}>
      <Column gap="xxs">
        <Row>
          <Text variant="strong" numberOfLines={1} flex>
            {candidacy.subject}
          </Text>
          <Badge tone={status.tone} testID={`${testID}-status`}>
            {status.label}
          </Badge>
        </Row>
        <Text variant="caption">{sourceLabel(candidacy)}</Text>
      </Column>
      {votes && (
        <Row wrap>
          {CLUB_FIGURES.map((figure) => (
            <VoteChip
              key={figure}
              voter={figureLabel(figure)}
              vote={votes[figure]}
              testID={`${testID}-vote-${figure}`}
            />
          ))}
        </Row>
      )}
      {votes && isVotable(candidacy) && (
        <VoteButtons onVote={onVote} disabled={isVoting} testIDPrefix={testID} />
      )}
    </Card>
  );
}
