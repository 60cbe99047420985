import type { Competition, Season } from '@/api-client';
import { defaultSeason } from '@/features/activities-admin';
import type { SelectOption } from '@/ui';

type Lookup = { id: number; name?: string | null };

/** The league's selects hold an id as text, and the empty text while nothing is chosen. */
export function idOptions<Item extends { id: number }>(
  items: readonly Item[] | undefined,
  labelOf: (item: Item) => string | null | undefined,
): SelectOption[] {
  return (items ?? []).map((item) => ({ value: String(item.id), label: labelOf(item) ?? '' }));
}

export function lookupOptions(items: readonly Lookup[] | undefined): SelectOption[] {
  return idOptions(items, (item) => item.name);
}

/** The first active season, else the first one. */
export function pickDefaultSeason(seasons: readonly Season[] | undefined): string {
  return String(defaultSeason(seasons ?? [])?.id ?? '');
}

/** Null until both are chosen. */
export function competitionOf(seasonId: string, categoryId: string): Competition | null {
  const competition = { season_id: Number(seasonId), category_id: Number(categoryId) };
  return competition.season_id > 0 && competition.category_id > 0 ? competition : null;
}
