/*
 * Binds the generic admin CRUD hook to plans: it supplies the API, the cache key, the form
 * conversions and the error texts, and its result is the `catalog` that `PlanSheet` works on.
 */
import { type AdminPlan, adminPlansApi, type PlanBody, queryKeys } from '@/api-client';
import { useAdminCrud } from '@/ui';

import { EMPTY_PLAN_FORM, type PlanForm, planFormToPayload, planItemToForm } from './planRules';
import { inWords, saveErrorKey } from './saveErrors';

export function usePlanCatalog() {
  return useAdminCrud<AdminPlan, PlanForm, PlanBody>({
    queryKey: queryKeys.adminM13.plans(),
    api: adminPlansApi,
    formInitial: EMPTY_PLAN_FORM,
    itemToForm: planItemToForm,
    formToPayload: planFormToPayload,
    errorText: (error) => inWords(saveErrorKey(error)),
  });
}

export type PlanCatalog = ReturnType<typeof usePlanCatalog>;
