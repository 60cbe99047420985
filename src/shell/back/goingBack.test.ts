/*
 * Checks where back leads in the whole running app, and what it leaves mounted. The tests walk
 * through tabs, stacks, public pages, links and notifications, then compare the place reached, its
 * parameters or a typed value with what was there before. The first group runs its cases once with
 * the header's back and once with the system's; the later tests cover quick double presses,
 * interrupted forms, saves answered late, and the point at which back leaves the app. Where a
 * screen must be closed and not just covered, hidden elements are searched as well.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { EVALUATION, GROUP, PLAN, PLAYER, SESSION, sessionId } from '../../../demo-server/ids';
import { routes } from '../routes';

const POLICY = routes.public.page('politica-privacitat');
const ADD_CHILD = routes.createPlayer({ mode: 'add' });

/**
 * The segments are needed beside the path, because "/club" is the path of both the members' and
 * the visitors' page.
 */
const screenOf = (app: App) => `${app.segments().join('/')} at ${app.path()}`;
/**
 * A screen covered by another can stay mounted, so hidden elements count too. A plain query could
 * not tell a covered screen from a closed one.
 */
const isMounted = (testID: string) =>
  screen.queryAllByTestId(testID, { includeHiddenElements: true }).length > 0;

async function pressBackTwice() {
  // React reports that the second press does not wait for the first to be drawn.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  // Both presses fall in one `act` with no wait between them, so the second arrives before the
  // result of the first is drawn.
  await act(async () => {
    void device.pressBack();
    void device.pressBack();
  });
  log.mockRestore();
}

/**
 * Carries the id of an existing evaluation. Saving it sends the PATCH that some tests below hold
 * back.
 */
const EVALUATION_FORM = routes.admin.evaluatePlayer(PLAYER.pau, { evalId: EVALUATION.pauLatest });
const CHILD_WALLET = routes.coins({ scope: 'jugador', player_id: PLAYER.pau });
const GROUP_GALLERY = routes.sessions.gallery({ scheduleId: GROUP.aleviWednesday, name: 'A & B' });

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
      // Noted before each step and newest first, which is the order in which back should show
      // them. In the first row `seen` ends as user 4, the user list, the home; the wallet, where
      // the walk ends, is not in it.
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

  // The last column is what must remain of the link. The wallet loses `tx`, the card's return
  // `setup` and the enrolment `plan_id`, while ids and `from` stay. Values come back as strings,
  // so player 7 reads '7'.
  test.each([
    ['an evaluation', 'admin', EVALUATION_FORM, { id: '7', evalId: '9' }],
    ['a child’s wallet', 'family', `${CHILD_WALLET}&tx=3`, { scope: 'jugador', player_id: '7' }],
    ['a group’s gallery', 'coach', GROUP_GALLERY, { scheduleId: '2', name: 'A & B' }],
    ['a card’s return', 'family', routes.account.paymentMethod({ setup: 1 }), {}],
    [
      'a preselected plan',
      'family',
      routes.enroll(PLAYER.laia, { plan_id: PLAN.goalkeeping, from: '/agenda' }),
      { playerId: '8', from: '/agenda' },
    ],
  ] as const)('returns to the link of %s, less what acts once', async (_name, as, link, params) => {
    const app = await startApp('/', { as });
    await app.go(link);
    // The second round leaves from the screen that the first one restored, so a parameter dropped
    // once must also stay away.
    for (const elsewhere of [routes.league.home, POLICY]) {
      await app.go(elsewhere);
      await goBack(app);
      expect(app.params()).toEqual(params);
    }
  });

  test.each([
    ['an id that is none', 'family', '/jugadors/abc', '/jugadors/7'],
    ['a family’s link to an evaluation', 'family', '/jugadors/avaluar/7', '/jugadors/7/stats'],
    ['an activity without an id', 'admin', '/admin/activitats/x', '/admin/nova-activitat'],
    ['an old address', 'family', routes.public.pricing, '/pagines/preus'],
  ] as const)('skips the redirect of %s', async (_name, as, link, shown) => {
    const app = await startApp('/agenda', { as });
    // The link begins with its own slash, which makes up the second of the two after the scheme.
    await app.openLink(`tavmir:/${link}`);
    await app.isAt(shown);
    await goBack(app);
    // One back must reach the agenda. If the address that was forwarded had kept its place in the
    // history, back would land on it and be sent forward again.
    await app.isAt('/agenda');
  });

  test.each([
    ['a session', 'coach', routes.sessions.detail(SESSION.wednesday), 'session-progress'],
    [
      'a session with a return path',
      'coach',
      routes.sessions.detail(SESSION.wednesday, { from: '/compte' }),
      'session-progress',
    ],
    ['a form in another tab', 'admin', EVALUATION_FORM, 'evaluate-notes'],
    ['the wizard', 'family', routes.enroll(PLAYER.laia), 'enroll-wizard'],
    ['a wallet', 'family', CHILD_WALLET, 'coin-history-balance'],
    ['a child’s file', 'family', routes.players.health(PLAYER.pau), 'player-file-title'],
    ['the form of a new child', 'family', ADD_CHILD, 'btn-create-player'],
  ] as const)('closes %s that it leaves', async (_name, as, link, marker) => {
    const app = await startApp('/agenda', { as });
    await app.go(link);
    // Seeing the marker first proves that the screen was mounted; otherwise its absence after back
    // would prove nothing.
    await app.sees(marker);
    await goBack(app);
    expect(isMounted(marker)).toBe(false);
  });

  test('takes a signed-in user from a public page to the members’ club', async () => {
    const app = await startApp('/club', { as: 'family' });
    await app.go(POLICY);
    await goBack(app);
    // The path would read the same for the visitors' page, so only the segments show that back led
    // to the signed-in one.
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
    // With nothing left to dismiss, the pushed screen was really popped. Had back put a new
    // "/admin" in its place, the old one would still lie beneath it.
    expect(router.canDismiss()).toBe(false);
  });

  test('undoes the steps of a wizard before it leaves it', async () => {
    const app = await startApp('/', { as: 'family' });
    await app.go(routes.enroll(PLAYER.laia));
    await app.press(`plan-row-${PLAN.goalkeeping}`);
    await app.sees('Tria una opció');
    // The wizard takes this back for itself and returns from the options to the services. Only at
    // its first step does back leave the screen.
    await goBack(app);
    await app.sees('Tria un servei');
    await goBack(app);
    await app.isAt('/');
  });

  test('leads out of a screen that a link opened, and never into it again', async () => {
    const app = await startApp('/admin/usuaris/4', { as: 'admin' });
    await goBack(app);
    // The link left no earlier screen to return to, so back opens the one above it in the section.
    // The next back must go on to the home and not return to user 4.
    await app.isAt('/admin');
    await app.goBack();
    await app.isAt('/');
  });
});

test.each([
  ['back', (app: App) => app.press('Enrere')],
  ['the agenda’s tab', (app: App) => app.press('tab-agenda')],
  ['another tab', (app: App) => app.press('tab-compte').then(() => app.press('tab-agenda'))],
])('sessions left by %s are not reloaded by a later attendance mark', async (_, leave) => {
  const app = await startApp('/agenda', { as: 'coach' });
  for (const week of [-2, -1, 1]) {
    await app.go(
      routes.sessions.detail(sessionId(GROUP.aleviWednesday, week), { from: '/agenda' }),
    );
    await leave(app);
  }
  await app.go(routes.sessions.detail(SESSION.wednesday, { from: '/agenda' }));
  // The pattern matches one session by its number and nothing longer, so requests for lists or for
  // parts of a session are not counted.
  const loads = () => app.requests('GET', /^\/sessions\/\d+$/).length;
  // Counted after the last session has opened, so that the difference holds only what the mark
  // itself causes.
  const before = loads();
  await app.press(`session-player-${PLAYER.pau}-present`);
  // Just the session in view may load again. If the three visited in the loop were still mounted
  // and listening, the mark would reload them as well and the difference would exceed 1.
  expect(loads() - before).toBe(1);
});

test.each([
  ['the user', '/admin', [routes.admin.users, routes.admin.user(4)], '/admin/usuaris'],
  ['a link', routes.admin.user(4), [], '/admin'],
])('two quick presses of back close one screen that %s opened', async (_, first, visits, below) => {
  const app = await startApp(first, { as: 'admin' });
  for (const route of visits) await app.go(route);
  await pressBackTwice();
  // In the first row a second press counted by itself would go from user 4 past the list to
  // "/admin". In the second it would go on from "/admin" to the home.
  await app.isAt(below);
});

test.each([
  ['another tab', (app: App) => app.press('tab-agenda'), (app: App) => app.press('tab-admin')],
  ['a notification', (app: App) => app.go(routes.coins()), (app: App) => app.goBack()],
  ['a public page', (app: App) => app.go(POLICY), (app: App) => app.goBack()],
])('what was typed in a form outlives a visit to %s', async (_, leave, comeBack) => {
  const app = await startApp('/admin', { as: 'admin' });
  await app.go(EVALUATION_FORM);
  await app.type('evaluate-notes', 'Molt bé');
  await leave(app);
  await comeBack(app);
  expect(await app.sees('evaluate-notes')).toHaveDisplayValue('Molt bé');
});

/**
 * `settle` is handed over as a bare function, so it must work without being called on `app`.
 */
const notify = (app: App, screen: string) => device.tapNotification({ screen }).then(app.settle);

test.each([
  ['coach', routes.coach.publish(), 'publicar-body', [routes.coach.home]],
  ['family', ADD_CHILD, 'input-player-first-name', [routes.account.home]],
  ['family', ADD_CHILD, 'input-player-first-name', [routes.players.file(PLAYER.laia)]],
  // Sends a signed-in user on to the home.
  ['family', ADD_CHILD, 'input-player-first-name', [routes.public.landing]],
  ['admin', routes.admin.notifications, 'notif-title', [routes.home]],
  ['admin', EVALUATION_FORM, 'evaluate-notes', [routes.agenda()]],
  ['admin', EVALUATION_FORM, 'evaluate-notes', [routes.admin.user(4), POLICY, routes.admin.home]],
] as const)('what the %s typed at %s outlives notifications', async (as, form, field, screens) => {
  const app = await startApp('/', { as });
  await app.go(form);
  await app.type(field, 'Molt bé');
  for (const screen of screens) await notify(app, screen);
  // Makes sure that the notifications really cover the form; otherwise finding it at the end would
  // say nothing about back.
  await app.seesNo(field);
  // One back for each notification. The last row needs three: from the admin home to the public
  // page, to user 4, and then to the form.
  for (const _ of screens) await app.goBack();
  expect(await app.sees(field)).toHaveDisplayValue('Molt bé');
});

test('a form interrupted in a child’s file outlives a look at the sibling’s', async () => {
  const app = await startApp('/', { as: 'family' });
  await app.go(routes.players.unenroll(PLAYER.pau, GROUP.aleviMonday, { name: 'Futbol' }));
  await app.type('unenroll-name', 'Fut');
  await notify(app, routes.players.stats(PLAYER.pau));
  await app.go(routes.players.file(PLAYER.laia));
  // The sibling's file takes the place of the first child's in the history, since player files
  // share one entry. A single back therefore passes both and reaches the form.
  await app.goBack();
  expect(await app.sees('unenroll-name')).toHaveDisplayValue('Fut');
});

test('an interrupted form outlives a look at the tabs', async () => {
  const app = await startApp('/', { as: 'family' });
  await app.go(ADD_CHILD);
  await app.type('input-player-first-name', 'Jan');
  await notify(app, routes.home);
  await app.pressAll(['tab-agenda', 'tab-index']);
  // The look at the agenda must not count as a step: back from the home leads to the interrupted
  // form and not to the agenda.
  await app.goBack();
  expect(await app.sees('input-player-first-name')).toHaveDisplayValue('Jan');
});

test('a notification leads back to the same screen’s earlier link', async () => {
  const app = await startApp('/', { as: 'family' });
  await app.go(CHILD_WALLET);
  await notify(app, routes.coins());
  // The path is the same as before and only the parameters differ, so a history that compared
  // paths alone would lose the child's wallet here.
  expect(app.params()).toEqual({});
  await app.goBack();
  expect(app.params()).toEqual({ scope: 'jugador', player_id: '7' });
});

test('a notification of the screen in view leaves the way out of the app as it was', async () => {
  const app = await startApp('/', { as: 'family' });
  await app.press('tab-biblioteca');
  await notify(app, routes.library);
  await app.wait(2000);
  await app.press('tab-index');
  await app.goBack();
  // The notification led to the screen already in view, so it interrupted nothing. Back from the
  // home leaves the app, where a recorded interruption would have led to the library again.
  expect(device.hasLeftApp).toBe(true);
});

test('a form interrupted twice does not come again once it was sent', async () => {
  const app = await startApp('/agenda', { as: 'admin' });
  await app.go(EVALUATION_FORM);
  await notify(app, routes.account.notifications);
  await notify(app, routes.coins());
  await app.pressAll(['tab-admin', 'evaluate-save-btn', 'OK']);
  await app.isAt('/compte/notificacions');
  // The history now runs from the agenda straight to the notifications page. The form that stood
  // between them has been sent, so back must pass over its place.
  await app.goBack();
  await app.isAt('/agenda');
});

test('two quick presses of back return to a half-typed form in another tab, and not past it', async () => {
  const app = await startApp('/agenda', { as: 'admin' });
  await app.go(EVALUATION_FORM);
  await app.type('evaluate-notes', 'Molt bé');
  await app.go(routes.account.notifications);
  await pressBackTwice();
  // Two presses count as one step here too. Taken singly, the second would go on from the form to
  // the agenda.
  expect(await app.sees('evaluate-notes')).toHaveDisplayValue('Molt bé');
});

test('what was typed in a form outlives a look at the tab that opened it', async () => {
  const app = await startApp('/agenda', { as: 'admin' });
  await app.go(EVALUATION_FORM);
  await app.type('evaluate-notes', 'Molt bé');
  await app.press('tab-agenda');
  await app.press('tab-admin');
  expect(await app.sees('evaluate-notes')).toHaveDisplayValue('Molt bé');
});

test.each([
  ['a public page', (app: App) => app.go(POLICY)],
  ['the tab that opened it', (app: App) => app.press('tab-agenda')],
])('a form whose save is answered behind %s only closes itself', async (_, cover) => {
  const app = await startApp('/agenda', { as: 'admin' });
  await app.go(EVALUATION_FORM);
  // Holding the answer lets the form be covered while its save is still under way.
  const answer = app.hold('PATCH', /evaluations/);
  await app.press('evaluate-save-btn');
  await cover(app);
  const shown = screenOf(app);
  answer();
  await app.press('OK');
  // The save must close the form even though it is out of view, and must not move the user from
  // the screen that covers it.
  expect([screenOf(app), isMounted('evaluate-notes')]).toEqual([shown, false]);
});

test('back leads on from a form that was saved while a notification interrupted it', async () => {
  const app = await startApp(routes.admin.playerEvaluations(PLAYER.pau), { as: 'admin' });
  await app.press(/^eval-row-/);
  const answer = app.hold('PATCH', /evaluations/);
  await app.press('evaluate-save-btn');
  await device.tapNotification({ screen: routes.account.home });
  await app.letThrough(answer);
  await app.press('OK');
  // The form was ended behind the account page, so back skips it and reaches the list of
  // evaluations from which it was opened.
  await app.goBack();
  await app.isAt(`/admin/jugadors/${PLAYER.pau}/avaluacions`);
});

test.each([
  ['tableOfficial', [routes.admin.league.match(12), routes.coins(), routes.admin.home], '/'],
  ['importedFamily', [POLICY, routes.public.landing], '/consentiment'],
] as const)('a guard that waited out of view still turns away the %s', async (as, visits, path) => {
  const app = await startApp('/', { as });
  for (const route of visits) await app.go(route);
  // Neither may stay where the last visit leads: the official is sent from the admin home to the
  // home, the imported family to the consent gate.
  await app.isAt(path);
});

test('the system’s back goes from a tab’s first screen to the home, and then out', async () => {
  const app = await startApp('/', { as: 'family' });
  // Seven tab presses must not pile up seven steps: from the account, one back reaches the home
  // and the next leaves the app.
  for (const tab of ['agenda', 'club', 'compte', 'index', 'agenda', 'club', 'compte']) {
    await app.press(`tab-${tab}`);
  }
  await app.goBack();
  expect([app.segments(), device.hasLeftApp]).toEqual([['(app)'], false]);
  await app.goBack();
  expect(device.hasLeftApp).toBe(true);
});

test('the system’s back leaves the app from the consent gate, which lets a public page be read', async () => {
  const app = await startApp('/agenda', { as: 'importedFamily' });
  await app.isAt('/consentiment');
  await app.go(POLICY);
  await app.isAt('/pagines/politica-privacitat');
  await app.goBack();
  expect(device.hasLeftApp).toBe(false);
  // Nothing lies behind the gate, not even the agenda with which the app was started, so back from
  // here leaves the app.
  await app.goBack();
  expect(device.hasLeftApp).toBe(true);
});

test('with nowhere to go, the header’s back opens the screen’s fallback', async () => {
  const app = await startApp(routes.login);
  await app.press('Enrere');
  // The login is the first screen, so there is no history to follow; the group alone, without a
  // further segment, is the public index.
  expect(app.segments()).toEqual(['(public)']);
});

test('the system’s back climbs a gallery’s folders, but only while the gallery is in view', async () => {
  const app = await startApp('/', { as: 'admin' });
  await app.go(`/admin/jugadors/${PLAYER.pau}/galeria`);
  await app.press('media-individual');
  await app.press('Fotos');
  await app.go(routes.account.notifications);
  // The gallery stands inside a folder while it is covered. This back must close the account page
  // and leave the folder as it was, which the loop then checks.
  await app.goBack();
  // Each back climbs one level, and the mark of that level must vanish before the next press. Only
  // then does back leave the gallery.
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
  expect(device.hasLeftApp).toBe(false);
  await app.goBack();
  expect(device.hasLeftApp).toBe(true);
  // Shows that the user left from the signed-in home and did not slip to the public page beneath
  // it on the way out.
  expect(app.segments()).toEqual(['(app)']);
});
