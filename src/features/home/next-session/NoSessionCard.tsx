import type { UseQueryResult } from '@tanstack/react-query';

import { hasLoadFailed } from '@/lib/loadState';
import { Card, EmptyCard, Eyebrow, Text } from '@/ui';

import { NextSessionLoading } from './NextSessionLoading';

type Props = {
  title: string;
  text: string;
  load: UseQueryResult;
  /** The height of what shows the next session, at the normal text size. */
  sessionHeight: number;
};

/** Stands in for the next session. Until the sessions have loaded it cannot tell that there is none. */
export function NoSessionCard({ title, text, load, sessionHeight }: Props) {
  const hasFailed = hasLoadFailed(load);
  // A new try after a failure must not push down what has already moved up.
  if (load.isLoading) return <NextSessionLoading height={hasFailed ? 0 : sessionHeight} />;
  if (hasFailed) return <EmptyCard loadFailed />;
  return (
    <Card gap="sm">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
