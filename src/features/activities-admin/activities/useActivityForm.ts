/*
 * Binds the activity form to the stored record and to the update request. The stored activity is
 * converted to form values, useRecordForm keeps the edits, and on saving the form is converted
 * back to a body. The record and the list are both named for invalidation, since an update can
 * change what either shows.
 */
import { useQuery } from '@tanstack/react-query';

import { type Activity, adminActivitiesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { hasStraySeparator } from '@/lib/numbers';
import { adminActivityQuery } from '@/queries/activities';

import { useRecordForm } from '../record-form/useRecordForm';
import {
  type ActivityForm,
  activityFormToBody,
  activityToForm,
  isMaxEnrollmentsMistyped,
} from './activityForm';

export const ACTIVITY_SAVE = 'activity save';

export type ActivityRecord = { activityId: number; activity: Activity };

export function useActivityForm({ activityId, activity }: ActivityRecord) {
  const { form, edit, isSaving, save } = useRecordForm({
    source: useQuery(adminActivityQuery(activityId)),
    stored: activityToForm(activity),
    subject: ACTIVITY_SAVE,
    recordId: activityId,
    // The form is taken from the argument, not from the hook's own variable, so the body is built
    // from what was handed to this save; confirm travels beside the fields.
    mutationFn: ({ form: sent, confirm }) =>
      adminActivitiesApi.update(activityId, { ...activityFormToBody(sent), confirm }),
    invalidates: [queryKeys.admin.activity(activityId), queryKeys.admin.activities()],
    busy: 'untilAnswered',
    successAlert: { title: t('admin.common.saved'), message: t('admin.activityDetail.updated') },
    errorAlert: { serverMessage: false },
  });

  /** The change handler of one field. */
  function set<Key extends keyof ActivityForm>(key: Key) {
    // Key ties the value to its field, so a switch can't be given text.
    return (value: ActivityForm[Key]) => edit({ [key]: value });
  }

  // The two flags let the caller point out a slip: a limit such as "2.5" would otherwise be sent
  // as null, which means no limit.
  return {
    form,
    set,
    isMaxMistyped: isMaxEnrollmentsMistyped(form.maxEnrollments),
    isNoticeMistyped: hasStraySeparator(form.noticeHours),
    isSaving,
    save,
  };
}

export type ActivityEditor = ReturnType<typeof useActivityForm>;
