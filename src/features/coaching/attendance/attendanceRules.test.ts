/*
 * Checks the pure rules behind the staff's roll and the family's card without starting the app.
 * Rows and sessions are built from small pieces, each overriding a default, so that a case names
 * just the fields that decide it.
 */
import type { Session, SessionAttendance } from '@/api-client';
import { T } from '@/ui';

import { guardianOptions } from './guardianRules';
import { computeSegments, noteLine } from './rollRules';

/**
 * The bar counts a row by its mark, not by its status.
 */
const MARKED = { marked_at: '2026-11-18T18:00:00Z' };
const status = (name: string) => ({ status: { id: 1, name, label: name.toUpperCase() } });

test('the bar has a share of the whole roll for each marked status, as first met', () => {
  // Ten rows, five of them marked, so each mark is worth 1 * 100 / 10 = 10 and the two 'present'
  // make 20. The unmarked 'justified' and 'expected' rows add to the total but get no share. The
  // marked row without a status counts as 'pending'; it has the same colour as 'late' yet stays a
  // separate share, because rows are grouped by status name.
  const rows: SessionAttendance[] = [
    status('justified'),
    { ...MARKED, ...status('absent') },
    { ...MARKED, ...status('present') },
    MARKED,
    { ...MARKED, ...status('present') },
    { ...MARKED, ...status('late') },
    ...Array.from({ length: 4 }, () => status('expected')),
  ];

  expect(computeSegments(rows)).toEqual([
    { pct: 10, color: T.sAbsent },
    { pct: 20, color: T.sPresent },
    { pct: 10, color: T.sPendent },
    { pct: 10, color: T.sPendent },
  ]);
  // No groups are formed, so nothing is divided by the zero length.
  expect(computeSegments([])).toEqual([]);
});

// False is an answer and gets a text; null is no answer and leaves nothing, not even a dot.
test.each<[SessionAttendance, string]>([
  [{ intent_to_attend: null, notice_was_on_time: null }, ''],
  [{ intent_to_attend: false, notice_was_on_time: true }, 'declarat: NO vindrà · avís a temps'],
  [
    { ...status('absent'), intent_to_attend: true, notice_was_on_time: false },
    'ABSENT · declarat: vindrà · avís tard',
  ],
])('the note of %j is "%s"', (row, note) => {
  expect(noteLine(row)).toBe(note);
});

describe("a family's options", () => {
  const TODAY = '2026-11-18';
  const PAST = { session_date: '2026-11-17' };
  // The default is a session of today with an unmarked attendance, which can still be declared.
  const optionsOf = (fields: Partial<Session>, hasChild = true) =>
    guardianOptions({ id: 1, session_date: TODAY, my_attendance: {}, ...fields }, TODAY, hasChild);

  // The order of the reasons shows here: cancelled wins over past, and past over marked. A missing
  // date becomes '', which sorts before any day and so counts as past.
  test.each<[Partial<Session>, boolean, string | null]>([
    [{}, true, null],
    [{ status: 'holiday' }, false, null],
    [{ my_attendance: MARKED }, false, 'sessions.detail.coachMarked'],
    [{ ...PAST, my_attendance: MARKED }, false, 'sessions.detail.sessionPast'],
    [{ session_date: undefined }, false, 'sessions.detail.sessionPast'],
    [{ ...PAST, status: 'cancelled' }, false, 'sessions.detail.sessionCancelled'],
  ])('%j: can declare %s, with the note %s', (fields, canDeclare, note) => {
    expect(optionsOf(fields)).toMatchObject({ canDeclare, note });
  });

  test('nothing is declared without a child', () => {
    expect(optionsOf({}, false).canDeclare).toBe(false);
  });

  const absent = { intent_to_attend: false };
  const eligible = { ...absent, recovery_eligible: true };
  // A reason is worth adding while the session is open, allows recovery and the absence is not yet
  // eligible. Once it is eligible the make-up request takes its place, and that outlasts the
  // session's day.
  test.each<[Partial<Session>, boolean, boolean]>([
    [{ my_attendance: absent }, true, false],
    [{ my_attendance: absent, allows_recovery: false }, false, false],
    [{ my_attendance: absent, ...PAST }, false, false],
    [{ my_attendance: eligible }, false, true],
    [{ my_attendance: eligible, ...PAST }, false, true],
  ])('%j: can add a reason %s, can ask for a make-up %s', (fields, canAddReason, makeUp) => {
    expect(optionsOf(fields)).toMatchObject({ canAddReason, canRequestMakeUp: makeUp });
  });
});
