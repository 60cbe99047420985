import { keyFamily } from './keyFamily';

/** The user's own record is cached once per reader, as each refetches at its own pace. */
export const me = {
  account: keyFamily('me'),
  profile: keyFamily('me-profile'),
  roles: keyFamily('me-roles'),
  billing: keyFamily('me-dades-facturacio'),
};

export const consent = {
  status: keyFamily('me-consent-status'),
  current: keyFamily('consent-current'),
};

export const notifications = {
  preferences: keyFamily('notification-preferences'),
};

export const players = {
  list: keyFamily<[userId: number, audience: 'family' | 'staff']>('players'),
  mine: keyFamily('my-players'),
  coach: keyFamily('coach-players'),
  /** The frame of the player file passes the id as a text, which keeps its entry apart. */
  record: keyFamily<[playerId: number | string]>('player'),
  /** The staff screens' copy of the record. */
  detail: keyFamily<[playerId: number]>('player-detail'),
  guardians: keyFamily<[playerId: number]>('player-guardians'),
  customFields: keyFamily<[playerId: number]>('player-custom-fields'),
  health: keyFamily<[playerId: number]>('player-health'),
  timeline: keyFamily<[playerId: number]>('player-timeline'),
  evaluations: keyFamily<[playerId: number]>('player-evaluations'),
  evaluation: keyFamily<[playerId: number, evaluationId: number]>('player-evaluation-detail'),
  observations: keyFamily<[playerId: number]>('player-observations'),
};

export const observations = {
  allowedPlayers: (playerIds: readonly number[]) =>
    ['publicar-permesos', playerIds.join(',')] as const,
  playerSearch: keyFamily<[term: string]>('publicar-cerca'),
};
