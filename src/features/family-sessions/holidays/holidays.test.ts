/*
 * Checks the holiday rules on plain data, with no rendering: how a date range is split into
 * requests, how the answers become a calendar, and how called-off sessions and calendar days merge
 * into one list. Small builders make the sessions, and a helper flattens mixed rows into ids and
 * "date:name" strings so that order can be compared at a glance.
 */
import type { Holiday, Session } from '@/api-client';

import { holidayCalendarOf, trossosDeFestius } from './holidayCalendar';
import {
  activitatsVivesSenseSessio,
  collapsaFestius,
  esFilaFestiva,
  fusionaFestiusDelCalendari,
  nomDelFestiu,
  type HolidayRow,
} from './holidayRows';

const session = (id: number, session_date: string): Session => ({ id, session_date });
const calledOff = (date: string, holiday_name?: string): Session => ({
  ...session(0, date),
  status: 'holiday',
  holiday_name,
});
const outline = (rows: (Session | HolidayRow)[]) =>
  rows.map((row) => (esFilaFestiva(row) ? `${row.session_date}:${row.nom}` : row.id));

// A chunk holds at most 100 days with both ends counted, and the next starts a day later: 1
// January to 10 April is 31 + 28 + 31 + 10. The last one stops at the range's end. A reversed
// range or an unreadable date gives no chunks.
test.each([
  [
    '2025-01-01',
    '2025-12-31',
    [
      '2025-01-01..2025-04-10',
      '2025-04-11..2025-07-19',
      '2025-07-20..2025-10-27',
      '2025-10-28..2025-12-31',
    ],
  ],
  ['2025-03-30', '2025-03-30', ['2025-03-30..2025-03-30']],
  ['2025-03-02', '2025-03-01', []],
  ['', '2025-03-01', []],
  ['2025-01-01', 'demà', []],
])('the holidays from %p to %p are asked for as %p', (from, to, chunks) => {
  expect(trossosDeFestius(from, to).map((chunk) => `${chunk.from}..${chunk.to}`)).toEqual(chunks);
});

test('no range takes more than twenty requests', () => {
  // Twenty chunks of 100 days reach 2030-06-23, day 2000 counted from 2025-01-01, and the rest of
  // the range is dropped.
  const chunks = trossosDeFestius('2025-01-01', '2040-01-01');
  expect([chunks.length, chunks.at(-1)?.to]).toEqual([20, '2030-06-23']);
});

test('the calendar drops malformed activities, and an empty record erases nothing', () => {
  const calendar = holidayCalendarOf([
    {
      date: '2025-05-01',
      name: 'Treball',
      live_activities: ['Campus', { id: '4', name: 'Lliga' }],
    },
    { date: '2025-05-01', name: '', live_activities: [{ id: 2, name: '' }, null] },
    { date: '2025-06-24', live_activities: 'cap' },
  ] as unknown as Holiday[]);

  // A day without a name still counts as a holiday. A bare string becomes an activity with a null
  // id, and so does the text id '4'.
  expect([...calendar.diesFestius]).toEqual(['2025-05-01', '2025-06-24']);
  expect([...calendar.nomsFestius]).toEqual([['2025-05-01', 'Treball']]);
  expect(Object.fromEntries(calendar.festiusAmbActivitat)).toEqual({
    '2025-05-01': [
      { id: null, name: 'Campus' },
      { id: null, name: 'Lliga' },
    ],
  });
});

test("a day's called-off sessions fold into the first, while its name is the first one given", () => {
  const rows = [
    calledOff('05-01'),
    session(1, '05-01'),
    calledOff('05-01', 'Treball'),
    calledOff(''),
  ];
  expect(outline(collapsaFestius(rows))).toEqual(['05-01:null', 1]);
  expect(nomDelFestiu(rows)).toBe('Treball');
});

test.each([
  ['asc', ['05-01:Treball', '05-02:Pont', 2, 1, '05-03:Propi', '05-04:null']],
  ['desc', ['05-04:null', '05-03:Propi', '05-02:Pont', 2, 1, '05-01:Treball']],
] as const)("the calendar's holidays lead their day in %s order", (ordre, expected) => {
  const rows = collapsaFestius([
    session(2, '05-02'),
    session(1, '05-02'),
    calledOff('05-01'),
    calledOff('05-03', 'Propi'),
  ]);
  // Days outside the window, 04-30 and 05-05, must not appear. A row's own name beats the
  // calendar's, so 05-03 stays Propi, while the unnamed 05-01 takes Treball. Sessions 2 and 1 keep
  // their given order in both directions.
  const days = new Set(['04-30', '05-01', '05-02', '05-03', '05-04', '05-05']);
  const names = new Map(Object.entries({ '05-01': 'Treball', '05-02': 'Pont', '05-03': 'Altre' }));

  const window = { from: '05-01', to: '05-04', ordre };
  expect(outline(fusionaFestiusDelCalendari(rows, days, names, window))).toEqual(expected);
});

// Either an equal id or an equal name hides a live activity, and names are compared with case, so
// only "campus" is left.
test.each([
  [{ id: 7, name: 'Un altre nom' }, false],
  [{ id: 8, name: 'Campus' }, false],
  [{ id: null, name: 'Campus' }, false],
  [{ id: null, name: 'campus' }, true],
])('beside a session of activity 7, "Campus", %p is listed: %p', (live, listed) => {
  const left = activitatsVivesSenseSessio(new Map([['05-01', [live]]]), '05-01', [
    { activity: { id: 7, name: 'Campus' } },
  ]);
  expect(left).toEqual(listed ? [live] : []);
});
