import { type SetStateAction, useState } from 'react';

import { type RecordSource, useFreshRecord } from '../forms/useFreshRecord';
import { useAlertingMutation } from '../mutations/useAlertingMutation';
import type { AlertingMutationOptions } from '../mutations/writeOptions';

/** The values, and the record that they edit (null for a new one). */
type Submission<Form, Item> = { form: Form; item: Item | null };

type Opened<Form, Item> = { item: Item | null; form: Form };

type SheetFormOptions<Form, Item, Data, Source> = Omit<
  AlertingMutationOptions<Data, Submission<Form, Item>>,
  'opening' | 'rowOf'
> & {
  blank: Form;
  /** For a sheet that edits. It waits until `source` is fresh, and fills from the record in it. */
  edits?: {
    source: RecordSource<Source>;
    /** Nothing for a record that is gone, which closes the sheet. */
    find: (data: Source, opened: Item) => Item | null | undefined;
    toForm: (item: Item) => Form;
  };
  /** For a draft that outlives its sheet: what a success leaves of it, unless it was edited since. */
  keptDraft?: (sent: Form) => Form;
  /** Tells one record from another; by default its `id`. */
  idOf?: (item: Item) => unknown;
  /** With it a failure is told in the sheet, and in an alert only when the sheet has gone. */
  errorText?: (error: Error) => string | null | undefined;
};

export type SheetForm<Form extends object, Item = never> = ReturnType<
  typeof useSheetForm<Form, Item>
>;

/**
 * A form in a sheet. Each opening starts afresh, a failure leaves it open and a success closes it.
 * What has not been typed follows the record, so that a save undoes nobody else's change.
 */
export function useSheetForm<Form extends object, Item = never, Data = unknown, Source = unknown>({
  blank,
  edits,
  keptDraft,
  idOf = ownId,
  errorText,
  onSuccess,
  ...write
}: SheetFormOptions<Form, Item, Data, Source>) {
  const [opened, setOpened] = useState<Opened<Form, Item> | null>(null);
  const [typed, setTyped] = useState<Partial<Form> | null>(null);
  // A kept draft is the same matter at each opening, and must not go out again while on its way.
  const newRow = keptDraft ? 'draft' : opened;
  const row = opened?.item ? idOf(opened.item) : newRow;
  const takesCorrections = Boolean(opened?.item && edits);

  function openWith(next: Opened<Form, Item> | null) {
    setOpened(next);
    if (!keptDraft) setTyped(null);
  }
  const close = () => openWith(null);

  const saving = useAlertingMutation<Data, Submission<Form, Item>>({
    ...(errorText && {
      errorAlert: false,
      lateErrorAlert: (error) => ({ message: errorText(error) ?? undefined }),
    }),
    // A sheet that edits waits for the reload itself, and shows it when that fails.
    busy: edits || keptDraft ? 'untilAnswered' : 'untilReloaded',
    ...write,
    opening: opened,
    rowOf: () => row,
    onAccepted(data, submission) {
      if (keptDraft)
        setTyped((now) => (isAsSent(now, submission.form) ? keptDraft(submission.form) : now));
      return write.onAccepted?.(data, submission);
    },
    onSuccess(data, submission) {
      // A correction made while the record was being saved is still to be saved.
      if (!takesCorrections || isAsSent(typed, submission.form)) close();
      return onSuccess?.(data, submission);
    },
  });

  const isSaving = saving.isBusy(row);
  const { record, ...filling } = useFreshRecord(edits?.source, {
    opening: opened?.item ? opened : null,
    isBeingSaved: isSaving,
  });
  const findIn = (data: Source | undefined) =>
    opened?.item && data !== undefined ? edits?.find(data, opened.item) : null;
  const found = findIn(record);
  if (record !== undefined && !found) close();

  const latest = found && (findIn(edits?.source.data) ?? found);
  const item = latest ?? opened?.item ?? null;
  const filled = latest && edits ? edits.toForm(latest) : (opened?.form ?? blank);
  const form = { ...filled, ...typed };

  function setForm(next: SetStateAction<Form>) {
    setTyped((already) => {
      const current = { ...filled, ...already };
      const changed = next instanceof Function ? next(current) : next;
      return { ...already, ...changesFrom(current, changed) };
    });
  }

  function save() {
    if (opened && !filling.isLoading && !filling.hasFailed) saving.mutate({ form, item });
  }

  return {
    isOpen: opened !== null,
    item,
    form,
    setForm,
    change: (changes: Partial<Form>) => setForm((current) => ({ ...current, ...changes })),
    /** For a new record. */
    open: (values: Form = blank) => openWith({ item: null, form: values }),
    /** For a record. `values` serve a sheet without `edits`, which acts on it and copies nothing of it. */
    openFor: (target: Item, values: Form = blank) => openWith({ item: target, form: values }),
    close,
    save,
    isSaving,
    error: saving.error,
    clearError: saving.reset,
    /** To spread on the `CrudSheet`. */
    sheet: {
      open: opened !== null,
      onOpenChange: close,
      onSave: save,
      saving: isSaving,
      // Another opening's save does not have these values on their way.
      locked: isSaving && saving.variables !== undefined && !takesCorrections && !keptDraft,
      filling,
      error: saving.error && errorText?.(saving.error),
    },
  };
}

function changesFrom<Form extends object>(before: Form, after: Form): Partial<Form> {
  const changes = { ...after };
  for (const key in after) if (after[key] === before[key]) delete changes[key];
  return changes;
}

function isAsSent<Form extends object>(typed: Partial<Form> | null, sent: Form): boolean {
  return Object.keys(changesFrom(sent, { ...sent, ...typed })).length === 0;
}

function ownId(item: unknown): unknown {
  return typeof item === 'object' && item !== null && 'id' in item ? item.id : item;
}
