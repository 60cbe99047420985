/*
 * Records and reads attendance. The session calls put the session id in the route and the marks or
 * the declared intent in the body, whereas the admin calls are plain reads, narrowed by optional
 * query values.
 */
import { apiClient } from '../core/client';
import type { DataBody, MetaBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  AttendanceMark,
  AttendanceStats,
  DeclareIntentBody,
  JustificationType,
  UnconfirmedMeta,
  UnconfirmedSession,
} from '../records/attendance';
import type { DateRange } from '../records/sessions';

export const sessionAttendanceApi = {
  // The array is wrapped as `{ entries }`, so one request carries the whole batch of marks.
  bulkMark: (sessionId: number, entries: AttendanceMark[]) =>
    apiClient.post(path`/sessions/${sessionId}/attendance`, { entries }),
  declareIntent: (sessionId: number, body: DeclareIntentBody) =>
    apiClient.post(path`/sessions/${sessionId}/attendance/declare-intent`, body),
  eligibleJustificationTypes: (sessionId: number) =>
    apiClient.get<DataBody<JustificationType[]>>(
      path`/sessions/${sessionId}/attendance/justification-types`,
    ),
};

export const adminAttendanceApi = {
  stats: (params?: DateRange) =>
    apiClient.get<DataBody<AttendanceStats>>('/admin/attendance/stats', { params }),
  // With `within_hours: 48` the query asks for a window of 48 hours; without params it names none.
  // An `UnconfirmedMeta` comes beside the rows, hence `MetaBody`.
  unconfirmed: (params?: { within_hours: number }) =>
    apiClient.get<MetaBody<UnconfirmedSession[], UnconfirmedMeta>>(
      '/admin/attendance/unconfirmed',
      { params },
    ),
};
