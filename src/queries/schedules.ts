/*
 * Builds the query options for schedules, by activity, by filters or by staff member, and for the
 * coaches and enrolments of one schedule. Several share an endpoint and differ in key, so a write
 * may have to refresh more than one entry.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminSchedulesApi, queryKeys, type ScheduleFilters } from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

export const activitySchedulesQuery = (activityId: number) =>
  listQuery(queryKeys.admin.schedules(activityId), () => adminSchedulesApi.list(activityId));

export const allSchedulesQuery = (filters: ScheduleFilters) =>
  listQuery(queryKeys.admin.schedulesAll(filters), () => adminSchedulesApi.listAll(filters));

/**
 * Makes the same request as `activitySchedulesQuery`, but the import keeps its own entry.
 */
export const importSchedulesQuery = (activityId: number) =>
  listQuery(queryKeys.admin.importSchedules(activityId), () => adminSchedulesApi.list(activityId));

export const activeSchedulesQuery = () =>
  listQuery(queryKeys.admin.activeSchedules(), () =>
    adminSchedulesApi.listAll({ is_active: true }),
  );

/** The groups that a member of the staff leads, each with that member's assignment and role. */
export const staffSchedulesQuery = (staffId: number) =>
  listQuery(queryKeys.admin.staffSchedules(staffId), () =>
    adminSchedulesApi.listAll({ coach_id: staffId }),
  );

/**
 * The request needs both ids, yet the key holds the schedule's alone. This relies on a schedule id
 * not being repeated in another activity.
 */
export const scheduleQuery = (activityId: number, scheduleId: number) =>
  queryOptions({
    queryKey: queryKeys.admin.schedule(scheduleId),
    queryFn: () => recordOf(adminSchedulesApi.show(activityId, scheduleId)),
  });

/**
 * With `history` the answer is a different list, so the flag is in the key. Omitting it and
 * passing false reach the same entry.
 */
export const scheduleCoachesQuery = (scheduleId: number, history = false) =>
  listQuery(queryKeys.admin.scheduleCoaches(scheduleId, history), () =>
    adminSchedulesApi.listCoaches(scheduleId, history),
  );

export const scheduleEnrollmentsQuery = (scheduleId: number, history = false) =>
  listQuery(queryKeys.admin.scheduleEnrollments(scheduleId, history), () =>
    adminSchedulesApi.listEnrollments(scheduleId, history),
  );
