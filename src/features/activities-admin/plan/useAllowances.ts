/*
 * Supplies the allowance list and its sheet with rows, an editor and the rules on activity types.
 * The rows come from the plan and the types from a query of their own, and comparing the two gives
 * the types still free. Since that is recomputed on each render, a reload of the plan can withdraw
 * a type already chosen in an open form.
 */
import { useQuery } from '@tanstack/react-query';

import { type AdminPlanAllowance, adminPlanAllowancesApi } from '@/api-client';
import { adminActivityTypesQuery } from '@/queries/activities';

import { allowanceSaveErrorKey } from '../catalog/saveErrors';
import { type PlanSource, usePlanRows } from './usePlanRows';

type AllowanceForm = { activity_type_id: string; max_schedules: string };

const NEW_ALLOWANCE_FORM: AllowanceForm = { activity_type_id: '', max_schedules: '' };

export function useAllowances({ planId, source }: PlanSource) {
  const { data: types } = useQuery(adminActivityTypesQuery());

  // An update leaves the type out, as it is fixed once the allowance exists.
  function saveAllow(form: AllowanceForm, editing: AdminPlanAllowance | null) {
    const max_schedules = Number(form.max_schedules);
    const activity_type_id = Number(form.activity_type_id);
    return editing
      ? adminPlanAllowancesApi.update(planId, editing.id, { max_schedules })
      : adminPlanAllowancesApi.create(planId, { activity_type_id, max_schedules });
  }

  const { rows, editor, remove } = usePlanRows({
    planId,
    source,
    kind: 'allowance',
    rowsOf: (plan) => plan.allowances,
    newForm: NEW_ALLOWANCE_FORM,
    itemToForm: (allowance: AdminPlanAllowance) => ({
      activity_type_id: String(allowance.activity_type_id ?? ''),
      max_schedules: String(allowance.max_schedules ?? ''),
    }),
    save: saveAllow,
    saveErrorKey: allowanceSaveErrorKey,
    remove: adminPlanAllowancesApi.delete,
  });

  const { form, item } = editor;
  // Undefined until the types have loaded, which is not the same as empty: canAdd stays true while
  // they are unknown and is false once none is left. A new allowance cannot be saved in the
  // meantime, but an edit can, because its own type is taken by its own row.
  const freeTypes = types?.filter((type) => !rows.some((row) => row.activity_type_id === type.id));
  // Somebody else may have given the chosen type its allowance meanwhile.
  const isTypeFree = freeTypes?.some(({ id }) => String(id) === form.activity_type_id) ?? false;

  return {
    rows,
    editor,
    remove,
    freeTypes,
    canAdd: freeTypes === undefined || freeTypes.length > 0,
    canSave: form.max_schedules !== '' && (item !== null || isTypeFree),
    // Falls back to the code on the row while the types are loading or lack this one.
    typeLabelOf: ({ activity_type_id, activity_type_code }: AdminPlanAllowance) =>
      types?.find((type) => type.id === activity_type_id)?.label ?? activity_type_code ?? '',
  };
}

export type Allowances = ReturnType<typeof useAllowances>;
