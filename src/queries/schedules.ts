import { queryOptions } from '@tanstack/react-query';

import { adminSchedulesApi, queryKeys, type ScheduleFilters } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

export const activitySchedulesQuery = (activityId: number) =>
  listQuery(queryKeys.admin.schedules(activityId), () => adminSchedulesApi.list(activityId));

export const allSchedulesQuery = (filters: ScheduleFilters) =>
  listQuery(queryKeys.admin.schedulesAll(filters), () => adminSchedulesApi.listAll(filters));

export const scheduleQuery = (activityId: number, scheduleId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.schedule(scheduleId),
    queryFn: () => recordOf(adminSchedulesApi.show(activityId, scheduleId)),
  });

export const scheduleCoachesQuery = (scheduleId: number, history = false) =>
  listQuery(queryKeys.admin.scheduleCoaches(scheduleId, history), () =>
    adminSchedulesApi.listCoaches(scheduleId, history),
  );

export const scheduleEnrollmentsQuery = (scheduleId: number, history = false) =>
  listQuery(queryKeys.admin.scheduleEnrollments(scheduleId, history), () =>
    adminSchedulesApi.listEnrollments(scheduleId, history),
  );
