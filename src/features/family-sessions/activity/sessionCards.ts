import type { Session } from '@/api-client';
import { formatDayDate, timeRange } from '@/lib/dates';
import { groupNameOf } from '@/lib/sessionLabels';

import { declaredIntent } from '../attendance/declaredIntent';
import {
  avisaSenseRecuperacio,
  sessionAllowsRecovery,
  type RequestedSessions,
} from '../make-up/makeUpRules';

export type UpcomingCard = ReturnType<typeof upcomingCardOf>;

/** What the card of a coming session says. */
export function upcomingCardOf(session: Session) {
  const attendance = session.my_attendance;
  const [weekday = '', date = ''] = formatDayDate(session.session_date).split(' ');
  return {
    sessionId: session.id,
    weekday,
    date,
    time: timeRange(session.start_time, session.end_time),
    title: session.activity?.name ?? '—',
    group: groupNameOf(session.schedule_name, session.activity?.name),
    isRecovery: attendance?.is_recovery === true,
    place: session.location?.name ?? '',
    coach: session.coaches?.[0]?.full_name ?? '',
    declared: declaredIntent(attendance),
    reason: attendance?.justification_type?.label,
    senseRecuperacio: avisaSenseRecuperacio(attendance, sessionAllowsRecovery(session)),
    cancelled: session.status === 'cancelled',
    cancellationReason: session.cancellation_reason,
  };
}

/** Ahead of a session, only an absence that the family has declared can be made up. */
export function offersUpcomingRecovery(session: Session, requested: RequestedSessions): boolean {
  return (
    session.my_attendance?.intent_to_attend === false &&
    session.my_attendance.recovery_eligible === true &&
    requested?.has(session.id) === false
  );
}

/** Staff get the whole roster in place of the child's own attendance. */
export function childAttendance(session: Session, playerId: number) {
  return session.my_attendance ?? session.attendance?.find((row) => row.player?.id === playerId);
}

/** After a session, what counts is the coach's mark, whether or not the absence was declared. */
export function offersPastRecovery(
  session: Session,
  playerId: number,
  requested: RequestedSessions,
): boolean {
  const attendance = childAttendance(session, playerId);
  return (
    session.status !== 'cancelled' &&
    attendance?.status?.name === 'absent' &&
    Boolean(attendance.recovery_eligible) &&
    requested?.has(session.id) === false
  );
}
