import { useLayoutEffect, useRef, useState } from 'react';

import { adminSchedulesApi, type Schedule, type ScheduleChangePreview } from '@/api-client';
import { useAlertingMutation } from '@/ui';

import { canSaveGroup, type GroupValues } from './groupEditRules';
import { previewOf } from './previewOf';
import { touchesSessions } from './sessionImpact';
import type { GroupEditing } from './useGroupEditForm';

type DateRange = Pick<GroupValues, 'startDate' | 'endDate'>;

const rangeKey = ({ startDate, endDate }: DateRange) => `${startDate}/${endDate}`;

/** New dates are previewed first, and held for a typed confirmation when they touch sessions. */
export function useSaveGroup(activityId: number, schedule: Schedule, editing: GroupEditing) {
  const [impact, setImpact] = useState<ScheduleChangePreview | null>(null);
  const { form } = editing;
  const stored = { startDate: schedule.start_date ?? null, endDate: schedule.end_date ?? null };

  // The save goes on with the form as it is by then, also when the screen has been left.
  const latest = useRef(afterPreview);
  useLayoutEffect(() => {
    latest.current = afterPreview;
  });

  const datePreview = useAlertingMutation({
    mutationFn({ startDate, endDate }: DateRange) {
      const newStart = startDate === stored.startDate ? undefined : startDate;
      return previewOf(
        adminSchedulesApi.endDatePreview(activityId, schedule.id, endDate, newStart),
      );
    },
    rowOf: rangeKey,
    onAccepted: (preview, previewed) => latest.current(preview, previewed),
  });

  function save(): void {
    if (rangeKey(form) === rangeKey(stored)) editing.save();
    else datePreview.mutate(form);
  }

  function afterPreview(preview: ScheduleChangePreview | null, previewed: DateRange): void {
    if (!canSaveGroup(form)) return;
    if (rangeKey(form) !== rangeKey(previewed)) save();
    else if (preview && touchesSessions(preview)) setImpact(preview);
    else editing.save();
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
