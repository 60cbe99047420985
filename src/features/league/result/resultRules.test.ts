/*
 * Table-driven checks of two pure functions: one sorts squad entries into home and away rows, the
 * other tells whether a match holds a result yet. Two small factories build the squads, so a case
 * only states player ids and whether each assignment is still live.
 */
import type { LeagueMatch, TeamAssignment } from '@/api-client';

import { buildResultRows, hasSavedResult } from './resultRules';

const live = (player_id: number): TeamAssignment => ({ id: player_id, player_id, is_live: true });
const released = (player_id: number): TeamAssignment => ({ ...live(player_id), is_live: false });

test.each([
  ['a player who came back, once', [released(1), live(1)], [], [1], [['1'], []]],
  ['no released player that the result omits', [released(1), live(2)], [], [], [['2'], []]],
  [
    'a mentioned released player, last',
    [released(1), live(2)],
    [released(1)],
    [1],
    [['2', '1 left'], []],
  ],
  ['a transferred player under the new team', [released(1)], [live(1)], [1], [[], ['1']]],
  ['a player of both teams under the home one', [live(1)], [live(1), live(2)], [], [['1'], ['2']]],
])('the result lists %s', (_, homeSquad, awaySquad, savedIds, expected) => {
  const { home, away } = buildResultRows(homeSquad, awaySquad, new Set(savedIds));
  // Flattens a row to its id, with a suffix when the assignment is no longer live, so one
  // comparison covers side, order and status.
  const listed = [home, away].map((rows) =>
    rows.map((row) => `${row.player_id}${row.is_live ? '' : ' left'}`),
  );
  expect(listed).toEqual(expected);
});

test.each([
  [{ players: [] }, false],
  [{ away_score: 0 }, true],
  [{ mvp_player_id: 7 }, true],
  [{ players: [{ player_id: 7, goals: 0, assists: 0, minutes: 5 }] }, true],
])('a match with %j has a saved result: %s', (fields, expected) => {
  // Has no score, MVP or player lines, so only the fields of the case can turn the answer to true.
  const match: LeagueMatch = {
    id: 1,
    round: 1,
    phase: 'regular',
    status: 'scheduled',
    home_team_id: 1,
    away_team_id: 2,
  };
  expect(hasSavedResult({ ...match, ...fields })).toBe(expected);
});
