import type { ApiResponse } from './client';
import {
  listMeta,
  unwrapData,
  unwrapList,
  type ListBody,
  type PageBody,
  type PageMeta,
  type PageQuery,
  type RecordBody,
} from './envelopes';
import { checkList, checkRecord, type Check } from './schemaCheck';

/** The readers replace a response's body by its payload. */
type Pending<Body> = Promise<ApiResponse<Body>>;

const DEFAULT_PAGE_SIZE = 20;

/** The bare list in `data`, and the list's `meta` beside it. The check's schema is one row's. */
export async function readList<Row, Meta = unknown>(
  pending: Pending<ListBody<Row, Meta>>,
  check?: Check,
): Promise<ApiResponse<Row[]> & { meta?: Meta }> {
  const response = await pending;
  const rows = unwrapList(response.data);
  if (check) checkList(check, rows);
  return { ...response, data: rows, meta: listMeta(response.data) };
}

export async function readRecord<Item>(
  pending: Pending<RecordBody<Item>>,
  check?: Check,
): Pending<Item> {
  const response = await pending;
  const item = unwrapData(response.data);
  if (check) checkRecord(check, item);
  return { ...response, data: item };
}

/** Always gives a page: when the server sent no `meta`, one is made up from the request. */
export async function readPage<Row>(
  pending: Pending<ListBody<Row, PageMeta>>,
  query: PageQuery | undefined,
  check?: Check,
): Pending<PageBody<Row>> {
  const { data: rows, meta, ...response } = await readList(pending, check);
  const madeUp = {
    total: rows.length,
    limit: query?.limit ?? DEFAULT_PAGE_SIZE,
    offset: query?.offset ?? 0,
  };
  return { ...response, data: { data: rows, meta: meta ?? madeUp } };
}
