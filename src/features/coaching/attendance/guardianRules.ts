import type { Session } from '@/api-client';
import {
  declaredIntent,
  isHolidaySession,
  sessionAllowsRecovery,
} from '@/features/family-sessions';
import type { TextKey } from '@/i18n';
import { esMarcada } from '@/lib/attendanceMarks';

/** Why it is too late to declare. A holiday has no note: its banner already says so. */
function closingNote(session: Session, today: string): TextKey | null {
  if (session.status === 'cancelled') return 'sessions.detail.sessionCancelled';
  if ((session.session_date ?? '') < today) return 'sessions.detail.sessionPast';
  return esMarcada(session.my_attendance) ? 'sessions.detail.coachMarked' : null;
}

/** What a family can still do about its child's attendance. */
export function guardianOptions(session: Session, today: string, hasChild: boolean) {
  const note = closingNote(session, today);
  const canDeclare = hasChild && note === null && !isHolidaySession(session);
  const canRequestMakeUp = session.my_attendance?.recovery_eligible === true;
  const canAddReason =
    canDeclare &&
    !canRequestMakeUp &&
    declaredIntent(session.my_attendance) === 'no_will' &&
    sessionAllowsRecovery(session);

  return { note, canDeclare, canRequestMakeUp, canAddReason };
}
