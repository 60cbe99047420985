import type { LeagueCapacity, LeagueMode } from '@/api-client';
import { t, tCode } from '@/i18n';

export const LEAGUE_MODE_ORDER = ['jugador', 'carrera', 'temporada'] as const;

const MIN_GROUP_SIZE: Partial<Record<LeagueMode, number>> = { carrera: 3, temporada: 10 };
const MAX_CARRERA_SIZE = 9;

export type Capacity = LeagueCapacity | null | undefined;

function isKnown(capacity: Capacity): capacity is LeagueCapacity {
  return capacity?.known === true && Boolean(capacity.modes);
}

/** The biggest group that still fits: a group enters only where one block can take all of it. */
export function blocMesGran({ free_blocks }: Pick<LeagueCapacity, 'free_blocks'>): number {
  return Math.max(0, ...(free_blocks ?? []).map((block) => block.camp ?? 0));
}

/** The places of the child's category, or null while the league cannot tell. */
export function placesOf(capacity: Capacity) {
  if (!isKnown(capacity)) return null;
  const teams = capacity.teams ?? 0;
  return {
    category: capacity.category_name ?? '',
    field: { free: capacity.free_field ?? 0, total: (capacity.max_field ?? 0) * teams },
    goalkeepers: {
      free: capacity.free_goalkeepers?.total ?? 0,
      total: (capacity.max_goalkeepers ?? 0) * teams,
    },
    biggestGroup: blocMesGran(capacity),
  };
}

export function isModeBlocked(capacity: Capacity, mode: LeagueMode): boolean {
  return isKnown(capacity) && !capacity.modes?.[mode];
}

export function motiuBlocat(capacity: Capacity, mode: LeagueMode): string {
  const values = { category: capacity?.category_name ?? '', min: MIN_GROUP_SIZE[mode] ?? 1 };
  const categoryFull = t('enroll.leagueModeBlocked.category_full', values);
  return tCode('enroll.leagueModeBlocked', capacity?.reasons?.[mode], categoryFull, values);
}

/** The largest group of friends that fits now, when that is less than the mode allows. */
export function reducedCarreraSize(capacity: Capacity): number | null {
  const max = capacity?.modes?.carrera?.max ?? MAX_CARRERA_SIZE;
  return max < MAX_CARRERA_SIZE ? max : null;
}
