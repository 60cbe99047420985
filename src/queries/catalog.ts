/*
 * Defines the admin queries for plans, plan categories and service types. The lists go through
 * `listQuery`, while a single plan is keyed by its id and goes through `recordOf`.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminPlanCategoriesApi,
  adminPlansApi,
  adminServiceTypesApi,
  queryKeys,
} from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

/**
 * Loads from the ordinary list of plans, under a key named for the import.
 */
export const importPlansQuery = () =>
  listQuery(queryKeys.adminM13.importPlans(), adminPlansApi.list);

export const adminPlanQuery = (planId: number) =>
  queryOptions({
    queryKey: queryKeys.adminM13.plan(planId),
    queryFn: () => recordOf(adminPlansApi.show(planId)),
  });

export const planCategoriesQuery = () =>
  listQuery(queryKeys.adminM13.planCategories(), adminPlanCategoriesApi.list);

export const serviceTypesQuery = () =>
  listQuery(queryKeys.adminM13.serviceTypes(), adminServiceTypesApi.list);
