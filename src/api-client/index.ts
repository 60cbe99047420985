export {
  apiClient,
  configureClient,
  currentSession,
  getApiUrl,
  getAuthToken,
  getMediaUrl,
  hasSessionEnded,
  type ApiResponse,
  type SessionIdentity,
} from './core/client';
export * from './core/envelopes';
export * from './core/errors';
export { appendFile, fileForm, toFormDataFile, type FileDescriptor } from './core/multipart';
export { isPathSegment } from './core/paths';
export * from './core/schemaCheck';
export * from './core/serverClock';
export * from './core/refusals';
export { queryKeys } from './queryKeys';

// A file that holds schemas gives only its types here: see `records/schemas.ts`.
export type * from './records/accounts';
export * from './records/activities';
export * from './records/attendance';
export * from './records/catalog';
export type * from './records/club';
export * from './records/codeLists';
export * from './records/coins';
export * from './records/consent';
export * from './records/enrollments';
export * from './records/evaluations';
export type * from './records/health';
export * from './records/holidays';
export type * from './records/league';
export * from './records/leagueEnrollment';
export * from './records/leagueMarket';
export * from './records/leagueMatches';
export * from './records/media';
export type * from './records/observations';
export * from './records/operations';
export type * from './records/payments';
export type * from './records/plans';
export type * from './records/playerFields';
export type * from './records/players';
export * from './records/publicSite';
export * from './records/recoveries';
export * from './records/reference';
export * from './records/schedules';
export * from './records/sessions';
export type * from './records/subscriptions';
export * from './records/timeline';

export * from './endpoints/accounts';
export * from './endpoints/activities';
export * from './endpoints/adminPeople';
export * from './endpoints/adminReference';
export * from './endpoints/attendance';
export * from './endpoints/catalog';
export * from './endpoints/club';
export * from './endpoints/coins';
export * from './endpoints/enrollments';
export * from './endpoints/evaluations';
export * from './endpoints/holidays';
export * from './endpoints/league';
export * from './endpoints/leagueEnrollment';
export * from './endpoints/leagueMarket';
export * from './endpoints/leagueMatches';
export * from './endpoints/leagueTeams';
export * from './endpoints/media';
export * from './endpoints/notificationPreferences';
export * from './endpoints/observations';
export * from './endpoints/operations';
export * from './endpoints/payments';
export * from './endpoints/plans';
export * from './endpoints/players';
export * from './endpoints/publicSite';
export * from './endpoints/recoveries';
export * from './endpoints/reference';
export * from './endpoints/schedules';
export * from './endpoints/sessions';
export * from './endpoints/subscriptions';
