import { queryOptions, type QueryKey } from '@tanstack/react-query';

import { unwrapList, type ListBody } from '@/api-client';

/** A query that caches the bare array of rows, whichever envelope they came in. */
export function listQuery<Row>(
  queryKey: QueryKey,
  request: () => Promise<{ data: ListBody<Row> }>,
) {
  return queryOptions({ queryKey, queryFn: async () => unwrapList((await request()).data) });
}
