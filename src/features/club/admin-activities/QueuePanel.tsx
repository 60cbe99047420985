/*
 * Chooses what an open queue shows from the state of its query: the given rows, a loading state or
 * the empty text.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { Column, Divider, LoadingState, Text } from '@/ui';

type QueuePanelProps = {
  /**
   * Only its loading flag and the length of its data are read, so the rows can be of any type.
   */
  query: UseQueryResult<unknown[]>;
  emptyText: string;
  children: ReactNode;
  testID: string;
};

/** The families in a queue, unfolded at the foot of a card. */
export function QueuePanel({ query, emptyText, children, testID }: QueuePanelProps) {
  const withoutRows = query.isLoading ? (
    <LoadingState compact />
  ) : (
    <Text variant="small">{emptyText}</Text>
  );

  return (
    <Column gap="md" testID={testID}>
      <Divider />
      {query.data?.length ? children : withoutRows}
    </Column>
  );
}
