/*
 * Reads the holidays from the non-admin route, for a date range that the caller must give.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import type { Holiday } from '../records/holidays';
import type { DateRange } from '../records/sessions';

export const holidaysApi = {
  list: (params: DateRange) => apiClient.get<DataBody<Holiday[]>>('/holidays', { params }),
};
