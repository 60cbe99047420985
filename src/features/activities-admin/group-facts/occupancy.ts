import type { Schedule } from '@/api-client';

type Places = Pick<Schedule, 'enrollments_active_count' | 'max_players'>;

/** The two sides of "8/12", or of "8/∞" for a group without a limit. */
export function occupancyOf(group: Places) {
  return { enrolled: group.enrollments_active_count ?? 0, max: group.max_players ?? '∞' };
}

/** The players beyond the limit: 0 in a full group, negative with room left, null without a limit. */
export function playersOverLimit(group: Places): number | null {
  if (group.max_players == null) return null;
  return (group.enrollments_active_count ?? 0) - group.max_players;
}

export function occupancyLabelKey(group: Places) {
  const excess = playersOverLimit(group);
  if (excess === null || excess < 0) return null;
  return excess > 0 ? 'admin.activityDetail.overCapacity' : 'admin.activityDetail.full';
}
