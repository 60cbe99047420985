/*
 * Runs attendance through the whole app, first as a coach who marks the roll and then as a family
 * that declares. The coach's tests count requests and redraws as well as reading the screen,
 * because a mark should cost neither a reload of the list nor a redraw of the other rows. The
 * family's tests follow one child's card through its states and across a change of child.
 */
import { startApp, type App } from '@test/startApp';

import { PLAYER, SESSION } from '../../../../demo-server/ids';
import * as rollRules from './rollRules';

const ID = SESSION.wednesday;
const MARK = `/sessions/${ID}/attendance`;
const PAU = `session-player-${PLAYER.pau}`;

const chipsFor = (app: App, status: string) => app.all(new RegExp(`^session-player-.*-${status}$`));

describe('taking attendance', () => {
  test('marks do not wait for one another, and show only once the server has them', async () => {
    const app = await startApp('/(app)', { as: 'coach' });
    await app.press('tab-coach');
    await app.press(`coach-session-${ID}`);
    // Each row with a player has one such chip, so their number is the length of the roll.
    const total = chipsFor(app, 'present').length;
    const listLoads = app.requests('GET', '/sessions').length;
    const answer = app.hold('POST', MARK);

    await app.press(`${PAU}-present`);
    await app.press(/^session-player-\d\d-absent$/);
    // Both marks have left although neither is answered. The second child was picked by a pattern,
    // so its ID is left open.
    expect(app.sent('POST', MARK)).toEqual([
      { entries: [{ player_id: PLAYER.pau, status_name: 'present' }] },
      { entries: [{ player_id: expect.any(Number), status_name: 'absent' }] },
    ]);
    await app.sees(`0/${total} marcats`);

    answer();
    await app.sees(`2/${total} marcats`);
    expect(await app.sees(`${PAU}-present`)).toBeSelected();
    // Two marks as a share of the roll: with 8 children, 200 / 8 = 25.
    expect(await app.sees('session-progress')).toHaveAccessibilityValue({
      now: Math.round(200 / total),
    });
    // The count is unchanged: the marks reached the screen without loading the sessions again.
    expect(app.requests('GET', '/sessions')).toHaveLength(listLoads);
  });

  test('a mark redraws its own row and no other', async () => {
    const app = await startApp(`/(app)/coach/sessions/${ID}`, { as: 'coach' });
    // `PlayerRow` calls `noteLine` once per drawing, so the calls tell which rows were drawn.
    // Spying after the start leaves out the first drawing.
    const drawn = jest.spyOn(rollRules, 'noteLine');

    await app.press(`${PAU}-present`);

    expect(drawn.mock.calls.map(([row]) => row.player?.id)).toEqual([PLAYER.pau]);
    drawn.mockRestore();
  });

  test('a refused mark changes nothing, and the lists are fresh when seen again', async () => {
    const app = await startApp('/(app)/sessions', { as: 'coach' });
    await app.press(`session-row-${ID}`);
    const listLoads = app.requests('GET', '/sessions').length;

    await app.press(`${PAU}-absent`);
    // Set after a first mark has gone through, so there is an earlier status that the refusal must
    // leave selected.
    app.fail('POST', MARK, 409, 'La llista ja és tancada.');
    await app.press(`${PAU}-present`);
    await app.sees('La llista ja és tancada.');
    expect(await app.sees(`${PAU}-absent`)).toBeSelected();

    await app.press('Enrere');
    // A refusal suggests that the cached data is out of date, so going back must load the list
    // again.
    expect(app.requests('GET', '/sessions').length).toBeGreaterThan(listLoads);
  });
});

describe("the family's card", () => {
  test('from "Vindrà" to an absence without a reason, a reason, and the make-up request', async () => {
    const app = await startApp(`/(app)/sessions/${SESSION.nextWednesday}`, { as: 'family' });
    await app.sees('Encara no has dit si vindrà');
    // The status list serves the staff's chips; the family's card must not ask for it.
    expect(app.requests('GET', '/reference/attendance-statuses')).toEqual([]);

    await app.press('Vindrà');
    await app.sees('Has confirmat que vindrà');

    await app.press('No vindrà');
    await app.press('No vindrà sense motiu (no recuperable)');
    await app.press('app-dialog-btn-1');
    await app.sees('no-reason-no-recovery');

    // Leads to the same choice as "No vindrà", this time answered with a reason.
    await app.press('Posar un motiu');
    await app.press('Malaltia');
    await app.press('app-dialog-btn-0');
    await app.seesNo('no-reason-no-recovery');

    await app.press('Sol·licitar recuperació');
    await app.isAt(`/jugadors/${PLAYER.pau}/sessions/recuperar/${SESSION.nextWednesday}`);
  });

  test("after a change of child it never shows the sibling's attendance", async () => {
    const app = await startApp('/(app)', { as: 'family' });
    // `from` sets where the back button leads, which is checked below.
    await app.go(`/(app)/sessions/${ID}?from=/agenda`);
    await app.press('Vindrà');
    await app.sees('Has confirmat que vindrà');

    await app.press('Enrere');
    await app.isAt('/agenda');
    await app.press('header-player-select');
    await app.press(`switcher-player-${PLAYER.laia}`);
    await app.go(`/(app)/sessions/${ID}`);

    await app.sees('El jugador seleccionat no està inscrit a aquesta sessió.');
    // The first child's answer was on this same session, so a leftover in the cache would show up
    // here.
    await app.seesNo('Vindrà');
  });
});
