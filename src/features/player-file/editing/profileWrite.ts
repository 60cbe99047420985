import { queryKeys } from '@/api-client';
import { playerKeys } from '@/queries/invalidation';

/** The family's form and the academy's write the same record, so each waits for the other's save. */
export const PROFILE_SUBJECT = 'player profile';

export function profileWrite(playerId: number) {
  const invalidates = [
    ...playerKeys(playerId),
    // The file's header, which shows the name.
    queryKeys.players.record(String(playerId)),
    queryKeys.players.customFields(playerId),
  ];
  return {
    subject: PROFILE_SUBJECT,
    busy: 'untilAnswered',
    invalidates,
  } as const;
}
