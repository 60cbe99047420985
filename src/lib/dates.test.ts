/*
 * Checks the date helpers on both bare dates and timestamps. Inputs that depend on the zone are
 * built from local time, so the results hold wherever the tests run.
 */
import * as dates from './dates';
import { madridToday } from './intl';

afterEach(() => jest.useRealTimers());

// 30 February does not survive the round trip in `parseDate`, so `formatDate` returns it
// untouched, while `formatDateDisplay` only rearranges the parts.
test.each([
  [dates.formatDate, '2025-03-04', '04/03/2025'],
  [dates.formatDate, new Date(2025, 2, 5, 0, 30).toISOString(), '05/03/2025'],
  [dates.formatDate, new Date(2025, 2, 5, 23, 30).toISOString(), '05/03/2025'],
  [dates.formatDate, null, ''],
  [dates.formatDate, 'Grup 3', 'Grup 3'],
  [dates.formatDate, '2025-02-30', '2025-02-30'],
  [dates.formatDayDate, '2025-03-02', 'Diumenge 02/03/2025'],
  [dates.formatDayDateShort, '2025-03-02', 'Dg 02/03'],
  [dates.formatMonthYear, '2025-03-01', 'Març 2025'],
  [dates.monthKey, '2025-01-01', '2025-01'],
  [dates.formatDateTime, '2025-03-04T08:05:09', '04/03/2025 08:05:09'],
  [dates.formatTime, '2025-03-04 08:05:09', '08:05'],
  [dates.formatDateDisplay, '2025-02-30', '30/02/2025'],
  [dates.formatDateDisplay, '2025-02', '2025-02'],
  [dates.formatDateDisplay, '', '-'],
])('%p shows %p as %p', (format, text, shown) => {
  expect(format(text)).toBe(shown);
});

// Adding 7 times 24 hours would miss the day: where clocks go forward on 30 March, 24 March 23:30
// would land on 1 April at 00:30.
test.each([
  ['2025-03-01T00:30:00', -1, '2025-02-28'],
  // The weeks in which the clocks change, in Europe and in America.
  ['2025-03-24T23:30:00', 7, '2025-03-31'],
  ['2025-10-20T00:30:00', 7, '2025-10-27'],
  ['2025-03-03T23:30:00', 7, '2025-03-10'],
])('at %s, today plus %i days is %s', (now, offset, day) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(dates.todayLocalISO(offset)).toBe(day);
});

// 5 March 2025 is a Wednesday, weekday 3, so Monday is (1 - 3 + 7) % 7 = 5 days on. A weekday
// without a name, or a date without a day, returns the input.
test.each([
  ['2025-03-05', 1, '2025-03-10'],
  ['2025-03-05', 3, '2025-03-05'],
  ['2025-03-28', 0, '2025-03-30'],
  ['2025-03-05', 8, '2025-03-05'],
  ['2025-03', 1, '2025-03'],
])('from %s, weekday %i first falls on %s', (date, weekday, first) => {
  expect(dates.firstOccurrenceOnOrAfter(date, weekday)).toBe(first);
});

// Accents are stripped only for the vowel test, so the name keeps its own.
test('"de" is elided before a vowel or an h', () => {
  expect(['gener', 'Octubre', ' Àgost', 'Hivern', ' '].map(dates.deMonth)).toEqual([
    'de gener',
    "d'Octubre",
    "d'Àgost",
    "d'Hivern",
    '',
  ]);
});

test('Sunday is weekday 7 or 0, and other numbers have no name', () => {
  expect([1, 7, 0, 8, null].map(dates.weekdayName)).toEqual([
    'Dilluns',
    'Diumenge',
    'Diumenge',
    '',
    '',
  ]);
});

test('a time range drops the seconds and a missing end', () => {
  expect([dates.timeRange('17:30:00', '18:45:00'), dates.timeRange('17:30', null)]).toEqual([
    '17:30–18:45',
    '17:30',
  ]);
});

// `late` is still 4 March in local time, whatever its UTC day, and stays ahead of the bare date
// because it came first.
test('dates and timestamps are grouped by local day, earliest day first', () => {
  const late = new Date(2025, 2, 4, 23, 30).toISOString();
  expect(dates.groupByDay(['2025-03-05', late, '2025-03-04'], (date) => date)).toEqual([
    { date: '2025-03-04', items: [late, '2025-03-04'] },
    { date: '2025-03-05', items: ['2025-03-05'] },
  ]);
});

// Madrid is an hour ahead of UTC in winter, so it is already 00:30 on 1 January there.
test("the academy's day is Madrid's, wherever the phone is", () => {
  expect(madridToday(new Date('2025-12-31T23:30:00Z'))).toEqual({ year: 2026, month: 1, day: 1 });
});
