/*
 * Shows one voter's vote as a badge whose mark and colour are picked together.
 */
import { t } from '@/i18n';
import { Badge, type Tint } from '@/ui';

export type Vote = boolean | null | undefined;

function lookOf(vote: Vote): { mark: string; tone: Tint } {
  // Must come before the truth test, or a vote not yet cast would look like a no.
  if (vote == null) return { mark: t('league.proposals.pendingVote'), tone: 'neutral' };
  return vote ? { mark: '✓', tone: 'accent' } : { mark: '✗', tone: 'danger' };
}

/** What one voter has said: "Acadèmia: ✓". */
export function VoteChip({ voter, vote, testID }: { voter: string; vote: Vote; testID: string }) {
  const { mark, tone } = lookOf(vote);
  return (
    <Badge pill tone={tone} testID={testID}>
      {`${voter}: ${mark}`}
    </Badge>
  );
}
