/*
 * Gives the short weekday text for filter chips and session dates.
 */
import { tCode } from '@/i18n';

/** "DL" for 1. */
export function weekdayLabel(weekday: number): string {
  return tCode('days.min', String(weekday));
}
