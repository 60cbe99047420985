/*
 * Builds the query options for a player's plans, the schedules of a plan and the preview of a
 * trial.
 */
import { queryOptions } from '@tanstack/react-query';

import { plansApi, queryKeys } from '@/api-client';

import { bodyOf } from './payload';

export const plansQuery = (playerId: number) =>
  queryOptions({
    queryKey: queryKeys.plans.list(playerId),
    queryFn: () => bodyOf(plansApi.list(playerId)),
  });

export const planSchedulesQuery = (planId: number, playerId: number) =>
  queryOptions({
    queryKey: queryKeys.plans.schedules(planId, playerId),
    queryFn: async () => {
      const { data, meta } = await plansApi.schedules(planId, playerId);
      // Here `meta` sits beside `data` on the response itself, so `bodyOf` would lose it.
      return { data, meta };
    },
  });

/**
 * The key takes the player first and the request takes the plan first. Both are numbers, so the
 * compiler would not notice a swap.
 */
export const trialPreviewQuery = (planId: number, playerId: number, scheduleIds: number[]) =>
  queryOptions({
    queryKey: queryKeys.plans.trialPreview(playerId, planId, scheduleIds),
    queryFn: () => bodyOf(plansApi.trialPreview(planId, playerId, scheduleIds)),
  });
