/*
 * Checks the wording of award results directly, then drives the standings screen against a demo
 * back end. Single tests replace, fail or hold that back end's answers to reach cases such as a
 * payment made by somebody else or a recalculation that arrives late.
 */
import { choose } from '@test/choose';
import { startApp, type App } from '@test/startApp';

import { CATEGORY, SEASON, TEAM } from '../../../../demo-server/ids';
import { awardResultMessage } from './awardRules';

/**
 * The path of the request, not of the screen, which open() reaches at /admin/league/classificacio.
 */
const STANDINGS = '/admin/league/standings';
const AWARD = `/admin/league/awards/${CATEGORY.infantil}`;
const TOTALS = { people_paid: 10, total_tc: 640 };

const open = () => startApp('/admin/league/classificacio', { as: 'admin' });
const pick = (app: App, categoryId: number) => choose(app, 'league-standings-category', categoryId);

/**
 * Two presses are needed: the first only raises the question set in useAward, and the request
 * leaves after the second confirms it.
 */
async function award(app: App) {
  await app.press('league-award-run');
  await app.press('Repartir el premi');
}

// The rows cover, in order: zeros that count as known figures, figures taken from the status, a
// missing date shown as a dash, and one unknown total that leaves no message at all.
test.each([
  [{ people_paid: 0, total_tc: 0 }, null, 'Premi repartit: 0 persones, 0 TC.'],
  [
    { already_awarded: true },
    { ...TOTALS, awarded_at: '2026-06-14' },
    'Ja repartit el 14/06/2026: 10 persones, 640 TC. Tornar-hi no paga res.',
  ],
  [
    { already_awarded: true, ...TOTALS },
    {},
    'Ja repartit el —: 10 persones, 640 TC. Tornar-hi no paga res.',
  ],
  [{ already_awarded: true, people_paid: 10 }, null, null],
])('the award %j with the status %j', (result, status, message) => {
  expect(awardResultMessage(result, status)).toBe(message);
});

// Two texts follow the payment: the alert for what was paid now, then the dated status line. The
// second appears because the mutation invalidates the status, and that refetch also takes the
// button away.
test('nothing is asked before a category is picked, and the award is offered until it is paid', async () => {
  const app = await open();
  await app.sees('league-standings-pick');
  expect(app.requests('GET', /^\/admin\/league/)).toEqual([]);

  await pick(app, CATEGORY.infantil);
  await app.sees("Encara no s'ha repartit.");
  await award(app);
  await app.sees(/^Premi repartit: \d+ persones/);
  await app.sees(/^Ja repartit el 18\/11\/2026/);
  await app.seesNo('league-award-run');
  expect(app.sent('POST', AWARD)).toEqual([{ season_id: SEASON.current }]);
});

// The answer to the POST carries both figures, so the failed status read costs only the date,
// which becomes a dash. The screen's own status query fails as well, which shows the error and
// hides the button.
test('an award that somebody else paid meanwhile is not reported as paid now, even without its status', async () => {
  const app = await open();
  await pick(app, CATEGORY.infantil);
  app.answer('POST', AWARD, { data: { already_awarded: true, ...TOTALS } });
  app.fail('GET', AWARD, 403);
  await award(app);
  await app.sees(/^Ja repartit el —: 10 persones/);
  await app.sees('league-award-error');
  await app.seesNo('league-award-run');
});

test('a table that failed to load is not called empty', async () => {
  const app = await open();
  app.fail('GET', STANDINGS, 422, { message: 'Taula inconsistent.' });
  await pick(app, CATEGORY.benjami);
  await app.sees('Taula inconsistent.');
  await app.seesNo('league-standings-empty');
});

// The recalculation is asked for alevi and answered while infantil is on screen. The team is
// renamed before the answer is released, so seeing the new name later shows that the recalculated
// rows were stored under alevi.
test('a late recalculation fills the table that it was asked for, without another load', async () => {
  const app = await open();
  await pick(app, CATEGORY.infantil);
  await pick(app, CATEGORY.alevi);
  const release = app.hold('GET', STANDINGS);
  await app.press('league-standings-recalculate');
  await pick(app, CATEGORY.infantil);
  app.db.leagueTeams.update(TEAM.pau, { name: 'Falcons A' });
  release();
  await app.sees('Classificació recalculada.');
  await app.sees(`league-standings-row-${TEAM.infantil}`);

  await pick(app, CATEGORY.alevi);
  await app.sees('Falcons A');
  const asked = app.requests('GET', STANDINGS).map(({ query }) => query);
  // One plain load and one recalculation. A third entry would mean that returning to alevi loaded
  // the table again instead of using the stored rows.
  expect(asked.filter(({ category_id }) => category_id === '3')).toEqual([
    { season_id: '2', category_id: '3' },
    { season_id: '2', category_id: '3', recalculate: '1' },
  ]);
});
