import {
  adminPlanCategoriesApi,
  adminSchoolsApi,
  adminServiceTypesApi,
  referenceApi,
} from '@/api-client';

import { listQuery } from './listQuery';

// The new-activity wizard keeps its lists apart from those of the screens that edit them.

export const wizardActivityTypesQuery = () =>
  listQuery(['ref', 'activity-types'], referenceApi.activityTypes);

export const wizardLocationsQuery = () => listQuery(['ref', 'locations'], referenceApi.locations);

export const wizardPlanCategoriesQuery = () =>
  listQuery(['admin', 'plan-categories'], adminPlanCategoriesApi.list);

export const wizardServiceTypesQuery = () =>
  listQuery(['admin', 'service-types'], adminServiceTypesApi.list);

export const wizardSchoolsQuery = () => listQuery(['admin', 'schools'], adminSchoolsApi.list);
