import { useLayoutEffect, useRef, useState } from 'react';

import { adminSchedulesApi, type Schedule, type ScheduleChangePreview } from '@/api-client';
import { t } from '@/i18n';
import { alertError, useAlertingMutation, useOpening } from '@/ui';

import { datePreviewOf } from '../group-form/groupWrites';
import { canSaveGroup, changesRange, type DateRange, rangeKey } from './groupEditRules';
import { previewOf } from './previewOf';
import { touchesSessions } from './sessionImpact';
import type { GroupEditing } from './useGroupEditForm';

/** New dates are previewed first, and held for a typed confirmation when they touch sessions. */
export function useSaveGroup(activityId: number, schedule: Schedule, editing: GroupEditing) {
  const [impact, setImpact] = useState<ScheduleChangePreview | null>(null);
  const { form } = editing;
  const visit = useOpening(null);

  // The save goes on with the form as it is by then, also when the screen has been left.
  const latest = useRef(afterPreview);
  useLayoutEffect(() => {
    latest.current = afterPreview;
  });

  const datePreview = useAlertingMutation({
    mutationFn({ startDate, endDate }: DateRange) {
      const newStart = startDate === (schedule.start_date ?? null) ? undefined : startDate;
      return previewOf(
        adminSchedulesApi.endDatePreview(activityId, schedule.id, endDate, newStart),
      );
    },
    subject: datePreviewOf(schedule.id),
    rowOf: rangeKey,
    onAccepted: (preview, previewed) => latest.current(preview, previewed),
  });

  function save(): void {
    if (changesRange(form, schedule)) datePreview.mutate(form);
    else editing.save();
  }

  function afterPreview(preview: ScheduleChangePreview | null, previewed: DateRange): void {
    if (!canSaveGroup(form)) holdBack(null);
    else if (rangeKey(form) !== rangeKey(previewed)) save();
    else if (preview && touchesSessions(preview)) holdBack(preview);
    else editing.save();
  }

  /** The save needs the user, who may have left believing it made. */
  function holdBack(toConfirm: ScheduleChangePreview | null): void {
    if (visit.isOver || !visit.isInView) alertError(t('admin.scheduleEdit.leftUnsaved'));
    else setImpact(toConfirm);
  }

  return {
    isSaving: datePreview.isPending || editing.isSaving,
    impact,
    save,
    confirmImpact() {
      setImpact(null);
      editing.save();
    },
    dismissImpact: () => setImpact(null),
  };
}
