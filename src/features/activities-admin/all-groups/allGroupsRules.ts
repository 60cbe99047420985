/*
 * Holds the rules for the filters and row texts of the list of all groups. They are pure: toggling
 * returns a new filter object and leaves the given one as it was.
 */
import type { Schedule, ScheduleFilters } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled, joinWithDots } from '@/lib/text';

export type FilterName = keyof ScheduleFilters;
export type FilterValue = NonNullable<ScheduleFilters[FilterName]>;

/** Each filter holds one value at most, and choosing that value again lifts the filter. */
export function toggleFilter(
  filters: ScheduleFilters,
  name: FilterName,
  value: FilterValue,
): ScheduleFilters {
  // Lifting drops the key rather than setting it to undefined, so no trace of the filter stays in
  // the object.
  const { [name]: current, ...others } = filters;
  return current === value ? others : { ...others, [name]: value };
}

export function scheduleTitle({ activity, name, is_active }: Schedule): string {
  // A group named like its activity shows that name once. Without an activity name the group's own
  // name is not used either.
  const title = activity?.name
    ? joinWithDots(activity.name, name !== activity.name && name)
    : t('admin.globalView.unnamed');
  return is_active ? title : `${title} ⏸`;
}

/** "Marc Soler +2" */
export function coachesLabel({ active_coach_names }: Schedule): string {
  const [first, ...others] = active_coach_names ?? [];
  return joinFilled(' ', [first, others.length > 0 && `+${others.length}`]);
}
