import { listMeta, unwrapList, type ApiResponse, type DataBody, type ListBody } from '@/api-client';

type Pending<Body> = Promise<ApiResponse<Body>>;

export async function bodyOf<Body>(pending: Pending<Body>): Promise<Body> {
  return (await pending).data;
}

export async function rowsAndMetaOf<Row, Meta>(pending: Pending<ListBody<Row, Meta>>) {
  const body = await bodyOf(pending);
  return { data: unwrapList(body), meta: listMeta(body) };
}

/** Null when the answer holds no record: the cache takes undefined for a failed load. */
export async function recordOf<Item>(pending: Pending<DataBody<Item>>): Promise<Item | null> {
  return (await bodyOf(pending))?.data ?? null;
}
