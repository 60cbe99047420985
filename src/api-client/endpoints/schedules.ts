/*
 * Manages schedules from the admin side, with their coaches and enrolments. A schedule is opened,
 * previewed, changed or deleted through its activity, so those calls need both ids. Coaches and
 * enrolments are listed and added under the schedule alone, but removed or moved by the id of
 * their own row. The two previews are GET requests that describe a change, while `update` and
 * `delete` carry one out.
 */
import { apiClient } from '../core/client';
import type { DataBody, RecordBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  CoachAssignmentBody,
  CreateScheduleBody,
  Schedule,
  ScheduleChangePreview,
  ScheduleCoach,
  ScheduleEnrollment,
  ScheduleFilters,
  ScheduleUpdateResult,
  UpdateScheduleBody,
} from '../records/schedules';

export const adminSchedulesApi = {
  list: (activityId: number) =>
    apiClient.get<DataBody<Schedule[]>>(path`/admin/activities/${activityId}/schedules`),
  // Lists across activities with optional filters, whereas `list` is tied to the one activity in
  // its path.
  listAll: (params?: ScheduleFilters) =>
    apiClient.get<DataBody<Schedule[]>>('/admin/schedules', { params }),
  show: (activityId: number, scheduleId: number) =>
    apiClient.get<DataBody<Schedule>>(
      path`/admin/activities/${activityId}/schedules/${scheduleId}`,
    ),
  // An omitted start date stays out of the query: previewing "2027-06-20" for schedule 3 of
  // activity 1 sends `end_date=2027-06-20` and nothing else.
  endDatePreview: (
    activityId: number,
    scheduleId: number,
    endDate: string | null,
    startDate?: string | null,
  ) =>
    apiClient.get<RecordBody<ScheduleChangePreview>>(
      path`/admin/activities/${activityId}/schedules/${scheduleId}/end-date-preview`,
      { params: { end_date: endDate, start_date: startDate } },
    ),
  deactivatePreview: (activityId: number, scheduleId: number) =>
    apiClient.get<RecordBody<ScheduleChangePreview>>(
      path`/admin/activities/${activityId}/schedules/${scheduleId}/deactivate-preview`,
    ),
  create: (activityId: number, body: CreateScheduleBody) =>
    apiClient.post(path`/admin/activities/${activityId}/schedules`, body),
  // Has a typed result, unlike `create`, so callers can read what the change led to.
  update: (activityId: number, scheduleId: number, body: UpdateScheduleBody) =>
    apiClient.patch<ScheduleUpdateResult>(
      path`/admin/activities/${activityId}/schedules/${scheduleId}`,
      body,
    ),
  /** Retires the group and drops its future sessions that have no attendance marked. */
  delete: (activityId: number, scheduleId: number) =>
    apiClient.delete(path`/admin/activities/${activityId}/schedules/${scheduleId}`),

  // The default is sent, not left out: `listCoaches(3)` asks for `history=false`.
  listCoaches: (scheduleId: number, history = false) =>
    apiClient.get<DataBody<ScheduleCoach[]>>(path`/admin/schedules/${scheduleId}/coaches`, {
      params: { history },
    }),
  addCoach: (scheduleId: number, body: CoachAssignmentBody) =>
    apiClient.post(path`/admin/schedules/${scheduleId}/coaches`, body),
  // Takes the id of the assignment, not of the coach. Passing a coach's id would address a
  // different row.
  removeCoach: (assignmentId: number) =>
    apiClient.delete(path`/admin/schedule-coaches/${assignmentId}`),

  // Follows the same rule as `listCoaches`: the history flag goes out even when it is false.
  listEnrollments: (scheduleId: number, history = false) =>
    apiClient.get<DataBody<ScheduleEnrollment[]>>(
      path`/admin/schedules/${scheduleId}/enrollments`,
      { params: { history } },
    ),
  addEnrollment: (scheduleId: number, body: { player_id: number }) =>
    apiClient.post(path`/admin/schedules/${scheduleId}/enrollments`, body),
  // Needs the enrolment's own id, which `listEnrollments` supplies; a player id does not fit here.
  removeEnrollment: (enrollmentId: number) =>
    apiClient.delete(path`/admin/schedule-enrollments/${enrollmentId}`),
  // Moves the enrolment in one request, so callers need no removal followed by an addition. The
  // path names the enrolment and the body the schedule it goes to.
  moveEnrollment: (enrollmentId: number, destinationScheduleId: number) =>
    apiClient.post(path`/admin/schedule-enrollments/${enrollmentId}/move`, {
      destination_schedule_id: destinationScheduleId,
    }),
};
