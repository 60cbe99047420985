/*
 * Reads and writes activities, and the types and areas that go with them, on the admin routes.
 * Activities have hand-written methods, with a `show` for a single record, while types and areas
 * get theirs from `adminCrudApi`, which is given just the last segment of the route.
 */
import { apiClient } from '../core/client';
import { adminCrudApi } from '../core/crud';
import type { DataBody, ListBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  Activity,
  ActivityArea,
  ActivityAreaBody,
  ActivityType,
  ActivityTypeBody,
  CreateActivityBody,
  UpdateActivityBody,
} from '../records/activities';

export const adminActivitiesApi = {
  list: () => apiClient.get<DataBody<Activity[]>>('/admin/activities'),
  show: (activityId: number) =>
    apiClient.get<DataBody<Activity>>(path`/admin/activities/${activityId}`),
  create: (body: CreateActivityBody) => apiClient.post('/admin/activities', body),
  update: (activityId: number, body: UpdateActivityBody) =>
    apiClient.patch(path`/admin/activities/${activityId}`, body),
};

/**
 * The first type argument is the body of the list reply, the second the body that the writes take.
 */
export const adminActivityTypesApi = adminCrudApi<ListBody<ActivityType>, ActivityTypeBody>(
  'activity-types',
);

export const adminActivityAreasApi = adminCrudApi<ListBody<ActivityArea>, ActivityAreaBody>(
  'activity-areas',
);
