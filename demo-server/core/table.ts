import { orNotFound } from './errors';

export type Row = { id: number };

/** Either the fields that a row must have, or a test. */
type Match<R> = Partial<R> | ((row: R) => boolean);

function testOf<R>(match: Match<R>): (row: R) => boolean {
  if (typeof match === 'function') return match;
  const keys = Object.keys(match) as (keyof R)[];
  return (row) => keys.every((key) => row[key] === match[key]);
}

/** Rows in memory, in the order they were added. They are live: assigning to a field writes it. */
export class Table<R extends Row> {
  private readonly rows = new Map<number, R>();
  private lastId = 0;

  constructor(rows: R[]) {
    for (const row of rows) this.insert(row);
  }

  all(): R[] {
    return [...this.rows.values()];
  }

  where(match: Match<R>): R[] {
    return this.all().filter(testOf(match));
  }

  first(match: Match<R>): R | undefined {
    return this.all().find(testOf(match));
  }

  has(match: Match<R>): boolean {
    return this.first(match) !== undefined;
  }

  /** Follows an optional reference. */
  find(id: number | null | undefined): R | null {
    return (id == null ? null : this.rows.get(id)) ?? null;
  }

  /** The row, or a 404 for the request that asked. */
  get(id: number): R {
    return orNotFound(this.rows.get(id));
  }

  insert(fields: Omit<R, 'id'> & { id?: number }): R {
    const id = fields.id ?? this.lastId + 1;
    if (this.rows.has(id)) throw new Error(`Two rows share the id ${id}.`);
    const row = { ...fields, id } as R;
    this.rows.set(id, row);
    this.lastId = Math.max(this.lastId, id);
    return row;
  }

  update(id: number, changes: Partial<R>): R {
    return Object.assign(this.get(id), changes);
  }

  remove(id: number): void {
    this.rows.delete(this.get(id).id);
  }

  removeWhere(match: Match<R>): void {
    for (const row of this.where(match)) this.rows.delete(row.id);
  }

  /** Gives a function that undoes every write since, except a change inside a field's own value. */
  savepoint(): () => void {
    const { lastId } = this;
    const saved = this.all().map((row) => ({ row, fields: { ...row } }));
    return () => {
      this.lastId = lastId;
      this.rows.clear();
      for (const { row, fields } of saved) {
        for (const name of Object.keys(row)) Reflect.deleteProperty(row, name);
        this.rows.set(fields.id, Object.assign(row, fields));
      }
    };
  }
}

/** Numbers seed rows from 1. */
export function numbered<Fields>(rows: Fields[]): (Fields & Row)[] {
  return rows.map((row, index) => ({ id: index + 1, ...row }));
}
