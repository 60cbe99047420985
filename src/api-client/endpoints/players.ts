/*
 * Covers a player's record, custom fields, photo, health, timeline and consent, and the guardians
 * tied to the player. Most methods return the client's promise directly. The player list goes
 * through `readList`, and a single player is checked with `checkRecord`, so both name a label and
 * a schema. Envelopes differ between endpoints: custom fields and the timeline are typed with
 * `DataBody`, while health and a player's guardians are not.
 */
import { apiClient } from '../core/client';
import type { DataBody, ListBody } from '../core/envelopes';
import { postMultipart } from '../core/multipart';
import { path, type QueryParams } from '../core/paths';
import { readList } from '../core/readers';
import { checkRecord } from '../core/schemaCheck';
import type { ConsentBody } from '../records/consent';
import type { HealthStatus, PlayerHealthBody, PlayerHealthFile } from '../records/health';
import type { CustomFieldValue, PlayerCustomField } from '../records/playerFields';
import type {
  GuardianBody,
  GuardianPlayer,
  Player,
  PlayerChanges,
  PlayerCreateBody,
  PlayerDetail,
  RelationshipBody,
} from '../records/players';
import type { TimelineEvent } from '../records/timeline';

export const playersApi = {
  list: (params?: { is_active?: boolean }) =>
    readList(apiClient.get<ListBody<Player>>('/players', { params }), {
      label: 'playersApi.list',
      schema: 'PlayerSchema',
    }),
  // Awaits the answer so that its data can be checked before anyone uses it. The result of the
  // check is not read, and the response goes back as it was received.
  get: async (playerId: number) => {
    const response = await apiClient.get<PlayerDetail>(path`/players/${playerId}`);
    checkRecord({ label: 'playersApi.get', schema: 'PlayerDetailSchema' }, response.data);
    return response;
  },
  create: (body: PlayerCreateBody) => apiClient.post<Player>('/players', body),
  // Uses PUT, as do the custom field and health updates, whereas the guardian relationship is
  // patched.
  update: (playerId: number, changes: PlayerChanges) =>
    apiClient.put(path`/players/${playerId}`, changes),

  customFields: (playerId: number) =>
    apiClient.get<DataBody<PlayerCustomField[]>>(path`/players/${playerId}/custom-fields`),
  // The array is wrapped in an object under `values`, so callers pass the bare list.
  saveCustomFields: (playerId: number, values: CustomFieldValue[]) =>
    apiClient.put(path`/players/${playerId}/custom-fields`, { values }),

  /** The form's one part is "photo". */
  uploadPhoto: (playerId: number, form: FormData) =>
    postMultipart<{ photo_url?: string | null }>(path`/players/${playerId}/photo`, form),
  deletePhoto: (playerId: number) => apiClient.delete(path`/players/${playerId}/photo`),

  getHealth: (playerId: number) =>
    apiClient.get<PlayerHealthFile>(path`/players/${playerId}/health`),
  updateHealth: (playerId: number, body: PlayerHealthBody) =>
    apiClient.put(path`/players/${playerId}/health`, body),
  // Takes no player: it fetches the list of possible statuses, not the health of one child.
  getHealthStatuses: () => apiClient.get<HealthStatus[]>('/health-statuses'),

  getTimeline: (playerId: number, params?: QueryParams) =>
    apiClient.get<DataBody<TimelineEvent[]>>(path`/players/${playerId}/timeline`, { params }),
  postConsent: (playerId: number, body: ConsentBody) =>
    apiClient.post(path`/players/${playerId}/consent`, body),
};

/**
 * Starts from the signed-in guardian and finds the players, the reverse of
 * `playerGuardiansApi.list`, which starts from a player. This one has a `DataBody` envelope and
 * that one has not.
 */
export const guardiansApi = {
  myPlayers: () => apiClient.get<DataBody<Player[]>>('/guardians/me/players'),
};

export const playerGuardiansApi = {
  list: (playerId: number) => apiClient.get<GuardianPlayer[]>(path`/players/${playerId}/guardians`),
  /** 404: no user has that e-mail. 409: the user is a guardian already. */
  add: (playerId: number, body: GuardianBody) =>
    apiClient.post(path`/players/${playerId}/guardians`, body),
  // Names no guardian id, because the path ends in `me`. `removeMe` works the same way, so neither
  // can be pointed at another guardian.
  updateMyRelationship: (playerId: number, body: RelationshipBody) =>
    apiClient.patch(path`/players/${playerId}/guardians/me`, body),
  removeMe: (playerId: number) => apiClient.delete(path`/players/${playerId}/guardians/me`),
};
