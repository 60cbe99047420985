/*
 * Sorts activities into catalogue groups by their type code, and builds the filter chips from the
 * result. `groupOf` makes the decision for both the filtering and the counting, so the number on a
 * chip matches the rows it shows.
 */
import type { PublicActivity } from '@/api-client';
import { t } from '@/i18n';

type CatalogGroup = 'training' | 'puntual' | 'club' | 'other';

/**
 * The order here is the order of the chips. The `other` group has no entry, so it can't be chosen.
 */
const FILTERS = [
  { value: 'all', label: t('publicCatalog.filterAll') },
  { value: 'training', label: t('publicCatalog.filterTraining') },
  { value: 'puntual', label: t('publicCatalog.filterPuntual') },
  { value: 'club', label: t('publicCatalog.filterClub') },
] as const;

export type CatalogFilter = (typeof FILTERS)[number]['value'];

const TRAINING_TYPES = new Set(['training', 'tecnificacio', 'tecnificacio_escolar']);
const ONE_OFF_TYPES = new Set(['campus', 'clinic', 'pretemporada', 'league', 'seleccions']);

/**
 * The match is exact and minds case: "club_x" is `club`, but "club" without the underscore and
 * "Training" are `other`, as is an activity without a type.
 */
function groupOf(activity: PublicActivity): CatalogGroup {
  const code = activity.activity_type?.name ?? '';
  if (code.startsWith('club_')) return 'club';
  if (TRAINING_TYPES.has(code)) return 'training';
  return ONE_OFF_TYPES.has(code) ? 'puntual' : 'other';
}

export function filterCatalog(
  activities: readonly PublicActivity[],
  filter: CatalogFilter,
): PublicActivity[] {
  return activities.filter((activity) => filter === 'all' || groupOf(activity) === filter);
}

/** Activities of no known group count in `all` only. */
export function catalogCounts(
  activities: readonly PublicActivity[],
): Record<CatalogFilter, number> {
  const count = (filter: CatalogFilter) => filterCatalog(activities, filter).length;
  return {
    all: activities.length,
    training: count('training'),
    puntual: count('puntual'),
    club: count('club'),
  };
}

/** A chip for each group that has activities. "Totes" alone would be no choice, so then none. */
export function filterChips(activities: readonly PublicActivity[]) {
  const counts = catalogCounts(activities);
  const chips = FILTERS.filter(({ value }) => counts[value] > 0).map(({ value, label }) => ({
    value,
    label: `${label} (${counts[value]})`,
  }));
  // One group with activities already makes two chips, as "all" counts them too. Only ungrouped
  // activities, or none, leave fewer than two.
  return chips.length > 1 ? chips : [];
}
