/*
 * Builds the query options for the public site: activities, the calendar of sessions and the
 * pages. Single items come back as a record or null. The calendar has one entry for each set of
 * filters, besides the probe, whose key leaves its dates out.
 */
import { queryOptions } from '@tanstack/react-query';

import {
  publicActivitiesApi,
  publicPagesApi,
  queryKeys,
  type PublicCalendarFilters,
} from '@/api-client';

import { listQuery } from './listQuery';
import { recordOf } from './payload';

const { publicView } = queryKeys;

export const publicActivitiesQuery = () =>
  queryOptions({
    queryKey: publicView.activities(),
    // The list comes inside `data`, so `recordOf` unwraps it. Its null becomes an empty array, and
    // screens can map over the result without a check.
    queryFn: async () => (await recordOf(publicActivitiesApi.list())) ?? [],
  });

export const publicActivityQuery = (activityId: number) =>
  queryOptions({
    queryKey: publicView.activity(activityId),
    queryFn: () => recordOf(publicActivitiesApi.show(activityId)),
  });

/**
 * The probe uses this same request and key builder, so `probe` must not be used as a real filter.
 */
export const publicSessionsQuery = (filters: PublicCalendarFilters) =>
  listQuery(publicView.sessions(filters), () => publicActivitiesApi.calendar(filters));

/** The calendar's one look at the next three months, cached whatever day it began on. */
export const publicSessionsProbeQuery = (from: string, to: string) =>
  listQuery(publicView.sessions({ probe: '3m' }), () => publicActivitiesApi.calendar({ from, to }));

export const publicPagesQuery = () => listQuery(publicView.pages(), publicPagesApi.list);

export const publicPageQuery = (slug: string) =>
  queryOptions({
    queryKey: publicView.page(slug),
    queryFn: () => recordOf(publicPagesApi.show(slug)),
  });
