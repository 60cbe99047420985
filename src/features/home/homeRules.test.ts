/*
 * Checks the home screen's pure rules by themselves, without starting the app: which dashboard and
 * greeting a member gets, and how dates, waits and counts are put into words for each role. The
 * day is passed in as `TODAY` and the time through `at`, so the results do not depend on when the
 * tests run. Sessions come from `session`, which fills in an id and today's date.
 */
import type { Session } from '@/api-client';
import { workloadLine } from '@/lib/sessionLabels';

import { formatRelative, isUnmarked, nextOfDay } from './admin/adminHomeRules';
import { playersLine } from './coach/coachHomeRules';
import { chooseDashboard, greetingKey } from './dashboardRules';
import { countRecoveries, formatCountdown, monthFigures } from './family/familyHomeRules';
import { comingSessions, formatHumanDate } from './next-session/nextSessionRules';

const TODAY = '2026-03-25';
/**
 * A date and time without a zone is read as local time, which is also how `msUntilStart` sets its
 * hours.
 */
const at = (time: string) => new Date(`${TODAY}T${time}`);

function session(fields: Partial<Session>): Session {
  return { id: 1, session_date: TODAY, ...fields };
}

// The order of precedence shows in the rows: admin comes before all else, a coach who is also a
// guardian gets the family dashboard only with a child, and a member with none of the three roles
// and no child gets the childless one.
test.each([
  [['admin', 'guardian'], true, 'admin'],
  [['coach'], true, 'coach'],
  [['coach', 'guardian'], false, 'coach'],
  [['coach', 'guardian'], true, 'family'],
  [['table_official'], false, 'childless'],
])('the roles %j, with a child: %s, get the %s dashboard', (roles, hasChild, dashboard) => {
  const isAdmin = roles.includes('admin');
  const isCoach = roles.includes('coach');
  const isGuardian = roles.includes('guardian');
  expect(chooseDashboard({ isAdmin, isCoach, isGuardian, hasChild })).toBe(dashboard);
});

test.each([
  [13, 'home.goodMorning'],
  [14, 'home.goodAfternoon'],
  [20, 'home.goodAfternoon'],
  [21, 'home.goodEvening'],
])('at %i the greeting is %s', (hour, key) => {
  expect(greetingKey(hour)).toBe(key);
});

// A date that cannot be read is shown as it came, and a missing one as a dash.
test.each([
  ['2026-03-05', 'Dijous, 5 de març'],
  ['aviat', 'aviat'],
  [null, '—'],
])('the long date of %s is "%s"', (date, text) => {
  expect(formatHumanDate(date)).toBe(text);
});

test('the coming sessions start today, in order of day and time', () => {
  const sessions = [
    session({ id: 1, session_date: '2026-03-26', start_time: '09:00' }),
    session({ id: 2, start_time: '19:00' }),
    session({ id: 3, session_date: '2026-03-24' }),
    session({ id: 4, start_time: null }),
  ];
  // Session 3 was yesterday and drops out. Session 4 has no start time, which sorts as empty text
  // and so before 19:00. Session 1 comes last although 09:00 is the earliest hour, because the day
  // is compared first.
  expect(comingSessions(sessions, TODAY).map(({ id }) => id)).toEqual([4, 2, 1]);
});

describe('family', () => {
  // The clocks go forward on 29 March.
  test.each([
    [TODAY, '12:05:00', 'Avui · en 2 h 5 min'],
    [TODAY, '10:59', 'Avui · en 59 min'],
    [TODAY, '10:00', 'Avui'],
    [TODAY, null, 'Avui'],
    ['2026-03-26', '09:00', 'Demà'],
    ['2026-03-31', '09:00', 'En 6 dies'],
    ['2026-04-01', '09:00', 'La setmana que ve'],
    ['2026-04-07', '09:00', 'La setmana que ve'],
    ['2026-04-08', '09:00', 'En 2 setmanes'],
    ['2026-04-12', '09:00', 'En 3 setmanes'],
    ['', '09:00', ''],
  ])('at ten, the countdown to %s %s is "%s"', (date, time, text) => {
    // Days are counted by the calendar: 31 March is 6 days away and 1 April is 7, where "next
    // week" begins. It lasts through day 13. From day 14 on weeks are counted, and the 18 days to
    // 12 April read as 3.
    expect(formatCountdown(date, time, at('10:00'))).toBe(text);
  });

  test('the summary counts recent statuses, and what is left of the month', () => {
    const recent = ['present', 'present', 'absent', 'justified', 'recovery'].map((name) =>
      session({ my_attendance: { status: { id: 1, name, label: name } } }),
    );
    // The second session falls in April, so it is not part of what is left of March.
    const upcoming = [session({}), session({ session_date: '2026-04-01' })];

    expect(monthFigures(recent, upcoming, TODAY)).toEqual({
      present: 2,
      absent: 1,
      justified: 1,
      upcoming: 1,
    });
    // Only the status `absent` counts here. The slice keeps `justified` and `recovery`, which
    // leaves no absence and so gives the general text.
    expect(countRecoveries(recent)).toBe('1 absència recent');
    expect(countRecoveries(recent.slice(3))).toBe('Veure les teves');
  });
});

describe('coach', () => {
  test('the week has seven days, also when the clocks go forward in it', () => {
    // Counting today, the week runs from 25 to 31 March, so 1 April is its first day outside and
    // counts only towards the 30 days.
    const coming = [TODAY, '2026-03-31', '2026-04-01'].map((session_date) =>
      session({ session_date }),
    );
    expect(workloadLine(coming, TODAY)).toBe('3 sessions en 30 dies · 2 aquesta setmana');
    expect(workloadLine(coming.slice(2), TODAY)).toBe('1 sessió en 30 dies · 0 aquesta setmana');
  });

  test("the server's count of players wins over the attendance rows, even at zero", () => {
    expect(playersLine(session({ players_count: 0, attendance: [{}] }))).toBe('0 jugadors');
    expect(playersLine(session({ attendance: [{}, {}] }))).toBe('2 jugadors');
  });
});

describe('administrator', () => {
  // The order is mixed on purpose, and the 08:00 and 18:00 sessions are not held, so neither
  // position nor time alone finds the right one.
  const day = [
    session({ start_time: '19:00:00' }),
    session({ start_time: '08:00:00', status: 'holiday' }),
    session({ start_time: '18:00:00', status: 'cancelled' }),
    session({ start_time: '17:30:00' }),
    session({ start_time: '09:00:00' }),
  ];

  // A session stays the next one through the minute in which it starts, so 17:30 still holds at
  // 17:30:20 but gives way to 19:00 at 17:31. Once the last has begun, the day's earliest held
  // session is chosen, here 09:00.
  test.each([
    ['17:29:00', '17:30:00', 'en 1 min'],
    ['17:30:20', '17:30:00', 'En curs / passada'],
    ['17:31:00', '19:00:00', 'en 1 h 29 min'],
    ['19:05:00', '09:00:00', 'En curs / passada'],
  ])('at %s the next session held is the one of %s, "%s"', (time, start, relative) => {
    expect(nextOfDay(day, at(time))?.start_time).toBe(start);
    expect(formatRelative(TODAY, start, at(time))).toBe(relative);
  });

  // A time with hours only counts as the full hour. An unreadable time or a missing date gives
  // `null`, not a text.
  test.each([
    ['2026-03-26', '10:00', 'en 1 dia'],
    ['2026-03-27', '10', 'en 2 dies'],
    [TODAY, 'tarda', null],
    [null, '10:00', null],
  ])('at ten, %s %s is %j', (date, time, text) => {
    expect(formatRelative(date, time, at('10:00'))).toBe(text);
  });

  // One marked row is enough for the session to count as marked. Without rows there is nothing to
  // mark, so it is not unmarked either.
  test.each([
    [[{}, {}], true],
    [[{}, { marked_at: '2026-03-25T09:05:00Z' }], false],
    [[], false],
  ])('a session with the rows %j is unmarked: %s', (attendance, unmarked) => {
    expect(isUnmarked(session({ attendance }))).toBe(unmarked);
  });
});
