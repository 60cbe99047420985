import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement } from 'react';

import { hasLoadFailed } from '@/lib/loadState';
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
  list,
  renderRow,
  emptyText,
  emptyTestID,
  emptyIsAllClear = false,
}: Props<Row>) {
  if (list.isLoading) return <LoadingState compact />;
  if (list.data?.length) return <ListCard>{list.data.map(renderRow)}</ListCard>;
  if (emptyIsAllClear && hasLoadFailed(list)) return <EmptyCard loadFailed />;
  return <EmptyCard text={emptyText} testID={emptyTestID} />;
}
