/*
 * Checks the teams page through the running app, and the row text directly as a function. The page
 * tests start as an admin, act through test ids or visible labels, and compare the recorded
 * requests with what is on screen.
 */
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { CATEGORY, SEASON, TEAM } from '../../../../demo-server/ids';
import { teamRowMeta } from './teamRules';

// The cases cover the edges of the row text: a staff count of 0 is shown but a missing one is not,
// an empty season leaves no dot, and a short squad without a count reads as 0 players.
test.each([
  [
    { season_name: '2026', staff_count: 0, squad_below_min: false },
    '2026 · Encara sense plantilla · 0 al cos tècnic',
  ],
  [
    {
      is_female: true,
      team_mode: 'temporada',
      staff_count: 2,
      squad_live_count: 5,
      squad_below_min: true,
    },
    'Equip femení · Per temporada · 2 al cos tècnic · ⚠️ 5 jugadors: per sota del mínim',
  ],
  [
    { season_name: '', team_mode: 'manager', squad_below_min: true },
    'Manager · ⚠️ 0 jugadors: per sota del mínim',
  ],
] as const)('the row of %j', (team, meta) => {
  expect(teamRowMeta(team)).toBe(meta);
});

test('only the chosen filters are sent, and they stay on screen while the list loads', async () => {
  const app = await startApp('/admin/league', { as: 'admin' });
  // Held before the first choice, so the filters are changed while list requests are still
  // unanswered.
  const release = app.hold('GET', '/admin/teams');
  await choose(app, 'league-filter-season', SEASON.previous);
  await choose(app, 'league-filter-club', 2);
  await choose(app, 'league-filter-season', '');
  release();

  await app.sees(`league-team-row-${TEAM.rival}`);
  await app.seesNo(`league-team-row-${TEAM.pau}`);
  // One request for the first load and one for each of the three choices. Clearing the season
  // removes season_id instead of sending it empty or as 0, so the last query has the club alone.
  expect(app.requests('GET', '/admin/teams').map(({ query }) => query)).toEqual([
    {},
    { season_id: '1' },
    { season_id: '1', club_id: '2' },
    { club_id: '2' },
  ]);
});

test('a duplicate stays in the sheet to be corrected, and the next opening starts afresh', async () => {
  const app = await startApp('/admin/league', { as: 'admin' });
  await app.press('Nou equip');
  await choose(app, 'league-team-club', 1);
  await choose(app, 'league-team-category', CATEGORY.alevi);
  // The season is still missing, and two of the three ids are not enough to save.
  expect(await app.sees('league-team-save')).toBeDisabled();
  await choose(app, 'league-team-season', SEASON.current);
  // Spaces alone must reach the server as null, as the first expected body shows.
  await app.type('league-team-name', '   ');
  await app.press('Desar');
  await app.sees(/^Ja hi ha un equip d'aquest club.* Tria un altre club\.$/);

  // Only the club and the name change here, so the second body also shows that the refused draft
  // kept its category and season.
  await choose(app, 'league-team-club', 6);
  await app.type('league-team-name', ' Guineus A ');
  await app.press('Desar');
  await app.seesNo('league-team-sheet');
  await app.sees('Guineus A');
  const team = { category_id: CATEGORY.alevi, season_id: SEASON.current, is_female: false };
  expect(app.sent('POST', '/admin/teams')).toEqual([
    { ...team, club_id: 1, name: null },
    { ...team, club_id: 6, name: 'Guineus A' },
  ]);

  await app.press('Nou equip');
  expect(await app.sees('league-team-save')).toBeDisabled();
});

// The last value is the number of rows left: 0 after a deletion that goes through, 1 when the
// server refuses it.
test.each([
  [TEAM.female, 'Equip esborrat.', 0],
  [TEAM.pau, /^Aquest equip té història al darrere/, 1],
])('deleting team %i says %s', async (teamId, message, rowsLeft) => {
  const app = await startApp('/admin/league', { as: 'admin' });
  await app.press(`league-team-row-${teamId}-delete`);
  await app.press('Eliminar');
  await app.sees(message);
  expect(app.all(`league-team-row-${teamId}`)).toHaveLength(rowsLeft);
});
