import type { QueryClient } from '@tanstack/react-query';

import {
  queryKeys,
  type RecoveryRequest,
  type RecoveryStatus,
  type Session,
  type SessionAttendance,
} from '@/api-client';
import { routes } from '@/shell/routes';
import { invalidateKeys } from '@/ui';

type Attendance = SessionAttendance | null | undefined;
type RecoveryFlags = Pick<Session, 'allows_recovery' | 'activity'> | null | undefined;

/** The most sessions that an administrator may propose at once. */
export const MAX_OPCIONS_RECUPERACIO = 8;

const RECUPERACIONS_PER_A_LADMIN: readonly RecoveryStatus[] = [
  'pending_ai',
  'ai_validated',
  'ai_rejected',
  'admin_approved',
];

const RECUPERACIONS_AMB_LA_FAMILIA: readonly RecoveryStatus[] = [
  'options_proposed',
  'document_requested',
  'option_selected',
];

export function esperaLAdmin(status: string | null | undefined): boolean {
  return RECUPERACIONS_PER_A_LADMIN.some((waiting) => waiting === status);
}

export function esperaLaFamilia(status: string | null | undefined): boolean {
  return RECUPERACIONS_AMB_LA_FAMILIA.some((waiting) => waiting === status);
}

/** The session's own flag wins over its activity's. Only an explicit false rules make-ups out. */
export function sessionAllowsRecovery(session: RecoveryFlags): boolean {
  return (session?.allows_recovery ?? session?.activity?.allows_recovery) !== false;
}

/** Declared by the family or marked by staff. A missed make-up does not count: it has none. */
function missesRegularSession(attendance: Attendance): boolean {
  if (!attendance || attendance.is_recovery) return false;
  return attendance.intent_to_attend === false || attendance.status?.name === 'absent';
}

/** Undefined until it is known: meanwhile no session can be offered a make-up. */
export type RequestedSessions = ReadonlySet<number> | undefined;

/** The sessions for which this child has a request, whatever has become of it. */
export function requestedSessionIds(
  requests: readonly RecoveryRequest[] | undefined,
  playerId: number | null,
): RequestedSessions {
  const own = requests?.filter((request) => request.player?.id === playerId);
  return own && new Set(own.flatMap((request) => request.original_session?.id ?? []));
}

export function canRequestRecovery(
  attendance: Attendance,
  sessionId: number,
  alreadyRequested: RequestedSessions,
): boolean {
  return (
    missesRegularSession(attendance) &&
    attendance?.recovery_eligible === true &&
    alreadyRequested?.has(sessionId) === false
  );
}

/** Whether to note, under a missed session, that its activity has no make-ups. */
export function avisaSenseRecuperacio(
  attendance: Attendance,
  allowsRecovery: boolean | null | undefined,
): boolean {
  return allowsRecovery === false && missesRegularSession(attendance);
}

/** The new request screen, with the reason that the family has already given. */
export function rutaDeRecuperacio(
  playerId: number,
  sessionId: number,
  attendance?: Attendance,
): string {
  const typeId = attendance?.justification_type?.id || null;
  return routes.players.newRecovery(playerId, sessionId, { typeId });
}

/** To call after a make-up changes. The family's own request detail refreshes itself. */
export function invalidaRecuperacions(queryClient: QueryClient, requestId?: number): void {
  invalidateKeys(queryClient, [
    queryKeys.admin.recoveryRequest(requestId),
    queryKeys.admin.recoveryRequests(),
    queryKeys.adminHome.recoveries(),
    queryKeys.recovery.list(),
    queryKeys.admin.cancelledSessionRecovery(),
  ]);
}
