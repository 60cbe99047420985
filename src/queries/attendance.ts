/*
 * Defines the queries for attendance figures and unconfirmed attendance, in one pair for general
 * use and another for the admin home. Both pairs call the same endpoints and differ in their keys.
 */
import { queryOptions } from '@tanstack/react-query';

import { adminAttendanceApi, queryKeys, type DateRange } from '@/api-client';

import { recordOf, rowsAndMetaOf } from './payload';

/**
 * Two days. The home's key does not carry this number, which works only while it is a constant.
 */
const HOME_UNCONFIRMED_HOURS = 48;

export const attendanceStatsQuery = (range: DateRange) =>
  queryOptions({
    queryKey: queryKeys.admin.attendanceStats(range),
    queryFn: () => recordOf(adminAttendanceApi.stats(range)),
  });

export const unconfirmedAttendanceQuery = (withinHours: number) =>
  queryOptions({
    queryKey: queryKeys.admin.attendanceUnconfirmed({ within_hours: withinHours }),
    queryFn: () => rowsAndMetaOf(adminAttendanceApi.unconfirmed({ within_hours: withinHours })),
  });

/**
 * Sends the same request as `attendanceStatsQuery`, but takes its key from `adminHome`, built from
 * the two ends of the range.
 */
export const adminHomeWeekStatsQuery = (range: DateRange) =>
  queryOptions({
    queryKey: queryKeys.adminHome.weekStats(range.from, range.to),
    queryFn: () => recordOf(adminAttendanceApi.stats(range)),
  });

export const adminHomeUnconfirmedQuery = () =>
  queryOptions({
    queryKey: queryKeys.adminHome.unconfirmed(),
    queryFn: () =>
      rowsAndMetaOf(adminAttendanceApi.unconfirmed({ within_hours: HOME_UNCONFIRMED_HOURS })),
  });
