/*
 * Checks the audience labels and the age in whole years on a faked clock, as both depend on
 * today's date.
 */
import { calculateAge, etiquetaEdats } from './ages';

function todayIs(day: string) {
  // Without a zone this is local time, and noon keeps it well inside the day.
  jest.useFakeTimers({ now: new Date(`${day}T12:00:00`) });
}

afterEach(() => jest.useRealTimers());

const school = { schoolOnly: true };

// The last day of June 2026 still belongs to the 2025 season, so 2015 gives 2025 + 1 - 2015 = 11.
// Years without a category or course keep only the first part.
test.each([
  [2015, 2015, {}, 'Nascuts el 2015 · Sub-11'],
  [2015, 2016, {}, 'Nascuts el 2015 i 2016 · Sub-10 i Sub-11'],
  [2017, 2014, {}, 'Nascuts el 2014, 2015, 2016 i 2017 · Del Sub-9 al Sub-12'],
  [2010, 2014, {}, 'Nascuts del 2010 al 2014 · Del Sub-12 al Sub-16'],
  [2015, null, {}, 'Nascuts el 2015 o després · Sub-11'],
  [null, 2015, {}, 'Nascuts el 2015 o abans · Sub-11'],
  [2025, 2026, {}, 'Nascuts el 2025 i 2026'],
  [2019, 2019, school, 'Nascuts el 2019 · 1r de Primària'],
  [2010, 2022, school, "Nascuts del 2010 al 2022 · De I3 a 4t d'ESO"],
  [2009, 2010, school, 'Nascuts el 2009 i 2010'],
  [2015, 2015, { ...school, activityTypeName: 'league' }, 'Nascuts el 2015'],
  [null, null, {}, null],
])('in the 2025 season, %p to %p %j reads %p', (from, to, audience, label) => {
  todayIs('2026-06-30');
  expect(etiquetaEdats(from, to, audience)).toBe(label);
});

test('categories move up on the first of July', () => {
  todayIs('2026-07-01');
  expect(etiquetaEdats(2015, 2015)).toBe('Nascuts el 2015 · Sub-12');
});

// In a common year, a birthday on 29 February counts from 1 March.
test.each([
  ['2015-03-04', '2025-03-03', 9],
  ['2015-03-04', '2025-03-04', 10],
  ['2016-02-29', '2025-02-28', 8],
  ['2016-02-29', '2025-03-01', 9],
  ['', '2025-03-01', null],
])('born on %p, the age on %s is %p', (birth, today, age) => {
  todayIs(today);
  expect(calculateAge(birth)).toBe(age);
});
