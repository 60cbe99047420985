/*
 * Runs the agenda inside the whole app against the demo server, and checks it through what is on
 * screen, the route's parameters and the requests sent. Most tests open the week view through
 * `openWeek`, after preparing the server's data where the case needs it. The clock stands at
 * Wednesday 18 November 2026. Two modules are wrapped to log their calls in a shared array, which
 * has to be emptied before a test counts drawings.
 */
import type { BackEnd } from '@test/backEnd';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import {
  ACTIVITY,
  GROUP,
  PLAYER,
  SESSION,
  sessionId,
  STAFF,
  USER,
} from '../../../../demo-server/ids';
import { recordAttendance } from '../../../../demo-server/rules/attendance';

/** One entry for each drawing of the whole screen, and one for each of its calendar and list. */
const mockDrawings: string[] = [];

/**
 * The real function still runs, so the screen behaves as usual. The names start with `mock`
 * because Jest lifts `jest.mock` above the imports and lets its factories use outer variables only
 * with that prefix.
 */
function mockNoting(name: string) {
  const { [name]: draw } = jest.requireActual(`./${name}`);
  return {
    [name](...args: unknown[]) {
      mockDrawings.push(name);
      return draw(...args);
    },
  };
}
jest.mock('./useAgendaSessions', () => mockNoting('useAgendaSessions'));
jest.mock('./AgendaLegend', () => mockNoting('AgendaLegend'));

const DECLARE = /declare-intent$/;
const LAIAS_TUESDAY = sessionId(GROUP.benjamiTuesday);

/**
 * The app opens on the month, so the month's requests are sent before those of the week.
 */
async function openWeek(m: string, options: Parameters<typeof startApp>[1] = {}) {
  const app = await startApp(`/agenda?m=${m}`, { as: 'family', ...options });
  await app.press('Setmana');
  return app;
}

/** Whose sessions were asked for in the week of the tests. */
function listsLoaded(app: App) {
  // The week of Wednesday the 18th ends on Sunday the 22nd. The month asks for a different end,
  // which keeps its requests out of the count.
  const lists = app.requests('GET', '/sessions').filter(({ query }) => query.to === '2026-11-22');
  return lists.map(({ query }) => query.player_id ?? query.scope ?? 'own role');
}

test('the link picks the month, and the route follows the calendar', async () => {
  const app = await startApp('/agenda?m=2026-10-15', { as: 'family' });
  await app.sees('Octubre 2026');
  // October 2026 starts on a Thursday and is asked for in six whole weeks, from Monday 28
  // September to Sunday 8 November.
  expect(app.requests('GET', '/holidays').map(({ query }) => query)).toEqual([
    { from: '2026-09-28', to: '2026-11-08' },
  ]);

  // The 30th of September lies in October's grid but not in its list; a tap must still open it.
  await app.seesNo('week-day-2026-09-30');
  await app.press('day-2026-09-30');
  expect(app.texts('day-sheet')).toEqual(expect.arrayContaining(['dimecres', 'Present']));
  await app.press('day-sheet-backdrop');

  await app.press('month-next');
  expect(app.params()).toMatchObject({ m: '2026-11-01' });
  // The week follows the month's anchor: 1 November is a Sunday, so its week began on 26 October.
  await app.press('Setmana');
  expect(app.requests('GET', '/sessions').at(-1)?.query).toMatchObject({
    from: '2026-10-26',
    to: '2026-11-01',
  });
});

test('a return to the tab draws nothing anew, and another month its days and cards once', async () => {
  const app = await startApp('/agenda', { as: 'family' });
  await app.press('month-next');
  await app.press('tab-club');
  // Emptied in place, since the wrappers keep writing to this same array.
  mockDrawings.length = 0;
  await app.press('tab-agenda');
  await app.sees('Desembre 2026');
  expect(mockDrawings).toEqual([]);

  await app.press('month-prev');
  await app.sees('Novembre 2026');
  // The legend stands for the calendar and list; how often the screen as a whole is drawn is not
  // limited here.
  expect(mockDrawings.filter((name) => name === 'AgendaLegend')).toHaveLength(1);
});

// The first is not in ISO form; the second is, but names a day that does not exist and must not
// roll over into March.
test.each(['15/03/2025', '2025-02-30'])('a link to %s opens on today', async (m) => {
  const app = await startApp(`/agenda?m=${encodeURIComponent(m)}`, { as: 'family' });
  await app.sees('Novembre 2026');
  expect(app.params()).toMatchObject({ m: '2026-11-18' });
});

test('a night in the background closes yesterday at once, however slow the network', async () => {
  const app = await startApp('/agenda', { as: 'family' });
  await app.sees(`session-declare-${SESSION.wednesday}`);
  // With every read held back, the change of day can come only from the clock, not from a new
  // answer.
  app.hold('GET', /./);
  await device.setAppState('background');
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await device.setAppState('active');
  await app.sees(/^Dijous 19\/11\/2026, avui/);
  await app.seesNo(`session-declare-${SESSION.wednesday}`);
});

test("a sibling's sessions and the academy's load only under their filters", async () => {
  const app = await openWeek('2026-11-18');
  // Just the selected child, whose id arrives as text in the query.
  expect(listsLoaded(app)).toEqual(['7']);

  await app.press('Tots els fills');
  expect(app.texts(`session-fill-${LAIAS_TUESDAY}`)).toEqual(['Laia']);
  await app.press(`session-will-${sessionId(GROUP.benjamiThursday)}`);
  // The declaration must carry the id of the child whose card was pressed, not that of the
  // selected one.
  expect(app.sent('POST', DECLARE)).toEqual([{ player_id: PLAYER.laia, will_attend: true }]);
  expect(listsLoaded(app)).not.toContain('academy');

  await app.press('Tot el club');
  await app.sees('agenda-academy-hint');
  // A session in which no child is enrolled leads to the sign-up tab instead of its own page.
  await app.press(/^session-no-inscrit-/);
  await app.isAt('/jugadors/7/sessions');
  expect(app.params()).toMatchObject({ tab: 'available' });
});

test('a coach with children starts on everything that is theirs, and declares only for a child', async () => {
  const app = await openWeek('2026-11-18', {
    // Both changes are needed: the role makes the user a coach, and the staff record ties that
    // coach's sessions to them.
    prepare({ db }) {
      db.users.update(USER.family, { roles: ['guardian', 'coach'] });
      db.staff.update(STAFF.coach, { user_id: USER.family });
    },
  });
  const coached = sessionId(GROUP.benjamiThursday);

  expect(app.texts(`session-as-coach-${coached}`)).toEqual(["L'entrenes tu"]);
  await app.seesNo(`session-declare-${coached}`);
  // This session is both coached and attended by a child, so it has the double label and can be
  // declared.
  expect(app.texts(`agenda-session-${SESSION.wednesday}`)).toEqual(
    expect.arrayContaining(["L'entrenes tu · hi va el teu fill/a", 'Vindrà']),
  );

  await app.press('segmented-fill');
  await app.seesNo(`agenda-session-${coached}`);
});

test('an administrator with children gets the list of their role, with nothing to declare', async () => {
  const app = await openWeek('2026-11-18', {
    prepare: ({ db }) => db.users.update(USER.family, { roles: ['guardian', 'admin'] }),
  });
  // Waits for a card first; otherwise the checks for missing texts would pass on a list that has
  // not loaded.
  await app.sees(/^agenda-session-/);
  expect(listsLoaded(app)).toEqual(['own role']);
  await app.seesNo('Tot el club');
  await app.seesNo('Vindrà');
});

test('the absence sheet that one child was left with is gone from the agenda of a sibling', async () => {
  const app = await startApp('/agenda', { as: 'family' });
  await app.press('No vindrà');
  await app.sees('absence-sheet');
  // The notification switches to the sibling while the agenda stays open behind another screen.
  await device.tapNotification({ screen: '/compte', playerId: PLAYER.laia });
  await app.press('tab-agenda');
  await app.sees('Laia');
  await app.seesNo('absence-sheet');
});

test('"Vindrà" keeps the day sheet open, and "No vindrà" hands over to the absence sheet', async () => {
  const app = await startApp('/agenda', { as: 'family' });
  await app.press('day-2026-11-18');

  // Holding the answer keeps the declaration under way long enough to see the other button
  // disabled.
  const release = app.hold('POST', DECLARE);
  await app.press('Vindrà');
  expect(await app.sees(`session-nowill-${SESSION.wednesday}`)).toBeDisabled();
  release();
  await app.settle();
  expect(app.texts('day-sheet')).toContain('Has dit que vindrà');

  await app.press('No vindrà');
  // The two sheets never overlap here: just after the tap the day sheet is gone and the absence
  // sheet has not yet come up.
  expect([...app.all('day-sheet'), ...app.all('absence-sheet')]).toEqual([]);
  await app.press('Activitat escolar');
  await app.press('Més endavant');
  await app.press('Setmana');
  await app.press(`session-recover-${SESSION.wednesday}`);
  await app.isAt(`/jugadors/7/sessions/recuperar/${SESSION.wednesday}`);
  expect(app.params()).toMatchObject({ typeId: '2' });
});

// The same request is given to one child or the other; only one of the selected child's own may
// hide the button.
test.each([
  ["a sibling's request leaves", PLAYER.laia, 1],
  ["the child's own request, even cancelled, hides", PLAYER.pau, 0],
])('%s the make-up button', async (_case, player_id, buttons) => {
  const prepare = ({ db }: BackEnd) => {
    recordAttendance(db, SESSION.pauAbsent, PLAYER.laia, { status: 'absent' });
    db.recoveryRequests.update(1, {
      player_id,
      session_id: SESSION.pauAbsent,
      status: 'cancelled',
    });
  };
  const app = await openWeek('2026-11-09', { prepare });
  // The card has to be there before the buttons are counted, or a count of 0 would prove nothing.
  await app.sees(`agenda-session-${SESSION.pauAbsent}`);
  expect(app.all(`session-recover-${SESSION.pauAbsent}`)).toHaveLength(buttons);
});

test('a holiday names itself, and its live activity leads to signing up', async () => {
  const app = await openWeek('2026-12-07');
  expect(app.texts('holiday-name')).toEqual(['Festa local']);
  await app.sees(/aquest dia sí que hi ha activitat/);
  await app.sees('legend-festiu-actiu');
  // The holiday's session gets no card of its own in the list.
  await app.seesNo(`agenda-session-${SESSION.holiday}`);

  await app.press('Mes');
  await app.press('day-2026-12-07');
  expect(app.texts('sheet-holiday-badge')).toEqual(['Festa local']);
  await app.press(`holiday-activity-${ACTIVITY.technique}`);
  await app.isAt('/jugadors/7/sessions');
  expect(app.params()).toMatchObject({ tab: 'available', activity_id: `${ACTIVITY.technique}` });
  await app.sees('avail-filter-all');
  // The activity named in the link comes first among the groups on offer.
  expect(app.all(/^avail-group-/)[0]?.props.testID).toBe(`avail-group-${GROUP.techniqueAdvanced}`);
});

test('without the holiday calendar, a called-off session still marks its day', async () => {
  const app = await openWeek('2026-12-07', {
    prepare: ({ fail }) => fail('GET', '/holidays', 404),
  });
  // With no calendar to name the holiday, the badge falls back on a general text.
  expect(app.texts('holiday-name')).toEqual(['DIA FESTIU']);
  await app.sees('Aquest dia no hi ha cap activitat programada.');
});

test("a sibling's own session does not pass for one that nobody is enrolled in", async () => {
  const app = await openWeek('2026-11-24');
  await app.press('Tot el club');
  // The list may not draw its last cards until it is scrolled.
  await app.scrollToEnd();
  await app.sees(`agenda-session-${sessionId(GROUP.benjamiTuesday, 1)}`);
  await app.seesNo(`session-no-inscrit-${sessionId(GROUP.benjamiTuesday, 1)}`);
});

test("a child's session does not pass for a free one while their own sessions cannot be loaded", async () => {
  const app = await openWeek('2026-11-24', {
    prepare: ({ intercept }) =>
      intercept('GET', '/sessions', async ({ query }, demoAnswer) => {
        // Fails just the requests for one child, as a lost connection would; the club's list still
        // gets the demo answer.
        if (query.player_id) throw new TypeError('Failed to fetch');
        return demoAnswer();
      }),
  });
  // Gives the failing requests time to be tried again before the filter changes.
  await app.wait(15_000);
  await app.press('Tot el club');
  await app.wait(15_000);
  await app.scrollToEnd();
  await app.seesNo(`session-no-inscrit-${sessionId(GROUP.aleviMonday, 1)}`);
});

test.each([
  ['the selected child', PLAYER.pau],
  ['a sibling', PLAYER.laia],
])("the club's sessions still show once the family has lost access to %s", async (_, playerId) => {
  const app = await openWeek('2026-11-24');
  // Access is removed after the week has opened, so the refusal meets an agenda already on screen.
  // Unlike the failed connection above, it must not hold back the club's free sessions.
  app.db.guardianLinks.removeWhere({ player_id: playerId });
  await app.press('Tot el club');
  await app.scrollToEnd();
  await app.sees(`session-no-inscrit-${sessionId(GROUP.clubFitness, 1)}`);
});
