import type { UseQueryResult } from '@tanstack/react-query';

import { errorStatus, type PlayerDetail } from '@/api-client';

/** The cache keeps the record of a discarded profile, which the server no longer finds. */
export function existingPlayer({ data, error }: UseQueryResult<PlayerDetail>) {
  return errorStatus(error) === 404 ? undefined : data;
}
