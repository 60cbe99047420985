/*
 * Checks the pure calendar rules without starting the app: grouping and numbering of rounds, the
 * way from form to request body and back, and the texts built from server answers. The date cases
 * depend on the time zone of the process, so their expected offsets are chosen when the tests
 * start.
 */
import type { LeagueMatch, MatchPhase } from '@/api-client';
import { t } from '@/i18n';

import {
  bracketResultText,
  groupMatches,
  groupTitle,
  nextRound,
  readGeneratedCount,
} from './calendarRules';
import { matchFormToIso, matchFormToPayload, matchItemToForm, type MatchForm } from './matchForm';

/**
 * Builds the smallest match the rules accept. The teams are always 1 and 2, which the form tests
 * below rely on.
 */
function match(id: number, phase: MatchPhase, round: number): LeagueMatch {
  return { id, phase, round, status: 'scheduled', home_team_id: 1, away_team_id: 2 };
}

test('matches are grouped by phase and round, and only regular rounds count towards the next', () => {
  const groups = groupMatches([
    match(1, 'regular', 10),
    match(2, 'final_four', 12),
    match(3, 'regular', 2),
    match(4, 'trial', 1),
    match(5, 'consolation', 1),
    match(6, 'regular', 10),
  ]);
  // Round 2 comes before round 10, so rounds are compared as numbers. Matches 1 and 6 share a
  // group although others stand between them, and the trial phase, which has no rank of its own,
  // goes last.
  expect(groups.map((group) => [groupTitle(group), group.matches.map(({ id }) => id)])).toEqual([
    ['Jornada 2', [3]],
    ['Jornada 10', [1, 6]],
    ['Final Four · Jornada 12', [2]],
    ['Consolació · Jornada 1', [5]],
    ['Jornada de proves · Jornada 1', [4]],
  ]);
  expect(nextRound(groups)).toBe(11);
  // Dropping the first two groups removes all the regular rounds; the final four's round 12 is
  // ignored and numbering starts at 1.
  expect(nextRound(groups.slice(2))).toBe(1);
});

/** The suite runs in Madrid and again in Los Angeles. */
const IS_WEST = new Date().getTimezoneOffset() > 0;
/**
 * getTimezoneOffset is positive west of Greenwich, so its sign is enough to tell the two zones
 * apart.
 */
const [WINTER, SUMMER] = IS_WEST ? ['-08:00', '-07:00'] : ['+01:00', '+02:00'];

// On 29 March 2026 the clocks change in Madrid during the night, so midnight is still +01:00 while
// 10:00 is already +02:00. The rows that expect null cover days that do not exist, an hour past
// 23, a one-digit minute and an empty day.
test.each([
  [' 2026-02-14', '9:30 ', `2026-02-14T09:30:00${WINTER}`],
  ['2026-07-04', '18:00', `2026-07-04T18:00:00${SUMMER}`],
  ['2026-03-29', '10:00', `2026-03-29T10:00:00${SUMMER}`],
  ['2026-04-31', '10:00', null],
  ['2026-13-01', '10:00', null],
  ['2026-03-14', '24:00', null],
  ['2026-03-14', '9:5', null],
  ['', '10:00', null],
])('the day "%s" at "%s" is sent as %s', (date, time, iso) => {
  expect(matchFormToIso(date, time)).toBe(iso);
});

describe('the form of a summer match', () => {
  // 22:30 UTC falls on the next day in Madrid, at 00:30, and on the same day in Los Angeles, at
  // 15:30. Day and time must therefore both be taken in local time.
  const form = matchItemToForm({
    ...match(1, 'final_four', 2),
    match_date: '2026-07-04T22:30:00Z',
  });

  test('gives back the same moment, in local time', () => {
    expect(matchFormToPayload(form)).toEqual({
      round: 2,
      home_team_id: 1,
      away_team_id: 2,
      match_date: IS_WEST ? '2026-07-04T15:30:00-07:00' : '2026-07-05T00:30:00+02:00',
      phase: 'final_four',
    });
  });

  // Each row spoils one field of a form that is otherwise valid. The away team '1' fails because
  // it equals the home team.
  test.each<Partial<MatchForm>>([
    { round: '' },
    { round: '0' },
    { home_team_id: '' },
    { away_team_id: '1' },
    { time: '' },
  ])('cannot be sent with %j', (changes) => {
    expect(matchFormToPayload({ ...form, ...changes })).toBeNull();
  });
});

// Zero is a real count and wins over meta; null is not, and lets meta answer.
test.each([
  [{ data: { created: 0 }, meta: { created: 5 } }, 0],
  [{ data: { created: null }, meta: { created: 5 } }, 5],
  [{}, null],
])('the generation answer %j counts %s', (body, count) => {
  expect(readGeneratedCount(body)).toBe(count);
});

test('two pending finals are mentioned once', () => {
  const notes = ['final_four_finals_pending', 'consolation_finals_pending'];
  expect(bracketResultText({ notes }).split('\n\n')).toEqual([
    "S'han creat 0 partits d'eliminatòria.",
    t('league.rounds.bracketsFinalsPending'),
  ]);
});
