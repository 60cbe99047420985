/*
 * Builds the match calendar and the standings of a competition. teamRef supplies the names,
 * colours and badge that matchView copies to both sides of a match and standingsView to each line
 * of the table. The competition object itself serves as the row filter. Standings are worked out
 * from the played matches on each call by figuresOf, so a corrected score shows at the next
 * request.
 */
import type { Competition, LeagueMatch, StandingsRow } from '@/api-client';

import { sortBy } from '../core/lists';
import type { LeagueMatchRow } from '../data/league';
import type { Db } from '../db';

/** A team as other records name it. */
export function teamRef(db: Db, teamId: number) {
  // A team without a name of its own goes by its club's name.
  const team = db.leagueTeams.get(teamId);
  const club = db.clubs.get(team.club_id);
  return {
    team_id: team.id,
    team_name: team.name ?? club.name,
    club_name: club.name,
    club_colors: club.colors,
    club_badge_path: club.badgePath,
  };
}

export function matchView(db: Db, match: LeagueMatchRow): LeagueMatch {
  const home = teamRef(db, match.home_team_id);
  const away = teamRef(db, match.away_team_id);
  return {
    ...match,
    home_team_name: home.team_name,
    home_club_name: home.club_name,
    home_club_colors: home.club_colors,
    home_club_badge_path: home.club_badge_path,
    away_team_name: away.team_name,
    away_club_name: away.club_name,
    away_club_colors: away.club_colors,
    away_club_badge_path: away.club_badge_path,
  };
}

export function calendarView(db: Db, competition: Competition): LeagueMatch[] {
  const matches = sortBy(db.leagueMatches.where(competition), (match) => match.round);
  return matches.map((match) => matchView(db, match));
}

function figuresOf(teamId: number, played: LeagueMatchRow[]) {
  // Each match is seen from the team's side: a 1-3 result away from home becomes 3 scored and 1
  // conceded. A match between two other teams gives an empty array, which flatMap drops.
  const results = played.flatMap((match) => {
    const [home, away] = [match.home_score ?? 0, match.away_score ?? 0];
    if (match.home_team_id === teamId) return { scored: home, conceded: away };
    return match.away_team_id === teamId ? { scored: away, conceded: home } : [];
  });
  const won = results.filter(({ scored, conceded }) => scored > conceded).length;
  const drawn = results.filter(({ scored, conceded }) => scored === conceded).length;
  const goals_for = results.reduce((sum, { scored }) => sum + scored, 0);
  const goals_against = results.reduce((sum, { conceded }) => sum + conceded, 0);
  // What is neither won nor drawn is lost: 5 played, 3 won and 1 drawn leave 1 lost and give 10
  // points.
  return {
    played: results.length,
    won,
    drawn,
    lost: results.length - won - drawn,
    goals_for,
    goals_against,
    goal_difference: goals_for - goals_against,
    points: won * 3 + drawn,
  };
}

/** Empty until a match of the regular phase has been played. */
export function standingsView(db: Db, competition: Competition): StandingsRow[] {
  const played = db.leagueMatches.where({ ...competition, phase: 'regular', status: 'played' });
  if (played.length === 0) return [];
  // Teams that have not played are listed too, with zeros. Teams level on points and goal
  // difference keep their stored order, and still get different positions, since the position is
  // only the place in the sorted list.
  return db.leagueTeams
    .where(competition)
    .map((team) => ({ ...teamRef(db, team.id), ...figuresOf(team.id, played) }))
    .sort((a, b) => b.points - a.points || b.goal_difference - a.goal_difference)
    .map((row, index) => ({ ...row, position: index + 1 }));
}
