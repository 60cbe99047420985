import { useState } from 'react';

import { leagueErrorText } from '@/api-client';
import type { TextKey } from '@/i18n';
import { useAlertingMutation, useFormState } from '@/ui';

type Write<Form, Data> = Parameters<typeof useAlertingMutation<Data, Form>>[0];

type Options<Form, Data> = Pick<Write<Form, Data>, 'invalidates' | 'successAlert'> & {
  initial: Form;
  save: (form: Form) => Promise<Data>;
  /** The sheet's own words for a refusal, by status. The server's follow them. */
  errorKeys?: Partial<Record<number, TextKey>>;
};

export type SheetForm<Form extends object> = ReturnType<typeof useSheetForm<Form, unknown>>;

/** A form in a sheet. Each opening starts afresh, a refusal stays in the sheet and a success closes it. */
export function useSheetForm<Form extends object, Data>({
  initial,
  save,
  errorKeys,
  ...consequences
}: Options<Form, Data>) {
  const [isOpen, setOpen] = useState(false);
  const [form, change, setForm] = useFormState(initial);
  const saving = useAlertingMutation({ ...consequences, mutationFn: save, errorAlert: false });

  return {
    form,
    change,
    clearError() {
      if (saving.isError) saving.reset();
    },
    open(filled: Form = initial) {
      saving.reset();
      setForm(filled);
      setOpen(true);
    },
    /** To spread on the `CrudSheet`. */
    sheet: {
      open: isOpen,
      onOpenChange: setOpen,
      // Tied to this call, so that a slow save cannot close the sheet after it was opened again.
      onSave: () => saving.mutate(form, { onSuccess: () => setOpen(false) }),
      saving: saving.isPending,
      error: leagueErrorText(saving.error, errorKeys),
    },
  };
}
