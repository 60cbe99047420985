import { useState } from 'react';

import { adminLeagueModeChangeApi, queryKeys } from '@/api-client';
import { useAlertingMutation } from '@/ui';

const DECISION = {
  subject: 'mode change decision',
  rowOf: (requestId: number) => requestId,
  invalidates: [queryKeys.league.adminModeChange()],
  errorAlert: { fallback: 'common.error', bareText: false },
} as const;

export type ModeChangeDecisions = ReturnType<typeof useModeChangeDecisions>;

/**
 * The note typed for each request, and the two decisions. The server judges a missing note. A decision
 * asks nothing, and its request moves away: a double tap must not decide on the next family's too.
 */
export function useModeChangeDecisions(rowIds: readonly number[]) {
  const [notes, setNotes] = useState<Partial<Record<number, string>>>({});

  return {
    notes,
    setNote: (requestId: number, note: string) =>
      setNotes((typed) => ({ ...typed, [requestId]: note })),
    accept: useAlertingMutation({
      ...DECISION,
      rowIds,
      mutationFn: (requestId: number) =>
        adminLeagueModeChangeApi.accept(requestId, notes[requestId]),
    }),
    reject: useAlertingMutation({
      ...DECISION,
      rowIds,
      mutationFn: (requestId: number) =>
        adminLeagueModeChangeApi.reject(requestId, notes[requestId] ?? ''),
    }),
  };
}
