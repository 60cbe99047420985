import { useState } from 'react';

import { errorStatus } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';
import {
  type AlertingMutationOptions,
  type ErrorAlert,
  type RecordSource,
  useAlertingMutation,
  useFreshRecord,
} from '@/ui';

type Submission<Form> = { form: Form; changes: Partial<Form>[]; confirm?: true };

type RecordFormOptions<Form, Data> = Omit<
  AlertingMutationOptions<Data, Submission<Form>>,
  'rowOf' | 'onSuccess' | 'errorAlert'
> & {
  errorAlert: ErrorAlert;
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
  errorAlert,
  ...write
}: RecordFormOptions<Form, Data>) {
  const [changes, setChanges] = useState<Partial<Form>[]>([]);
  const [saved, setSaved] = useState<Partial<Form>[] | null>(null);

  const over = (values: Form, made: Partial<Form>[]) =>
    made.reduce<Form>((form, change) => ({ ...form, ...change }), values);

  const update = useAlertingMutation<Data, Submission<Form>>({
    ...write,
    // By the time that the user insists, somebody else may have changed the rest of the record.
    mutationFn: (sent) => write.mutationFn({ ...sent, form: over(stored, sent.changes) }),
    rowOf: () => recordId,
    errorAlert: (error, sent) => (errorStatus(error) === 409 ? conflict(error, sent) : errorAlert),
    onSuccess: (_, sent) => setSaved(sent.changes),
  });
  const isSaving = update.isBusy(recordId);

  /** The save would touch current enrolments. The user reads how, and may insist. */
  function conflict(error: Error, sent: Submission<Form>): ErrorAlert {
    return {
      title: t('admin.common.confirmDangerTitle'),
      message: errorMessage(error, { fallback: 'admin.common.confirmDangerBody' }),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        {
          text: t('admin.common.confirmDangerCta'),
          style: 'destructive',
          onPress: () => update.mutate({ ...sent, confirm: true }),
        },
      ],
    };
  }

  const reloaded = useFreshRecord(source, { opening: saved, isBeingSaved: isSaving });
  if (saved && reloaded.record) {
    setChanges(changes.filter((change) => !saved.includes(change)));
    setSaved(null);
  }

  const form = over(stored, changes);
  return {
    form,
    edit: (change: Partial<Form>) => setChanges((earlier) => [...earlier, change]),
    isSaving,
    save: () => update.mutate({ form, changes }),
  };
}
