/*
 * Fetches the lookup lists that forms and filters draw on, such as categories, positions and
 * attendance statuses. The calls take no arguments and keep nothing between them, so each one
 * sends a new request. Those under `/reference` are typed without an envelope.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import type { ActivityArea, ActivityType } from '../records/activities';
import type { EvaluationItem } from '../records/evaluations';
import type { PlayerFieldLabelMap } from '../records/playerFields';
import type {
  Category,
  CoachRole,
  Gender,
  Location,
  Nivell,
  Position,
  Province,
  School,
} from '../records/reference';
import type { AttendanceStatus } from '../records/sessions';

export const referenceApi = {
  categories: () => apiClient.get<Category[]>('/reference/categories'),
  provinces: () => apiClient.get<Province[]>('/reference/provinces'),
  positions: () => apiClient.get<Position[]>('/reference/positions'),
  locations: () => apiClient.get<Location[]>('/reference/locations'),
  activityAreas: () => apiClient.get<ActivityArea[]>('/reference/activity-areas'),
  evaluationItems: () => apiClient.get<EvaluationItem[]>('/reference/evaluation-items'),
  activityTypes: () => apiClient.get<ActivityType[]>('/reference/activity-types'),
  coachRoles: () => apiClient.get<CoachRole[]>('/reference/coach-roles'),
  attendanceStatuses: () => apiClient.get<AttendanceStatus[]>('/reference/attendance-statuses'),
  genders: () => apiClient.get<Gender[]>('/reference/genders'),
  nivells: () => apiClient.get<Nivell[]>('/reference/nivells'),
  // Answers with a map of labels, not an array like its neighbours, so callers look entries up
  // instead of looping over rows.
  playerFieldLabels: () => apiClient.get<PlayerFieldLabelMap>('/reference/player-field-labels'),
};

export const schoolsApi = {
  // Sits outside `/reference` and comes in a `DataBody` envelope, so the list is one level deeper
  // than in the calls above.
  list: () => apiClient.get<DataBody<School[]>>('/schools'),
};
