/*
 * Runs the whole app against the demo server, signed in as a family, a coach or an administrator,
 * and checks what the home screen shows, requests and opens. Each test calls `startApp` first, and
 * its `prepare` sets up the server's data or answers before the first load. After that the test
 * presses controls, or changes later answers with `hold`, `answer` and `intercept`. The texts are
 * the Catalan ones that a user reads.
 */
import { act } from '@testing-library/react-native';

import { usePlayerStore } from '@/store/player.store';
import { json } from '@test/backEnd';
import { startApp } from '@test/startApp';
import { switchChild } from '@test/switchChild';

import { GROUP, JUSTIFICATION, PLAYER, SESSION, sessionId } from '../../../demo-server/ids';
import { recordAttendance } from '../../../demo-server/rules/attendance';

const LOAD_ERROR = "Alguna dada no s'ha pogut carregar.";

describe('the family home', () => {
  test("shows the selected child's next session, and follows the selection", async () => {
    const app = await startApp('/(app)', { as: 'family' });

    expect(app.texts('home-welcome')).toEqual(['Bon dia,']);
    expect(app.texts('next-session')).toEqual(
      expect.arrayContaining(['Avui · en 7 h 30 min', 'Dimecres, 18 de novembre']),
    );
    // The day in the app is 18 November 2026: 60 days ahead is 17 January 2027, and 30 days back
    // is 19 October. The ids are strings because they are read from the query.
    expect(app.requests('GET', '/sessions').map(({ query }) => query)).toEqual([
      { from: '2026-11-18', to: '2027-01-17', player_id: '7' },
      { from: '2026-10-19', to: '2026-11-18', player_id: '7' },
    ]);

    await app.press('header-player-select');
    await app.press(`switcher-player-${PLAYER.laia}`);
    await app.press('tab-index');
    expect(app.texts('next-session')).toContain('Demà');
  });

  test("leaves nothing of one child's card on a sibling's", async () => {
    const app = await startApp('/(app)', { as: 'family' });
    // Loaded before, the sibling's card takes the place of the other at once.
    for (const child of [PLAYER.laia, PLAYER.pau]) await switchChild(app, child);
    // The sheet is left open for one child, and the switch has to take it away: an answer given in
    // it afterwards would be about a child who is no longer shown.
    await app.press('No vindrà');
    await switchChild(app, PLAYER.laia);
    await app.seesNo('absence-sheet');

    // The first child's answer stays pending across the switch. If the busy state were shared
    // between siblings, the second press would send nothing and only one request would be found
    // below.
    app.hold('POST', /declare-intent$/);
    await app.press('Vindrà');
    await switchChild(app, PLAYER.pau);
    await app.press('Vindrà');
    expect(app.sent('POST', /declare-intent$/)).toMatchObject([
      { player_id: PLAYER.laia },
      { player_id: PLAYER.pau },
    ]);
  });

  test('offers the make-up of a declared absence', async () => {
    const app = await startApp('/(app)', {
      as: 'family',
      // The absence is written to the server's data before the app starts, so the first load
      // already brings it and the card opens in its declared state.
      prepare: ({ db }) =>
        recordAttendance(db, SESSION.wednesday, PLAYER.pau, {
          intent_to_attend: false,
          justification_type_id: JUSTIFICATION.illness,
        }),
    });

    await app.sees('Has avisat que no vindrà');
    await app.press('Sol·licitar recuperació');

    await app.isAt(`/jugadors/${PLAYER.pau}/sessions/recuperar/${SESSION.wednesday}`);
    expect(app.params()).not.toHaveProperty('typeId');
  });

  test.each([
    ['see-upcoming', 'upcoming'],
    ['Recuperacions', 'recoveries'],
    ['Inscripcions', 'available'],
  ])('%s opens the list "%s"', async (control, tab) => {
    const app = await startApp('/(app)', { as: 'family' });

    await app.press(control);

    await app.isAt(`/jugadors/${PLAYER.pau}/sessions`);
    expect(app.params()).toMatchObject({ tab });
  });

  test('asks for a child while none is selected', async () => {
    const app = await startApp('/(app)', { as: 'family' });
    // The store is changed from outside the app's own events, so `act` is needed for React to
    // finish rendering before the next step.
    await act(async () => usePlayerStore.getState().setSelectedPlayer(null));

    await app.sees('Selecciona un jugador per veure la propera sessió');
    await app.press('Inscripcions');

    expect(app.path()).toBe('/');
    // A request made without a child would have no `player_id`. The requests from before the
    // selection was cleared are in this list too, and they pass because each names its child.
    expect(app.requests('GET', '/sessions').every(({ query }) => query.player_id)).toBe(true);
  });

  test('does not tell a family that it has no children before they have loaded', async () => {
    // `prepare` replaces this function with the one that brings the route back. The empty one only
    // gives the variable a value until then.
    let restore = () => {};
    const app = await startApp('/(app)', {
      as: 'family',
      prepare: ({ drop }) => (restore = drop('GET', '/guardians/me/players')),
    });
    // Three states are told apart in turn: still loading, which must not invite the family to add
    // a child, then failed, then loaded once the route is back.
    await app.seesNo('home-add-first-player');
    await app.wait(8000);
    await app.sees(LOAD_ERROR);

    restore();
    await app.wait(6000);
    await app.sees('next-session');
  });

  test('shows children linked since by the academy, though only one answer gets through', async () => {
    const app = await startApp('/(app)', {
      as: 'family',
      prepare: ({ answer }) => answer('GET', '/guardians/me/players', { data: [] }),
    });
    await app.sees('home-add-first-player');
    // `pop` gives the text once and `undefined` from then on, so the first request gets its answer
    // and each later one fails like a lost connection. The children must stay on screen although a
    // later load fails.
    const answers = ['the only one'];
    app.intercept('GET', '/guardians/me/players', async (_, answer) => {
      if (!answers.pop()) throw new TypeError('Failed to fetch');
      return answer();
    });
    await app.pullToRefresh();
    await app.sees('next-session');
  });

  test('invites a family without children to add one', async () => {
    const app = await startApp('/(app)', { as: 'newFamily' });
    await app.seesNo('month-summary');

    await app.press('home-add-first-player');

    await app.isAt('/create-player');
    expect(app.params()).toEqual({ mode: 'add' });
  });
});

describe.each([
  ['family', 'Tot al dia per ara'],
  ['coach', 'No tens sessions assignades en els pròxims 30 dies.'],
] as const)("the %s's next session", (as, allClear) => {
  test('is never one that is cancelled or falls on a holiday', async () => {
    // The two earlier days are ruled out by their status alone. The third session has no status,
    // which counts as taking place, so the card must show Friday the 20th.
    const data = [
      { id: 1, session_date: '2026-11-18', status: 'cancelled' },
      { id: 2, session_date: '2026-11-19', status: 'holiday' },
      { id: sessionId(GROUP.techniqueFriday), session_date: '2026-11-20' },
    ];
    const app = await startApp('/(app)', {
      as,
      prepare: ({ answer }) => answer('GET', '/sessions', { data }),
    });

    await app.press('Divendres, 20 de novembre');

    await app.isAt(`/sessions/${sessionId(GROUP.techniqueFriday)}`);
  });

  test('gives the all-clear only once the server has', async () => {
    // The promise keeps the first load open for as long as the test wants. The all-clear must be
    // absent while it is pending, and after the 403 the error has to be shown in its place.
    const refusal = Promise.withResolvers<void>();
    const app = await startApp('/(app)', {
      as,
      prepare: ({ intercept }) =>
        intercept('GET', '/sessions', () => refusal.promise.then(() => json({}, 403))),
    });
    await app.seesNo(allClear);
    refusal.resolve();
    await app.sees(LOAD_ERROR);

    // The held request keeps the new try pending. The card must go on showing the error meanwhile,
    // with neither the all-clear nor the loading placeholder.
    const stopWaiting = app.hold('GET', '/sessions');
    await app.pullToRefresh();
    await app.seesNo(allClear);
    // The rows below stay where they are during a new try.
    await app.sees(LOAD_ERROR);
    await app.seesNo('next-session-loading');
    stopWaiting();
    await app.sees('next-session');

    // A successful answer without `data` counts as an empty list, so it does bring the all-clear
    // and removes the error.
    app.answer('GET', '/sessions', {});
    await app.pullToRefresh();
    await app.sees(allClear);
    await app.seesNo(LOAD_ERROR);
  });
});

test.each([
  ['family', 'Avui · en 6 h 50 min'],
  ['admin', 'en 6 h 50 min'],
] as const)("the %s's wait for the next session is right whenever it is seen", async (as, wait) => {
  const app = await startApp('/(app)', { as });
  // The wait has to be worked out again on return. Of the 7 h 30 min seen at the start, just over
  // 39 minutes later a little less than 6 h 51 min is left, and only whole minutes are shown.
  await app.comeBackLater(39 * 60_000);
  await app.sees(wait);
});

describe("the administrator's home", () => {
  test.each([
    ['2 famílies esperen per poder inscriure', '/admin/validacions'],
    ['1 sessió sense marcar', '/admin/avui'],
    ['1 sol·licitud', '/admin/recuperacions'],
  ])('"%s" opens %s', async (line, path) => {
    const app = await startApp('/(app)', {
      as: 'admin',
      // Each answer feeds one line of the list: two pending players give "2 famílies", and one
      // session whose only row has no mark gives "1 sessió sense marcar". Of the two recovery
      // requests only one is counted, as their statuses differ.
      prepare({ answer }) {
        answer('GET', '/admin/players/pendents', { data: [{ id: 39 }, { id: 40 }] });
        answer('GET', '/sessions', {
          data: [{ id: 1, session_date: '2026-11-18', attendance: [{}] }],
        });
        answer('GET', '/recovery-requests', {
          data: [
            { id: 1, status: 'ai_rejected' },
            { id: 2, status: 'options_proposed' },
          ],
        });
      },
    });

    await app.press(line);

    await app.isAt(path);
  });

  test('reads as empty while its loads fail, and fills in on a pull', async () => {
    const app = await startApp('/(app)', {
      as: 'admin',
      // The pattern covers each path that begins with one of the three names, so the other loads
      // still succeed.
      prepare: ({ fail }) => fail('GET', /^\/(admin|sessions|recovery-requests)/, 403),
    });
    // A count that could not be loaded reads as 0, but the attendance percentage reads as a dash.
    expect(app.texts('day-figures').join(' ')).toBe(
      'Avui 0 sessions Setmana — presència Per revisar 0 sessions',
    );
    await app.seesNo("Pendent d'acció");
    await app.seesNo('next-session');

    app.answer('GET', '/admin/attendance/stats', { data: { present_pct: 87.5 } });
    app.answer('GET', '/admin/attendance/unconfirmed', { meta: { total_sessions: 4 } });
    // The sessions stay pending during the pull, so the two figures must fill in without waiting
    // for them, and no placeholder may appear.
    app.hold('GET', '/sessions');
    await app.pullToRefresh();
    expect(app.texts('day-figures')).toEqual(expect.arrayContaining(['87.5%', '4']));
    await app.seesNo('next-session-loading');
  });
});
