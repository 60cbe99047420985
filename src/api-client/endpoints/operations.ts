/*
 * Groups small admin tools: configuration values, broadcasts, AI usage and spreadsheet exports.
 * The first three send requests through the client, while the export methods send nothing and
 * return a path.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path, serializeQuery } from '../core/paths';
import type {
  AiUsage,
  BroadcastBody,
  BroadcastResult,
  ConfigParameter,
  JsonValue,
} from '../records/operations';

export const adminConfigParametersApi = {
  list: () => apiClient.get<DataBody<ConfigParameter[]>>('/admin/config-parameters'),
  update: (paramKey: string, value: JsonValue) =>
    apiClient.put(path`/admin/config-parameters/${paramKey}`, { value }),
};

export const adminNotificationsApi = {
  send: (body: BroadcastBody) => apiClient.post<BroadcastResult>('/admin/notifications/send', body),
};

export const adminAiUsageApi = {
  // Called without an argument, it asks for 30 days.
  get: (days = 30) => apiClient.get<AiUsage>('/admin/ai-usage', { params: { days } }),
};

/** Paths relative to the base URL, for `getApiUrl`. */
export const adminExportApi = {
  insurancePath: () => '/admin/export/insurance.xlsx',
  // The question mark is added only when the query has text: "season_id=4" gives
  // `/admin/export/billing.xlsx?season_id=4`, and an empty query leaves the path bare.
  billingPath: (seasonId?: number | null) => {
    const query = serializeQuery({ season_id: seasonId });
    return `/admin/export/billing.xlsx${query && `?${query}`}`;
  },
};
