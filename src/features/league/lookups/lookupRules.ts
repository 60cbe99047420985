import type { Competition, Season } from '@/api-client';
import { defaultSeason } from '@/features/activities-admin';
import { idText } from '@/lib/options';

/** The first active season, else the first one. */
export function pickDefaultSeason(seasons: readonly Season[] | undefined): string {
  return idText(defaultSeason(seasons ?? []));
}

/** Null until both are chosen. */
export function competitionOf(seasonId: string, categoryId: string): Competition | null {
  const competition = { season_id: Number(seasonId), category_id: Number(categoryId) };
  return competition.season_id > 0 && competition.category_id > 0 ? competition : null;
}
