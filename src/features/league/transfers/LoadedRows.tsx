import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement } from 'react';

import { EmptyCard, ListCard, LoadingState } from '@/ui';

type Props<Row> = {
  list: UseQueryResult<Row[]>;
  renderRow: (row: Row) => ReactElement;
  emptyText: string;
  emptyTestID: string;
  /** The empty text says that all is well, so a failed load must not show it. */
  emptyIsAllClear?: boolean;
};

/** One of a market window's lists, in a card. */
export function LoadedRows<Row>({
  list: { data, isLoading, isError },
  renderRow,
  emptyText,
  emptyTestID,
  emptyIsAllClear = false,
}: Props<Row>) {
  if (isLoading) return <LoadingState compact />;
  if (data?.length) return <ListCard>{data.map(renderRow)}</ListCard>;
  const loadFailed = emptyIsAllClear && isError && !data;
  return <EmptyCard text={emptyText} loadFailed={loadFailed} testID={emptyTestID} />;
}
