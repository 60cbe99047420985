/*
 * Makes the matches of a competition: a round robin for the regular phase, then brackets seeded
 * from the standings. generateRounds may run again, since it replaces the matches still scheduled
 * and works around the others. generateBrackets needs the regular phase finished and is meant to
 * be called more than once: the first call adds the semi-finals, and a later one adds the finals
 * when the results are in.
 */
import type { BracketReadiness, Competition, MatchPhase } from '@/api-client';

import { addDays, timestampOf } from '../core/clock';
import { Refusal } from '../core/errors';
import type { LeagueMatchRow } from '../data/league';
import type { Db } from '../db';
import { standingsView } from '../views/league';

type Pairing = Pick<LeagueMatchRow, 'home_team_id' | 'away_team_id'>;
type Fixture = Pairing & Competition & Pick<LeagueMatchRow, 'round' | 'phase' | 'match_date'>;

/**
 * Places 1 to 4 of the standings fill the final four, and places 5 to 8 the consolation bracket.
 */
const BRACKET_SIZE = 4;

export function scheduleMatch(db: Db, fixture: Fixture): LeagueMatchRow {
  const noResult = { home_score: null, away_score: null, mvp_player_id: null };
  return db.leagueMatches.insert({ ...fixture, ...noResult, status: 'scheduled' });
}

/** A team whose opponent is missing sits the round out. */
function pairing(home: number | undefined, away: number | undefined): Pairing[] {
  // The empty list disappears in the callers' flatMap or spread, so no half-filled match is made.
  return home && away ? [{ home_team_id: home, away_team_id: away }] : [];
}

/** Everyone meets everyone: the first team stays put while the others turn around it. */
function roundRobin(teamIds: number[]): Pairing[][] {
  // An odd count gets an undefined seat, and whoever faces it rests. Teams 1 to 4 give 1-4 and
  // 2-3, then 1-2 and 3-4, then 1-3 and 4-2: the ends of the circle meet, working inwards.
  const [fixed, ...turning] = teamIds.length % 2 === 0 ? teamIds : [...teamIds, undefined];
  return turning.map((_, round) => {
    const circle = [fixed, ...turning.slice(round), ...turning.slice(0, round)];
    return circle
      .slice(0, circle.length / 2)
      .flatMap((team, seat) => pairing(team, circle.at(-1 - seat)));
  });
}

/** Rebuilds the regular matches without a result; a pairing that had a date keeps it. Gives the count. */
export function generateRounds(
  db: Db,
  competition: Competition,
  legs: number,
  firstDay: string | null,
): number {
  const teamIds = db.leagueTeams.where(competition).map(({ id }) => id);
  if (teamIds.length < 2)
    throw new Refusal(422, 'Calen com a mínim dos equips per fer un calendari.');

  const firstLeg = roundRobin(teamIds);
  const returnLeg = firstLeg.map((round) =>
    round.flatMap((match) => pairing(match.away_team_id, match.home_team_id)),
  );
  const regular = { ...competition, phase: 'regular' } as const;
  // Held in a variable because the old dates are read from these rows after their removal.
  const dropped = db.leagueMatches.where({ ...regular, status: 'scheduled' });
  for (const { id } of dropped) db.leagueMatches.remove(id);

  // With one leg, a pairing is the same match whichever team is at home. With two, the reverse is
  // the other leg, so home and away must agree.
  const meets = (a: Pairing, b: Pairing) =>
    (a.home_team_id === b.home_team_id && a.away_team_id === b.away_team_id) ||
    (legs === 1 && a.home_team_id === b.away_team_id && a.away_team_id === b.home_team_id);
  // Read after the removal, so it holds just the regular matches that are no longer scheduled.
  const kept = db.leagueMatches.where(regular);

  return (legs === 1 ? firstLeg : [...firstLeg, ...returnLeg]).flatMap((round, week) =>
    round
      .filter((teams) => !kept.some((match) => meets(match, teams)))
      .map((teams, slot) => {
        // The third round falls 14 days after firstDay, its first new match at 10:00 and the next
        // at 11:00. Kept matches are filtered out earlier and take no slot.
        const planned = firstDay && timestampOf(addDays(firstDay, week * 7), `${10 + slot}:00`);
        // An earlier date wins even over a new firstDay; a match that had none takes the planned
        // one.
        const match_date = dropped.find((match) => meets(match, teams))?.match_date ?? planned;
        return scheduleMatch(db, { ...regular, ...teams, round: week + 1, match_date });
      }),
  ).length;
}

export function bracketReadiness(db: Db, competition: Competition): BracketReadiness {
  const teams = db.leagueTeams.where(competition).length;
  const pending_regular = db.leagueMatches.where({
    ...competition,
    phase: 'regular',
    status: 'scheduled',
  }).length;
  if (teams < BRACKET_SIZE)
    return { ready: false, reason: 'not_enough_teams', teams, pending_regular };
  const ready = pending_regular === 0;
  return { ready, reason: ready ? null : 'pending_regular', teams, pending_regular };
}

/** The winner, then the loser. Empty for a draw or a match still to be played. */
function outcome(match: LeagueMatchRow): number[] {
  // Missing scores count as 0, so an unplayed match looks like a draw and gives no winner.
  const lead = (match.home_score ?? 0) - (match.away_score ?? 0);
  if (lead === 0) return [];
  return lead > 0
    ? [match.home_team_id, match.away_team_id]
    : [match.away_team_id, match.home_team_id];
}

/** Semi-finals in round 1; the final and the third-place match in round 2, once both have a winner. */
function buildBracket(
  db: Db,
  bracket: Competition & { phase: MatchPhase },
  seeds: number[],
): string[] {
  function addRound(round: number, pairings: Pairing[]) {
    // Makes repeated calls harmless: a round that exists is not added again.
    if (db.leagueMatches.has({ ...bracket, round })) return;
    for (const teams of pairings)
      scheduleMatch(db, { ...bracket, ...teams, round, match_date: null });
  }

  addRound(1, [...pairing(seeds[0], seeds[3]), ...pairing(seeds[1], seeds[2])]);
  const [first = [], second = []] = db.leagueMatches.where({ ...bracket, round: 1 }).map(outcome);
  // Index 0 pairs the winners and index 1 the losers. If either semi-final has no winner, both
  // pairings are empty, round 2 stays absent and a later call can still add it.
  const finals = [...pairing(first[0], second[0]), ...pairing(first[1], second[1])];
  addRound(2, finals);
  return finals.length === 0 ? [`${bracket.phase}_finals_pending`] : [];
}

export function generateBrackets(db: Db, competition: Competition) {
  const seeds = standingsView(db, competition).map(({ team_id }) => team_id);
  if (!bracketReadiness(db, competition).ready || seeds.length === 0) {
    throw new Refusal(422, 'La fase regular encara no ha acabat.');
  }
  // buildBracket returns notes, not matches, so the number created comes from the difference in
  // the table's size.
  const before = db.leagueMatches.all().length;
  const notes = [
    ...buildBracket(db, { ...competition, phase: 'final_four' }, seeds),
    ...(seeds.length < 2 * BRACKET_SIZE
      ? ['consolation_needs_eight_teams']
      : buildBracket(db, { ...competition, phase: 'consolation' }, seeds.slice(BRACKET_SIZE))),
  ];
  return { created: db.leagueMatches.all().length - before, notes };
}
