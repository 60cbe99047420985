import { queryKeys } from '@/api-client';
import { useAlertingMutation, useEditSheet } from '@/ui';

type PlanRowsOptions<Item, Form> = {
  planId: number;
  newForm: Form;
  itemToForm: (item: Item) => Form;
  /** Creates a row, or updates the one being edited. */
  save: (form: Form, editing: Item | null) => Promise<unknown>;
  remove: (planId: number, rowId: number) => Promise<unknown>;
};

/** The edit sheet and the writes of a list that comes inside a plan: its prices or allowances. */
export function usePlanRows<Item extends { id: number }, Form>({
  planId,
  newForm,
  itemToForm,
  save,
  remove,
}: PlanRowsOptions<Item, Form>) {
  const { openWith, ...sheet } = useEditSheet<Item, Form>(newForm);
  const invalidates = [queryKeys.adminM13.plan(planId)];

  const saving = useAlertingMutation({
    mutationFn: ({ form, editing }: { form: Form; editing: Item | null }) => save(form, editing),
    invalidates,
    // The sheet tells the failure itself.
    errorAlert: false,
  });
  const deletion = useAlertingMutation({
    mutationFn: (item: Item) => remove(planId, item.id),
    invalidates,
  });

  function open(item: Item | null) {
    saving.reset();
    openWith(item, item ? itemToForm(item) : newForm);
  }

  return {
    ...sheet,
    open,
    remove: (item: Item) => deletion.mutate(item),
    save: () =>
      saving.mutate(
        { form: sheet.form, editing: sheet.editingItem },
        { onSuccess: sheet.closeSheet },
      ),
    isSaving: saving.isPending,
    saveError: saving.error,
  };
}

export type PlanRows<Item extends { id: number }, Form> = ReturnType<
  typeof usePlanRows<Item, Form>
>;
