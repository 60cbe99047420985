import { t } from '@/i18n';
import { choose } from '@test/choose';
import { type App, startApp } from '@test/startApp';
import { backOutOfOverlay } from '@test/systemBack';

import { CATEGORY, MARKET_WINDOW, MODE_CHANGE, PLAYER, TEAM, USER } from '../../../demo-server/ids';
import { assignPlayer } from '../../../demo-server/rules/league';

const COMING = 7;
const MATCH = `/admin/league/matches/${COMING}`;
const WINDOW = `/admin/league/mercat/${MARKET_WINDOW.open}`;
const REQUEST = `mode-change-${MODE_CHANGE.fits}`;
const A_MINUTE = 60_000;
const ALL_RETRIES = 8000;

async function dismiss(app: App) {
  await backOutOfOverlay();
  await app.wait(500);
}

describe('a match that somebody else has entered since it was last open', () => {
  const SCORER = { player_id: PLAYER.laia, goals: 2, assists: 0, minutes: 40 };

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
    const release = app.hold('GET', path);
    await app.press(`taula-match-${COMING}`);
    for (const save of app.all('result-save')) expect(save).toBeDisabled();
    await app.letThrough(release);

    await app.type('result-away-score', '0');
    await app.press('result-save');
    expect(app.sent('POST', /result$/)).toEqual([
      { home_score: 2, away_score: 0, mvp_player_id: SCORER.player_id, players: [SCORER] },
    ]);
  });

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

  test('has its attendance marked on top of the present list', async () => {
    const app = await leaveMatch();
    const release = app.hold('GET', /attendance$/);
    await app.press(`taula-match-${COMING}`);
    await app.seesNo('attendance-save');
    await app.letThrough(release);
    await app.pressAll([`attendance-${PLAYER.laia}-absent`, 'attendance-save']);
    expect(app.sent('POST', /attendance$/)).toEqual([
      { entries: expect.arrayContaining([{ player_id: PLAYER.pau, attended: true }]) },
    ]);
  });
});

test('a mark taken back while the list is being saved goes out before the result', async () => {
  const app = await startApp('/admin/league/partit/1', { as: 'admin' });
  const present = { match_id: 1, attended: true };
  const player_id = app.db.matchAttendance.first(present)?.player_id;
  const release = app.hold('POST', /attendance$/);
  await app.pressAll([`attendance-${player_id}-absent`, 'attendance-save']);
  await app.pressAll([`attendance-${player_id}-present`, 'result-save']);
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
  const answer = app.hold('PATCH', /./);
  const reload = app.hold('GET', row.source);
  await app.press(row.save);
  await dismiss(app);
  await app.press(row.edit);
  await app.seesNo(row.field);
  await app.letThrough(answer);
  await app.seesNo(row.field);
  await app.letThrough(reload);
  expect(await app.sees(row.field)).toHaveDisplayValue('2');
});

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
    reach: (app) => app.press('market-transfer-row-1'),
    list: /transfers/,
    decide: ['market-detail-approve', OK, 'market-transfer-row-1'],
    locked: ['market-detail-approve', 'market-detail-reject'],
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
  app.hold('GET', row.list);
  await app.pressAll(row.decide);
  for (const target of row.locked) {
    const found = await app.sees(target);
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
  const card = `nomination-${app.db.candidacies.first({ player_id: PLAYER.pau })?.id}`;

  const release = app.hold('GET', '/league/actives');
  await app.pressAll([`${card}-accept`, 'President', OK]);
  expect(await app.sees(`${card}-reject`)).toBeDisabled();
  await app.letThrough(release);
  expect(await app.sees(`${card}-accept`)).toBeEnabled();
});

test('a decision whose reload fails holds its own request only, also on the next visit', async () => {
  const app = await startApp('/admin/league', { as: 'admin' });
  await app.go('/admin/league/canvis-modalitat');
  const reconnect = app.drop('GET', '/admin/league/mode-change');
  await app.press(`${REQUEST}-accept`);
  await app.wait(ALL_RETRIES);
  await app.goBack();
  await app.go('/admin/league/canvis-modalitat');
  expect(await app.sees(`${REQUEST}-reject`)).toBeDisabled();
  expect(await app.sees(`mode-change-${MODE_CHANGE.doesNotFit}-accept`)).toBeEnabled();

  reconnect();
  await app.wait(ALL_RETRIES);
  expect(app.texts(REQUEST)).toContain('Acceptada');
});

test('a double tap unmarks one person, though the next has slid under the finger', async () => {
  const app = await startApp(WINDOW, { as: 'admin' });
  const tapFirst = () => app.press(/^market-active-unmark-/);
  await tapFirst();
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
  const release = app.hold('POST', /table-officials$/);
  await app.press('table-official-save');
  await dismiss(app);
  await app.pressAll(['table-official-add', 'table-official-save']);
  if (other) await choose(app, 'table-official-user', other);
  await app.letThrough(release);
  await app.pressAll([OK, 'table-official-save']);
  expect(app.sent('POST', /table-officials$/)).toEqual([{ user_id: USER.coach }, ...sentNext]);
});

test('a load that was asked for before a recalculation does not bring the old table back', async () => {
  const app = await startApp('/admin/league/classificacio', { as: 'admin' });
  const slowLoad = Promise.withResolvers<void>();
  const lift = app.intercept('GET', '/admin/league/standings', async (_, demoAnswer) => {
    const old = await demoAnswer();
    return slowLoad.promise.then(() => old);
  });
  await choose(app, 'league-standings-category', CATEGORY.alevi);
  lift();
  app.db.leagueTeams.update(TEAM.pau, { name: 'Falcons A' });
  await app.press('league-standings-recalculate');
  await app.letThrough(slowLoad.resolve);
  await app.sees('Falcons A');
});
