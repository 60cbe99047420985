import { useState } from 'react';

import type { Schedule } from '@/api-client';
import { useFormState } from '@/ui';

import { groupValuesOf, NO_DATE_CHANGES, type GroupEditForm } from './groupEditRules';

export type GroupFormProps = {
  schedule: Schedule;
  form: GroupEditForm;
  edit: (changes: Partial<GroupEditForm>) => void;
};

export function useGroupEditForm(schedule: Schedule) {
  const stored = groupValuesOf(schedule);
  const [form, edit] = useFormState<GroupEditForm>({ ...stored, ...NO_DATE_CHANGES });

  // The record also changes with every enrolment, which must not wipe unsaved edits.
  const signature = JSON.stringify(stored);
  const [filledFrom, setFilledFrom] = useState(signature);
  if (signature !== filledFrom) {
    setFilledFrom(signature);
    edit(stored);
  }

  return { form, edit };
}
