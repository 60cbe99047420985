import { useState } from 'react';

import { type AlertingMutationOptions, useConfirmOnConflict } from '@/ui';

type Submission<Form> = { form: Form; changeCount: number; confirm?: true };

type RecordFormOptions<Form, Data> = Pick<
  AlertingMutationOptions<Data, Submission<Form>>,
  'mutationFn' | 'invalidates' | 'shownIn' | 'successAlert' | 'errorAlert'
> & {
  /** The record's values as last loaded. */
  stored: Form;
  subject: string;
  recordId: number;
};

/**
 * A form that stays open on its record. What the user changed lies over the stored values until it
 * is saved and reloaded, so a reload updates every other field and erases nothing.
 */
export function useRecordForm<Form extends object, Data>({
  stored,
  recordId,
  ...write
}: RecordFormOptions<Form, Data>) {
  const [changes, setChanges] = useState<Partial<Form>[]>([]);
  const [savedCount, setSavedCount] = useState(0);

  const update = useConfirmOnConflict<Data, Submission<Form>>({
    ...write,
    rowOf: () => recordId,
    onSuccess: (_, { changeCount }) => setSavedCount(changeCount),
  });
  const isSaving = update.isBusy(recordId);

  if (savedCount > 0 && !isSaving) {
    setChanges(changes.slice(savedCount));
    setSavedCount(0);
  }

  const form = changes.reduce<Form>((values, change) => ({ ...values, ...change }), stored);
  return {
    form,
    edit: (change: Partial<Form>) => setChanges((earlier) => [...earlier, change]),
    isSaving,
    save: () => update.mutate({ form, changeCount: changes.length }),
  };
}
