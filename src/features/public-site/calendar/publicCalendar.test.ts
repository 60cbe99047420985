/*
 * Checks the calendar at two levels: `rangeFor` directly on a table of dates, and the screen
 * through a started app whose requests are logged. The screen tests press and type like a visitor,
 * then compare the last query sent or the texts shown. The clock matters throughout, since ranges
 * start no earlier than today, 18 November 2026 for `TEST_NOW`.
 */
import { type App, startApp } from '@test/startApp';
import { TEST_NOW } from '@test/testNow';

import { ACTIVITY, LOCATION, SESSION } from '../../../../demo-server/ids';
import { rangeFor } from './calendarRules';

const lastQuery = (app: App) => app.requests('GET', '/public/sessions').at(-1)?.query;

// The first row's week begins on Monday the 16th and is raised to today, the 18th. In the fourth
// only `from` is raised, so a past month ends before it starts. The last ignores its anchor: three
// months after 30 November is 30 February, which rolls over to 2 March.
test.each([
  ['week', '2026-11-22', TEST_NOW, '2026-11-18', '2026-11-22'],
  ['week', '2026-12-31', TEST_NOW, '2026-12-28', '2027-01-03'],
  ['month', '2027-02-10', TEST_NOW, '2027-02-01', '2027-02-28'],
  ['month', '2026-10-10', TEST_NOW, '2026-11-18', '2026-10-31'],
  ['list', '2027-05-01', new Date(2026, 10, 30), '2026-11-30', '2027-03-02'],
] as const)('the %s view anchored on %s asks for its range', (view, anchor, now, from, to) => {
  jest.useFakeTimers({ now });
  // With a time and no zone the text is read as local time; a bare date would be read as UTC and
  // could fall on the day before.
  expect(rangeFor(view, new Date(`${anchor}T00:00:00`))).toEqual({ from, to });
});

test('the filters narrow the request, the year only once it is whole and typing has paused', async () => {
  const app = await startApp('/(public)/calendar');
  const range = { from: '2026-11-18', to: '2026-11-30' };
  await app.press('toggle-filters');
  const yearField = await app.sees('filtre-any-naixement');

  // "201" lacks a digit and "0000" gives year 0, so neither may be sent even after the pause.
  for (const text of ['201', '0000']) {
    await app.type(yearField, text);
    await app.wait(400);
  }
  await app.type(yearField, '2015');
  // Checked before the pause ends. The log goes back to the start, so it covers the two earlier
  // texts as well.
  expect(app.log.filter(({ query }) => query.birth_year)).toEqual([]);
  await app.wait(400);
  await app.press(`filtre-seu-${LOCATION.pavilion}`);
  await app.press('filtre-dia-3');
  await app.press('filtre-dia-1');
  expect(lastQuery(app)).toEqual({ ...range, birth_year: '2015', location_id: '2', days: '3,1' });
  // The very same field must still be there: a remounted header would have replaced it.
  expect(await app.sees('filtre-any-naixement')).toBe(yearField);

  // Pressing a chosen chip again takes it away. That leaves Mondays only, while the selected day
  // is a Wednesday, hence the empty text.
  await app.press(`filtre-seu-${LOCATION.pavilion}`);
  await app.press('filtre-dia-3');
  expect(lastQuery(app)).toEqual({ ...range, birth_year: '2015', days: '1' });
  await app.sees(/^Cap sessió aquest dia/);

  await app.press('Llista');
  expect(lastQuery(app)).toMatchObject({ from: '2026-11-18', to: '2027-02-18' });
  await app.sees(/^public-session-/);
});

test('with nothing left this month it jumps to the first session, once', async () => {
  const app = await startApp('/(public)/calendar', {
    prepare: ({ db }) => db.sessions.removeWhere(({ session_date }) => session_date < '2027-01-13'),
  });
  await app.sees('Sessions del 13/01/2027');
  await app.sees(/^public-session-/);

  await app.press('month-next');
  // The refresh brings a changed answer, yet the visitor's own choice of February must stand.
  app.db.sessions.removeWhere({ session_date: '2027-01-13' });
  await app.pullToRefresh();
  await app.sees('Sessions del 01/02/2027');
});

test('a row opens its activity, and one without an activity still invites to sign up', async () => {
  const app = await startApp('/(public)/calendar', {
    prepare: (backEnd) =>
      backEnd.edit<{ data: object[] }>('GET', '/public/sessions', ({ data }) =>
        data.unshift({ id: 1, session_date: '2026-11-18', start_time: '09:00:00' }),
      ),
  });
  await app.press(`public-session-${SESSION.wednesday}`);
  await app.isAt(`/activitats/${ACTIVITY.training}`);
  await app.goBack();

  expect(app.texts('public-session-1')).toEqual(
    expect.arrayContaining(['DC', '18', '11/26', '—', '09:00']),
  );
  await app.press('public-session-1');
  await app.isAt('/calendar');
  await app.press('signup-1');
  await app.press('Crear compte');
  await app.isAt('/register');
});
