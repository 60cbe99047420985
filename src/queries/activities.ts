/*
 * Defines how admin screens load activities, their types and their areas. The lists go through
 * `listQuery`, while a single activity goes through `recordOf`.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  adminActivitiesApi,
  adminActivityAreasApi,
  adminActivityTypesApi,
  queryKeys,
} from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

export const adminActivitiesQuery = () =>
  listQuery(queryKeys.admin.activities(), adminActivitiesApi.list);

/**
 * The id goes into both the key and the request, so one activity's entry cannot answer for
 * another.
 */
export const adminActivityQuery = (activityId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.activity(activityId),
    queryFn: () => recordOf(adminActivitiesApi.show(activityId)),
  });

export const adminActivityTypesQuery = () =>
  listQuery(queryKeys.admin.activityTypes(), adminActivityTypesApi.list);

export const adminActivityAreasQuery = () =>
  listQuery(queryKeys.admin.activityAreas(), adminActivityAreasApi.list);
