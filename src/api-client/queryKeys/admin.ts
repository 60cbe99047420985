/*
 * Names the cache entries behind the administration screens, so that a query and the code that
 * later refreshes it build the same key. Most entries come from `keyFamily`, which puts a family
 * name first and the arguments after it. Keys match element by element, so a list and its detail,
 * such as `users` and `user`, are separate families and a change that shows in both has to refresh
 * both. The home figures instead share one family and differ in their second element.
 */
import { keyFamily, type KeyFilters } from './keyFamily';

/**
 * A call with fewer arguments reaches further: `scheduleCoaches(3)` gives
 * ['admin-schedule-coaches', 3], which begins the keys of schedule 3 both with and without
 * history, while `scheduleCoaches(3, false)` reaches only the one without.
 */
export const admin = {
  positions: keyFamily('admin-positions'),
  categories: keyFamily('admin-categories'),
  locations: keyFamily('admin-locations'),
  holidays: keyFamily('admin-holidays'),
  seasons: keyFamily('admin-seasons'),
  clubs: keyFamily('admin-clubs'),
  activityTypes: keyFamily('admin-activity-types'),
  activityAreas: keyFamily('admin-activity-areas'),
  evaluationItems: keyFamily('admin-evaluation-items'),
  coachRoles: keyFamily('admin-coach-roles'),
  justificationTypes: keyFamily('admin-justification-types'),
  pages: keyFamily('admin-pages'),
  aiUsage: keyFamily<[days: number]>('admin-ai-usage'),

  staff: keyFamily<[search: string]>('admin-staff'),
  staffSchedules: keyFamily<[staffId: number]>('admin-staff-schedules'),
  users: keyFamily<[search: string]>('admin-users'),
  user: keyFamily<[userId: number]>('admin-user'),
  players: keyFamily<[search: string]>('admin-players'),
  playersSearch: keyFamily<[search: string]>('admin-players-search'),
  pendingPlayers: keyFamily('admin-players-pendents'),
  playerGuardians: keyFamily<[playerId: number]>('admin-player-guardians'),
  playerCustomFields: keyFamily('admin-player-custom-fields'),
  playerFieldLabels: keyFamily('admin-player-field-labels'),

  activities: keyFamily('admin-activities'),
  activity: keyFamily<[activityId: number]>('admin-activity'),
  schedules: keyFamily<[activityId: number]>('admin-schedules'),
  schedulesAll: keyFamily<[filters: KeyFilters]>('admin-schedules-all'),
  activeSchedules: keyFamily('admin-schedules-actius'),
  importSchedules: keyFamily<[activityId: number]>('admin-activity-schedules'),
  schedule: keyFamily<[scheduleId: number]>('admin-schedule'),
  scheduleCoaches: keyFamily<[scheduleId: number, history: boolean]>('admin-schedule-coaches'),
  scheduleEnrollments: keyFamily<[scheduleId: number, history: boolean]>(
    'admin-schedule-enrollments',
  ),

  recoveryRequests: keyFamily('admin-recovery-requests'),
  recoveryRequest: keyFamily<[requestId: number]>('admin-recovery-request'),
  recoveryCandidates: keyFamily<[requestId: number]>('admin-recovery-candidates'),
  cancelledSessionRecovery: keyFamily<[sessionId: number]>('admin-cancelled-session-recovery'),
  cancelledSessionCandidates: keyFamily<[sessionId: number]>('admin-cancelled-session-candidates'),
  attendanceStats: keyFamily<[filters: KeyFilters]>('admin-attendance-stats'),
  attendanceUnconfirmed: keyFamily<[filters: KeyFilters]>('admin-attendance-unconfirmed'),
};

/**
 * Takes any number of texts, the first of which names the figure. This function is not exported,
 * so other modules reach the family only through `adminHome`.
 */
const homeFigure = keyFamily<string[]>('admin-home');

/** The figures of the administrators' home. */
export const adminHome = {
  // Both bounds are required, unlike the arguments of a bare `keyFamily` factory, so each period
  // has its own entry under 'week-stats'.
  weekStats: (from: string, to: string) => homeFigure('week-stats', from, to),
  unconfirmed: () => homeFigure('unconfirmed-48h'),
  recoveries: () => homeFigure('recoveries'),
};

/** Configuration, payments and the plan catalogue. */
export const adminM13 = {
  configParameters: keyFamily('admin-config-parameters'),
  payments: keyFamily<[filters: KeyFilters]>('admin-payments'),
  schools: keyFamily('admin-schools'),
  planCategories: keyFamily('admin-plan-categories'),
  serviceTypes: keyFamily('admin-service-types'),
  plans: keyFamily('admin-plans'),
  // Starts with the family of `plans`, so refreshing `plans()` refreshes this entry too. `plan`
  // has a family of its own and is not reached that way.
  importPlans: () => ['admin-plans', 'import'] as const,
  plan: keyFamily<[planId: number]>('admin-plan'),
};
