import { weekLabel } from '@/lib/isoWeek';

type Activity = { id?: number | null; name?: string | null } | null | undefined;

/** The one-day groups of one week of an activity share a key; any other group has its own. */
export function groupKey(scheduleId: number, name: string | null | undefined, activity: Activity) {
  const week = weekLabel(name);
  return week ? `w:${activity?.id ?? activity?.name}:${week}` : `s:${scheduleId}`;
}
