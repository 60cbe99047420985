/*
 * Loads the holidays and gives the screen what it can do with them: a sheet form that creates or
 * edits, and a deletion. Both writes invalidate the same queries. In a save, the sheet's item
 * decides the rest: null means a new day, which picks the request and the alerts.
 */
import { useQuery } from '@tanstack/react-query';

import { type AdminHoliday, adminHolidaysApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { withSameId } from '@/lib/collections';
import { adminHolidaysQuery } from '@/queries/adminReference';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { BLANK_HOLIDAY, type HolidayForm, holidayToForm, savedMessage } from './holidayRules';

/**
 * Holidays show among the sessions too, so a write must refresh those along with the holiday
 * lists; otherwise a removed day could linger there.
 */
const SHOWS_HOLIDAYS = [
  queryKeys.admin.holidays(),
  queryKeys.holidays.range(),
  queryKeys.sessions.list(),
  queryKeys.sessions.detail(),
];

type Save = { item: AdminHoliday | null; form: HolidayForm };

/**
 * An update leaves the date out, so editing cannot move a holiday to another day.
 */
function sendHoliday({ item: holiday, form }: Save) {
  const changes = { name: form.name.trim(), exempt_activity_ids: form.exemptIds };
  return holiday
    ? adminHolidaysApi.update(holiday.id, changes)
    : adminHolidaysApi.create({ date: form.date, ...changes });
}

export function useHolidays() {
  const query = useQuery(adminHolidaysQuery());
  const items = query.data ?? [];

  const editor = useSheetForm({
    blank: BLANK_HOLIDAY,
    edits: {
      source: query,
      find: withSameId<AdminHoliday>,
      toForm: holidayToForm,
    },
    mutationFn: sendHoliday,
    subject: 'holiday',
    invalidates: SHOWS_HOLIDAYS,
    successAlert: ({ data }, { item }) => ({
      title: t('adminHolidays.savedTitle'),
      message: savedMessage(data?.meta, item !== null),
    }),
    // A 409 is explained as a day already marked only when creating; an edit sends no date, so it
    // gets the general text.
    errorAlert: (_, { item }) => ({
      byStatus: item ? {} : { 409: 'adminHolidays.duplicate' },
      bareText: false,
      fallback: 'common.errorBody',
    }),
  });

  const removal = useAlertingMutation({
    mutationFn: adminHolidaysApi.remove,
    subject: 'holiday deletion',
    // Ties each deletion to its holiday's id, so a second tap on the same day is ignored while
    // another day's goes ahead.
    rowOf: (holidayId) => holidayId,
    rowIds: items.map(({ id }) => id),
    invalidates: SHOWS_HOLIDAYS,
    successAlert: ({ data }) => ({
      title: t('adminHolidays.removedTitle'),
      message: t('adminHolidays.removedBody', { count: data?.data?.sessions_restored ?? 0 }),
    }),
    errorAlert: { message: t('common.errorBody') },
  });

  return {
    items,
    isLoading: query.isLoading,
    editor,
    obrirNou: () => editor.open(),
    remove: ({ id }: AdminHoliday) => removal.mutate(id),
  };
}
