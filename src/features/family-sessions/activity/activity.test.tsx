/*
 * Runs the whole app against a demo back end and checks a child's sessions page through what the
 * family sees and what is sent. The tests cover the choice of tab, the search, the answers on the
 * cards, make-ups, holidays and club bookings. Most start from `open`, which trims the season and
 * then applies the test's own changes. `hold` keeps a request unanswered, `fail` refuses it and
 * `answer` replaces its reply, so loading and error states can be looked at in peace.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import type { BackEnd } from '@test/backEnd';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import {
  ACTIVITY,
  GROUP,
  JUSTIFICATION,
  PLAYER,
  RECOVERY_REQUEST,
  SESSION,
  sessionId,
  USER,
} from '../../../../demo-server/ids';
import { joinGroup } from '../../../../demo-server/rules/enrollments';

const PAU = `/jugadors/${PLAYER.pau}/sessions`;
const HOLIDAY = '2026-12-07';

/** A season of cards is slow to draw, so the sessions end a month from today. */
function open(path: string, prepare?: (backEnd: BackEnd) => void) {
  return startApp(`/(app)${path}`, {
    as: 'family',
    // The trimming comes first, so that a test's own `prepare` works on the shortened season and
    // has the last word.
    prepare(backEnd) {
      backEnd.db.sessions.removeWhere((session) => session.session_date > '2026-12-18');
      prepare?.(backEnd);
    },
  });
}

test('it opens on the coming sessions, and one search filters every tab', async () => {
  const app = await open(PAU);
  await app.sees('2 activitats actives');
  await app.sees('Aleví dilluns · Dilluns · 17:30–19:00');
  await app.sees(`upcoming-session-${SESSION.wednesday}`);
  await app.sees(`festiu-nom-${HOLIDAY}`);
  await app.seesNo('puntual-bookings');

  // The words are typed without the accent of "Aleví" and with the weekday first, yet they match.
  // The holiday goes because calendar holidays are listed only while the search is empty.
  await app.type('sessions-search', 'dimecres alevi');
  await app.seesNo(`festiu-${HOLIDAY}`);
  // The query is not typed again here, which shows that the tabs share it.
  await app.press('Passades');
  await app.sees(`past-session-${SESSION.lastWednesday}`);
  await app.seesNo(`past-session-${SESSION.wednesday}`);
  await app.seesNo(`past-session-${SESSION.pauAbsent}`);

  // The absence comes back once the search is cleared, so it was the query that hid it.
  await app.press('sessions-search-clear');
  await app.sees(`past-session-${SESSION.pauAbsent}`);
  await app.sees(`past-session-${sessionId(GROUP.aleviMonday, -8)}`);
  expect(app.texts(`past-session-${SESSION.cancelled}`)).toContain('CANCEL·LADA');
  await app.press('Sol·licitar recuperació');
  await app.isAt(`${PAU}/recuperar/${SESSION.pauAbsent}`);
});

// Two fallbacks meet here: `foo` names no tab, so it is ignored, and the empty answer leaves no
// coming session to open on.
test('a child with no coming session opens on what is available, whatever an unknown tab says', async () => {
  const app = await open(`${PAU}?tab=foo`, ({ answer }) =>
    answer('GET', '/sessions', { data: [] }),
  );
  await app.sees('0 activitats actives');
  await app.sees('avail-filter-all');
});

test("a link's tab shows without waiting for the sessions, until another is chosen or linked", async () => {
  // The sessions stay unanswered for the whole test, so nothing seen here can depend on them.
  const app = await open(`${PAU}?tab=recoveries`, ({ hold }) => hold('GET', '/sessions'));
  await app.sees('Pendents de sol·licitar');

  await app.press('Disponibles');
  // The link still says `recoveries` when another parameter changes. The tab chosen by hand must
  // survive that, and give way only when `tab` itself changes.
  await act(async () => router.setParams({ activity_id: '3' }));
  await app.sees('avail-filter-all');

  await act(async () => router.setParams({ tab: 'past' }));
  await app.seesNo('avail-filter-all');
});

// The second press asks for the tab the link already asked for once. A page that reacted only to a
// changed parameter would stay on "Passades".
test('the same link opens its tab again after the family has chosen another', async () => {
  const app = await open('');
  await app.pressAll(['Recuperacions', 'Passades', 'tab-index', 'Recuperacions']);
  await app.sees('Pendents de sol·licitar');
});

// Each row gives a way to leave the list and a way back, as a return to the tab and a return to
// the app reach the page by different events.
test.each([
  ['on another tab', (app: App) => app.press('tab-index'), (app: App) => app.press('see-upcoming')],
  ['in the background', () => device.setAppState('background'), () => device.setAppState('active')],
])('a night spent %s leaves yesterday to the past sessions', async (_, leave, comeBack) => {
  const app = await open('');
  await app.press('see-upcoming');
  await app.sees(`upcoming-session-${SESSION.wednesday}`);

  await leave(app);
  // The clock moves while the list is out of sight, so only the return can bring the page up to
  // date.
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await comeBack(app);
  await app.seesNo(`upcoming-session-${SESSION.wednesday}`);
  await app.sees(`upcoming-session-${SESSION.nextWednesday}`);
});

// Laia's record never arrives here. Her name and id must therefore come from elsewhere, and the
// declaration sent from the session's detail must still carry her id.
test('while the record of a child loads, what opens from its sessions already speaks for that child', async () => {
  const app = await open('/agenda', ({ db, hold }) => {
    joinGroup(db, GROUP.aleviWednesday, PLAYER.laia);
    hold('GET', `/players/${PLAYER.laia}`);
  });
  await app.go(`/jugadors/${PLAYER.laia}/sessions`);
  await app.sees('Laia Ferrer Puig');

  await app.pressAll(['Aleví dimecres', 'Vindrà']);
  expect(app.sent('POST', /declare-intent$/)).toEqual([
    { player_id: PLAYER.laia, will_attend: true },
  ]);
});

test("a coach's own child does not give their name to the sessions of another", async () => {
  const app = await startApp('/(app)', {
    as: 'coach',
    // The coach is made a guardian as well, and Nil's guardian link is moved to them, so that the
    // family has a child other than the one whose page is opened.
    prepare({ db }) {
      db.users.update(USER.coach, { roles: ['guardian', 'coach'] });
      const [link] = db.guardianLinks.where({ player_id: PLAYER.nil });
      if (link) db.guardianLinks.update(link.id, { user_id: USER.coach });
    },
  });
  await app.sees('Nil');
  await app.go(`/jugadors/${PLAYER.pau}/sessions`);
  await app.sees('2 activitats actives');
  await app.seesNo('Nil Casals Homs');
});

test('"Vindrà" holds only its own card, and a refusal is told and refreshes the list', async () => {
  const app = await open(PAU);
  const declarations = () => app.requests('POST', /declare-intent$/).map(({ path }) => path);
  const release = app.hold('POST', /declare-intent$/);
  // Presses the first card twice and the second once while the answers are held. The repeat on the
  // first card must send nothing, which leaves two requests for two sessions.
  for (const index of [0, 0, 1]) await app.press(app.all('Vindrà')[index] ?? 'Vindrà');
  // The set proves that two different sessions were declared, and the length below that neither
  // was sent twice. Either check alone would let one of these mistakes through.
  expect(new Set(declarations()).size).toBe(2);
  expect(declarations()).toHaveLength(2);
  release();
  await app.settle();

  app.fail('POST', /declare-intent$/, 409, { message: 'La sessió ja no es fa.' });
  // The session is cancelled on the server without the page knowing. The notice can appear only if
  // the refusal makes the list load again.
  app.db.sessions.update(SESSION.wednesday, { status: 'cancelled', cancellation_reason: 'Pluja' });
  await app.press('Vindrà');
  await app.sees('La sessió ja no es fa.');
  const card = app.texts(`upcoming-session-${SESSION.wednesday}`);
  expect(card).toEqual(expect.arrayContaining(['SESSIÓ CANCEL·LADA', 'Pluja']));
  expect(card).not.toContain('Vindrà');
});

test("a declared absence offers a make-up, which only the child's own request takes away", async () => {
  const app = await open(PAU);
  await app.press('No vindrà');
  await app.press('Malaltia');
  await app.sees('Has avisat que no vindrà · Malaltia');

  // The request is a cancelled one on purpose: even then it counts as made, and the offer must not
  // return.
  const request = { original_session: { id: SESSION.wednesday }, id: 90, status: 'cancelled' };
  const requestBy = async (id: number) => {
    app.answer('GET', '/recovery-requests', { data: [{ ...request, player: { id } }] });
    await app.pullToRefresh();
  };
  await requestBy(PLAYER.pau);
  await app.seesNo(`recovery-cta-${SESSION.wednesday}`);
  // The same request under a sibling's name must leave Pau's button in place, since the server
  // answers for the whole family.
  await requestBy(PLAYER.laia);
  await app.press(`recovery-cta-${SESSION.wednesday}`);
  // The reason chosen in the absence sheet reaches the form as a string, as route parameters do.
  expect(app.params()).toMatchObject({ typeId: String(JUSTIFICATION.illness) });

  // The cancellation happens while another screen is in front, so "Pluja" shows that regaining
  // focus reloads the list.
  app.db.sessions.update(SESSION.wednesday, { status: 'cancelled', cancellation_reason: 'Pluja' });
  await app.goBack();
  await app.sees('Pluja');
});

test("a holiday's live activity opens the available groups with that activity first", async () => {
  const app = await open(PAU);
  await app.press(`holiday-activity-${ACTIVITY.technique}`);
  await app.sees('avail-filter-all');
  // The position matters, not just the presence: the first group listed must belong to the
  // activity that was pressed.
  expect(app.all(/^avail-group-/)[0]?.props.testID).toBe(`avail-group-${GROUP.techniqueAdvanced}`);
});

test('the search filters the make-up requests, and not the sessions still to request', async () => {
  const app = await open(`${PAU}?tab=recoveries`);
  const request = `recovery-request-${RECOVERY_REQUEST.pauOptionsProposed}`;
  await app.sees(request);
  expect(app.texts(request)).toEqual([
    'Malaltia',
    'Opcions proposades',
    'Sessió perduda: Dimecres 04/11/2026',
  ]);

  // No request matches this word. The empty text stays away all the same, because a session to
  // request is still listed.
  await app.type('sessions-search', 'enlloc');
  await app.seesNo(request);
  await app.seesNo('Cap recuperació.');
  await app.press(`recoverable-${SESSION.pauAbsent}`);
  await app.isAt(`${PAU}/recuperar/${SESSION.pauAbsent}`);
  // This absence has no justification type, so the parameter must be left out altogether.
  expect(app.params()).not.toHaveProperty('typeId');
});

test("a child's club bookings say which still waits for its payment", async () => {
  const app = await open(`/jugadors/${PLAYER.laia}/sessions?tab=recoveries`);
  // The booking is looked up by its session, so the test does not depend on the id it was given.
  const booking = app.db.clubBookings.first({ session_id: sessionId(GROUP.clubMatches, 2) });
  await app.sees('puntual-bookings');
  expect(app.texts(`puntual-booking-${booking?.id}`)).toContain(
    '06/12/2026 · 10:00 · Pagament pendent',
  );
});
