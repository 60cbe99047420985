/*
 * Connects the edit form of one group to its record and to the update request through
 * `useRecordForm`. The stored values start without day changes, since those are not part of the
 * record. Days that the record already settles are filtered out twice, from the form handed to the
 * screen and from the one being sent, so an earlier save's days are neither shown nor sent again.
 */
import { useQuery } from '@tanstack/react-query';

import { adminSchedulesApi, queryKeys, type Schedule } from '@/api-client';
import { t } from '@/i18n';
import { scheduleQuery } from '@/queries/schedules';

import { GROUP_SAVE } from '../group-form/groupWrites';
import { useRecordForm } from '../record-form/useRecordForm';
import {
  buildUpdateBody,
  changesDates,
  groupValuesOf,
  NO_DATE_CHANGES,
  withoutSavedDates,
  type GroupEditForm,
} from './groupEditRules';
import { saveResultMessage } from './sessionImpact';

export type GroupFormProps = {
  schedule: Schedule;
  form: GroupEditForm;
  edit: (changes: Partial<GroupEditForm>) => void;
};

export function useGroupEditForm(activityId: number, schedule: Schedule) {
  const recordKey = queryKeys.admin.schedule(schedule.id);
  const editing = useRecordForm({
    source: useQuery(scheduleQuery(activityId, schedule.id)),
    stored: { ...groupValuesOf(schedule), ...NO_DATE_CHANGES },
    subject: GROUP_SAVE,
    recordId: schedule.id,
    mutationFn: ({ form, confirm }) =>
      adminSchedulesApi.update(activityId, schedule.id, {
        ...buildUpdateBody(withoutSavedDates(form, schedule)),
        confirm,
      }),
    invalidates: [recordKey, queryKeys.admin.schedules(activityId)],
    // The next save tells new dates from old by the record, so it must first show these.
    busy: ({ form }) => (changesDates(form, schedule) ? 'untilReloaded' : 'untilAnswered'),
    successAlert: ({ data }) => ({
      title: t('admin.common.saved'),
      message: saveResultMessage(data),
    }),
    errorAlert: { fallback: 'admin.common.errorUnknown' },
  });
  // The spread comes first so that the filtered form replaces the one inside `editing`.
  return { ...editing, form: withoutSavedDates(editing.form, schedule) };
}

export type GroupEditing = ReturnType<typeof useGroupEditForm>;
