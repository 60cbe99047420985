import type { Db } from '../db';

type BirthYears = { birth_year_from: number | null; birth_year_to: number | null };

/** Whether a category or a group takes children born on that date. */
export function admitsAge({ birth_year_from, birth_year_to }: BirthYears, birthDate: string) {
  const year = Number(birthDate.slice(0, 4));
  return year >= (birth_year_from ?? year) && year <= (birth_year_to ?? year);
}

export function categoryIdFor(db: Db, birthDate: string): number | null {
  return db.categories.first((row) => !row.is_female && admitsAge(row, birthDate))?.id ?? null;
}
