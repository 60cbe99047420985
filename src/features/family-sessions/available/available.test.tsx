/*
 * Tests joining groups from the available tab through the running app. A tap on an enrol button
 * may send requests, open the sheet of prices or, when the server refuses, lead to a remedy, and
 * the tests follow these paths to the requests sent or the screen reached. Changes made to the
 * plans after opening need a pull to refresh before the list shows them.
 */
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, GROUP, PLAN, PLAYER, priceId } from '../../../../demo-server/ids';

/**
 * The five days have consecutive ids starting at the week's own.
 */
const WEEK = [0, 1, 2, 3, 4].map((day) => GROUP.sportsWeek + day);
const ENROLL = /^\/schedules\/\d+\/enroll$/;

function open() {
  return startApp(`/(app)/jugadors/${PLAYER.pau}/sessions?tab=available`, {
    as: 'family',
  });
}

/**
 * Splitting `/schedules/12/enroll` at the slashes gives an empty string, 'schedules', '12' and
 * 'enroll', so index 2 is the id.
 */
const enrolledIds = (app: App) =>
  app.requests('POST', ENROLL).map(({ path }) => Number(path.split('/')[2]));

test('a week is enrolled once, day by day, and the summary follows', async () => {
  const app = await open();
  const release = app.hold('POST', ENROLL);
  await app.press(`avail-enroll-${GROUP.sportsWeek}`);
  await app.press(`avail-enroll-${GROUP.sportsWeek}`);
  // While the first day is held, neither the second tap nor the next day may have sent anything.
  expect(app.sent('POST', ENROLL)).toEqual([{ player_id: PLAYER.pau }]);
  release();

  await app.sees('3 activitats actives');
  expect(enrolledIds(app)).toEqual(WEEK);
  expect(app.texts('enrollment-summary')).toContain('Setmana 1 · 5 dies · 16:00–17:00');
  await app.seesNo(`avail-change-${GROUP.sportsWeek}`);
  await app.press(`avail-unenroll-${GROUP.sportsWeek}`);
  expect(app.params()).toMatchObject({
    ids: WEEK.join(','),
    name: "Setmana de l'esport · Setmana 1",
  });
});

test('a week that fails on its second day stops there, and shows the day that was enrolled', async () => {
  const app = await open();
  app.fail('POST', `/schedules/${WEEK[1]}/enroll`, 422, 'Aquest dia és complet.');
  await app.press(`avail-enroll-${GROUP.sportsWeek}`);

  await app.sees('Aquest dia és complet.');
  // The total is the same as after a full week, since one enrolled day already makes the week an
  // active entry.
  await app.sees('3 activitats actives');
  // The refused second day counts as a request; days three to five must not be tried.
  expect(enrolledIds(app)).toEqual(WEEK.slice(0, 2));
});

test('a group that needs a plan offers its prices, and the wizard opens on the one picked', async () => {
  const app = await open();
  await app.press(`avail-enroll-${GROUP.clinic}`);
  await app.sees("«Clínic de porters» es paga un sol cop. Tria l'opció:");
  await app.seesNo('Cal una subscripció');

  await app.press(`sub-option-${priceId(PLAN.clinic)}`);
  await app.isAt(`/inscripcio/${PLAYER.pau}`);
  expect(app.params()).toMatchObject({
    plan_id: `${PLAN.clinic}`,
    price_id: `${priceId(PLAN.clinic)}`,
  });
  await app.seesNo('sub-options-sheet');
  await app.sees('Tria els grups');
  await app.sees('Matí de porters');
});

test.each([
  ['blocked_by_payment', 'Tens un pagament pendent', 'Els meus pagaments', '/compte/pagaments'],
  [
    'plan_limit_reached',
    'Has arribat al límit de la teva tarifa',
    'Gestionar la subscripció',
    '/compte/pagaments',
  ],
  ['no_subscription', 'Cal una subscripció', 'Veure plans', `/inscripcio/${PLAYER.pau}`],
])(
  'with no plan to offer, a refusal for %s leads to its remedy',
  async (reason, title, button, path) => {
    const app = await open();
    // Without plans there are no prices to offer, so the refusal itself has to be explained.
    app.answer('GET', '/plans', { data: [] });
    await app.pullToRefresh();
    app.fail('POST', ENROLL, 409, { reason });

    await app.press(`avail-enroll-${GROUP.aleviThursday}`);
    await app.sees(title);
    await app.press(button);
    await app.isAt(path);
  },
);

test('a refusal for want of the participation consent is left to its own sheet', async () => {
  const app = await open();
  // Removed after opening and without a refresh: the screen still offers the button, and the
  // refusal comes from the server.
  app.db.consentAnswers.removeWhere({ player_id: PLAYER.pau });
  await app.press(`avail-enroll-${GROUP.sportsWeek}`);

  expect(useConfirmacioParticipacio.getState()).toMatchObject({ playerId: PLAYER.pau });
  await app.seesNo('Error');
});

test('a search that matches no group hides the filters, and never the online services', async () => {
  const app = await open();
  app.db.plans.update(PLAN.nutrition, { activity_id: ACTIVITY.preseason });
  await app.pullToRefresh();
  await app.type('sessions-search', 'enlloc');
  await app.seesNo('avail-filter-all');

  await app.press(`avail-service-${PLAN.nutrition}`);
  expect(app.params()).toMatchObject({
    plan_id: `${PLAN.nutrition}`,
    from: `/(app)/jugadors/${PLAYER.pau}/sessions?tab=available`,
  });
});
