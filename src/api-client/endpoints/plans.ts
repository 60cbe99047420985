/*
 * Reads plans, their schedules and a trial preview for one child, who is named in the query each
 * time. The reader helpers unwrap the answers; the two lists also give a label and schema, which
 * the preview does not.
 */
import { apiClient } from '../core/client';
import { path } from '../core/paths';
import { readList, readRecord } from '../core/readers';
import type { AcademyContactMeta } from '../records/enrollments';
import type { Plan, PlanSchedule, TrialPreview } from '../records/plans';

export const plansApi = {
  list: (playerId: number) =>
    readList<Plan>(apiClient.get('/plans', { params: { player_id: playerId } }), {
      label: 'plansApi.list',
      schema: 'PlanSchema',
    }),
  schedules: (planId: number, playerId: number) =>
    readList<PlanSchedule, AcademyContactMeta>(
      apiClient.get(path`/plans/${planId}/schedules`, { params: { player_id: playerId } }),
      { label: 'plansApi.schedules', schema: 'PlanScheduleSchema' },
    ),
  // The schedule ids are joined into one parameter, so `[12, 15]` is sent as `schedule_ids=12,15`.
  trialPreview: (planId: number, playerId: number, scheduleIds: number[]) =>
    readRecord<TrialPreview>(
      apiClient.get(path`/plans/${planId}/trial-preview`, {
        params: { player_id: playerId, schedule_ids: scheduleIds.join(',') },
      }),
    ),
};
