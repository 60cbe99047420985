import type { UseQueryResult } from '@tanstack/react-query';

import { hasLoadFailed } from '@/lib/loadState';
import { Card, EmptyCard, Eyebrow, LoadingState, Text } from '@/ui';

type Props = { title: string; text: string; load: UseQueryResult };

/** Stands in for the next session. Until the sessions have loaded it cannot tell that there is none. */
export function NoSessionCard({ title, text, load }: Props) {
  if (load.isLoading) return <LoadingState compact />;
  if (hasLoadFailed(load)) return <EmptyCard loadFailed />;
  return (
    <Card gap="sm">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
