import { queryOptions } from '@tanstack/react-query';

import { enrollmentApi, queryKeys } from '@/api-client';

import { recordOf, rowsAndMetaOf } from './payload';

export const eligibleSchedulesQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.enrollments.eligible(playerId),
    queryFn: () => rowsAndMetaOf(enrollmentApi.listEligible(playerId)),
  });

/** The check of the first group that the child may not leave, or null when there is none. */
export const unenrollCheckQuery = (playerId: number, scheduleIds: number[]) =>
  queryOptions({
    queryKey: queryKeys.enrollments.unenrollCheck(playerId, scheduleIds),
    queryFn: async () => {
      const checks = await Promise.all(
        scheduleIds.map((scheduleId) =>
          recordOf(enrollmentApi.unenrollCheck(scheduleId, playerId)),
        ),
      );
      return checks.find((check) => check && check.allowed !== true) ?? null;
    },
    retry: false,
  });
