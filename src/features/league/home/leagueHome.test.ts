/*
 * Drives the league screen in a started app and checks which team, season or category it settles
 * on. The tests start as some role, at times with changed data or a failing request set up in
 * `prepare`. Presses and child switches then move the screen, and test IDs, row styles and
 * recorded requests show the result.
 */
import { T } from '@/ui';
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';
import { switchChild } from '@test/switchChild';

import { CATEGORY, PLAYER, SEASON, TEAM, USER } from '../../../../demo-server/ids';

/**
 * The tinted background marks the user's own row, so the style of a standings or squad row tells
 * which team or child was chosen.
 */
const MINE = { backgroundColor: T.tealSoft };

test("a family follows its child's team, and browses for the child who has none", async () => {
  const app = await startApp('/league', { as: 'family' });
  await app.sees('league-team-single');
  await app.seesNo('league-season-select');
  expect(app.texts('see-league-group')).toContain('3 de 9');
  expect(await app.sees(`league-standings-row-${TEAM.pau}`)).toHaveStyle(MINE);
  await app.press('Plantilla');
  expect(await app.sees(`league-squad-row-${PLAYER.pau}`)).toHaveStyle(MINE);
  expect(app.requests('GET', /capacity$|categories$/)).toEqual([]);

  await switchChild(app, PLAYER.laia);
  await app.sees('league-empty');
  await app.sees('league-draft-plan');
  await app.sees('league-standings');
  await app.seesNo(/league-my-category|see-league-group|see-proposals/);

  await choose(app, 'league-browse-category', CATEGORY.infantil);
  await app.sees(`league-standings-row-${TEAM.infantil}`);
  // Earlier requests may belong to the view before this choice, so the latest one is taken. Its
  // query must hold the category and nothing else.
  expect(app.requests('GET', '/league/matches').at(-1)?.query).toEqual({
    category_id: String(CATEGORY.infantil),
  });
});

test('a paid child sees their category, and a past team once its season is picked', async () => {
  const app = await startApp('/league', { as: 'singleChildFamily' });
  await app.sees('league-my-category-nom');
  await choose(app, 'league-season-select', SEASON.previous);
  expect(await app.sees(`league-standings-row-${TEAM.nilPast}`)).toHaveStyle(MINE);
  await app.seesNo('league-empty');
});

test('a picked team is forgotten with a change of child', async () => {
  const app = await startApp('/league', {
    as: 'family',
    // The staff row gives the user a second team beside the child's, so there is a chip to press.
    prepare: ({ db }) =>
      db.teamStaff.insert({
        team_id: TEAM.infantil,
        user_id: USER.family,
        league_role: 'directiu',
        left_at: null,
      }),
  });
  await app.press(`league-team-chip-${TEAM.infantil}`);
  expect(await app.sees(`league-standings-row-${TEAM.infantil}`)).toHaveStyle(MINE);

  await switchChild(app, PLAYER.laia);
  // Coming back matters: the child is again the one the pick was made for, so the child's own team
  // wins here only if the pick was dropped on the way out.
  await switchChild(app, PLAYER.pau);
  expect(await app.sees(`league-standings-row-${TEAM.pau}`)).toHaveStyle(MINE);
});

test("the last yes to a move brings the child's new team to the home", async () => {
  const app = await startApp('/league', {
    as: 'family',
    prepare: ({ db }) =>
      db.marketTransfers.update(1, {
        player_id: PLAYER.pau,
        from_team_id: TEAM.pau,
        to_team_id: TEAM.rival,
        votes: { to: true, academy: true },
      }),
  });
  await app.press('see-proposals');
  await app.press('proposal-1-accept');
  await app.press("D'acord");
  await app.goBack();
  // The home had already loaded the old team before the proposal was accepted, so this fails if
  // its data is not fetched again afterwards.
  expect(await app.sees(`league-standings-row-${TEAM.rival}`)).toHaveStyle(MINE);
});

test('the last yes to an arrival brings the player to the squad', async () => {
  const app = await startApp('/league', { as: 'family' });
  await app.press('Plantilla');
  // Absence is checked first, so that the row seen at the end must come from the accepted
  // transfer.
  await app.seesNo('league-squad-row-2');
  await app.press('see-proposals');
  await app.press('proposal-1-accept');
  await app.press("D'acord");
  await app.goBack();
  await app.sees('league-squad-row-2');
});

test('staff without a team browse the competition, with nothing said of a child', async () => {
  const app = await startApp('/league', { as: 'admin' });
  await app.sees(/^Tria la categoria/);
  await app.seesNo('league-empty');
  // With no child selected the group query stays disabled, so nothing may be requested from this
  // path.
  expect(app.requests('GET', '/league/groups/mine')).toEqual([]);
});

test('a failed load of the teams does not say that the child has none', async () => {
  const app = await startApp('/league', {
    as: 'family',
    // A failed load leaves the list of teams empty, just as a child without a team does, so the
    // screen has to tell the two apart by the failure.
    prepare: (backEnd) => backEnd.fail('GET', '/league/my-teams', 404),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo('league-empty');
  await app.sees('league-standings');
});
