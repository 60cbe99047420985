import { useState } from 'react';

import {
  type AlertingMutationOptions,
  type RecordSource,
  useConfirmOnConflict,
  useFreshRecord,
} from '@/ui';

type Submission<Form> = { form: Form; changes: Partial<Form>[]; confirm?: true };

type RecordFormOptions<Form, Data> = Omit<
  AlertingMutationOptions<Data, Submission<Form>>,
  'rowOf' | 'onSuccess'
> & {
  source: RecordSource;
  /** The record's values as last loaded. */
  stored: Form;
  recordId: number;
};

/**
 * A form that stays open on its record. What the user changed lies over the stored values until it
 * is saved and reloaded, so a reload erases nothing, and a correction need not wait for one.
 */
export function useRecordForm<Form extends object, Data>({
  source,
  stored,
  recordId,
  ...write
}: RecordFormOptions<Form, Data>) {
  const [changes, setChanges] = useState<Partial<Form>[]>([]);
  const [saved, setSaved] = useState<Partial<Form>[] | null>(null);

  const update = useConfirmOnConflict<Data, Submission<Form>>({
    ...write,
    rowOf: () => recordId,
    onSuccess: (_, sent) => setSaved(sent.changes),
  });
  const isSaving = update.isBusy(recordId);

  const reloaded = useFreshRecord(source, { opening: saved, isBeingSaved: isSaving });
  if (saved && reloaded.record) {
    setChanges(changes.filter((change) => !saved.includes(change)));
    setSaved(null);
  }

  const form = changes.reduce<Form>((values, change) => ({ ...values, ...change }), stored);
  return {
    form,
    edit: (change: Partial<Form>) => setChanges((earlier) => [...earlier, change]),
    isSaving,
    save: () => update.mutate({ form, changes }),
  };
}
