import type { UseQueryResult } from '@tanstack/react-query';

import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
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
  if (isFirstLoad(load)) return <NextSessionLoading height={sessionHeight} />;
  if (hasLoadFailed(load)) return <EmptyCard loadFailed />;
  return (
    <Card gap="sm">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
