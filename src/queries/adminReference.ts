/**
 * The tables that screens read outside their own editor. The editors fill the same keys, with
 * the same bare arrays, through `useAdminCrud`.
 */
import {
  adminCategoriesApi,
  adminHolidaysApi,
  adminSchoolsApi,
  adminSeasonsApi,
  queryKeys,
} from '@/api-client';

import { listQuery } from './listQuery';

export const adminCategoriesQuery = () =>
  listQuery(queryKeys.admin.categories(), adminCategoriesApi.list);

export const adminSeasonsQuery = () => listQuery(queryKeys.admin.seasons(), adminSeasonsApi.list);

export const adminSchoolsQuery = () =>
  listQuery(queryKeys.adminM13.schools(), adminSchoolsApi.list);

export const adminHolidaysQuery = () =>
  listQuery(queryKeys.admin.holidays(), adminHolidaysApi.list);
