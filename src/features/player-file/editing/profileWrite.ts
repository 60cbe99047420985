import { queryKeys } from '@/api-client';
import { playerKeys } from '@/queries/invalidation';

/** The family's form and the academy's write the same record, so each waits for the other's save. */
export const PROFILE_SUBJECT = 'player profile';

/** The record is stored before the extra fields, so a save that fails may have changed it too. */
export function profileWrite(playerId: number) {
  const keys = [
    ...playerKeys(playerId),
    // The file's header, which shows the name.
    queryKeys.players.record(String(playerId)),
    queryKeys.players.customFields(playerId),
  ];
  return {
    subject: PROFILE_SUBJECT,
    busy: 'untilAnswered',
    invalidates: keys,
    invalidatesOnFailure: keys,
  } as const;
}
