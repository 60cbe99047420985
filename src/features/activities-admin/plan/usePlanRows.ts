import { type AdminPlan, queryKeys } from '@/api-client';
import type { TextKey } from '@/i18n';
import { type RecordSource, useAlertingMutation, useSheetForm } from '@/ui';

import { inWords } from '../catalog/saveErrors';

export type PlanSource = {
  planId: number;
  source: RecordSource<AdminPlan | null> & { isLoading: boolean };
};

type PlanRowsOptions<Item, Form> = PlanSource & {
  /** Tells the two lists' rows apart, whose ids may coincide. */
  kind: 'price' | 'allowance';
  rowsOf: (plan: AdminPlan) => Item[] | null | undefined;
  newForm: Form;
  itemToForm: (item: Item) => Form;
  /** Creates a row, or updates the one being edited. */
  save: (form: Form, editing: Item | null) => Promise<unknown>;
  saveErrorKey: (error: Error) => TextKey | null;
  remove: (planId: number, rowId: number) => Promise<unknown>;
};

/** The edit sheet and the writes of a list that comes inside a plan: its prices or allowances. */
export function usePlanRows<Item extends { id: number }, Form extends object>({
  planId,
  source,
  kind,
  rowsOf,
  newForm,
  itemToForm,
  save,
  saveErrorKey,
  remove,
}: PlanRowsOptions<Item, Form>) {
  const rowsIn = (plan: AdminPlan | null | undefined) => (plan && rowsOf(plan)) ?? [];
  const rows = rowsIn(source.data);
  const invalidates = [queryKeys.adminM13.plan(planId)];

  const editor = useSheetForm({
    blank: newForm,
    edits: {
      source,
      find: (plan, opened: Item) => rowsIn(plan).find(({ id }) => id === opened.id),
      toForm: itemToForm,
    },
    mutationFn: ({ form, item }) => save(form, item),
    subject: `plan ${kind} save`,
    invalidates,
    errorText: (error) => inWords(saveErrorKey(error)),
  });

  const deletion = useAlertingMutation({
    mutationFn: (rowId: number) => remove(planId, rowId),
    subject: `plan ${kind} deletion`,
    rowOf: (rowId) => rowId,
    rowIds: rows.map(({ id }) => id),
    invalidates,
  });

  return { rows, editor, remove: deletion.mutate };
}
