/*
 * Checks which child a screen acts for when several screens are open and the selected child
 * changes in between. The tests move through the app by links, tabs, back and notifications, then
 * book or answer and compare the child's id in the requests. A screen is expected to keep the
 * child it was opened for, unless the user has since turned to the other one by their own steps.
 * Pau is the child selected at the start unless a test stores another.
 */
import type { ClubMembership } from '@/api-client';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, GROUP, PLAYER, sessionId } from '../../../demo-server/ids';
import { recordAttendance } from '../../../demo-server/rules/attendance';
import { routes } from '../routes';

const PAUS_ACTIVITY = routes.club.activity(ACTIVITY.clubMatches);
const FREE_MATCH = sessionId(GROUP.clubMatches, 1);
const LAIAS_SESSION = sessionId(GROUP.benjamiTuesday, 1);
/**
 * The id is text here, while other notifications in these tests carry it as a number; both forms
 * have to work.
 */
const ABOUT_LAIA = { screen: routes.account.home, playerId: String(PLAYER.laia) };
const PAU = { id: PLAYER.pau, first_name: 'Pau' };
/**
 * One millisecond more than five minutes, so that a consent status loaded before the pause counts
 * as old on return.
 */
const CONSENT_STALE_MS = 300_001;
const MEMBERS = [PLAYER.pau, PLAYER.laia].map((player_id) => ({ player_id, status: 'active' }));

/**
 * A POST names the child in its body and a GET in its query, where the id is text and is turned
 * into a number. The result keeps one entry per request, so comparing it with a single id also
 * proves that nothing was sent twice.
 */
const childrenOf = (app: App, method: 'POST' | 'GET', path: RegExp) =>
  method === 'POST'
    ? app.sent('POST', path).map((body) => (body as { player_id: number }).player_id)
    : app.requests('GET', path).map(({ query }) => Number(query.player_id));

const openAsPausFamily = (path: string) =>
  startApp(path, {
    as: 'family',
    // Both children are active members and Laia starts without club bookings, so the same free
    // match can be booked for either and only the screen's child decides.
    prepare({ answer, db }) {
      answer('GET', '/club/membership', MEMBERS as ClubMembership[]);
      db.clubBookings.removeWhere({ player_id: PLAYER.laia });
    },
  });

test.each([
  [
    'the payments',
    async (app: App) => {
      const payment = app.db.payments.first({ kind: 'club_activity' })?.id ?? 0;
      // Moves an existing club payment to Laia and her session, so that its detail leads to a
      // session that is not Pau's.
      app.db.payments.update(payment, { player_id: PLAYER.laia, session_id: LAIAS_SESSION });
      await app.go(routes.account.payments);
      await app.press(`payment-row-${payment}`);
      await app.press('payment-detail-session');
    },
  ],
  [
    'the agenda of all children',
    async (app: App) => {
      await app.go(routes.agenda({ m: '2026-11-24' }));
      await app.press('Setmana');
      await app.press('Tots els fills');
      await app.press(`session-fill-${LAIAS_SESSION}`);
    },
  ],
  [
    'a notification',
    (app: App) =>
      device.tapNotification({ session_id: LAIAS_SESSION, playerId: PLAYER.laia }).then(app.settle),
  ],
])(
  'a session of Laia’s opened from %s is answered for her, whoever is selected',
  async (_, open) => {
    const app = await openAsPausFamily('/');
    await open(app);
    await app.isAt(`/sessions/${LAIAS_SESSION}`);
    // Selects Pau through another screen; after going back, the session left open must still
    // answer for Laia.
    await device.tapNotification({ screen: routes.account.home, playerId: PLAYER.pau });
    await app.goBack();
    await app.press('Vindrà');
    expect(childrenOf(app, 'POST', /declare-intent$/)).toEqual([PLAYER.laia]);
  },
);

test.each([
  ['back', (app: App) => app.goBack()],
  ['the club’s tab', (app: App) => app.press('tab-club')],
  ['back, and the club’s tab', (app: App) => app.goBack().then(() => app.press('tab-club'))],
])(
  'a club activity opened for Pau books for Pau after a notification about Laia and %s',
  async (_, comeBack) => {
    const app = await openAsPausFamily('/');
    await app.go(PAUS_ACTIVITY);
    await device.tapNotification(ABOUT_LAIA);
    await app.isAt('/compte');
    // Proves that the selection did change to Laia, without which the booking for Pau would show
    // nothing.
    await app.sees('Laia');
    await comeBack(app);
    await app.press(`book-${FREE_MATCH}`);
    expect(childrenOf(app, 'POST', /^\/club/)).toEqual([PLAYER.pau]);
    // Coming back to the activity also brings its child back into view, not just into the request.
    await app.sees('Pau');
  },
);

test('what is opened from a file that is still loading is for its child', async () => {
  const app = await openAsPausFamily('/club');
  // The file's request stays unanswered, so the child can only be known from the route and not
  // from loaded data.
  app.hold('GET', `/players/${PLAYER.laia}`);
  await app.go(routes.players.file(PLAYER.laia));
  await app.press('tab-club');
  await app.press(`activity-${ACTIVITY.clubMatches}`);
  await app.press(`book-${FREE_MATCH}`);
  expect(childrenOf(app, 'POST', /^\/club/)).toEqual([PLAYER.laia]);
});

test('a club activity left open for Pau books for Laia once it is opened from her file', async () => {
  // The activity's route names no child, and the same activity is reached again from Laia's file.
  // The screen opened for Pau must not be reused with him.
  const app = await openAsPausFamily('/');
  await app.go(PAUS_ACTIVITY);
  await app.go(routes.players.activity(PLAYER.laia, { tab: 'available' }));
  await app.press(/^club-cta-/);
  await app.press(`book-${FREE_MATCH}`);
  expect(childrenOf(app, 'POST', /^\/club/)).toEqual([PLAYER.laia]);
});

const openMakeUp = (app: App) => app.go(routes.players.newRecovery(PLAYER.laia, LAIAS_SESSION));
const openLaiasFile = (app: App) => app.go(routes.players.file(PLAYER.laia));

async function sendMakeUp(app: App) {
  // The absence is recorded first because the make-up request is about a session that Laia has
  // missed.
  recordAttendance(app.db, LAIAS_SESSION, PLAYER.laia, { status: 'absent' });
  await openMakeUp(app);
  await app.pressAll([/^Activitat escolar/, 'Enviar sol·licitud', 'OK']);
  await app.isAt(`/jugadors/${PLAYER.laia}/sessions`);
}

// Each row holds what happens between leaving Pau's activity and returning to it by the club tab,
// and the child who must then be booked. Laia is expected where the user's own steps end on her,
// and Pau where a notification, a redirect or going back accounts for the change.
test.each<[string, number, (app: App) => Promise<void>]>([
  ['her file has been opened', PLAYER.laia, openLaiasFile],
  [
    'a make-up request of hers has been sent',
    PLAYER.pau,
    (app) => sendMakeUp(app).then(() => app.press(/^Recuperacions/)),
  ],
  [
    'a make-up request of hers has been sent and the bar’s button with her name pressed',
    PLAYER.laia,
    (app) => sendMakeUp(app).then(() => app.press('tab-jugadors')),
  ],
  [
    'the consent gate has led back from the bar’s button with her name',
    PLAYER.pau,
    async (app) => {
      await device.tapNotification({ ...ABOUT_LAIA, screen: routes.home });
      // The first pass reports the consent as incomplete and presses the bar's button from the
      // consent page. The second reports it as complete and presses nothing, so whatever follows
      // is the app's own doing.
      for (const complete of [false, true]) {
        app.answer('GET', '/me/consent-status', {
          data: { complete, comes_from_import_excel: true },
        });
        // The pause outlasts the status already loaded, so the new answer is fetched on return.
        await app.comeBackLater(CONSENT_STALE_MS);
        await app.isAt('/consentiment');
        if (!complete) await app.press('tab-jugadors');
      }
    },
  ],
  [
    'her file has been opened from a make-up request',
    PLAYER.laia,
    (app) => openMakeUp(app).then(() => app.press('tab-jugadors')),
  ],
  ['her file was opened and left', PLAYER.laia, (app) => openLaiasFile(app).then(app.goBack)],
  [
    'back has led from her file to his',
    PLAYER.pau,
    async (app) => {
      await app.go(routes.players.file(PLAYER.pau));
      await app.go(routes.account.payments);
      // The history is now Pau's file, the payments and Laia's file, so going back twice ends on
      // Pau's file.
      await openLaiasFile(app);
      await app.goBack();
      await app.goBack();
    },
  ],
  [
    'her file could not be shown',
    PLAYER.pau,
    async (app) => {
      // The server refuses Laia's file and the app ends on Pau's, so the failed visit must not
      // count as a change of child.
      app.fail('GET', `/players/${PLAYER.laia}`, 403);
      await openLaiasFile(app);
      await app.isAt(`/jugadors/${PLAYER.pau}`);
    },
  ],
  [
    'her file has been opened after a notification that interrupted it',
    PLAYER.pau,
    async (app) => {
      await app.press('tab-club');
      await device.tapNotification({ screen: routes.account.home });
      await openLaiasFile(app);
    },
  ],
  [
    'a notification has led to her file, and that to another page of hers and back',
    PLAYER.pau,
    async (app) => {
      // The notification opens her file first, so the later visit to the same file returns to
      // something the notification began.
      await device.tapNotification({ screen: routes.players.file(PLAYER.laia) });
      await app.go(routes.players.changeGroup(PLAYER.laia, GROUP.benjamiTuesday));
      await openLaiasFile(app);
    },
  ],
])('a club activity left open for Pau, once %s, books for child %i', async (_, child, act) => {
  const app = await openAsPausFamily('/');
  await app.go(PAUS_ACTIVITY);
  // Leaves the activity open in the club tab, so that pressing that tab at the end returns to it
  // instead of opening it anew.
  await app.press('tab-compte');
  await act(app);
  await app.press('tab-club');
  await app.press(`book-${FREE_MATCH}`);
  expect(childrenOf(app, 'POST', /^\/club/)).toEqual([child]);
});

// The home is already showing, so no navigation can carry the new child: the screen in view has to
// change hands itself.
test('a notification about Laia that leads to the home, already in view, gives it to her', async () => {
  const app = await openAsPausFamily('/');
  await device.tapNotification({ ...ABOUT_LAIA, screen: routes.home });
  await app.press('Vindrà');
  expect(childrenOf(app, 'POST', /declare-intent$/)).toEqual([PLAYER.laia]);
  expect(app.texts('header-player-select')).toEqual(['Laia']);
});

test('a notification about Laia opens the closed app for her, before the children have loaded', async () => {
  // Set before the start, as a notification pressed while the app was closed would be. The stored
  // selection is Pau, and the held list of children means that Laia cannot be looked up yet.
  device.launchNotification = { session_id: LAIAS_SESSION, playerId: PLAYER.laia };
  device.secureStorage.set('tavmir-player', JSON.stringify({ state: { selectedPlayer: PAU } }));
  const app = await startApp('/', {
    as: 'family',
    prepare: ({ hold }) => hold('GET', '/guardians/me/players'),
  });
  await app.isAt(`/sessions/${LAIAS_SESSION}`);
  // One request, for Laia: the session is not asked for first with the stored child and then
  // again.
  expect(childrenOf(app, 'GET', /^\/sessions\/\d+$/)).toEqual([PLAYER.laia]);
  await app.seesNo('Pau');
});

// The columns are the linked child, the stored one and the name expected in the header. Laia is
// the family's own and replaces the stored Pau, while Nil is not, so the stored Laia stays.
test.each([
  ['her enrolment', PLAYER.laia, PLAYER.pau, 'Laia'],
  ['somebody else’s child', PLAYER.nil, PLAYER.laia, 'Laia'],
])('a link to %s starts the app for the right child', async (_, linked, stored, selected) => {
  // The stored first name differs from the real one, so the header can only pass by showing what
  // was loaded.
  const selectedPlayer = { id: stored, first_name: 'Desat' };
  device.secureStorage.set('tavmir-player', JSON.stringify({ state: { selectedPlayer } }));
  const app = await startApp(`/inscripcio/${linked}`, { as: 'family' });
  expect(app.texts('header-player-select')).toEqual([selected]);
});

// After the notification alone, Pau's activity would stay his. Choosing Laia in the switcher is an
// explicit change, so it also reaches the activity left open in the club tab, even though the home
// was already hers.
test('the header’s switcher gives every open screen the other child', async () => {
  const app = await openAsPausFamily('/');
  await app.go(PAUS_ACTIVITY);
  await device.tapNotification({ ...ABOUT_LAIA, screen: routes.home });
  await app.press('header-player-select');
  await app.press(`switcher-player-${PLAYER.laia}`);
  await app.press('tab-club');
  await app.press(`book-${FREE_MATCH}`);
  expect(childrenOf(app, 'POST', /^\/club/)).toEqual([PLAYER.laia]);
});
