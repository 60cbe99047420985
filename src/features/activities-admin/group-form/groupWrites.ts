import { useSendingRows } from '@/ui';

export const GROUP_SAVE = 'group save';
export const GROUP_DEACTIVATION = 'group deactivation';

/** New dates are previewed before they are saved, one range at a time. */
export const datePreviewOf = (scheduleId: number | null) => `new dates of group ${scheduleId}`;

/** A change to the group is under way, so what is read of it now may be old already. */
export function useIsGroupChanging(scheduleId: number | null): boolean {
  const isBeingSaved = useSendingRows(GROUP_SAVE);
  const isBeingDeactivated = useSendingRows(GROUP_DEACTIVATION);
  const isBeingPreviewed = useSendingRows(datePreviewOf(scheduleId));
  return (
    scheduleId !== null &&
    (isBeingSaved(scheduleId) || isBeingDeactivated(scheduleId) || isBeingPreviewed())
  );
}
