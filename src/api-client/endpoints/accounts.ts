/*
 * Sends the requests for signing in, registering, and reading or changing the signed-in user's own
 * account and consent. Sign-in takes two steps, `requestCode` and then `verifyCode`, whose reply
 * is typed as an `AuthToken`. Registration asks for a code, can check it with
 * `validateRegisterCode`, and gets its token from `verifyRegisterCode`. The methods hold no state
 * and hand the token back to the caller without storing it themselves.
 */
import { apiClient } from '../core/client';
import type { DataBody } from '../core/envelopes';
import { path } from '../core/paths';
import type {
  AuthToken,
  EmailBody,
  EmailCodeBody,
  MePhoneBody,
  MeProfile,
  MeProfileChanges,
  PushTokenBody,
  RegistrationBody,
  SetupIntentBody,
  SetupIntentSession,
} from '../records/accounts';
import type { ConsentAnswer, ConsentStatus, ConsentVersion } from '../records/consent';

export const authApi = {
  requestCode: (body: EmailBody) => apiClient.post('/auth/request-code', body),
  verifyCode: (body: EmailCodeBody) => apiClient.post<AuthToken>('/auth/verify-code', body),
  /** 409: the e-mail already has an account. 429: too many codes were asked for. */
  requestRegisterCode: (body: EmailBody) => apiClient.post('/auth/request-register-code', body),
  validateRegisterCode: (body: EmailCodeBody) =>
    apiClient.post('/auth/validate-register-code', body),
  verifyRegisterCode: (body: RegistrationBody) =>
    apiClient.post<AuthToken>('/auth/verify-register-code', body),
  /** For the biometric sign-in. After a 401 the client refreshes by itself. */
  refresh: (refreshToken: string) =>
    apiClient.post<AuthToken>('/auth/refresh', { refresh_token: refreshToken }),
  logout: () => apiClient.post('/auth/logout'),
  registerPushToken: (body: PushTokenBody) => apiClient.post('/push/token', body),
};

export const meApi = {
  get: () => apiClient.get<MeProfile>('/me'),
  update: (changes: MeProfileChanges) => apiClient.patch('/me', changes),
  addPhone: (body: MePhoneBody) => apiClient.post('/me/phones', body),
  makePhonePrimary: (phoneId: number) =>
    apiClient.patch(path`/me/phones/${phoneId}`, { is_primary: true }),
  removePhone: (phoneId: number) => apiClient.delete(path`/me/phones/${phoneId}`),
  // The body defaults to an empty object, so a call without arguments still posts `{}`.
  setupIntent: (body: SetupIntentBody = {}) =>
    apiClient.post<DataBody<SetupIntentSession>>('/me/setup-intent', body),
  consentStatus: () => apiClient.get<DataBody<ConsentStatus>>('/me/consent-status'),
  // Both arguments are optional and go out under their keys as given. One left out is `undefined`,
  // which JSON drops, so it differs from an empty array, which is sent.
  acceptTerms: (consentVersionIds?: number[], answers?: ConsentAnswer[]) =>
    apiClient.post('/me/accept-terms', { consent_version_ids: consentVersionIds, answers }),
};

export const consentApi = {
  getCurrentVersions: () => apiClient.get<ConsentVersion[]>('/consent/current'),
};
