/*
 * Pure rules behind the holiday form: how a stored day becomes form values, when the form may be
 * saved, and how the row's details and the message after a save are worded.
 */
import { type AdminHoliday, type HolidayImpact, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { joinFilled, joinWithDots } from '@/lib/text';

export type HolidayForm = { date: string; name: string; exemptIds: number[] };

export const BLANK_HOLIDAY: HolidayForm = { date: '', name: '', exemptIds: [] };

export function holidayToForm({ date, name, exempt_activities }: AdminHoliday): HolidayForm {
  return {
    date: date ?? '',
    name: name ?? '',
    exemptIds: unwrapList(exempt_activities).map(({ id }) => id),
  };
}

/**
 * Trims before testing, so a name of two spaces is refused here, before sendHoliday would trim it
 * to nothing.
 */
export function isComplete({ date, name }: HolidayForm): boolean {
  return date !== '' && name.trim() !== '';
}

export function holidayMeta({ date, exempt_activities }: AdminHoliday): string {
  const count = unwrapList(exempt_activities).length;
  // One exemption gives "19/11/2026 · 1 activitat es fa igualment"; with none the second part is
  // false, so no count of zero is worded.
  return joinWithDots(
    formatDateDisplay(date),
    count > 0 && t('adminHolidays.exemptCount', { count }),
  );
}

/** Only an edit can bring sessions back, by exempting their activity. */
export function savedMessage(impact: HolidayImpact | null | undefined, isEdit: boolean): string {
  return joinFilled(' ', [
    t('adminHolidays.savedBody', { count: impact?.sessions_marked ?? 0 }),
    isEdit && t('adminHolidays.restoredBody', { count: impact?.sessions_restored ?? 0 }),
  ]);
}
