/*
 * Checks which team `chooseTeam` shows and which it offers, for lists that mix staff teams,
 * siblings' teams and past ones, and then how a team is labelled.
 */
import type { MemberLeagueTeam } from '@/api-client';

import { chooseTeam, teamLabel, type Picks } from './teamChoice';

/**
 * A team made without `is_live` counts as live, since only an explicit false makes it a past one.
 */
function team(id: number, fields: Partial<MemberLeagueTeam> = {}): MemberLeagueTeam {
  return { id, season_id: 2, category_id: 3, ...fields };
}

const STAFF = team(1, { player_id: null });
const SIBLING = team(2, { player_id: 8 });
const LEFT = team(3, { player_id: 7, is_live: false });
const CHILD = team(4, { player_id: 7 });
const PAST = team(5, { player_id: 7, is_live: false, season_id: 1 });
const ALL = [STAFF, SIBLING, LEFT, CHILD, PAST];

// The last two columns are the ID of the shown team and the offered IDs in order. For ALL and
// child 7, the sibling's team 2 is dropped, season 2 keeps 1, 3 and 4, and live teams go first:
// [1, 4, 3].
test.each<[string, MemberLeagueTeam[], number | null, Picks, number | undefined, number[]]>([
  ["the child's live team before any other", ALL, 7, {}, 4, [1, 4, 3]],
  ['a staff team for a child without one', ALL, 9, {}, 1, [1]],
  ['the first live team when no child is selected', [LEFT, SIBLING, STAFF], null, {}, 2, [2, 1, 3]],
  ['the picked team', ALL, 7, { teamId: 1 }, 1, [1, 4, 3]],
  ['no past team unasked', [PAST, SIBLING], 7, {}, undefined, []],
  ['the picked season over a team of another', ALL, 7, { seasonId: 1, teamId: 4 }, 5, [5]],
  ['once a team that comes twice', [team(4), CHILD], 7, {}, 4, [4]],
])('shows %s', (_, teams, childId, picks, current, offered) => {
  const choice = chooseTeam(teams, childId, picks);
  expect(choice.team?.id).toBe(current);
  expect(choice.seasonTeams.map(({ id }) => id)).toEqual(offered);
});

test.each([
  [{ name: 'Els Llops', club_name: 'Tramuntana' }, 'Els Llops'],
  [{ club_name: 'Tramuntana', category_name: 'Aleví' }, 'Tramuntana · Aleví'],
  [{ name: 'Les Daines', is_female: true }, 'Les Daines · Equip femení'],
])('labels %j as %s', (fields, label) => {
  expect(teamLabel(team(1, fields))).toBe(label);
});
