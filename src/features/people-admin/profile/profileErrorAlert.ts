import type { ErrorMessageOptions } from '@/lib/errorMessage';

/** How a failed change to a player or an account is told: the server's message, else the failure's own. */
export const PROFILE_ERROR_ALERT: ErrorMessageOptions = {
  bareText: false,
  ownMessage: true,
  fallback: 'common.error',
};
