/*
 * Finds the schedules a player can join, and enrols, removes or moves that player. `listEligible`
 * supplies the choices for `enroll`, and `unenrollCheck` is a separate read that `unenroll`
 * doesn't make for itself.
 */
import { apiClient } from '../core/client';
import type { DataBody, MetaBody } from '../core/envelopes';
import { path } from '../core/paths';
import type { AcademyContactMeta, EligibleSchedule, UnenrollCheck } from '../records/enrollments';

export const enrollmentApi = {
  listEligible: (playerId: number) =>
    apiClient.get<MetaBody<EligibleSchedule[], AcademyContactMeta>>('/schedules/eligible', {
      params: { player_id: playerId },
    }),
  enroll: (scheduleId: number, playerId: number) =>
    apiClient.post(path`/schedules/${scheduleId}/enroll`, { player_id: playerId }),
  // The last segment is the player's id, not an enrollment id: unenroll(4, 9) deletes
  // /schedules/4/enrollments/9.
  unenroll: (scheduleId: number, playerId: number) =>
    apiClient.delete(path`/schedules/${scheduleId}/enrollments/${playerId}`),
  unenrollCheck: (scheduleId: number, playerId: number) =>
    apiClient.get<DataBody<UnenrollCheck>>(
      path`/schedules/${scheduleId}/enrollments/${playerId}/unenroll-check`,
    ),
  // Unlike `unenroll`, this takes the enrollment's own id; the body holds just the schedule to
  // move to.
  transfer: (enrollmentId: number, destinationScheduleId: number) =>
    apiClient.post(path`/enrollments/${enrollmentId}/transfer`, {
      destination_schedule_id: destinationScheduleId,
    }),
};
