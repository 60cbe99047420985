/*
 * Adapts one candidacy to the general ballot card, turning the club's votes into one chip per
 * figure and adding the origin of the candidacy below.
 */
import type { ActiveCandidacy } from '@/api-client';
import { Text } from '@/ui';

import { BallotCard } from '../votes/BallotCard';
import { CLUB_FIGURES, figureLabel, isVotable, sourceLabel, statusLook } from './candidacyRules';

type Props = { candidacy: ActiveCandidacy; isVoting: boolean; onVote: (accept: boolean) => void };

export function NominationCard({ candidacy, ...voting }: Props) {
  const { votes } = candidacy;
  // Without votes there are no chips, and voting is off as well, whatever isVotable says.
  const chips = votes
    ? CLUB_FIGURES.map((id) => ({ id, voter: figureLabel(id), vote: votes[id] }))
    : [];

  return (
    <BallotCard
      {...voting}
      subject={candidacy.subject}
      status={statusLook(candidacy)}
      votes={chips}
      canVote={Boolean(votes) && isVotable(candidacy)}
      testID={`nomination-${candidacy.id}`}
    >
      <Text variant="caption">{sourceLabel(candidacy)}</Text>
    </BallotCard>
  );
}
