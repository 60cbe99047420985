/*
 * Checks the catalogue's wording and grouping rules as plain functions, without a screen. Tables
 * pair an input with the exact Catalan text expected, from single date, weekday and hour phrases
 * up to the lines of a whole summary.
 */
import type { PublicActivitySummary } from '@/api-client';

import { catalogCounts, filterChips } from './catalogGroups';
import { franjaHoraria, nomsDeDies, tramDeDates } from './datePhrases';
import { summaryLines } from './summaryLines';

// Date phrases leave out the current year, so the clock is fixed in 2026; otherwise the expected
// texts would change with the calendar.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-11-18T10:00:00+01:00') }));

/**
 * Makes one activity for each code, with its position as id and only the fields that the grouping
 * needs.
 */
const ofTypes = (...codes: (string | null)[]) =>
  codes.map((name, id) => ({ id, name: 'Activitat', activity_type: { name } }));

test('an activity of no known type counts only among all, and earns no chip', () => {
  const mixed = ofTypes('tecnificacio_escolar', 'club_partits', 'club_x', 'Training', 'club', null);
  expect(catalogCounts(mixed)).toEqual({ all: 6, training: 1, puntual: 0, club: 2 });
  expect(filterChips(mixed).map(({ label }) => label)).toEqual([
    'Totes (6)',
    'Temporada (1)',
    'Tavmir Club (2)',
  ]);
  // A lone league gives two chips, "all" and its group. A lone event has no group, which leaves
  // "all" by itself and so no chips.
  expect(filterChips(ofTypes('league'))).toHaveLength(2);
  expect(filterChips(ofTypes('event'))).toEqual([]);
});

// The 1st and 11th elide the article. October 2026 to October 2027 names the month twice, because
// months count as the same only within one year. Month 00 or a missing end gives no phrase.
test.each([
  ['2026-03-01', '2026-03-01', "L'1 de març"],
  ['2027-08-05', '2027-08-05', "El 5 d'agost de 2027"],
  ['2026-04-01', '2026-04-11', "De l'1 a l'11 d'abril"],
  ['2026-06-28', '2026-07-21', 'Del 28 de juny al 21 de juliol'],
  ['2025-12-28', '2026-01-03', 'Del 28 de desembre de 2025 al 3 de gener de 2026'],
  ['2026-10-05', '2027-10-05', "Del 5 d'octubre de 2026 al 5 d'octubre de 2027"],
  ['2026-00-10', '2026-01-12', ''],
  ['2026-01-10', null, ''],
])('from %s to %s reads "%s"', (from, to, phrase) => {
  expect(tramDeDates(from, to)).toBe(phrase);
});

// Order and duplicates don't matter: 3, 1, 2 is a run because 3 - 1 equals the count less one. A
// run doesn't wrap past Sunday, so 6, 7, 1 is listed day by day.
test.each([
  [[4], 'Dijous'],
  [[1, 2], 'Dilluns i dimarts'],
  [[3, 1, 2], 'De dilluns a dimecres'],
  [[5, 1, 1, 3], 'Dilluns, dimecres i divendres'],
  [[6, 7, 1], 'Dilluns, dissabte i diumenge'],
  [[0, 8], ''],
  [null, ''],
])('the weekdays %j read "%s"', (days, phrase) => {
  expect(nomsDeDies(days)).toBe(phrase);
});

// Only an en dash separates the hours. One leading zero goes, so "00:30" becomes "0:30".
test.each([
  ['09:00 – 10:05', 'De 9:00 a 10:05 h'],
  ['00:30–01:00', 'De 0:30 a 1:00 h'],
  ['09:00-13:00', '09:00-13:00'],
  ['09:00–', '09:00–'],
  [null, ''],
])('the hours %s read "%s"', (range, phrase) => {
  expect(franjaHoraria(range)).toBe(phrase);
});

const monthly = (amount_cents: number) => ({ amount_cents, interval: 'month' });

// A note replaces the schedule and hides the venues, and hours appear only when exactly one range
// remains. With several prices the first listed leads: 3500 before 2000 reads "Des de 35 €/mes".
test.each<[PublicActivitySummary | null, string[]]>([
  [null, []],
  [
    { venues: ['Riera', '', 'Turó'], days: [1, 0], times: ['17:30–19:00', ''] },
    ['Riera · Turó', 'Dl, Dg · De 17:30 a 19:00 h'],
  ],
  [{ venues: ['A', 'B', 'C'], days: [2], times: ['9:00–10:00', '10:00–11:00'] }, ['3 seus', 'Dm']],
  [{ venues: ['Riera'], days: [2], public_schedule_note: 'A convenir' }, ['A convenir']],
  [
    { days: [9], date_weekdays: [1, 2, 3], date_from: '2026-06-22', date_to: '2026-06-24' },
    ['Del 22 al 24 de juny · De dilluns a dimecres'],
  ],
  [{ has_specific_dates: true }, ['Dates concretes']],
  [{ has_specific_dates: true, days: [5] }, ['Dv']],
  [
    { birth_year_from: 2018, birth_year_to: 2018, school_only: true, prices: [monthly(0)] },
    ['Nascuts el 2018 · 3r de Primària', 'Exclusiva alumnes del centre'],
  ],
  [{ prices: [monthly(0), monthly(3500)] }, ['Gratuïta']],
  [{ prices: [monthly(3500), monthly(2000)] }, ['Des de 35 €/mes']],
  [{ prices: [{ amount_cents: 1505 }] }, ['15,05 €']],
])('the summary %j reads %j', (summary, texts) => {
  expect(summaryLines(summary).map(({ text }) => text)).toEqual(texts);
});
