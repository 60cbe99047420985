import type { Db, RowOf, TableName } from '../db';
import type { Api } from './api';
import { Refusal } from './errors';
import type { Fields } from './fields';
import { inOrder } from './lists';
import type { Row, Table } from './table';

type Resource<R extends Row> = {
  /** A new row before the body is laid over it. A body can write these fields and no others. */
  blank: Omit<R, 'id'>;
  /** Text fields that a row cannot be without. */
  required: (keyof R & string)[];
  /** Fields worked out when a row is created, such as a code from its label. */
  derive?: (row: Omit<R, 'id'>) => Partial<R>;
  /** Refuses with 409 to delete a row that others point to. */
  inUse?: (db: Db, id: number) => boolean;
  view?: (db: Db, row: R) => unknown;
  /** Lists answer inside `data` instead of as a bare array. */
  wrapped?: boolean;
};

/** List, create, update and delete for a plain table. */
export function resource<Name extends TableName>(
  api: Api,
  path: string,
  tableName: Name,
  options: Resource<RowOf<Name>>,
): void {
  type R = RowOf<Name>;
  const table = (db: Db) => db[tableName] as unknown as Table<R>;
  const { blank, required, derive, inUse, wrapped } = options;
  const view = options.view ?? ((_db, row) => row);
  const writable = Object.keys(blank).filter((name) => name !== 'is_system');
  const changesIn = (body: Fields) => body.pick<R>(writable as (keyof R & string)[]);

  api.get(path, ({ db }) => {
    const rows = inOrder(table(db).all()).map((row) => view(db, row));
    return wrapped ? { data: rows } : rows;
  });

  api.post(path, ({ db, body }) => {
    for (const name of required) body.text(name);
    const fields = { ...blank, ...changesIn(body) };
    return { data: view(db, table(db).insert({ ...fields, ...derive?.(fields) })) };
  });

  api.patch(`${path}/:id`, ({ db, id, body }) => {
    for (const name of required) if (body.has(name)) body.text(name);
    return { data: view(db, table(db).update(id(), changesIn(body))) };
  });

  api.delete(`${path}/:id`, ({ db, id }) => {
    const row = table(db).get(id());
    if ('is_system' in row && row.is_system) {
      throw new Refusal(409, 'És un element del sistema i no es pot esborrar.');
    }
    if (inUse?.(db, row.id))
      throw new Refusal(409, "No es pot esborrar perquè s'està fent servir.");
    table(db).remove(row.id);
  });
}
