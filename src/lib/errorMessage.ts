import { errorStatus, missatgeDelServidor, serverErrorMessage } from '@/api-client';
import { t, type TextKey } from '@/i18n';

/** The rungs are tried in the order in which they are listed here. */
export type ErrorMessageOptions = {
  byStatus?: Partial<Record<number, TextKey>>;
  /** False for a screen that never repeats the server's words. */
  serverMessage?: boolean;
  /** False to read only `error.message`, and not an `error` that is itself a text. */
  bareText?: boolean;
  /** True to go on to the failure's own description, such as "Network Error". */
  ownMessage?: boolean;
  /** A last resort that is not in the catalogue. */
  fallbackText?: string;
  fallback?: TextKey;
};

/**
 * For the `byStatus` of a write that would count twice. Without an answer, or with only that of a
 * gateway that gave up waiting, it may have been done all the same.
 */
export const PERHAPS_DONE = {
  0: 'common.errorUnanswered',
  504: 'common.errorUnanswered',
} as const;

function tableText(error: unknown, { byStatus = {} }: ErrorMessageOptions): string | undefined {
  const key = byStatus[errorStatus(error) ?? 0];
  return key && t(key);
}

function serverText(
  error: unknown,
  { serverMessage = true, bareText = true }: ErrorMessageOptions,
): string | null {
  if (!serverMessage) return null;
  return bareText ? missatgeDelServidor(error) : serverErrorMessage(error);
}

/** What to tell the user about a failure: by default the server's words, else the generic text. */
export function errorMessage(error: unknown, options: ErrorMessageOptions = {}): string {
  const { ownMessage, fallbackText, fallback = 'common.errorGeneric' } = options;
  const ownText = ownMessage && error instanceof Error && error.message;
  return (
    tableText(error, options) ||
    serverText(error, options) ||
    ownText ||
    (fallbackText ?? t(fallback))
  );
}
