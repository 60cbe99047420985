/*
 * Runs the admin team screen inside a started app and checks both what it shows and which requests
 * it sends. Most tests arrive through the league list, so that going back returns to a list
 * already loaded and can show whether it was refreshed. Answers can be replaced, failed or held
 * for each test, which makes it possible to look at the screen while a request is still open.
 */
import { choose } from '@test/choose';
import { startApp, type App } from '@test/startApp';

import { PLAYER, TEAM, USER } from '../../../../demo-server/ids';
import { readSquadLimits } from './rosterRules';

/**
 * One value is a text and the other a number, so both forms pass through the reading of the
 * limits.
 */
const LIMITS = [
  { param_key: 'team_min_squad', value: '3' },
  { param_key: 'team_max_squad', value: 5 },
];

async function openTeam(teamId: number) {
  const app = await startApp('/admin/league', {
    as: 'admin',
    // The limits are set before the start, so the counts below are measured against 3 and 5
    // whatever the demo data holds.
    prepare: ({ answer }) => answer('GET', '/admin/config-parameters', { data: LIMITS }),
  });
  await app.press(`league-team-row-${teamId}`);
  return app;
}

/**
 * The sheet must already be open. It stays open after a refusal, so this can be called again for
 * another player.
 */
async function assign(app: App, playerId: number) {
  await choose(app, 'league-assign-player', playerId);
  await app.press('Desar');
}

test.each([
  [' 11 ', 11],
  [18, 18],
  ['', 0],
  [null, 0],
  ['molts', null],
])('a minimum squad of %j reads as %j, and a missing maximum as none', (value, min) => {
  // Only the minimum is supplied, so each case also checks that an absent maximum reads as null.
  expect(readSquadLimits([{ param_key: 'team_min_squad', value }])).toEqual({ min, max: null });
});

test.each(['0', 'abc'])('the id %s requests no team', async (id) => {
  const app = await startApp(`/admin/league/${id}`, { as: 'admin' });
  await app.sees('Sense dades');
  // The text alone would also appear after a failed request, so the empty list of requests is what
  // proves that none was sent.
  expect(app.requests('GET', /^\/admin\/teams/)).toEqual([]);
});

test('a team that failed to load stays without data while the load is tried again', async () => {
  const path = `/admin/teams/${TEAM.pau}`;
  const app = await startApp(`/admin/league/${TEAM.pau}`, {
    as: 'admin',
    prepare: ({ fail }) => fail('GET', path, 500),
  });
  await app.wait(8000);
  // The count so far serves as the baseline, so the test does not depend on how many attempts fit
  // into the first wait.
  const asked = app.requests('GET', path).length;
  // From here the next attempt stays unanswered, which keeps the load in progress while the screen
  // is checked.
  app.hold('GET', path);
  await app.wait(8000);
  // Exactly one more request shows that a new attempt is really open when the text is looked for.
  expect(app.requests('GET', path)).toHaveLength(asked + 1);
  await app.sees('Sense dades');
});

test('released players that failed to load do not leave the squad at none', async () => {
  const app = await openTeam(TEAM.pau);
  // Set after the team has opened, so the first load of the squad succeeds and only the one
  // started by the switch fails. The count must then vanish and not read as zero.
  app.fail('GET', /assignments$/, 403);
  await app.press('Veure també els alliberats');
  await app.seesNo('league-squad-count');
});

test('a second player is released while the first release is still under way', async () => {
  const app = await openTeam(TEAM.pau);
  // Neither release is answered until both have been confirmed, so the second must not wait for
  // the first.
  const answer = app.hold('POST', /release$/);
  for (const assignmentId of [1, 2]) {
    await app.press(`league-squad-release-${assignmentId}`);
    await app.press('Alliberar');
  }
  answer();
  // Three live players less two releases leave one.
  await app.sees('1 de 3–5');
});

test('a refused edit changes nothing, and the sheet opens again on the team as it is', async () => {
  const app = await openTeam(TEAM.pau);
  await app.press('league-team-edit');
  await choose(app, 'league-team-club', 2);
  await app.press('Desar');
  await app.sees('league-team-save-error');
  await app.press('league-team-sheet-close');

  // Opening again must start from the saved team. If the refused club were still in the form, the
  // second save would send it along with the new name.
  await app.press('league-team-edit');
  await app.seesNo('league-team-save-error');
  await app.type('league-team-name', 'Falcons A');
  await app.press('Desar');
  await app.sees('Equip desat.');
  // The old club next to the new name shows that the refused choice was dropped.
  expect(app.texts('league-team-detail')).toEqual(
    expect.arrayContaining(['Falcons del Turó', 'Falcons A']),
  );
});

test('former staff come last, an office is held once, and a leaver stays as history', async () => {
  const app = await openTeam(TEAM.pau);
  expect(app.all(/^league-staff-row-/).at(-1)).toHaveTextContent(
    /^Eloi.*Va plegar el 12\/10\/2026$/,
  );

  await app.press('league-staff-add');
  await choose(app, 'league-staff-user', USER.coach);
  // A new search after the choice must not undo it; the payload checked further down still carries
  // the coach.
  await app.type('league-staff-search', 'Clara');
  await app.wait(300);
  await app.press('Desar');
  await app.sees('Aquesta persona ja té aquest càrrec en aquest equip.');
  // The first attempt used the role of the blank form, which this person already holds, so another
  // role lets the same sheet be saved.
  await app.press('segmented-directiu');
  await app.press('Desar');
  await app.seesNo('league-staff-sheet');
  // The refused attempt was a POST as well, so only the last one is compared.
  expect(app.sent('POST', /staff$/).at(-1)).toEqual({
    user_id: USER.coach,
    league_role: 'directiu',
  });
  expect(app.requests('GET', '/admin/users').at(-1)?.query).toEqual({
    search: 'Clara',
    limit: '50',
    offset: '0',
    include_coaches: '1',
  });

  await app.press('league-staff-remove-2');
  await app.press('Donar de baixa');
  await app.sees('President · Va plegar el 18/11/2026');
  // The line is still listed with its leaving date, but without the link to remove it.
  await app.seesNo('league-staff-remove-2');
});

test("assigning explains each refusal, and then updates the team's mode and its row in the list", async () => {
  const app = await openTeam(TEAM.female);
  expect(await app.sees('league-team-mode')).toHaveTextContent('Encara sense plantilla');

  await app.press('league-squad-add');
  // Three attempts in one sheet: the first player may not join this team, the second already has a
  // team, and the third is accepted.
  await assign(app, PLAYER.nil);
  await app.sees('Aquest jugador no pot entrar en aquest equip: és un equip femení.');
  await assign(app, PLAYER.ona);
  await app.sees(/^Aquest jugador ja té equip\..* Ara juga amb Linxs dels Pins\.$/);
  await assign(app, PLAYER.laia);
  await app.sees('Jugador assignat.');
  // The mode changes without leaving the screen, which shows that an assignment also refreshes the
  // team itself and not only its squad.
  expect(await app.sees('league-team-mode')).toHaveTextContent('Per jugador');

  // The list was loaded before the assignment, so its row can show one player only if it was
  // refreshed too.
  await app.goBack();
  expect(await app.sees(`league-team-row-${TEAM.female}`)).toHaveTextContent(
    /1 jugadors: per sota/,
  );
});

test('a release takes the squad below its minimum, and the released are listed without counting', async () => {
  const app = await openTeam(TEAM.pau);
  // Three players meet a minimum of three, so there is no warning yet; one release leaves two and
  // brings it up.
  await app.sees('3 de 3–5');
  await app.seesNo('league-squad-below-min');

  await app.press('league-squad-release-1');
  await app.press('Alliberar');
  await app.sees('Per sota del mínim de 3 jugadors.');
  await app.seesNo('league-squad-row-1');

  await app.press('Veure també els alliberats');
  // Index 2 is the third row: two live players come first and the released one last.
  expect(app.all(/^league-squad-row-/)[2]).toHaveTextContent(
    /^Pau.*Draft · Per carrera · Va plegar el 18\/11\/2026$/,
  );
  // Three rows are listed now, but the released player is not counted.
  await app.sees('2 de 3–5');

  await app.goBack();
  expect(await app.sees(`league-team-row-${TEAM.pau}`)).toHaveTextContent(/2 jugadors: per sota/);
});
