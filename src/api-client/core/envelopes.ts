/** An answer whose payload always stands in `data`. */
export type DataBody<Payload> = { data: Payload };

/** An answer with facts about its payload in `meta`. */
export type MetaBody<Payload, Meta> = DataBody<Payload> & { meta?: Meta | null };

/** A record that comes either bare or in `data`. */
export type RecordBody<Item> = Item | DataBody<Item>;

/** A list that comes either bare or in `data`, with facts about the whole list in `meta`. */
export type ListBody<Row, Meta = unknown> = Row[] | { data?: Row[] | null; meta?: Meta | null };

export type PageMeta = { total: number; limit: number; offset: number };
export type PageBody<Row> = { data: Row[]; meta: PageMeta };
export type PageQuery = { limit?: number; offset?: number; search?: string };

export function unwrapList<Row>(body: ListBody<Row> | null | undefined): Row[] {
  return Array.isArray(body) ? body : (body?.data ?? []);
}

export function listMeta<Meta>(body: ListBody<unknown, Meta> | null | undefined): Meta | undefined {
  return Array.isArray(body) ? undefined : (body?.meta ?? undefined);
}

export function unwrapData<Item>(body: RecordBody<Item>): Item {
  return (body as Partial<DataBody<Item>> | null | undefined)?.data ?? (body as Item);
}
