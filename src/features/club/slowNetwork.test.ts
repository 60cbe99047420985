/*
 * Plays the club screens against a fake server whose answers are held, dropped or refused, to
 * check what a user can press while the data on screen is out of date. Most of the risk lies in
 * order: a test starts the app, spoils a request, presses, and then looks at the old rows. The
 * first group loses the reload that follows a write, and the later tests cover rows that move,
 * late answers and loads that fail.
 */
import { t } from '@/i18n';
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';
import { switchChild } from '@test/switchChild';

import { ACTIVITY, GROUP, PLAYER, sessionId } from '../../../demo-server/ids';

/**
 * In the 'drop' runs an earlier check could pass merely because a reload was still being tried.
 */
const UNTIL_RETRIES_END_MS = 8000;

const MATCHES = `/(app)/club/activitats/${ACTIVITY.clubMatches}`;
const BOOKINGS = '/(app)/club/reserves';
const ADMIN = '/admin/club/activitats';
/**
 * Anchored at both ends, so it covers the two list loads but no longer path such as
 * `/club/reservations/1`.
 */
const CLUB_DATA = /^\/club\/(activities|reservations)$/;

const [FULL, FREE] = [sessionId(GROUP.clubMatches, 0), sessionId(GROUP.clubMatches, 1)];

// 'hold' and 'drop' are also the names of methods on `app`, called below as `app[how]`, so each
// test here runs once with a reload that hangs and once with one that fails.
describe.each(['hold', 'drop'] as const)('when the reload does not come (%s)', (how) => {
  // The columns are the case's name, the role, the screen, the presses in order, and the control
  // that must stay disabled afterwards. For a declined offer that is the opposite button: after
  // `leave-1` the old row must not let the family accept.
  test.each([
    ['a booking', 'family', MATCHES, [`book-${FREE}`], `book-${FREE}`],
    ['an accepted offer', 'family', BOOKINGS, ['accept-1'], 'leave-1'],
    ['a declined offer', 'family', BOOKINGS, ['leave-1', 'Rebutjar'], 'accept-1'],
    ['a cancellation', 'family', BOOKINGS, [/^cancel-/, /^Sí, cancel·la/], /^cancel-/],
    [
      'a cancelled session',
      'admin',
      ADMIN,
      [`cancel-session-${FREE}`, 'Cancel·lar sessió'],
      `cancel-session-${FREE}`,
    ],
  ] as const)('%s is not offered again on the old row', async (_, as, path, presses, again) => {
    const app = await startApp(path, { as });
    // Set after the start, so that the screen has its rows and just the reload after the write is
    // lost.
    app[how]('GET', CLUB_DATA);
    await app.pressAll(presses);
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees(again)).toBeDisabled();
  });

  test('an offer accepted on one screen is not declined on the other; a good load frees it', async () => {
    const app = await startApp(BOOKINGS, { as: 'family' });
    await app.go(MATCHES);
    // Both screens have been visited by now, so each may hold the old offer when the reload is
    // lost.
    const recover = app[how]('GET', CLUB_DATA);
    await app.press(/^accept-/);
    await app.goBack();
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees('leave-1')).toBeDisabled();

    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    // The offer has become a booking: the new data replaces the disabled decline button with a
    // cancel button that works.
    expect(await app.sees(/^cancel-/)).toBeEnabled();
  });

  test('a cancelled session leaves the others free', async () => {
    const app = await startApp(ADMIN, { as: 'admin' });
    app[how]('GET', CLUB_DATA);
    await app.pressAll([`cancel-session-${FREE}`, 'Cancel·lar sessió']);
    // Checked without a wait, while the reload is still missing: the block belongs to one session,
    // not to the whole list.
    expect(await app.sees(`cancel-session-${FULL}`)).toBeEnabled();
  });

  test('the prices sheet does not open on the old prices', async () => {
    const app = await startApp(ADMIN, { as: 'admin' });
    await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
    await app.type('sheet-nonmember-price', '9');
    const recover = app[how]('GET', CLUB_DATA);
    // The last press asks for the sheet again, straight after the save, while the list still has
    // the old price.
    await app.pressAll(['save-prices', "D'acord", `edit-prices-${ACTIVITY.clubMatches}`]);
    await app.seesNo('save-prices');

    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    // Nothing was pressed after `recover`, so the earlier press on the edit button is what opens
    // the sheet, now with the saved 9.
    expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('9');
  });
});

test.each([
  ['session', 'admin', ADMIN, /^cancel-session/, 'Cancel·lar sessió', /^Cancel·lar la sessió\?/],
  ['booking', 'family', BOOKINGS, /^cancel-\d/, 'Sí, cancel·la la reserva', /^Segur que vols/],
] as const)(
  'after a cancelled %s no question is asked about the row that slid under the finger',
  async (_, as, path, button, confirm, question) => {
    const app = await startApp(path, { as });
    // Keeps the exact ID of the first row, because the pattern will match the next row once this
    // one is gone.
    const first: string = (await app.sees(button)).props.testID;
    await app.pressAll([first, confirm]);
    await app.seesNo(first);
    // This press comes at once and lands on the row that moved up, so it must do nothing. After
    // the second's wait below, the same press must ask its question.
    await app.press(button);
    await app.seesNo(question);
    await app.wait(1000);
    await app.press(button);
    await app.sees(question);
  },
);

test('an offer that slid under the finger is not accepted in place of one just declined', async () => {
  const app = await startApp(BOOKINGS, {
    as: 'family',
    // Copies waiting-list entry 1 for another child, so that a second offer can slide up. The
    // undefined `id` keeps the copy from carrying the number of the original.
    prepare: ({ db }) =>
      db.clubWaitlist.insert({ ...db.clubWaitlist.get(1), id: undefined, player_id: PLAYER.laia }),
  });
  await app.pressAll(['leave-1', 'Rebutjar']);
  await app.seesNo('leave-1');
  await app.press(/^accept-/);
  // Looks at the requests and not at the screen, since an accept that was sent would count even if
  // nothing showed it.
  expect(app.requests('POST', /accept$/)).toEqual([]);
});

test('a payment page that is ready while the app is in the background opens on return', async () => {
  const app = await startApp(MATCHES, { as: 'family' });
  const answer = app.hold('POST', /book$/);
  await app.press(`book-${FREE}`);
  await device.setAppState('background');
  await app.letThrough(answer);
  await device.setAppState('active');
  await app.settle();
  // Exactly one: the page is neither lost in the background nor opened twice.
  expect(device.openedUrls).toHaveLength(1);
});

test('a family whose children are still loading is not asked to add its first', async () => {
  let answer = () => {};
  const app = await startApp('/(app)/club', {
    as: 'family',
    // `prepare` runs before the first load, so that load is already held. The assignment hands the
    // release function to the test.
    prepare: ({ hold }) => (answer = hold('GET', '/guardians/me/players')),
  });
  await app.sees('my-bookings-link');
  await app.seesNo('club-add-first-player');
  await app.letThrough(answer);
  await app.sees('member-status');
});

test('nor is one of which nothing has loaded', async () => {
  const app = await startApp('/(app)/club', {
    as: 'family',
    // One load hangs and the other is refused, so the app knows neither the children nor the
    // membership: it must report an error, not conclude that there are no children.
    prepare({ hold, fail }) {
      hold('GET', '/guardians/me/players');
      fail('GET', '/club/membership', 409);
    },
  });
  await app.sees(t('common.loadError'));
  await app.seesNo('club-add-first-player');
});

test('nothing is sold before it is known what the child holds', async () => {
  let answer = () => {};
  const app = await startApp(MATCHES, {
    as: 'family',
    prepare: ({ hold }) => (answer = hold('GET', '/club/reservations')),
  });
  // The button is visible but disabled until the reservations arrive, as the child might already
  // hold a place.
  expect(await app.sees(`book-${FREE}`)).toBeDisabled();
  await app.letThrough(answer);
  expect(await app.sees(`book-${FREE}`)).toBeEnabled();
});

test('a sale that waits because the reservations failed to load says so', async () => {
  const app = await startApp(MATCHES, {
    as: 'family',
    prepare: ({ fail }) => fail('GET', '/club/reservations', 403),
  });
  expect(await app.sees(`book-${FREE}`)).toBeDisabled();
  await app.sees(t('common.loadError'));
});

test('an activity that could not be loaded is not said to be missing', async () => {
  let recover = () => {};
  const app = await startApp(MATCHES, {
    as: 'family',
    prepare: ({ drop }) => (recover = drop('GET', '/club/activities')),
  });
  await app.wait(UNTIL_RETRIES_END_MS);
  await app.sees(t('common.loadError'));
  await app.seesNo(t('club.notFound'));
  // No press follows: once the server answers again, the screen must load the activity by itself.
  recover();
  await app.wait(6000);
  await app.sees(`book-${FREE}`);
});

test('the notification of an offer opens a list that shows it', async () => {
  const app = await startApp(BOOKINGS, {
    as: 'family',
    prepare: ({ db }) => db.clubWaitlist.update(1, { status: 'waiting' }),
  });
  await app.go('/agenda');
  // Changes the server's data alone, so the list loaded at the start still lacks the offer when
  // the notification is tapped.
  app.db.clubWaitlist.update(1, { status: 'offered' });
  await device.tapNotification({ kind: 'club_offer_received' });
  await app.sees('accept-1');
});

test('an offer that lapsed while it was being accepted is no longer shown', async () => {
  const app = await startApp(BOOKINGS, { as: 'family' });
  // The row is on screen but its entry is gone from the server, so the accept comes too late.
  app.db.clubWaitlist.remove(1);
  await app.pressAll(['accept-1', "D'acord"]);
  await app.seesNo('accept-1');
});

test('a slow "Fer-me soci" enrols the child that is selected, not the one before', async () => {
  const app = await startApp('/(app)/club', {
    as: 'family',
    // Without a subscription this child gets the join button too, which the second press needs.
    prepare: ({ db }) => db.subscriptions.removeWhere({ player_id: PLAYER.laia }),
  });
  const answer = app.hold('GET', '/plans');
  await app.press('join-cta');
  await switchChild(app, PLAYER.laia);
  await app.press('join-cta');
  // Both presses have now been made, the first for the previous child. The answer must lead to the
  // child selected at this moment.
  await app.letThrough(answer);
  await app.isAt(`/inscripcio/${PLAYER.laia}`);
});

test('a late refusal offers the membership of the child that was refused', async () => {
  const app = await startApp(MATCHES, { as: 'family' });
  const answer = app.hold('POST', /\/seat\/checkout$/);
  await app.press('buy-seat-2026-11');
  // The notification selects another child while the purchase is under way, so the refusal arrives
  // under the wrong selection; enrolment must still open for the first child.
  await device.tapNotification({ screen: '/agenda', playerId: PLAYER.laia });
  await app.letThrough(answer);
  await app.pressAll(['Fer-me soci', 'join-cta']);
  await app.isAt(`/inscripcio/${PLAYER.pau}`);
});

test("one activity's late answer leaves another's prices open as typed", async () => {
  const app = await startApp(ADMIN, { as: 'admin' });
  const answer = app.hold('PATCH', /^\/admin\/club\/activities\//);
  // The sheet is closed while its save is still held, so the answer arrives when another
  // activity's sheet is open with 11 typed in it.
  await app.pressAll([`edit-prices-${ACTIVITY.clubFitness}`, 'save-prices', 'Tancar']);
  await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
  await app.type('sheet-nonmember-price', '11');

  answer();
  await app.press("D'acord");
  expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('11');
});
