import { useState } from 'react';

import {
  type Activity,
  adminActivitiesApi,
  queryKeys,
  type UpdateActivityBody,
} from '@/api-client';
import { t } from '@/i18n';
import { useConfirmOnConflict } from '@/ui';

import {
  type ActivityForm,
  activityFormToBody,
  activityToForm,
  isMaxEnrollmentsMistyped,
} from './activityForm';

export function useActivityForm(activityId: number, activity: Activity) {
  // Edits belong to the record they were made on: a reload with other values starts afresh.
  const [draft, setDraft] = useState<{ of: Activity; form: ActivityForm }>();
  const formOf = (edits: typeof draft) =>
    edits?.of === activity ? edits.form : activityToForm(activity);
  const form = formOf(draft);

  const update = useConfirmOnConflict({
    mutationFn: (body: UpdateActivityBody) => adminActivitiesApi.update(activityId, body),
    invalidates: [queryKeys.admin.activity(activityId), queryKeys.admin.activities()],
    successAlert: { title: t('admin.common.saved'), message: t('admin.activityDetail.updated') },
    errorAlert: { serverMessage: false },
  });

  /** The change handler of one field. */
  function set<Key extends keyof ActivityForm>(key: Key) {
    return (value: ActivityForm[Key]) =>
      setDraft((edits) => ({ of: activity, form: { ...formOf(edits), [key]: value } }));
  }

  return {
    form,
    set,
    isMaxMistyped: isMaxEnrollmentsMistyped(form.maxEnrollments),
    isSaving: update.isPending,
    save: () => update.mutate(activityFormToBody(form)),
  };
}

export type ActivityEditor = ReturnType<typeof useActivityForm>;
