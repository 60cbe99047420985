/*
 * Covers the grouping and score rules directly, and the public league page through the started
 * app, where recorded requests show what was asked of the server. Failures set in `prepare` are
 * there for the first load, while those set later affect a reload.
 */
import { startApp } from '@test/startApp';

import { CATEGORY, SEASON } from '../../../../demo-server/ids';
import { groupByRound, scoreLabel } from './matchRules';

const STANDINGS = '/public/league/standings';
const MATCHES = '/public/league/matches';

test('a round that comes back opens a new group', () => {
  const groups = groupByRound([1, 1, 2, 1].map((round) => ({ round })));
  expect(groups.map(({ round, matches }) => `${round}×${matches.length}`)).toEqual([
    '1×2',
    '2×1',
    '1×1',
  ]);
});

test('a score needs both sides, and nil is one', () => {
  expect(scoreLabel({ home_score: 0, away_score: 0 })).toBe('0 - 0');
  expect(scoreLabel({ home_score: 2, away_score: null })).toBe('—');
});

test('a visitor browses seasons and tabs, and only a past season is named to the server', async () => {
  const app = await startApp('/competicio');
  const asked = (path: string) => app.requests('GET', path).map(({ query }) => query);
  await app.sees('Classificació i calendari · Temporada 2026-2027.');
  await app.sees('public-standings-table');
  // No matches are asked for until the calendar tab mounts.
  expect(asked(MATCHES)).toEqual([]);

  await app.press('Jornades');
  await app.sees('Data per confirmar');
  await app.press('public-league-season');
  await app.press(`public-league-season-option-${SEASON.previous}`);
  await app.sees('Classificació i calendari · Temporada 2025-2026.');

  // The current season goes without a `season_id`. Choosing the past one drops any chosen
  // category, so that season's first category is asked for. Standings stay at one request because
  // the calendar is the open tab when the season changes.
  const current = { category_id: String(CATEGORY.benjami) };
  const past = { category_id: String(CATEGORY.alevi), season_id: String(SEASON.previous) };
  expect(asked(STANDINGS)).toEqual([current]);
  expect(asked(MATCHES)).toEqual([current, past]);

  await app.press('public-league-register');
  await app.isAt('/register');
});

// With no seasons loaded there is none to name in the filter, yet the categories still load and
// the calendar works. The season picker needs more than one season, so it stays away.
test('failed seasons and standings leave the rest usable, and a family is not asked to sign up', async () => {
  const app = await startApp('/competicio', {
    as: 'family',
    prepare: ({ fail }) => {
      fail('GET', '/public/league/seasons', 404);
      fail('GET', STANDINGS, 403);
    },
  });
  await app.sees('public-league-error');
  await app.seesNo('public-league-season');
  await app.seesNo('public-league-register');

  await app.press('Jornades');
  await app.sees('Jornada 1');
});

test('what is on screen outlives a reload that fails', async () => {
  const app = await startApp('/competicio');
  await app.sees('public-standings-table');
  // Set after the first load, so the failed reload finds data to keep.
  app.fail('GET', /^\/public\/league/, 403);
  await app.pullToRefresh();
  await app.seesNo('public-league-error');
  await app.sees('public-standings-table');
});

test('a season without categories says that nothing is scheduled', async () => {
  const app = await startApp('/competicio', {
    prepare: ({ answer }) => answer('GET', '/public/league/categories', {}),
  });
  await app.sees('public-league-no-competition');
  await app.sees('Classificació i calendari de la competició.');
});
