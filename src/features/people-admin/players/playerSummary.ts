import { type Player, unwrapList } from '@/api-client';

/** "Entrenament +2": the first activity, and how many different ones follow it. */
export function activitiesSummary({ enrollments }: Pick<Player, 'enrollments'>): string {
  const names = unwrapList(enrollments).map(({ activity_name }) => activity_name);
  const [first = '', ...others] = new Set(names.filter(Boolean));
  return others.length > 0 ? `${first} +${others.length}` : first;
}

/** Only an explicit false switches a player off. */
export function isActivePlayer({ is_active }: Pick<Player, 'is_active'>): boolean {
  return is_active !== false;
}
