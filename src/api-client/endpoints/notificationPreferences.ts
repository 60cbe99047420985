/*
 * Reads and changes the preferences under `/me`, with no user id; `update` accepts a partial
 * record, so callers can send just what changed.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import type { NotificationPreferences } from '../records/accounts';

export const notificationPreferencesApi = {
  get: () => apiClient.get<DataBody<NotificationPreferences>>('/me/notification-preferences'),
  update: (changes: Partial<NotificationPreferences>) =>
    apiClient.patch('/me/notification-preferences', changes),
};
