/*
 * Seeds the attendance statuses, the justification types and the attendance rows themselves.
 * `seedAttendance` takes scheduled sessions up to a week ahead, asks `enrolledOn` for the players
 * and, for past sessions, lets `markOf` decide the outcome. Outcomes depend on ids and not on
 * chance, so the same ids give the same marks on each run. Sessions must be in the database before
 * it is called.
 */
import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { JUSTIFICATION, PLAYER, SESSION } from '../ids';
import { BLANK_ATTENDANCE } from '../rules/attendance';
import { enrolledOn } from '../rules/sessions';

export function seedAttendanceStatuses() {
  return numbered([
    { name: 'expected', label: 'Previst', color: '#4D87FE' },
    { name: 'present', label: 'Present', color: '#2DD4A8' },
    { name: 'absent', label: 'Absent', color: '#EF4444' },
    { name: 'justified', label: 'Justificada', color: '#F5A524' },
    { name: 'recovery', label: 'Recuperació', color: '#C77DFF' },
  ]);
}

export type JustificationTypeRow = Row & {
  name: string;
  label: string;
  description: string | null;
  min_notice_hours: number;
  recovery_window_weeks: number;
  requires_document: boolean;
  sort_order: number;
  is_system: boolean;
};

export function seedJustificationTypes(): JustificationTypeRow[] {
  // A type's position becomes its id, so the order must agree with the `JUSTIFICATION` constants
  // used in `markOf`.
  const types: [name: string, label: string, noticeHours: number, weeks: number, doc: boolean][] = [
    ['advance_notice', 'Avís amb antelació', 24, 4, false],
    ['school', 'Activitat escolar', 4, 4, false],
    ['illness', 'Malaltia', 0, 6, true],
    ['injury', 'Lesió', 0, 8, true],
    ['academy_cancellation', "Sessió cancel·lada per l'acadèmia", 0, 8, false],
  ];
  // The description follows from `requires_document`, so only illness and injury get the text
  // about a medical note.
  return types.map(([name, label, hours, weeks, requires_document], index) => ({
    id: index + 1,
    name,
    label,
    description: requires_document ? 'Cal un justificant mèdic per recuperar la sessió.' : null,
    min_notice_hours: hours,
    recovery_window_weeks: weeks,
    requires_document,
    sort_order: index + 1,
    is_system: name !== 'school',
  }));
}

/** A child at a session. There is a row only once something was declared, marked or booked. */
export type AttendanceRow = Row & {
  session_id: number;
  player_id: number;
  /** The `name` of an attendance status. */
  status: string | null;
  marked_at: string | null;
  intent_to_attend: boolean | null;
  notice_was_on_time: boolean | null;
  is_recovery: boolean;
  justification_type_id: number | null;
};

const DEMO_CHILDREN: number[] = [PLAYER.pau, PLAYER.laia, PLAYER.nil, PLAYER.ona];

/**
 * Describes an absence the family declared in time: not attending, notice accepted, reason given.
 * The caller adds the status.
 */
function excused(justification_type_id: number): Partial<AttendanceRow> {
  return { intent_to_attend: false, notice_was_on_time: true, justification_type_id };
}

function markOf(sessionId: number, playerId: number): Partial<AttendanceRow> {
  if (playerId === PLAYER.pau && sessionId === SESSION.pauAbsent) return { status: 'absent' };
  if (playerId === PLAYER.pau && sessionId === SESSION.pauIll) {
    return { status: 'justified', ...excused(JUSTIFICATION.illness) };
  }
  if (playerId === PLAYER.nil && sessionId === SESSION.nilInjured) {
    return { status: 'justified', ...excused(JUSTIFICATION.injury) };
  }
  // Must come after the named sessions above, which are the exceptions, and before the draw, which
  // could otherwise mark a demo child absent.
  if (DEMO_CHILDREN.includes(playerId)) return { status: 'present' };

  const draw = (playerId * 7 + sessionId * 3) % 17;
  if (draw === 0) return { status: 'absent' };
  if (draw === 1) return { status: 'justified', ...excused(JUSTIFICATION.notice) };
  return { status: 'present' };
}

/** Sessions before today are marked. For the coming week half the other families have answered. */
export function seedAttendance(db: Db): AttendanceRow[] {
  const today = db.clock.today();
  const horizon = db.clock.day(7);
  const sessions = db.sessions.where((s) => s.status === 'scheduled' && s.session_date <= horizon);

  // Ids are given after flattening, so they run on across sessions and do not restart at each one.
  return sessions
    .flatMap((session) => {
      const row = (player_id: number, fields: Partial<AttendanceRow>) => ({
        ...BLANK_ATTENDANCE,
        session_id: session.id,
        player_id,
        ...fields,
      });
      const playerIds = enrolledOn(db, session);

      // Today's sessions fail this test and are treated as upcoming, so they carry no mark yet.
      if (session.session_date < today) {
        const marked_at = timestampOf(session.session_date, session.end_time);
        return playerIds.map((id) => row(id, { marked_at, ...markOf(session.id, id) }));
      }
      // Even ids have said they will come. Odd ids and the demo children get no row, which leaves
      // their answer open.
      return playerIds
        .filter((id) => id % 2 === 0 && !DEMO_CHILDREN.includes(id))
        .map((id) => row(id, { intent_to_attend: true }));
    })
    .map((row, index) => ({ ...row, id: index + 1 }));
}
