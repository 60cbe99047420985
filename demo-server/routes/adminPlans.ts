/*
 * Serves plans in their admin view, as a list or by id, along with the plan categories and service
 * types as they are stored.
 */
import type { Api } from '../core/api';
import { adminPlanView } from '../views/plans';

export function adminPlanRoutes(api: Api) {
  api.get('/admin/plans', ({ db }) => ({
    data: db.plans.all().map((plan) => adminPlanView(db, plan)),
  }));

  api.get('/admin/plans/:id', ({ db, id }) => ({ data: adminPlanView(db, db.plans.get(id())) }));

  api.get('/admin/plan-categories', ({ db }) => ({ data: db.planCategories.all() }));

  api.get('/admin/service-types', ({ db }) => ({ data: db.serviceTypes.all() }));
}
