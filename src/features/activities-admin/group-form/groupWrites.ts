import { useSendingRows } from '@/ui';

export const GROUP_SAVE = 'group save';
export const GROUP_DEACTIVATION = 'group deactivation';

/** A write to the group is under way, so what is read of it now may be old already. */
export function useIsGroupChanging(scheduleId: number | null): boolean {
  const isBeingSaved = useSendingRows(GROUP_SAVE);
  const isBeingDeactivated = useSendingRows(GROUP_DEACTIVATION);
  return scheduleId !== null && (isBeingSaved(scheduleId) || isBeingDeactivated(scheduleId));
}
