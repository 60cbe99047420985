/*
 * Covers the admin routes for people: staff, users, players, and the custom fields and labels of
 * player records. The user and player lists pass one `params` object twice, to the request and to
 * `readPage`, so the reader sees the same query the server got. Players can also be imported from
 * a form, which goes out as a multipart upload and not as a plain body.
 */
import { apiClient } from '../core/client';
import { adminCrudApi } from '../core/crud';
import type { DataBody, ListBody, PageMeta, PageQuery } from '../core/envelopes';
import { postMultipart } from '../core/multipart';
import { path } from '../core/paths';
import { readPage } from '../core/readers';
import type {
  AdminUser,
  AdminUserChanges,
  StaffChanges,
  StaffCreateBody,
  StaffMember,
} from '../records/accounts';
import type {
  CustomFieldBody,
  CustomFieldDefinition,
  CustomFieldsMeta,
  PlayerFieldLabel,
  PlayerFieldLabelBody,
} from '../records/playerFields';
import type {
  AdminPlayerChanges,
  AdminPlayerGuardian,
  PendingPlayer,
  Player,
  PlayerImportResult,
} from '../records/players';

export const adminStaffApi = {
  list: (params?: { search?: string }) =>
    apiClient.get<ListBody<StaffMember>>('/admin/staff', { params }),
  create: (body: StaffCreateBody) => apiClient.post('/admin/staff', body),
  update: (staffId: number, changes: StaffChanges) =>
    apiClient.patch(path`/admin/staff/${staffId}`, changes),
};

export const adminUsersApi = {
  // `include_coaches` is typed as the literal 1, so the switch is either sent as 1 or left out;
  // there is no 0 form. `readPage` takes the pending request itself, not its awaited result.
  list: (params?: PageQuery & { include_coaches?: 1 }) =>
    readPage(apiClient.get<ListBody<AdminUser, PageMeta>>('/admin/users', { params }), params),
  show: (userId: number) => apiClient.get<AdminUser>(path`/admin/users/${userId}`),
  update: (userId: number, changes: AdminUserChanges) =>
    apiClient.patch(path`/admin/users/${userId}`, changes),
};

export const adminPlayersApi = {
  // Here the flag is the string '1', unlike the numeric 1 of `include_coaches` in the user list.
  list: (params?: PageQuery & { is_active?: '1' }) =>
    readPage(apiClient.get<ListBody<Player, PageMeta>>('/admin/players', { params }), params),
  update: (playerId: number, changes: AdminPlayerChanges) =>
    apiClient.patch(path`/admin/players/${playerId}`, changes),
  delete: (playerId: number) => apiClient.delete(path`/admin/players/${playerId}`),
  pendents: () => apiClient.get<DataBody<PendingPlayer[]>>('/admin/players/pendents'),
  // `dni` is sent when it has text. Null and an empty string both turn into `undefined`, which
  // JSON drops, so validar(12, 3, '') posts just `nivell_id` 3, and an empty form field looks the
  // same to the server as no answer.
  validar: (playerId: number, nivellId: number, dni?: string | null) =>
    apiClient.post(path`/admin/players/${playerId}/validar`, {
      nivell_id: nivellId,
      dni: dni || undefined,
    }),
};

export const adminPlayerGuardiansApi = {
  list: (playerId: number) =>
    apiClient.get<DataBody<AdminPlayerGuardian[]>>(path`/admin/players/${playerId}/guardians`),
};

export const adminPlayerImportApi = {
  /** Relative to the base URL, for `getApiUrl`. */
  templatePath: () => '/admin/players/import/template.xlsx',
  /**
   * The form's parts are "file", "school_id", "plan_id", "plan_price_id" and "schedule_ids".
   * A 422 with the reason "import_validation_failed" lists the rows' problems in `details`.
   */
  import: (form: FormData) =>
    postMultipart<DataBody<PlayerImportResult>>('/admin/players/import', form),
};

/**
 * The list reply carries a `CustomFieldsMeta` beside the rows, hence the second type argument of
 * `ListBody`.
 */
export const adminPlayerCustomFieldsApi = adminCrudApi<
  ListBody<CustomFieldDefinition, CustomFieldsMeta>,
  CustomFieldBody
>('player-custom-fields');

export const adminPlayerFieldLabelsApi = {
  list: () => apiClient.get<DataBody<PlayerFieldLabel[]>>('/admin/player-field-labels'),
  // The row is addressed by its text key, unlike the numeric ids used for players and staff.
  update: (fieldKey: string, body: PlayerFieldLabelBody) =>
    apiClient.patch(path`/admin/player-field-labels/${fieldKey}`, body),
};
