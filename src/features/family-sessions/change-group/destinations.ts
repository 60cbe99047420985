import type { EligibleSchedule, PlayerEnrollment } from '@/api-client';
import { tCode } from '@/i18n';
import { timeRange } from '@/lib/dates';
import { weekLabel } from '@/lib/isoWeek';
import { joinWithDots } from '@/lib/text';

/** The groups that an enrolment can move to. One day of a week bought whole can move nowhere. */
export function destinationsFor(
  enrollment: Pick<PlayerEnrollment, 'name' | 'activity_id'>,
  groups: readonly EligibleSchedule[],
  linkedActivityId: number | null,
): EligibleSchedule[] {
  if (weekLabel(enrollment.name)) return [];
  const activityId = enrollment.activity_id ?? linkedActivityId;
  return groups.filter(
    (group) =>
      group.activity?.id === activityId &&
      !group.is_full &&
      !group.already_enrolled &&
      group.nivell_match !== false,
  );
}

/** "Dj · 19:00–20:30 · Camp Municipal" */
export function destinationLine(group: EligibleSchedule): string {
  const day = tCode('days.short', group.day_of_week, '');
  const timeAndPlace = joinWithDots(
    timeRange(group.start_time, group.end_time),
    group.location?.name,
  );
  return `${day} · ${timeAndPlace}`;
}
