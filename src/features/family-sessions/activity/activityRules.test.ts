/*
 * Checks the rules behind the sessions page as plain functions, with no screen or server. A base
 * session is varied field by field to test the search, the summary of enrolments, the make-up
 * offers and the note that says there is no make-up. The tables put the input beside the expected
 * result, so a new case is usually a new row.
 */
import type { Session, SessionAttendance } from '@/api-client';

import { activityCount, buildEnrollmentSummary } from './enrollmentSummary';
import { filtraPerCerca } from './search';
import { offersPastRecovery, offersUpcomingRecovery, upcomingCardOf } from './sessionCards';

const FOOTBALL = { id: 1, name: 'Futbol' };

/**
 * The base is a Monday session of the group "Aleví" in football. The given fields replace whole
 * values, so a nested object such as `activity` must be passed complete.
 */
function session(fields: Partial<Session> = {}): Session {
  return {
    id: 1,
    session_date: '2025-05-12',
    start_time: '17:30:00',
    end_time: '19:00:00',
    schedule_id: 1,
    schedule_name: 'Aleví',
    activity: FOOTBALL,
    ...fields,
  };
}

test.each([
  ['   ', [1, 2]],
  ['CAFE', [2]],
  ['  futbol   dilluns ', [1]],
  ['futbol cafè', []],
  ['2025-05 alevi', [1, 2]],
])('the search "%s" finds %j', (query, ids) => {
  // Both rows share the date and the group name, but only the first has "Futbol" and only the
  // second "Cafè". "futbol cafè" therefore finds nothing: all the words must match within one row.
  const rows = [session(), session({ id: 2, activity: null, location: { name: 'Cafè' } })];
  const found = filtraPerCerca(rows, query, () => 'Dilluns 12/05/2025');
  expect(found.map(({ id }) => id)).toEqual(ids);
});

test('the summary has a row for each group or week, and none for a make-up', () => {
  const campus = (schedule_id: number, schedule_name: string) =>
    session({ schedule_id, schedule_name, activity: { id: 2, name: 'Campus' } });
  // The first two sessions share schedule 1 and make one row, which keeps the Monday of the first
  // although the second falls on a Tuesday. The make-up and the session without a schedule add
  // none. The two days of "Setmana 3" are separate schedules that merge into "2 dies".
  const summary = buildEnrollmentSummary([
    session(),
    session({ session_date: '2025-05-20' }),
    session({ schedule_id: 2, schedule_name: 'Futbol', session_date: '2025-05-18' }),
    session({ schedule_id: 3, my_attendance: { is_recovery: true } }),
    session({ schedule_id: null }),
    campus(4, 'Setmana 3 — Dilluns'),
    campus(5, 'Setmana 3 — Dimarts'),
    campus(6, 'Setmana 4 — Dilluns'),
  ]);

  // The second row has no group name because its schedule is called "Futbol", like its activity.
  expect(summary.map(({ groupName, day }) => [groupName, day])).toEqual([
    ['Aleví', 'Dilluns'],
    [null, 'Diumenge'],
    [null, 'Setmana 3 · 2 dies'],
    [null, 'Setmana 4'],
  ]);
  // Four rows, but two activity names: "Futbol" and "Campus".
  expect(activityCount(summary)).toBe(2);
});

describe('the make-up button', () => {
  const absent = { id: 3, name: 'absent', label: 'Absent' };
  // A coming session is judged by the declared intention and a past one by the marked status, so
  // these two fixtures each satisfy one of the offers.
  const declared = { intent_to_attend: false, recovery_eligible: true };
  const marked = { status: absent, recovery_eligible: true };

  test.each<[string, Partial<Session>, upcoming: boolean, past: boolean]>([
    ['a declared absence', { my_attendance: declared }, true, false],
    ['a missed make-up', { my_attendance: { ...declared, is_recovery: true } }, true, false],
    ['a marked absence', { my_attendance: marked }, false, true],
    [
      'one on the roster',
      { attendance: [{ ...marked, player: { id: 7, full_name: '' } }] },
      false,
      true,
    ],
    ['a cancelled session', { my_attendance: marked, status: 'cancelled' }, false, false],
    [
      'no right to it',
      { my_attendance: { ...declared, ...marked, recovery_eligible: null } },
      false,
      false,
    ],
    ['one already requested', { id: 9, my_attendance: { ...declared, ...marked } }, false, false],
  ])('for %s', (_, fields, upcoming, past) => {
    // Only the last case has id 9, so the other refusals must come from the session's own fields.
    const requested = new Set([9]);
    expect(offersUpcomingRecovery(session(fields), requested)).toBe(upcoming);
    // The 7 is the child's id, which has to match the player in the roster case.
    expect(offersPastRecovery(session(fields), 7, requested)).toBe(past);
  });
});

// The session's own setting wins when it has one, and null hands the decision to the activity. The
// note needs an explicit false, so null on both sides shows none.
test.each([
  [false, true, true],
  [null, false, true],
  [true, false, false],
  [null, null, false],
])(
  'make-ups allowed by the session %s and the activity %s: the note is %s',
  (own, activity, note) => {
    const my_attendance: SessionAttendance = { intent_to_attend: false };
    const card = upcomingCardOf(
      session({
        my_attendance,
        allows_recovery: own,
        activity: { ...FOOTBALL, allows_recovery: activity },
      }),
    );
    expect(card.senseRecuperacio).toBe(note);
  },
);
