/*
 * Checks that days fall into the right ISO week, that groups gather into weeks, and that names
 * collapse.
 */
import {
  collapseScheduleNames,
  groupSchedulesByWeek,
  isoWeekKey,
  selectedWeekCount,
} from './isoWeek';

// Monday 2024-12-30 has its Thursday on 2 January 2025, hence week 1 of 2025. The second date
// counts as written, Sunday the 3rd; in UTC it would already be Monday, in 2021-W01.
test.each([
  ['2024-12-30', '2025-W01'],
  ['2021-01-03T23:00:00-05:00', '2020-W53'],
  ['2026-01-01', '2026-W01'],
  ['demà', 'invalid'],
])('%s is in week %s', (date, week) => {
  expect(isoWeekKey(date)).toBe(week);
});

test('dated groups form ordered weeks, which share the obstacles of their days and count only when whole', () => {
  const weeks = groupSchedulesByWeek([
    { id: 3, start_date: '2025-07-07', nivell_match: false },
    { id: 2, start_date: '2025-07-02T00:00:00Z', is_full: true },
    { id: 9, start_date: null },
    { id: 1, start_date: '2025-06-30' },
  ]);

  expect(weeks).toMatchObject([
    {
      index: 1,
      scheduleIds: [1, 2],
      firstDate: '2025-06-30',
      lastDate: '2025-07-02',
      isFull: true,
      nivellNoEncaixa: false,
    },
    { index: 2, scheduleIds: [3], key: '2025-W28', isFull: false, nivellNoEncaixa: true },
  ]);
  // Week 1 also needs id 2, so only week 2 is whole.
  expect(selectedWeekCount(weeks, [1, 3])).toBe(1);
});

test('the days of a week collapse into one line', () => {
  const names = [
    'Setmana 1 — Dl',
    'Porters',
    'Setmana 1 — Dm',
    'Setmana 12 — Dl',
    'Setmana 2 - Dl',
  ];
  // The last name has a hyphen instead of a long dash, so it stays whole.
  expect(collapseScheduleNames(names)).toEqual([
    'Setmana 1 (2 dies)',
    'Porters',
    'Setmana 12',
    'Setmana 2 - Dl',
  ]);
});
