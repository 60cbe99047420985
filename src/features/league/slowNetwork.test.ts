/*
 * Runs whole-app scenarios against a demo server, to check what a screen shows and sends while its
 * data is late, old or in doubt. Requests can be held back, dropped, refused or robbed of their
 * answer, and a direct change to `app.db` plays the part of another user. A test starts its own
 * app, sets up the trouble before the step that triggers the request, presses controls by id or
 * label, and then looks at the screen, the sent bodies or the database. The order of steps is
 * therefore part of what is tested.
 */
import { t } from '@/i18n';
import { choose } from '@test/choose';
import { device } from '@test/fakes';
import { type App, startApp } from '@test/startApp';
import { backOutOfOverlay } from '@test/systemBack';

import type { DemoAccount } from '../../../demo-server/accounts';
import {
  CATEGORY,
  MARKET_WINDOW,
  MODE_CHANGE,
  PLAYER,
  SEASON,
  TEAM,
  USER,
} from '../../../demo-server/ids';
import { assignPlayer } from '../../../demo-server/rules/league';

const COMING = 7;
const MATCH = `/admin/league/matches/${COMING}`;
const WINDOW = `/admin/league/mercat/${MARKET_WINDOW.open}`;
const REQUEST = `mode-change-${MODE_CHANGE.fits}`;
/**
 * Long enough, in milliseconds, for data from an earlier visit to be asked for again on the next
 * one.
 */
const A_MINUTE = 60_000;
/**
 * Milliseconds after which a request that keeps failing has used up its automatic retries, so that
 * the screen shows its final state.
 */
const ALL_RETRIES = 8000;

/**
 * Backs out of the overlay on top, then lets half a second pass so that the next press meets the
 * screen below.
 */
async function dismiss(app: App) {
  await backOutOfOverlay();
  await app.wait(500);
}

describe('a match that somebody else has entered since it was last open', () => {
  // Holds just the fields of a stat line, so the same object serves for the stored row and for the
  // expected request.
  const SCORER = { player_id: PLAYER.laia, goals: 2, assists: 0, minutes: 40 };

  // Opens the match once so that the app has an old copy, and changes the database only after
  // leaving it: the scorer joins the squad, the result is stored and one attendance mark is added.
  // The wait comes last, so that the next opening starts from the old copy and has to reload.
  async function leaveMatch() {
    const app = await startApp('/taula', { as: 'tableOfficial' });
    await app.press(`taula-match-${COMING}`);
    await app.goBack();
    assignPlayer(app.db, TEAM.pau, SCORER.player_id, 'draft');
    app.db.leagueMatches.update(COMING, {
      home_score: 2,
      away_score: 1,
      mvp_player_id: SCORER.player_id,
    });
    app.db.matchStats.insert({ match_id: COMING, ...SCORER });
    app.db.matchAttendance.insert({
      match_id: COMING,
      player_id: PLAYER.pau,
      attended: true,
      family_intent: null,
    });
    await app.wait(A_MINUTE);
    return app;
  }

  test.each([
    ['the match', MATCH],
    ['each squad', /\/assignments$/],
  ])('cannot be saved before %s reloads, and then keeps its scorer', async (_, path) => {
    const app = await leaveMatch();
    // Set before the match is reopened, so that the form is caught while it could still be working
    // from the old copy.
    const release = app.hold('GET', path);
    await app.press(`taula-match-${COMING}`);
    // There may be no save button at all at this stage, so each one found is checked instead of
    // asking for one.
    for (const save of app.all('result-save')) expect(save).toBeDisabled();
    await app.letThrough(release);

    await app.type('result-away-score', '0');
    await app.press('result-save');
    // Only the away score was typed, and its 0 replaces the stored 1. The 2, the MVP and the
    // scorer's line with 2 goals and 40 minutes come from the reload; a body built on the old copy
    // would have erased them.
    expect(app.sent('POST', /result$/)).toEqual([
      { home_score: 2, away_score: 0, mvp_player_id: SCORER.player_id, players: [SCORER] },
    ]);
  });

  // A form built on the first copy would miss the 2-1 entered since, so the error takes its place
  // until a retry succeeds.
  test('shows a failed reload in place of the old form, and can try again', async () => {
    const app = await leaveMatch();
    const reconnect = app.drop('GET', MATCH);
    await app.press(`taula-match-${COMING}`);
    await app.wait(ALL_RETRIES);
    await app.sees('result-load-error');
    reconnect();
    await app.press(t('network.retry'));
    expect(await app.sees('result-home-score')).toHaveDisplayValue('2');
  });

  // A missing squad leaves the form visible but locked, because `canSave` also asks for both
  // squads to be loaded. Nothing is typed before the last check: the stored 2 and 1 already fill
  // both scores, so the squad alone decides.
  test('can still be saved after a squad that failed to reload is asked for again', async () => {
    const app = await leaveMatch();
    const reconnect = app.drop('GET', /\/assignments$/);
    await app.press(`taula-match-${COMING}`);
    await app.wait(ALL_RETRIES);
    reconnect();
    expect(await app.sees('result-save')).toBeDisabled();
    await app.press(t('network.retry'));
    expect(await app.sees('result-save')).toBeEnabled();
  });

  test('has its attendance marked on top of the present list', async () => {
    const app = await leaveMatch();
    const release = app.hold('GET', /attendance$/);
    await app.press(`taula-match-${COMING}`);
    // While the list is held the attendance controls must be absent, since a mark made now would
    // be combined with old ones.
    await app.seesNo('attendance-save');
    await app.letThrough(release);
    await app.pressAll([`attendance-${PLAYER.laia}-absent`, 'attendance-save']);
    // This mark was added after the first visit, so it can only come from the reload.
    // `arrayContaining` leaves room for the absence marked here, which goes out in the same
    // request.
    expect(app.sent('POST', /attendance$/)).toEqual([
      { entries: expect.arrayContaining([{ player_id: PLAYER.pau, attended: true }]) },
    ]);
  });
});

// The scores and one mark are entered online and a second mark during the outage, to show that a
// failed reload neither clears nor locks the form.
test('a result half typed when the connection fails can still be finished', async () => {
  const app = await startApp(`/admin/league/partit/${COMING}`, { as: 'admin' });
  await app.type('result-home-score', '2');
  await app.type('result-away-score', '1');
  await app.press(`attendance-${PLAYER.pau}-present`);
  // The pattern matches any path, so every load fails from here on, including those set off by
  // coming back to the app.
  const reconnect = app.drop('GET', /./);
  await app.comeBackLater();
  await app.wait(ALL_RETRIES);

  await app.press(`attendance-${PLAYER.arnau}-present`);
  reconnect();
  await app.press('result-save');
  await app.sees(t('league.result.saved'));
  // A single request with two entries: the mark from before the outage and the one made during it.
  // No attendance button was pressed; saving the result sends pending marks first.
  expect(app.sent('POST', /attendance$/)).toMatchObject([{ entries: { length: 2 } }]);
});

test('a mark taken back while the list is being saved goes out before the result', async () => {
  const app = await startApp('/admin/league/partit/1', { as: 'admin' });
  const present = { match_id: 1, attended: true };
  // Takes whichever player the demo data has as present in match 1, so that the mark can be
  // withdrawn and then given back.
  const player_id = app.db.matchAttendance.first(present)?.player_id;
  const release = app.hold('POST', /attendance$/);
  await app.pressAll([`attendance-${player_id}-absent`, 'attendance-save']);
  // The marks now equal the list as first loaded, yet the opposite is on its way to the server.
  // While a save is being sent `hasPending` does not compare with that list, so the mark still
  // counts as pending.
  await app.pressAll([`attendance-${player_id}-present`, 'result-save']);
  // The result has to queue behind the held attendance save and the one that follows it.
  expect(app.sent('POST', /result$/)).toEqual([]);
  await app.letThrough(release);
  expect(app.db.matchAttendance.first({ ...present, player_id })).toBeDefined();
});

test.each([
  {
    form: 'a team',
    path: `/admin/league/${TEAM.pau}`,
    edit: 'league-team-edit',
    field: 'league-team-name',
    save: 'league-team-save',
    source: `/admin/teams/${TEAM.pau}`,
  },
  {
    form: 'a match',
    path: '/admin/league/jornades',
    // Only this form needs a step before its edit button: choosing the category.
    reach: (app: App) => choose(app, 'league-rounds-filter-category', CATEGORY.alevi),
    edit: 'league-rounds-edit-1',
    field: 'league-rounds-round',
    save: 'league-rounds-match-save',
    source: '/admin/league/matches',
  },
  {
    form: 'a market window',
    path: '/admin/league/mercat',
    edit: `market-window-edit-${MARKET_WINDOW.open}`,
    field: 'market-window-name',
    save: 'market-window-save',
    source: '/admin/league/market-windows',
  },
])('$form that is reopened during its save waits for the answer and the reload', async (row) => {
  const app = await startApp(row.path, { as: 'admin' });
  await row.reach?.(app);
  await app.press(row.edit);
  await app.type(row.field, '2');
  // The answer to the save and the reload after it are held separately, so that the wait can be
  // checked at both stages.
  const answer = app.hold('PATCH', /./);
  const reload = app.hold('GET', row.source);
  await app.press(row.save);
  await dismiss(app);
  await app.press(row.edit);
  // The edit button has been pressed, but the form must not open yet, as it would be filled with
  // the value from before the save.
  await app.seesNo(row.field);
  await app.letThrough(answer);
  await app.seesNo(row.field);
  await app.letThrough(reload);
  expect(await app.sees(row.field)).toHaveDisplayValue('2');
});

/**
 * One row of the table below. `list` is the load to hold back once the screen is up, `decide` the
 * presses that settle the matter, and `as` the account, which is an admin when left out.
 */
type Decision = {
  decision: string;
  path: string;
  as?: 'family' | 'singleChildFamily';
  reach?: (app: App) => Promise<unknown>;
  list: string | RegExp;
  decide: string[];
  /** The controls that would repeat or undo it. */
  locked: string[];
};

const OK = "D'acord";

test.each<Decision>([
  {
    decision: 'an accepted mode change',
    path: '/admin/league/canvis-modalitat',
    list: '/admin/league/mode-change',
    decide: [`${REQUEST}-accept`],
    locked: [`${REQUEST}-accept`, `${REQUEST}-reject`],
  },
  {
    decision: 'a vote on a proposal',
    path: '/league/propostes',
    as: 'family',
    list: '/league/proposals',
    decide: ['proposal-1-accept', OK],
    locked: ['proposal-1-accept', 'proposal-1-reject'],
  },
  {
    decision: 'a volunteer',
    path: '/league/actius',
    as: 'family',
    list: '/league/actives',
    decide: [`volunteer-${PLAYER.pau}`, OK],
    locked: [`volunteer-${PLAYER.pau}`],
  },
  {
    decision: 'an approved transfer',
    path: WINDOW,
    // Opened before the hold, so that its details can load. The last press in `decide` opens it
    // again, to bring the button that is checked back on screen.
    reach: (app) => app.press('market-transfer-row-1'),
    list: /transfers/,
    decide: ['market-detail-approve', OK, 'market-transfer-row-1'],
    locked: ['market-detail-approve'],
  },
  {
    decision: 'an award',
    path: '/admin/league/classificacio',
    reach: (app) => choose(app, 'league-standings-category', CATEGORY.infantil),
    list: /awards/,
    decide: ['league-award-run', 'Repartir el premi', OK],
    locked: ['league-award-run'],
  },
  {
    decision: 'a generation of rounds',
    path: '/admin/league/jornades',
    reach: (app) => choose(app, 'league-rounds-filter-category', CATEGORY.femeni),
    list: '/admin/league/matches',
    decide: ['league-rounds-generate', 'Generar jornades', 'Generar jornades', OK],
    locked: ['league-rounds-generate'],
  },
  {
    decision: 'an opened market window',
    path: '/admin/league/mercat',
    list: '/admin/league/market-windows',
    decide: [`market-window-toggle-${MARKET_WINDOW.next}`, OK],
    locked: [`market-window-toggle-${MARKET_WINDOW.next}`],
  },
  {
    decision: 'a release',
    path: `/admin/league/${TEAM.pau}`,
    list: /assignments$/,
    decide: ['league-squad-release-1', 'Alliberar', OK],
    locked: ['league-squad-release-1'],
  },
  {
    decision: 'a new group',
    path: '/league/grup',
    as: 'singleChildFamily',
    // Fills both ways into a group. The code matters although a new group is created: the locked
    // control is the one for joining, and an empty code could otherwise be the reason why it is
    // disabled.
    async reach(app) {
      await app.type('league-group-name', 'Els del pati');
      await app.type('league-group-join-code', 'K7M2QX');
    },
    list: /^\/league\/groups/,
    decide: ['Crear el grup'],
    locked: ['Entrar'],
  },
])('$decision is not offered again before its reload', async (row) => {
  const app = await startApp(row.path, { as: row.as ?? 'admin' });
  await row.reach?.(app);
  // Held only after the screen has loaded and not let through again, so the checks below run while
  // the list is still the old one.
  app.hold('GET', row.list);
  await app.pressAll(row.decide);
  for (const target of row.locked) {
    const found = await app.sees(target);
    // A target found by its label is the text inside the button, so the disabled state is read
    // from its parent.
    expect(found.type === 'Text' ? found.parent : found).toBeDisabled();
  }
});

test('someone with two offices votes a second time only once the list shows the first vote', async () => {
  const app = await startApp('/league/actius', {
    as: 'family',
    prepare: ({ db }) => db.marketWindows.update(MARKET_WINDOW.next, { opens_at: db.clock.day(3) }),
  });
  await app.press('nominate-new');
  await choose(app, 'nominate-team', TEAM.pau);
  await choose(app, 'nominate-player', PLAYER.pau);
  await app.pressAll(['Desar', OK]);
  // The nomination has just been made through the app, so its id is looked up in the database.
  const card = `nomination-${app.db.candidacies.first({ player_id: PLAYER.pau })?.id}`;

  const release = app.hold('GET', '/league/actives');
  // Votes in the first of the two offices. Until the list returns, the screen cannot show which
  // office is left, so the opposite answer is locked as well.
  await app.pressAll([`${card}-accept`, 'President', OK]);
  expect(await app.sees(`${card}-reject`)).toBeDisabled();
  await app.letThrough(release);
  expect(await app.sees(`${card}-accept`)).toBeEnabled();
});

test('a decision whose reload fails holds its own request only, also on the next visit', async () => {
  // Starts one screen higher, so that the list can be left and opened anew while its reload still
  // fails.
  const app = await startApp('/admin/league', { as: 'admin' });
  await app.go('/admin/league/canvis-modalitat');
  const reconnect = app.drop('GET', '/admin/league/mode-change');
  await app.press(`${REQUEST}-accept`);
  await app.wait(ALL_RETRIES);
  await app.goBack();
  await app.go('/admin/league/canvis-modalitat');
  // The lock outlives the screen that set it, yet it covers one request: the other one on the list
  // can still be decided.
  expect(await app.sees(`${REQUEST}-reject`)).toBeDisabled();
  expect(await app.sees(`mode-change-${MODE_CHANGE.doesNotFit}-accept`)).toBeEnabled();

  reconnect();
  // Nothing is pressed after the connection returns, so the new status has to arrive through a
  // load that the app starts by itself.
  await app.wait(ALL_RETRIES);
  expect(app.texts(REQUEST)).toContain('Acceptada');
});

// The columns are a label, the screen, the change that somebody else makes, the presses that then
// run into it, the target that must disappear and the account, which is an admin when left out.
test.each<[string, string, (app: App) => unknown, string[], string, DemoAccount?]>([
  [
    'a vote',
    '/league/propostes',
    ({ db }) => db.marketTransfers.update(1, { status: 'rejected' }),
    ['proposal-1-accept'],
    'proposal-1-accept',
    'family',
  ],
  [
    'a candidacy',
    '/league/actius',
    ({ db }) => db.marketWindows.update(MARKET_WINDOW.next, { opens_at: db.clock.day(3) }),
    [`volunteer-${PLAYER.pau}`],
    `volunteer-${PLAYER.pau}`,
    'family',
  ],
  [
    'a group',
    '/league/grup',
    ({ db }) => db.leagueGroupMembers.insert({ group_id: 1, player_id: PLAYER.nil, joined_at: '' }),
    ['Entrar'],
    'league-group-join-code',
    'singleChildFamily',
  ],
  [
    'a request for another mode',
    '/league/grup',
    ({ db }) => db.modeChanges.update(MODE_CHANGE.fits, { player_id: PLAYER.nil }),
    ['mode-change-pick-jugador', 'mode-change-send'],
    'mode-change-form',
    'singleChildFamily',
  ],
  [
    'a decision on a mode change',
    '/admin/league/canvis-modalitat',
    ({ db }) => db.modeChanges.update(MODE_CHANGE.fits, { status: 'accepted' }),
    [`${REQUEST}-accept`],
    `${REQUEST}-accept`,
  ],
  [
    'a deleted match',
    '/admin/league/jornades',
    ({ db }) => db.leagueMatches.remove(1),
    ['league-rounds-delete-1', 'Eliminar'],
    'league-rounds-row-1',
  ],
  [
    'a deleted market window',
    '/admin/league/mercat',
    ({ db }) => db.marketWindows.remove(MARKET_WINDOW.next),
    [`market-window-delete-${MARKET_WINDOW.next}`, 'Eliminar'],
    `market-window-card-${MARKET_WINDOW.next}`,
  ],
  [
    'a deleted team',
    '/admin/league',
    ({ db }) => db.leagueTeams.remove(TEAM.female),
    [`league-team-row-${TEAM.female}-delete`, 'Eliminar'],
    `league-team-row-${TEAM.female}`,
  ],
  [
    'a person taken off the staff',
    `/admin/league/${TEAM.pau}`,
    ({ db, fail }) => {
      // The row goes from the database and the request is also made to fail with a 404, so the
      // refusal does not depend on how the demo server treats a missing row.
      db.teamStaff.remove(2);
      fail('DELETE', /staff/, 404);
    },
    ['league-staff-remove-2', 'Donar de baixa'],
    'league-staff-remove-2',
  ],
  [
    'a released player',
    `/admin/league/${TEAM.pau}`,
    ({ db, fail }) => {
      // The same pairing with a 409, which shows that the list is refreshed for this status as
      // well.
      db.teamAssignments.remove(1);
      fail('POST', /release$/, 409);
    },
    ['league-squad-release-1', 'Alliberar'],
    'league-squad-release-1',
  ],
  [
    "a table official's lost permission",
    '/admin/league/taula',
    ({ db, fail }) => {
      // The user stays and only the roles go, so the person has to vanish from the list of
      // officials without being deleted.
      db.users.update(USER.tableOfficial, { roles: [] });
      fail('DELETE', /officials/, 404);
    },
    [`table-official-revoke-${USER.tableOfficial}`, 'Treure el permís'],
    `table-official-revoke-${USER.tableOfficial}`,
  ],
  [
    'a person taken off the market',
    WINDOW,
    ({ db }) => db.marketActives.remove(1),
    ['market-active-unmark-1'],
    'market-active-row-1',
  ],
])('%s that somebody else has settled first shows once refused', async (_, path, ...rest) => {
  // Unpacked here so that the account can have a default.
  const [settle, presses, gone, as = 'admin'] = rest;
  const app = await startApp(path, { as });
  if (path.endsWith('jornades')) await choose(app, 'league-rounds-filter-category', CATEGORY.alevi);
  // The code field is itself the target that must vanish, and it needs typing, which the list of
  // presses cannot express.
  if (gone === 'league-group-join-code') await app.type(gone, 'K7M2QX');
  // Without this look, the final check would also pass on a screen that had not shown the target
  // at all.
  await app.sees(gone);
  // Happens after the screen has loaded, so the app still offers what is already settled and
  // learns of it from the refusal.
  settle(app);
  await app.pressAll([...presses, OK]);
  await app.seesNo(gone);
});

test.each([
  ['team', '/admin/league', `league-team-row-${TEAM.female}-delete`, 'Eliminar'],
  ['person', `/admin/league/${TEAM.pau}`, 'league-staff-remove-2', 'Donar de baixa'],
  ['player', `/admin/league/${TEAM.pau}`, 'league-squad-release-1', 'Alliberar'],
  [
    'official',
    '/admin/league/taula',
    `table-official-revoke-${USER.tableOfficial}`,
    'Treure el permís',
  ],
  ['match', '/admin/league/jornades', 'league-rounds-delete-7', 'Eliminar'],
])('no question is asked about the %s that slid under the finger', async (_, path, remove, yes) => {
  const app = await startApp(path, { as: 'admin' });
  // Turns the id of one row into a pattern for any row of its kind: 'league-staff-remove-2' gives
  // /league-staff-remove-\d+/. Only the first number is replaced, as the pattern has no `g` flag.
  const others = new RegExp(remove.replace(/\d+/, '\\d+'));
  if (path.endsWith('jornades')) await choose(app, 'league-rounds-filter-category', CATEGORY.alevi);
  await app.pressAll([remove, yes]);
  await app.seesNo(remove);
  // Not every removal need end with a message, so whatever confirming buttons are found get
  // pressed.
  for (const ok of app.all(OK)) await app.press(ok);
  // Pressed right after the list has closed the gap, when another row may sit where the removed
  // one was. This press must open no dialog, while the same press a second later must.
  await app.press(others);
  await app.seesNo('app-dialog');
  await app.wait(1000);
  await app.press(others);
  await app.sees('app-dialog');
});

describe('when the answer to a write is lost', () => {
  test('a match reopens as it was stored, not as it was before', async () => {
    const app = await startApp('/admin/league/jornades', { as: 'admin' });
    await choose(app, 'league-rounds-filter-category', CATEGORY.alevi);
    await app.press('league-rounds-edit-1');
    await app.type('league-rounds-round', '2');
    // The write itself reaches the server, so round 2 is stored although the app hears of no
    // success.
    app.loseAnswer('PATCH', /matches/);
    await app.press('league-rounds-match-save');
    await dismiss(app);
    // Opening it again must wait for fresh data; the copy loaded before the save still has the old
    // round.
    await app.press('league-rounds-edit-1');
    expect(await app.sees('league-rounds-round')).toHaveDisplayValue('2');
  });

  test.each([
    [
      'a match',
      '/admin/league/jornades',
      async (app: App) => {
        await choose(app, 'league-rounds-filter-category', CATEGORY.infantil);
        await app.press('league-rounds-new');
        await choose(app, 'league-rounds-home', TEAM.infantil);
        // Relies on the demo team with the next id being offered as the opponent.
        await choose(app, 'league-rounds-away', TEAM.infantil + 1);
        await app.press('league-rounds-date');
        // The date is picked in the faked device picker, which the press on the field has just
        // opened.
        await device.pickDate('2027-05-08');
      },
      'league-rounds-match-save',
    ],
    [
      'a market window',
      '/admin/league/mercat',
      async (app: App) => {
        await app.press('market-window-new');
        await choose(app, 'market-window-season', SEASON.current);
        await app.type('market-window-name', 'Nadal');
      },
      'market-window-save',
    ],
  ])('%s is not reported as refused, since it would be created twice', async (_, path, ...rest) => {
    const [fill, save] = rest;
    const app = await startApp(path, { as: 'admin' });
    await fill(app);
    // One pattern serves both rows, and its `$` limits it to the paths that end in the
    // collection's name, where new entries are posted.
    app.loseAnswer('POST', /(matches|market-windows)$/);
    await app.press(save);
    await app.sees(t('common.errorUnanswered'));
  });

  test('a recalculated table shows all the same', async () => {
    const app = await startApp('/admin/league/classificacio', { as: 'admin' });
    await choose(app, 'league-standings-category', CATEGORY.alevi);
    // Changed behind the app's back, so the new name can only reach the screen through another
    // load of the table.
    app.db.leagueTeams.update(TEAM.pau, { name: 'Falcons A' });
    // Here the recalculation gets through and it is the load after it that fails. The connection
    // is restored before the message is closed, so a further load can bring the new table.
    const restore = app.drop('GET', '/admin/league/standings');
    await app.press('league-standings-recalculate');
    restore();
    await app.press(OK);
    await app.sees('Falcons A');
  });

  test('a player whose transfer the last vote completed is in the squad', async () => {
    const app = await startApp('/league', { as: 'family' });
    // Visiting the squad first leaves a copy from before the transfer. Going back at the end
    // returns to it, so the new player shows only if the lost vote has made that copy reload too.
    await app.press('Plantilla');
    await app.go('/league/propostes');
    app.loseAnswer('POST', /vote$/);
    await app.press('proposal-1-accept');
    await dismiss(app);
    await app.goBack();
    await app.sees('Biel Camps Duran');
  });

  test('attendance that went out before a result reopens with its marks', async () => {
    const app = await startApp('/taula', { as: 'tableOfficial' });
    await app.press(`taula-match-${COMING}`);
    await app.type('result-home-score', '2');
    await app.type('result-away-score', '1');
    await app.press('attendance-mark-all');
    app.loseAnswer('POST', /attendance$/);
    // Pending marks go out before the result, so it is the answer to this first step that gets
    // lost.
    await app.press('result-save');
    await app.goBack();
    await app.press(`taula-match-${COMING}`);
    // The button needs marks to save, and this newly opened screen has none of its own, so they
    // must come from the stored list.
    expect(await app.sees('attendance-save')).toBeEnabled();
  });

  // After the label, the columns are the screen, the account, the choices that fill the form, the
  // presses that send it and the button that opens it.
  test.each<[string, string, DemoAccount, [string, string | number][], string[], string]>([
    [
      'a proposal',
      '/league/propostes',
      'family',
      [
        ['proposal-from', TEAM.pau],
        ['proposal-subject', PLAYER.pau],
        ['proposal-destination', TEAM.rival],
      ],
      ['proposal-save'],
      'proposal-new',
    ],
    [
      'a transfer',
      WINDOW,
      'admin',
      [
        ['market-transfer-player', PLAYER.pau],
        ['market-transfer-to', TEAM.short],
      ],
      ['market-transfer-preview', 'market-transfer-save'],
      'market-transfer-new',
    ],
  ])('%s is not reported as refused, since it would move coins twice', async (_, path, ...rest) => {
    const [as, choices, send, create] = rest;
    const app = await startApp(path, { as });
    await app.press(create);
    for (const [select, value] of choices) await choose(app, select, value);
    app.loseAnswer('POST', /(proposals|transfers)$/);
    await app.pressAll(send);
    await app.sees(t('common.errorUnanswered'));
  });
});

test.each([
  ['proposals', '/league/propostes', 'proposal-1-accept'],
  ['actives', '/league/actius', `volunteer-${PLAYER.pau}`],
])('the %s stay on screen through an outage that a write runs into', async (_, path, write) => {
  const app = await startApp(path, { as: 'family' });
  // Loads and writes both fail from here on, but only after the first load, so there is a list to
  // keep on screen.
  app.drop('GET', /./);
  app.drop('POST', /./);
  await app.pressAll([write, OK]);
  await app.wait(ALL_RETRIES);
  // Once the retries are used up, the button must work again, or the write could not be repeated
  // after the outage.
  expect(await app.sees(write)).toBeEnabled();
});

test('a transfer whose price has changed since it was last open waits for the new one', async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  await app.press('market-transfer-row-1');
  await dismiss(app);
  // Lets the copy from the first opening grow old, so that the second one asks for the transfer
  // again.
  await app.wait(A_MINUTE);
  app.db.marketTransfers.update(1, { transfer_kind: 'loan_half' });
  // The pattern ends in the transfer's own id, so the list behind the sheet can still load while
  // the details wait.
  const release = app.hold('GET', /transfers\/1$/);
  await app.press('market-transfer-row-1');
  expect(await app.sees('market-detail-approve')).toBeDisabled();
  await app.letThrough(release);
  // The cost belongs to the changed kind of transfer, so the approval unlocks together with the
  // price it will apply.
  expect(await app.sees('market-detail-cost')).toHaveTextContent('50 TC');
  expect(await app.sees('market-detail-approve')).toBeEnabled();
});

test('a double tap unmarks one person, though the next has slid under the finger', async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  // The pattern fits the button of any person, so each tap lands on whichever comes first at that
  // moment, like a finger that stays in place.
  const tapFirst = () => app.press(/^market-active-unmark-/);
  await tapFirst();
  // The second tap comes 300 ms after the first and must send nothing, so the count stays at 1.
  // After a further second a tap counts again and makes it 2.
  await app.wait(300);
  await tapFirst();
  expect(app.requests('DELETE', /./)).toHaveLength(1);
  await app.wait(1000);
  await tapFirst();
  expect(app.requests('DELETE', /./)).toHaveLength(2);
});

test.each([
  {
    write: 'a result',
    path: '/admin/league/partit/1',
    steps: ['result-save'],
    // A result has a screen of its own, left by going back, while the approval sits in a sheet
    // that has to be dismissed.
    leave: (app: App) => app.goBack(),
  },
  {
    write: 'an approval',
    path: WINDOW,
    steps: ['market-transfer-row-1', 'market-detail-approve'],
    leave: dismiss,
  },
])('$write that is refused after its form has gone says so', async ({ path, steps, leave }) => {
  const app = await startApp('/admin/league', { as: 'admin' });
  await app.go(path);
  // Keeps the answer open until the form has gone. Resolved any earlier, the refusal could still
  // be shown by the form itself.
  const refusal = Promise.withResolvers<Response>();
  app.intercept('POST', /(result|approve)$/, () => refusal.promise);
  await app.pressAll(steps);
  await leave(app);
  refusal.resolve(Response.json({ error: { message: 'Massa tard.' } }, { status: 422 }));
  await app.sees('Massa tard.');
});

test.each([
  ['is cleared by its late success', null, []],
  ['is kept when it was edited since', USER.tableOfficial, [{ user_id: USER.tableOfficial }]],
])('a draft that outlives its sheet %s, and the sheet stays open', async (_, other, sentNext) => {
  const app = await startApp('/admin/league/taula', { as: 'admin' });
  await app.press('table-official-add');
  await choose(app, 'table-official-user', USER.coach);
  // Keeps the first save under way while its sheet is closed and opened again.
  const release = app.hold('POST', /table-officials$/);
  await app.press('table-official-save');
  await dismiss(app);
  // The reopened sheet still holds the draft, but saving it now must not send it twice: the
  // expected list has the coach once.
  await app.pressAll(['table-official-add', 'table-official-save']);
  if (other) await choose(app, 'table-official-user', other);
  await app.letThrough(release);
  // Closes the success message and saves once more. An untouched draft has been cleared by then,
  // so nothing goes out; an edited one still holds the other user and sends it.
  await app.pressAll([OK, 'table-official-save']);
  expect(app.sent('POST', /table-officials$/)).toEqual([{ user_id: USER.coach }, ...sentNext]);
});

test('a load that was asked for before a recalculation does not bring the old table back', async () => {
  const app = await startApp('/admin/league/classificacio', { as: 'admin' });
  const slowLoad = Promise.withResolvers<void>();
  // Fetches the demo answer at once but hands it over only when `slowLoad` resolves, so it carries
  // the old team name however late it lands.
  const lift = app.intercept('GET', '/admin/league/standings', async (_, demoAnswer) => {
    const old = await demoAnswer();
    return slowLoad.promise.then(() => old);
  });
  await choose(app, 'league-standings-category', CATEGORY.alevi);
  // Only the load already under way stays slow; those after the recalculation are answered
  // normally.
  lift();
  app.db.leagueTeams.update(TEAM.pau, { name: 'Falcons A' });
  await app.press('league-standings-recalculate');
  // The old answer arrives after the recalculation, and the new name must still be what shows.
  await app.letThrough(slowLoad.resolve);
  await app.sees('Falcons A');
});

const PAUS_MARK = { match_id: COMING, player_id: PLAYER.pau };

/** An official marks Pau as present, which somebody else then corrects. */
async function markPauInVain() {
  const app = await startApp('/taula', { as: 'tableOfficial' });
  await app.press(`taula-match-${COMING}`);
  await app.pressAll([`attendance-${PLAYER.pau}-present`, 'attendance-save', "D'acord"]);
  // The mark has just been saved, so it is found here; the fallbacks are there for the types.
  const { id = 0 } = app.db.matchAttendance.first(PAUS_MARK) ?? {};
  app.db.matchAttendance.update(id, { attended: false });
  // Coming back makes the app load the list again, so it knows of the correction before the test
  // goes on.
  await app.comeBackLater();
  return app;
}

test('a mark that somebody else has corrected is not undone by a later save of other marks', async () => {
  const app = await markPauInVain();

  // A save sends the list's marks along with those made here. The corrected one must therefore go
  // out as absent, which works only if the earlier save has removed it from the marks made here.
  await app.pressAll([`attendance-${PLAYER.arnau}-present`, 'attendance-save']);
  expect(app.db.matchAttendance.first(PAUS_MARK)?.attended).toBe(false);
});

test('a corrected mark stays when a list that was asked for before it lands after its save', async () => {
  const app = await startApp('/taula', { as: 'tableOfficial' });
  app.db.matchAttendance.insert({ ...PAUS_MARK, attended: false, family_intent: null });
  await app.press(`taula-match-${COMING}`);

  // Holds back the answer and not the request, so this list was read while the stored mark was
  // still false.
  const deliver = app.holdAnswers('GET', /attendance$/);
  await app.comeBackLater();
  await app.pressAll([`attendance-${PLAYER.pau}-present`, 'attendance-save', "D'acord"]);
  // The reload that follows the save is held too, so it cannot cover up what the late answer does.
  app.hold('GET', /attendance$/);
  // The old list lands now. The save has cancelled that query and written its own marks into the
  // cached list, which must stay as they are.
  await app.letThrough(deliver);

  // Saving another mark sends the whole list again, so an old value taken from the late answer
  // would end up in the database as false.
  await app.pressAll([`attendance-${PLAYER.arnau}-present`, 'attendance-save']);
  expect(app.db.matchAttendance.first(PAUS_MARK)?.attended).toBe(true);
});

test('a mark made again after somebody else has changed it is saved with the result', async () => {
  const app = await markPauInVain();

  // The last save from here also said present, so comparing with it would find nothing to send.
  // `edit` forgets that save, and the mark is compared with the corrected list instead.
  await app.press(`attendance-${PLAYER.pau}-present`);
  await app.type('result-home-score', '2');
  await app.type('result-away-score', '1');
  // The only save pressed after the new mark, so the attendance has to go out as the first step of
  // saving the result.
  await app.press('result-save');
  expect(app.sent('POST', /result$/)).toHaveLength(1);
  expect(app.db.matchAttendance.first(PAUS_MARK)?.attended).toBe(true);
});
