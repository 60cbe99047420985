import type { Clock } from './core/clock';
import { Table } from './core/table';
import * as seeds from './data';

type Seeds = typeof seeds;

export type TableName = keyof Seeds;
export type RowOf<Name extends TableName> = ReturnType<Seeds[Name]>[number];

/** The academy: its clock, and one table for each seed that `data/index.ts` exports. */
export type Db = { readonly clock: Clock } & {
  readonly [Name in TableName]: Table<RowOf<Name>>;
};

export function createDb(clock: Clock): Db {
  const db = { clock } as Db;

  // A table is seeded when it is first read, so seeds can read one another in any order.
  for (const [name, seed] of Object.entries<(db: Db) => { id: number }[]>(seeds)) {
    let table: Table<{ id: number }> | undefined;
    Object.defineProperty(db, name, {
      enumerable: true,
      get: () => (table ??= new Table(seed(db))),
    });
  }

  // Copying reads every table now, before a write can leak into a later seed.
  return { ...db };
}

/** Does the work, or leaves every table as it was if it throws. */
export function transaction<Result>(db: Db, work: () => Result): Result {
  const { clock: _, ...tables } = db;
  const undos = Object.values(tables).map((table) => table.savepoint());
  try {
    return work();
  } catch (error) {
    for (const undo of undos) undo();
    throw error;
  }
}
