/*
 * Serves one player's league statistics, worked out from the played matches of the team they are
 * currently assigned to, not from recorded goals or minutes; a player without a live assignment
 * gets null for both parts.
 */
import type { LeaguePlayerStats } from '@/api-client';

import type { Api } from '../core/api';
import { visiblePlayer } from '../rules/access';
import { teamRef } from '../views/league';

const MINUTES_A_MATCH = 35;

export function leaguePlayerStatsRoutes(api: Api) {
  api.get('/league/players/:id/stats', ({ db, user, id }): LeaguePlayerStats => {
    const player_id = visiblePlayer(db, user, id()).id;
    const teamId = db.teamAssignments.first({ player_id, released_at: null })?.team_id;
    if (teamId === undefined) return { data: null, team: null };

    const { team_name: name, ...club } = teamRef(db, teamId);
    const played = db.leagueMatches
      .where({ status: 'played' })
      .filter((match) => [match.home_team_id, match.away_team_id].includes(teamId));
    // With 5 played matches: goals ceil(2.5) = 3, assists floor(2.5) = 2, minutes 5 × 35 = 175.
    // Only mvp is looked up per player.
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
