import { useQuery } from '@tanstack/react-query';

import { type AdminHoliday, adminHolidaysApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { adminHolidaysQuery } from '@/queries/adminReference';
import { isFirstLoad } from '@/queries/loadState';
import { useAlertingMutation, useEditSheet } from '@/ui';

import { BLANK_HOLIDAY, type HolidayForm, holidayToForm, savedMessage } from './holidayRules';

const SHOWS_HOLIDAYS = [
  queryKeys.admin.holidays(),
  queryKeys.holidays.range(),
  queryKeys.sessions.list(),
  queryKeys.sessions.detail(),
];

type Save = { holiday: AdminHoliday | null; form: HolidayForm };

function sendHoliday({ holiday, form }: Save) {
  const changes = { name: form.name.trim(), exempt_activity_ids: form.exemptIds };
  return holiday
    ? adminHolidaysApi.update(holiday.id, changes)
    : adminHolidaysApi.create({ date: form.date, ...changes });
}

export type Holidays = ReturnType<typeof useHolidays>;

export function useHolidays() {
  const query = useQuery(adminHolidaysQuery());
  const sheet = useEditSheet<AdminHoliday, HolidayForm>(BLANK_HOLIDAY);

  const saving = useAlertingMutation({
    mutationFn: sendHoliday,
    invalidates: SHOWS_HOLIDAYS,
    successAlert: ({ data }, { holiday }) => ({
      title: t('adminHolidays.savedTitle'),
      message: savedMessage(data?.meta, holiday !== null),
    }),
    errorAlert: (_, { holiday }) => ({
      byStatus: holiday ? {} : { 409: 'adminHolidays.duplicate' },
      bareText: false,
      fallback: 'common.errorBody',
    }),
  });

  const removal = useAlertingMutation({
    mutationFn: adminHolidaysApi.remove,
    rowOf: (holidayId) => holidayId,
    invalidates: SHOWS_HOLIDAYS,
    successAlert: ({ data }) => ({
      title: t('adminHolidays.removedTitle'),
      message: t('adminHolidays.removedBody', { count: data?.data?.sessions_restored ?? 0 }),
    }),
    errorAlert: { message: t('common.errorBody') },
  });

  function open(holiday: AdminHoliday | null) {
    // A slow save must not close the sheet that has since been opened for another day.
    saving.reset();
    sheet.openWith(holiday, holiday ? holidayToForm(holiday) : BLANK_HOLIDAY);
  }

  function save() {
    saving.mutate(
      { holiday: sheet.editingItem, form: sheet.form },
      { onSuccess: sheet.closeSheet },
    );
  }

  return {
    items: query.data ?? [],
    isLoading: isFirstLoad(query),
    sheet,
    obrirNou: () => open(null),
    openEdit: open,
    save,
    isSaving: saving.isPending,
    remove: ({ id }: AdminHoliday) => removal.mutate(id),
  };
}
