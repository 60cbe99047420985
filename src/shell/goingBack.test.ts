/*
 * Drives the whole app through visits and backward steps, and checks that each step back lands
 * where the user came from. The first group runs each of its tests twice, once with the header's
 * button and once with the system's back, so both must follow the same history. The tests after it
 * cover what belongs to one of the two, such as the header's fallback and leaving the app.
 */
import { router } from 'expo-router';

import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { PLAN, PLAYER } from '../../demo-server/ids';
import { routes } from './routes';

const POLICY = routes.public.page('politica-privacitat');
const ADD_CHILD = routes.createPlayer({ mode: 'add' });

/**
 * The path alone is not enough: the visitors' club and the members' club are both at /club and
 * differ only in their route group, which the segments show.
 */
const screenOf = (app: App) => `${app.segments().join('/')} at ${app.path()}`;

describe.each([
  ['the header’s back', (app: App) => app.press('Enrere')],
  ['the system’s back', (app: App) => app.goBack()],
])('%s', (_, goBack) => {
  test.each([
    ['across stacks and tabs', 'admin', [routes.admin.users, routes.admin.user(4), routes.coins()]],
    [
      'past a tab’s earlier screens',
      'family',
      [routes.account.payments, routes.coins(), routes.account.notifications],
    ],
    ['from a public page to the home', 'family', [POLICY]],
    ['from a public page to the account', 'family', [routes.account.payments, POLICY]],
    ['from adding a child', 'family', [routes.players.health(7), ADD_CHILD]],
    ['from signing in to the visitors’ club', undefined, [routes.public.club, routes.login]],
    ['from a public page to the registration', undefined, [routes.register, POLICY]],
  ] as const)('retraces the user’s steps %s', async (_name, as, visits) => {
    const app = await startApp('/', { as });
    const seen = [];
    for (const route of visits) {
      // Each screen is recorded just before it is left, newest first, so the list is already in
      // the order that going back meets them. For users, user 4 and coins it ends as user 4,
      // users, home; coins is where the retracing starts.
      seen.unshift(screenOf(app));
      await app.go(route);
    }
    const retraced = [];
    while (retraced.length < seen.length) {
      await goBack(app);
      retraced.push(screenOf(app));
    }
    expect(retraced).toEqual(seen);
  });

  test('takes a signed-in user from a public page to the members’ club', async () => {
    const app = await startApp('/club', { as: 'family' });
    await app.go(POLICY);
    await goBack(app);
    expect(app.segments()).toEqual(['(app)', 'club']);
  });

  test.each([
    ['in the same stack', routes.admin.users],
    ['in a nested stack', routes.admin.player(7)],
  ])('pops a screen pushed %s, leaving no copy behind', async (_name, route) => {
    const app = await startApp('/admin', { as: 'admin' });
    await app.go(route);
    await goBack(app);
    await app.isAt('/admin');
    // The path would also be right if /admin had been opened a second time on top; nothing left to
    // dismiss proves that the pushed screen was popped.
    expect(router.canDismiss()).toBe(false);
  });

  test('undoes the steps of a wizard before it leaves it', async () => {
    const app = await startApp('/', { as: 'family' });
    await app.go(routes.enroll(PLAYER.laia));
    await app.press(`plan-row-${PLAN.goalkeeping}`);
    await app.sees('Tria una opció');
    await goBack(app);
    await app.sees('Tria un servei');
    await goBack(app);
    await app.isAt('/');
  });

  test('leads out of a screen that a link opened, and never into it again', async () => {
    const app = await startApp('/admin/usuaris/4', { as: 'admin' });
    await goBack(app);
    await app.isAt('/admin');
    // This step is the system's back in both runs. Had going up to /admin kept the linked screen
    // in the history, it would lead to user 4 again instead of the home.
    await app.goBack();
    await app.isAt('/');
  });
});

test('with nowhere to go, the header’s back opens the screen’s fallback', async () => {
  const app = await startApp(routes.login);
  await app.press('Enrere');
  expect(app.segments()).toEqual(['(public)']);
});

test('the system’s back climbs a gallery’s folders, but only while the gallery is in view', async () => {
  const app = await startApp('/', { as: 'admin' });
  await app.go(`/admin/jugadors/${PLAYER.pau}/galeria`);
  await app.press('media-individual');
  await app.press('Fotos');
  await app.go(routes.account.home);
  await app.goBack();
  // The first back above only returns from the account to the gallery, with both folder levels
  // still open. Each pass then climbs one level, and the back after the loop leaves the gallery.
  for (const step of ['media-trail', 'media-crumb']) {
    await app.sees(step);
    await app.goBack();
    await app.seesNo(step);
  }
  await app.goBack();
  await app.isAt('/');
});

test('the system’s back leaves the app from the home, although the public site lies beneath', async () => {
  const app = await startApp(routes.public.landing, { as: 'family' });
  await app.go(routes.home);
  await app.press('tab-agenda');
  await app.goBack();
  // The first back only goes from the agenda tab to the home, so the app must still be open; the
  // second must leave it rather than uncover the landing page.
  expect(device.hasLeftApp).toBe(false);
  await app.goBack();
  expect(device.hasLeftApp).toBe(true);
  expect(app.segments()).toEqual(['(app)']);
});
