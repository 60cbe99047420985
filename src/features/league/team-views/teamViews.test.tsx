/*
 * Checks the calendar rules as plain functions and then renders the three team views together to
 * see which rows are tinted as the user's own. The match builder supplies a scheduled regular
 * match of round 1 between teams 1 and 2, and each test overrides just the fields it is about.
 */
import type { LeagueMatch } from '@/api-client';
import { T } from '@/ui';
import { renderKit } from '@test/renderKit';

import { Calendar } from './Calendar';
import { matchMeta, scoreLabel, splitMatches, type RoundGroup } from './matchRules';
import { Squad } from './Squad';
import { StandingsTable } from './StandingsTable';

/**
 * The same theme colour that ViewRow uses, so a new shade in the theme does not break the test.
 */
const MINE = { backgroundColor: T.tealSoft };

function match(id: number, fields: Partial<LeagueMatch> = {}): LeagueMatch {
  return {
    id,
    round: 1,
    phase: 'regular',
    status: 'scheduled',
    home_team_id: 1,
    away_team_id: 2,
    ...fields,
  };
}

test('played rounds come latest first, and a cancelled match stays among those to come', () => {
  const { played, upcoming } = splitMatches([
    match(1, { status: 'played' }),
    match(2, { status: 'played' }),
    match(3, { round: 2, status: 'cancelled' }),
    match(4, { round: 2, status: 'played' }),
    match(5, { round: 3 }),
  ]);
  // Keeps the nesting of the groups, so the comparison covers both the order of the rounds and the
  // order of the matches inside each.
  const ids = (groups: RoundGroup[]) => groups.map(({ matches }) => matches.map(({ id }) => id));
  expect(ids(played)).toEqual([[4], [1, 2]]);
  expect(ids(upcoming)).toEqual([[3], [5]]);
});

// The first case has a home score alone and no date, so both must fall back to their texts. The
// second is a goalless draw, which fails if zero is taken for a missing score.
test.each([
  [{ status: 'cancelled', home_score: 2 }, 'vs', 'Data per confirmar · Suspès'],
  [
    {
      match_date: '2024-10-12T10:00:00',
      phase: 'final_four',
      mvp_player_name: 'Pau',
      home_score: 0,
      away_score: 0,
    },
    '0 - 0',
    'Dissabte 12/10/2024 · 10:00 · Final Four · MVP: Pau',
  ],
] as const)('the match %j', (fields, score, meta) => {
  expect(scoreLabel(match(1, fields))).toBe(score);
  expect(matchMeta(match(1, fields))).toBe(meta);
});

test("each view marks the user's own team, matches and child", async () => {
  const figures = {
    position: 1,
    played: 3,
    won: 2,
    drawn: 1,
    lost: 0,
    goals_for: 8,
    goals_against: 2,
    goal_diff: 6,
    points: 7,
  };
  // Team 2 plays away in the first match and is absent from the second, so only the first may be
  // marked.
  const matches = [match(1), match(2, { home_team_id: 3, away_team_id: 4 })];
  const view = await renderKit(
    <>
      <StandingsTable
        rows={[1, 2].map((team_id) => ({ ...figures, team_id }))}
        loading={false}
        myTeamId={2}
      />
      <Calendar calendar={splitMatches(matches)} loading={false} myTeamId={2} />
      <Squad
        rows={[{ player_id: 7, assignment_type: 'loan' }, { player_id: 8 }]}
        loading={false}
        selectedPlayerId={7}
      />
    </>,
  );

  // All three views are on screen at once, and one row in each belongs to the user: team 2, its
  // match and player 7.
  for (const own of ['standings-row-2', 'match-1', 'squad-row-7']) {
    expect(await view.sees(`league-${own}`)).toHaveStyle(MINE);
  }
  for (const other of ['standings-row-1', 'match-2', 'squad-row-8']) {
    expect(await view.sees(`league-${other}`)).not.toHaveStyle(MINE);
  }
  await view.sees('PJ 3 · G 2 · E 1 · P 0 · GF 8 · GC 2 · DG +6');
  await view.sees('Cessió');
  // Both matches are still scheduled, so the section of played matches must leave out its title
  // too.
  await view.seesNo('Jugats');
});
