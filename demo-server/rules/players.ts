import type { Call } from '../core/api';
import type { PlayerTableRow } from '../data/players';
import type { Db } from '../db';

type BirthYears = { birth_year_from: number | null; birth_year_to: number | null };

export const RELATIONSHIPS = ['mother', 'father', 'couple', 'tutor', 'other'] as const;

export function birthYearOf(birthDate: string): number {
  return Number(birthDate.slice(0, 4));
}

/** Whether a category or a group takes children born in that year. */
export function admitsYear({ birth_year_from, birth_year_to }: BirthYears, year: number): boolean {
  return year >= (birth_year_from ?? year) && year <= (birth_year_to ?? year);
}

/** Every player, unless the query asks for the active or the inactive ones. */
export function askedPlayers({ db, query }: Call): PlayerTableRow[] {
  const active = query.optionalFlag('is_active');
  return db.players.where((player) => active === null || player.is_active === active);
}

export function categoryIdFor(db: Db, birthDate: string): number | null {
  return (
    db.categories.first((row) => !row.is_female && admitsYear(row, birthYearOf(birthDate)))?.id ??
    null
  );
}
