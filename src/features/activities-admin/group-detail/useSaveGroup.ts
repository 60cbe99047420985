import { useState } from 'react';

import {
  adminSchedulesApi,
  queryKeys,
  type Schedule,
  type ScheduleChangePreview,
  type UpdateScheduleBody,
} from '@/api-client';
import { t } from '@/i18n';
import { useConfirmOnConflict, useSingleFlightMutation } from '@/ui';

import { previewOf } from './previewOf';
import { saveResultMessage, touchesSessions } from './sessionImpact';

type HeldSave = { body: UpdateScheduleBody; preview: ScheduleChangePreview };

/** New dates are previewed first, and held for a typed confirmation when they touch sessions. */
export function useSaveGroup(activityId: number, schedule: Schedule, onSaved: () => void) {
  const [held, setHeld] = useState<HeldSave | null>(null);
  const movesStart = (body: UpdateScheduleBody) =>
    body.start_date !== (schedule.start_date ?? null);
  const movesEnd = (body: UpdateScheduleBody) => body.end_date !== (schedule.end_date ?? null);

  const update = useConfirmOnConflict({
    mutationFn: (body: UpdateScheduleBody) =>
      adminSchedulesApi.update(activityId, schedule.id, body),
    invalidates: [queryKeys.admin.schedule(schedule.id), queryKeys.admin.schedules(activityId)],
    successAlert: ({ data }) => ({
      title: t('admin.common.saved'),
      message: saveResultMessage(data),
    }),
    errorAlert: { fallback: 'admin.common.errorUnknown' },
    onSuccess: onSaved,
  });

  const datePreview = useSingleFlightMutation({
    mutationFn(body: UpdateScheduleBody) {
      const newStart = movesStart(body) ? body.start_date : undefined;
      return previewOf(
        adminSchedulesApi.endDatePreview(activityId, schedule.id, body.end_date, newStart),
      );
    },
    onSuccess(preview, body) {
      if (preview && touchesSessions(preview)) setHeld({ body, preview });
      else update.mutate(body);
    },
  });

  return {
    isSaving: datePreview.isPending || update.isPending,
    impact: held?.preview ?? null,
    save(body: UpdateScheduleBody) {
      if (movesStart(body) || movesEnd(body)) datePreview.mutate(body);
      else update.mutate(body);
    },
    confirmImpact() {
      setHeld(null);
      if (held) update.mutate(held.body);
    },
    dismissImpact: () => setHeld(null),
  };
}
