/*
 * Manages plans with their prices and allowances, and reads the plan categories and service types.
 * Plans combine the generated admin methods with a `show`, prices and allowances share
 * `planTableApi`, and the wizard creates through two routes of its own.
 */
import { apiClient } from '../core/client';
import { adminCrudApi } from '../core/crud';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  AdminPlan,
  AdminServiceType,
  CatalogWizardBody,
  CatalogWizardPlanBody,
  PlanAllowanceBody,
  PlanBody,
  PlanCategory,
  PlanPriceBody,
} from '../records/catalog';

/** The writes on a table that hangs from a plan. Its rows are read with the plan. */
function planTableApi<Create, Update = Create>(table: string) {
  // `table` is the fixed part of the route after the plan. With 'prices', update(3, 8, body)
  // patches /admin/plans/3/prices/8, so a row is addressed through its plan and both ids are
  // needed.
  return {
    create: (planId: number, body: Create) =>
      apiClient.post(path`/admin/plans/${planId}/${table}`, body),
    update: (planId: number, rowId: number, body: Update) =>
      apiClient.patch(path`/admin/plans/${planId}/${table}/${rowId}`, body),
    delete: (planId: number, rowId: number) =>
      apiClient.delete(path`/admin/plans/${planId}/${table}/${rowId}`),
  };
}

/**
 * The spread comes first, so `show` is added to the generated methods and would win over one of
 * the same name.
 */
export const adminPlansApi = {
  ...adminCrudApi<DataBody<AdminPlan[]>, PlanBody>('plans'),
  show: (planId: number) => apiClient.get<DataBody<AdminPlan>>(path`/admin/plans/${planId}`),
};

export const adminPlanPricesApi = planTableApi<PlanPriceBody>('prices');

/**
 * An update of an allowance accepts `max_schedules` alone; its other fields can be given just at
 * creation. Prices keep the default, where `Update` is the same type as `Create`.
 */
export const adminPlanAllowancesApi = planTableApi<
  PlanAllowanceBody,
  Pick<PlanAllowanceBody, 'max_schedules'>
>('allowances');

export const adminPlanCategoriesApi = {
  list: () => apiClient.get<DataBody<PlanCategory[]>>('/admin/plan-categories'),
};

export const adminServiceTypesApi = {
  list: () => apiClient.get<DataBody<AdminServiceType[]>>('/admin/service-types'),
};

export const catalogWizardApi = {
  create: (body: CatalogWizardBody) => apiClient.post('/admin/catalog/wizard', body),
  createPlanOnly: (body: CatalogWizardPlanBody) =>
    apiClient.post('/admin/catalog/wizard/plan', body),
};
