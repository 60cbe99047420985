/*
 * Serves the public pages, activities and session calendar, all with GET under `/public`. Lists
 * and details share the `DataBody` envelope.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  PublicActivity,
  PublicActivityDetail,
  PublicCalendarFilters,
  PublicPageContent,
  PublicPageLink,
  PublicSession,
} from '../records/publicSite';

export const publicPagesApi = {
  list: () => apiClient.get<DataBody<PublicPageLink[]>>('/public/pages'),
  show: (slug: string) => apiClient.get<DataBody<PublicPageContent>>(path`/public/pages/${slug}`),
};

export const publicActivitiesApi = {
  list: () => apiClient.get<DataBody<PublicActivity[]>>('/public/activities'),
  show: (activityId: number) =>
    apiClient.get<DataBody<PublicActivityDetail>>(path`/public/activities/${activityId}`),
  // Days are taken out of the filters and joined, so `[1, 3]` becomes "1,3". An empty list joins
  // to an empty string, which `||` turns into undefined, the same as no day filter.
  calendar: ({ days, ...filters }: PublicCalendarFilters = {}) =>
    apiClient.get<DataBody<PublicSession[]>>('/public/sessions', {
      params: { ...filters, days: days?.join(',') || undefined },
    }),
};
