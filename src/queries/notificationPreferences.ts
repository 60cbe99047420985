/*
 * Loads the notification preferences as a single record, or null when the answer holds none.
 */
import { queryOptions } from '@tanstack/react-query';

import { notificationPreferencesApi, queryKeys } from '@/api-client';

import { recordOf } from './payload';

export const notificationPreferencesQuery = () =>
  queryOptions({
    queryKey: queryKeys.notifications.preferences(),
    queryFn: () => recordOf(notificationPreferencesApi.get()),
  });
