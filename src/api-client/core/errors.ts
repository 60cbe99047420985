import { t, type TextKey } from '@/i18n';

export type ErrorDetail = {
  message?: string | null;
  /** A machine-readable code, such as "participation_consent_missing". */
  reason?: string | null;
  details?: unknown[] | null;
  player_id?: number | null;
};

export type ErrorBody = { error: string | ErrorDetail };

/** Asking again cannot change these answers. */
const TERMINAL_STATUSES = new Set([400, 401, 403, 404, 405, 409, 410, 413, 422]);

function field(value: unknown, name: string): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined;
}

/** Null when the server never answered: a time-out, a network failure or a cancellation. */
export function errorStatus(error: unknown): number | null {
  const status = field(field(error, 'response'), 'status');
  return typeof status === 'number' ? status : null;
}

export function esErrorTerminal(error: unknown): boolean {
  const status = errorStatus(error);
  return status !== null && TERMINAL_STATUSES.has(status);
}

/** The client gave up on the request: it timed out, or its connection was aborted. */
export function wasCutOff(error: unknown): boolean {
  const code = field(error, 'code');
  return code === 'ECONNABORTED' || code === 'ETIMEDOUT';
}

/** The `error` field of the failed answer, in whichever of its two forms it came. */
export function errorPayload(error: unknown): ErrorBody['error'] | null {
  const payload = field(field(field(error, 'response'), 'data'), 'error');
  return typeof payload === 'string' || typeof payload === 'object' ? payload : null;
}

export function errorDetail(error: unknown): ErrorDetail | null {
  const payload = errorPayload(error);
  return typeof payload === 'string' ? null : payload;
}

export function errorReason(error: unknown): string | null {
  const reason = errorDetail(error)?.reason;
  return typeof reason === 'string' ? reason : null;
}

/** Reads the object form only; an `error` that is itself a text gives null. */
export function serverErrorMessage(error: unknown): string | null {
  const message = errorDetail(error)?.message;
  return typeof message === 'string' ? message.trim() || null : null;
}

/** The screen's own text for the status (0 for no answer), followed by the server's explanation. */
export function leagueErrorText(
  error: unknown,
  keysByStatus: Partial<Record<number, TextKey>> = {},
): string | null {
  if (!error) return null;
  const key = keysByStatus[errorStatus(error) ?? 0];
  const sentences = [key && t(key), serverErrorMessage(error)].filter(Boolean);
  return sentences.join(' ') || t('common.errorGeneric');
}
