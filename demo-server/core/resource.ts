import type { Db, RowOf, TableName } from '../db';
import type { Api, Call } from './api';
import { Refusal } from './errors';
import { inOrder } from './lists';
import type { Row, Table } from './table';

type Writes<R extends Row> = {
  /** The whole row that a request describes. `stored` is the row being changed, if there is one. */
  read: (call: Call, stored?: R) => Omit<R, 'id'>;
  /** Refuses with 409 to delete a row that others point to. */
  inUse?: (db: Db, id: number) => boolean;
  inUseMessage?: string;
  /** Deletes what belongs to a row that has gone. */
  onRemove?: (db: Db, id: number) => void;
  view?: (db: Db, row: R) => unknown;
};

type Resource<R extends Row> = Omit<Writes<R>, 'read'> & {
  /** A new row before the body is laid over it. A body can write these fields and no others. */
  blank: Omit<R, 'id'>;
  /** Text fields that a row cannot be without. */
  required: (keyof R & string)[];
  /** Fields worked out when a row is created, such as a code from its label. */
  derive?: (row: Omit<R, 'id'>) => Partial<R>;
  /** Lists answer inside `data` instead of as a bare array. */
  wrapped?: boolean;
};

const IN_USE = "No es pot esborrar perquè s'està fent servir.";

function tableOf<Name extends TableName>(db: Db, name: Name) {
  return db[name] as unknown as Table<RowOf<Name>>;
}

/** Create, update and delete, for a table that has a list and checks of its own. */
export function resourceWrites<Name extends TableName>(
  api: Api,
  path: string,
  name: Name,
  { read, inUse, inUseMessage = IN_USE, onRemove, view = (_db, row) => row }: Writes<RowOf<Name>>,
): void {
  api.post(path, (call) => ({ data: view(call.db, tableOf(call.db, name).insert(read(call))) }));

  api.patch(`${path}/:id`, (call) => {
    const stored = tableOf(call.db, name).get(call.id());
    return { data: view(call.db, Object.assign(stored, read(call, stored))) };
  });

  api.delete(`${path}/:id`, ({ db, id }) => {
    const row = tableOf(db, name).get(id());
    if ('is_system' in row && row.is_system) {
      throw new Refusal(409, 'És un element del sistema i no es pot esborrar.');
    }
    if (inUse?.(db, row.id)) throw new Refusal(409, inUseMessage);
    tableOf(db, name).remove(row.id);
    onRemove?.(db, row.id);
  });
}

/** List, create, update and delete for a plain table. */
export function resource<Name extends TableName>(
  api: Api,
  path: string,
  name: Name,
  { blank, required, derive, wrapped, ...writes }: Resource<RowOf<Name>>,
): void {
  type R = RowOf<Name>;
  const writable = Object.keys(blank).filter((field) => field !== 'is_system');

  api.get(path, ({ db }) => {
    const rows = inOrder(tableOf(db, name).all()).map((row) => writes.view?.(db, row) ?? row);
    return wrapped ? { data: rows } : rows;
  });

  resourceWrites(api, path, name, {
    ...writes,
    read({ body }, stored) {
      for (const field of required) if (!stored || body.has(field)) body.text(field);
      const fields = { ...(stored ?? blank), ...body.pick<R>(writable as (keyof R & string)[]) };
      return stored ? fields : { ...fields, ...derive?.(fields) };
    },
  });
}
