/*
 * Drives the public activity pages through the running app, against the demo server or an answer
 * prepared for one test. The tests follow a visitor from the catalogue through signing in to the
 * wizard, then check where enrolling leads signed-in users, how groups and league places are
 * worded, and what an unavailable activity shows.
 */
import type { PublicActivityDetail } from '@/api-client';
import { startApp } from '@test/startApp';

import { DEFAULT_SIGN_IN_CODE, DEMO_ACCOUNTS } from '../../../../demo-server/accounts';
import { ACTIVITY, GROUP, PLAYER } from '../../../../demo-server/ids';

/**
 * Opens activity 99 with a prepared answer. `fields` is spread last, so a test states only what
 * matters to it and may replace the defaults.
 */
function openDetail(fields: Partial<PublicActivityDetail>) {
  return startApp('/(public)/activitats/99', {
    prepare: (backEnd) =>
      backEnd.answer('GET', '/public/activities/99', {
        data: { id: 99, name: 'Prova', ...fields },
      }),
  });
}

test('a visitor picks an activity, signs in and lands in the wizard with it', async () => {
  const app = await startApp('/(public)');
  await app.press('btn-landing-activities');
  await app.press('catalog-filter-club');
  expect(await app.sees('catalog-filter-club')).toBeSelected();
  // This activity is absent under the club filter and is pressed further down under the training
  // one, which shows that the filter really changes the list.
  await app.seesNo(`public-activity-${ACTIVITY.technique}`);
  // The expected number is counted from the cards on screen, so the sentence has to agree with the
  // list whatever the demo data holds.
  await app.sees(`${app.all(/^public-activity-/).length} activitats publicades`);
  for (const line of [
    'Soci Gratuït',
    'No soci 8,00 €',
    'Soci Amb subscripció mensual',
    'Només socis',
  ]) {
    await app.sees(line);
  }

  await app.press('catalog-filter-training');
  await app.press(`public-activity-${ACTIVITY.technique}`);
  await app.press('public-activity-login');
  await app.type('input-email', DEMO_ACCOUNTS.singleChildFamily.email);
  await app.press('btn-send-code');
  await app.type('input-code', DEFAULT_SIGN_IN_CODE);
  await app.press('btn-verify-code');

  // The path names the child and the query names the activity picked before signing in, as text,
  // which is why the id is converted below.
  await app.isAt(`/inscripcio/${PLAYER.nil}`);
  expect(app.params()).toMatchObject({ activity_id: String(ACTIVITY.technique) });
});

// The family has a child to enrol and reaches the wizard; the coach has none and lands on the home
// screen.
test.each([
  ['family', `/inscripcio/${PLAYER.pau}`],
  ['coach', '/'],
] as const)(
  'signed in as %s, the detail stays open and enrolling leads to %s',
  async (as, path) => {
    const app = await startApp('/(app)/compte', { as });
    await app.go(`/(public)/activitats/${ACTIVITY.training}`);
    expect(app.texts(`public-group-${GROUP.aleviWednesday}`)).toContainEqual(
      expect.stringMatching(/^Dimecres · De 17:30 a \d\d:\d\d h$/),
    );
    await app.press("Inscriure's");
    await app.isAt(path);
  },
);

test('a group is titled by its name, its weekday, its dates or as an event', async () => {
  // There is no activity type here, so this is not a league, and its `league_capacity` must not
  // produce a category card.
  const app = await openDetail({
    league_capacity: [{ category_id: 1, category_name: 'Aleví' }],
    schedules: [
      { id: 1, day_of_week: 0, start_time: '09:00:00', end_time: '10:30:00', max_players: null },
      { id: 2, start_date: '2026-12-23', end_date: '2026-12-27' },
      { id: 3 },
    ],
  });
  // Day 0 reads as Sunday, and a null `max_players` gives open places. The group has no name, so
  // the weekday serves as its title and also opens its time line.
  expect(app.texts('public-group-1')).toEqual(
    expect.arrayContaining(['Diumenge', 'Places obertes', 'Diumenge · De 9:00 a 10:30 h']),
  );
  expect(app.texts('public-group-2')[0]).toBe('Del 23 al 27 de desembre');
  expect(app.texts('public-group-3')[0]).toBe('Esdeveniment');
  await app.seesNo('public-league-cat-1');
});

test('the league counts places by category, and a note stands in for times and venues', async () => {
  const category = {
    category_name: 'Aleví',
    free: 7,
    total: 96,
    free_field: 5,
    free_goalkeepers: 2,
  };
  // The two categories differ in their birth years: the second has no final year, so its line ends
  // after the goalkeepers.
  const app = await openDetail({
    activity_type: { name: 'league' },
    public_schedule_note: 'Dissabtes al matí',
    league_capacity: [
      { ...category, category_id: 1, birth_year_from: 2015, birth_year_to: 2016 },
      { ...category, category_id: 2, birth_year_from: 2015 },
    ],
    schedules: [{ id: 1, name: 'Jornada', day_of_week: 6, location: { name: 'Riera' } }],
  });
  expect(app.texts('public-league-cat-1').at(-1)).toBe(
    '5 de camp · 2 de porter/a · Nascuts 2015-2016',
  );
  expect(app.texts('public-league-cat-2').at(-1)).toBe('5 de camp · 2 de porter/a');
  await app.sees('Dissabtes al matí');
  // 'Places obertes' is what a group without a maximum shows outside the league, and 'Riera' is
  // the venue that the note replaces.
  for (const hidden of ['Places obertes', 'Riera']) await app.seesNo(hidden);
});

// The number is how many requests are expected: a well-formed id is asked for once and turns out
// to be unavailable, while 'abc' is rejected before any request.
test.each([
  [String(ACTIVITY.preseason), 1],
  ['abc', 0],
])('the activity "%s" is not available', async (id, requestCount) => {
  const app = await startApp(`/(public)/activitats/${id}`);
  await app.sees('Aquesta activitat no està disponible.');
  expect(app.requests('GET', /^\/public\/activities/)).toHaveLength(requestCount);
});
