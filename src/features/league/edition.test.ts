/*
 * Plays one league edition through the screens, from naming an official to sharing out the award,
 * with shortcuts in the demo database where clicking would be tedious. The steps depend on each
 * other: brackets need the calendar's matches played, and the second round of brackets needs the
 * first. Results are rigged so that the final ranking is known beforehand, which lets the test
 * name every pairing by place.
 */
import { choose } from '@test/choose';
import { startApp, type App } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';

import { CATEGORY, PLAYER, SEASON, USER } from '../../../demo-server/ids';
import { assignPlayer } from '../../../demo-server/rules/league';

/**
 * Serves both as the columns of each inserted team and as the filter that finds the edition's
 * matches again, so the two cannot drift apart.
 */
const EDITION = { season_id: SEASON.current, category_id: CATEGORY.prebenjami };

/** One team for each of the eight clubs. Laia plays in the last of them. */
function enterTeams({ db }: App): number[] {
  const teamIds = db.clubs
    .all()
    .map(
      ({ id }) =>
        db.leagueTeams.insert({ ...EDITION, club_id: id, name: null, is_female: false }).id,
    );
  // The highest id belongs to the team inserted last, which is the one rigged to win.
  assignPlayer(db, Math.max(...teamIds), PLAYER.laia, 'draft');
  return teamIds;
}

/** The team that entered later always wins, so the table ends in the reverse order of entry. */
function playPendingMatches({ db }: App) {
  for (const match of db.leagueMatches.where({ ...EDITION, status: 'scheduled' })) {
    // Two different ids never tie. Home 8 against away 5 gives 1-0, and home 5 against away 8
    // gives 0-1.
    const homeWins = match.home_team_id > match.away_team_id;
    db.leagueMatches.update(match.id, {
      status: 'played',
      home_score: Number(homeWins),
      away_score: Number(!homeWins),
    });
  }
}

async function buildBrackets(app: App, outcome: RegExp) {
  await app.press('league-rounds-brackets');
  await app.press('Generar eliminatòries');
  await app.sees(outcome);
  await app.press("D'acord");
}

test('an edition of eight teams, from its calendar to its award', async () => {
  const app = await startApp('/admin/league/taula', { as: 'admin' });
  // Reversed, the ids run from the latest entry to the first, so `ranking[0]` is the future
  // champion and Laia's team.
  const ranking = enterTeams(app).reverse();
  // Writes each match as the final places of its two teams: `ranking[0]` at home to `ranking[3]`
  // gives '1-4'.
  const places = (phase: 'final_four' | 'consolation') =>
    app.db.leagueMatches
      .where({ ...EDITION, phase })
      .map((match) =>
        [match.home_team_id, match.away_team_id].map((id) => ranking.indexOf(id) + 1).join('-'),
      );

  await app.press('table-official-add');
  await choose(app, 'table-official-user', USER.coach);
  await app.press('Desar');
  await app.press("D'acord");

  await app.go('/admin/league/jornades');
  await app.press('league-rounds-generate');
  await app.press('Generar jornades');
  await app.press('Generar jornades');
  await app.sees('28 partits generats.');
  await app.press("D'acord");
  await app.sees(/^Encara queden 28 partits/);

  await switchAccount(app, 'coach', '/taula');
  // The champion has to be the away side here, since the score typed below is 0-4. That makes its
  // goal difference +4 and its rival's -4, the two values looked for in the standings.
  const opener = app.db.leagueMatches.first({ ...EDITION, round: 1, away_team_id: ranking[0] });
  await app.scrollToEnd();
  await app.press(`taula-match-${opener?.id}`);
  await app.type('result-home-score', '0');
  await app.type('result-away-score', '4');
  await app.press(`attendance-${PLAYER.laia}-present`);
  await app.press('result-save');
  await app.press("D'acord");
  await app.isAt('/taula');

  await switchAccount(app, 'admin', '/admin/league/classificacio');
  await choose(app, 'league-standings-category', EDITION.category_id);
  expect(app.texts(`league-standings-row-${ranking[0]}`)[0]).toBe('1');
  expect(app.texts('league-standings-table')).toEqual(expect.arrayContaining(['+4', '-4']));

  // Touches scheduled matches only, so the 0-4 entered by the coach stays as it is.
  playPendingMatches(app);
  await app.go('/admin/league/jornades');
  await buildBrackets(app, /^S'han creat 4 partits.*acabi en empat\)\.$/s);
  playPendingMatches(app);
  await buildBrackets(app, /^S'han creat 4 partits d'eliminatòria\.$/);
  // The lower place wins each time: 1 beats 4 and 2 beats 3, so the second round pairs the winners
  // as 1-2 and the losers as 4-3. The consolation repeats this with places 5 to 8.
  expect(places('final_four')).toEqual(['1-4', '2-3', '1-2', '4-3']);
  expect(places('consolation')).toEqual(['5-8', '6-7', '5-6', '8-7']);

  playPendingMatches(app);
  await app.press('league-rounds-standings-link');
  await choose(app, 'league-standings-category', EDITION.category_id);
  await app.press('league-award-run');
  await app.press('Repartir el premi');
  await app.sees('Premi repartit: 1 persones, 100 TC.');
  await app.sees(/^Ja repartit el 18\/11\/2026: 1 persones, 100 TC/);
  await app.seesNo('league-award-run');
});
