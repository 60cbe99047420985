/*
 * Names the cache entries for the club, each kind of data in its own family, so refreshing
 * `activities()` leaves `publicActivities()` and `reservations()` as they are.
 */
import { keyFamily } from './keyFamily';

export const club = {
  membership: keyFamily('club-membership'),
  activities: keyFamily('club-activities'),
  reservations: keyFamily('club-reservations'),
  plans: keyFamily<[playerId: number]>('club-plans-per-activitat'),
  publicActivities: keyFamily('club-public-activities'),
  publicPlans: keyFamily('club-public-plans'),
  adminMembers: keyFamily<[search: string]>('admin-club-members'),
  adminSessionWaitlist: keyFamily<[sessionId: number]>('club-admin-waitlist'),
  adminSeatWatches: keyFamily<[activityId: number]>('club-admin-seat-watches'),
};
