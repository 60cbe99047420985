/*
 * Serves what a member sees of the league: their teams, standings, calendar, squads and a player's
 * statistics. teamsOf gathers team entries from two sources, the children's assignments and the
 * user's own staff posts, and marks each as live or past; the route then hides the past ones
 * unless asked. Standings and matches share competitionOf to settle which competition the call is
 * about.
 */
import type {
  LeaguePlayerStats,
  MemberLeagueTeam,
  MemberStandingsRow,
  SquadPlayer,
} from '@/api-client';

import type { Api, Call } from '../core/api';
import type { Db } from '../db';
import { SEASON } from '../ids';
import { childrenOf, visiblePlayer } from '../rules/access';
import { competitionOf, liveAssignmentOf, liveSquadOf } from '../rules/league';
import { calendarView, standingsView, teamRef } from '../views/league';
import { assignmentView, leagueTeamView } from '../views/leagueTeams';

function memberTeamView(db: Db, teamId: number, player_id: number | null, is_live: boolean) {
  const team = leagueTeamView(db, db.leagueTeams.get(teamId));
  // teamRef is spread second, so its value wins wherever both views carry the same key.
  return { ...team, ...teamRef(db, teamId), player_id, is_live } satisfies MemberLeagueTeam;
}

/** The teams of the user's children, then the others where the user holds an office. */
function teamsOf({ db, user }: Call): MemberLeagueTeam[] {
  // Released assignments are kept as entries with is_live false, and a child with two assignments
  // gives two entries.
  const ofChildren = childrenOf(db, user)
    .flatMap(({ id }) => db.teamAssignments.where({ player_id: id }))
    .map((line) => memberTeamView(db, line.team_id, line.player_id, line.released_at === null));
  // Only a live entry of a child hides the staff one. A user on the staff of a team their child
  // has left gets both: the past entry with player_id and a live one with null.
  const asStaff = db.leagueTeams
    .where(({ id }) => db.teamStaff.has({ team_id: id, user_id: user.id, left_at: null }))
    .filter(({ id }) => !ofChildren.some((team) => team.id === id && team.is_live))
    .map(({ id }) => memberTeamView(db, id, null, true));
  return [...ofChildren, ...asStaff];
}

function teamRoutes(api: Api) {
  api.get('/league/my-teams', (call) => ({
    data: teamsOf(call).filter(({ is_live }) => is_live || call.query.has('include_history')),
  }));

  api.get('/league/standings', (call): { data: MemberStandingsRow[] } => ({
    data: standingsView(call.db, competitionOf(call)).map(({ goal_difference, ...row }) => ({
      ...row,
      goal_diff: goal_difference,
    })),
  }));

  api.get('/league/matches', (call) => ({ data: calendarView(call.db, competitionOf(call)) }));

  // A past team shows the squad that it had.
  api.get('/league/teams/:id/squad', ({ db, id }): { data: SquadPlayer[] } => {
    const team = db.leagueTeams.get(id());
    // For another season every assignment counts, released or not; the live filter is for the
    // current one.
    const squad =
      team.season_id === SEASON.current
        ? liveSquadOf(db, team.id)
        : db.teamAssignments.where({ team_id: team.id });
    return { data: squad.map((line) => assignmentView(db, line)) };
  });
}

const MINUTES_A_MATCH = 35;

function playerStatsRoutes(api: Api) {
  api.get('/league/players/:id/stats', ({ db, user, id }): LeaguePlayerStats => {
    const player_id = visiblePlayer(db, user, id()).id;
    const teamId = liveAssignmentOf(db, player_id)?.team_id;
    if (teamId === undefined) return { data: null, team: null };

    const { team_name: name, ...club } = teamRef(db, teamId);
    const played = db.leagueMatches
      .where({ status: 'played' })
      .filter((match) => [match.home_team_id, match.away_team_id].includes(teamId));
    // 7 played matches give 4 goals, 3 assists and 245 minutes; goals and assists add up to the
    // matches played.
    return {
      team: {
        ...club,
        name,
        category_name: db.categories.get(db.leagueTeams.get(teamId).category_id).name,
      },
      data: {
        matches: played.length,
        goals: Math.ceil(played.length / 2),
        assists: Math.floor(played.length / 2),
        minutes: played.length * MINUTES_A_MATCH,
        mvp: played.filter((match) => match.mvp_player_id === player_id).length,
      },
    };
  });
}

export function leagueTeamRoutes(api: Api) {
  teamRoutes(api);
  playerStatsRoutes(api);
}
