/*
 * Adds names, counts and states to the rows of teams, staff and assignments. Each view spreads its
 * row first, so the derived fields win. Staff lines and assignments count as current while their
 * end date is null, so there is no separate flag to keep in step.
 */
import type { LeagueTeam, LeagueTeamStaff, TeamAssignment } from '@/api-client';

import type { LeagueTeamRow } from '../data/league';
import type { TeamAssignmentRow, TeamStaffRow } from '../data/leagueSquads';
import type { Db } from '../db';
import { currentStaffOf, liveSquadOf, MIN_SQUAD, paidModeOf, teamModeOf } from '../rules/league';
import { fullName } from './names';

export function leagueTeamView(db: Db, team: LeagueTeamRow): LeagueTeam {
  const season = db.seasons.find(team.season_id);
  // The squad is flagged as too small only while its season is active, and a squad of exactly
  // MIN_SQUAD is large enough.
  const squad_live_count = liveSquadOf(db, team.id).length;
  return {
    ...team,
    club_name: db.clubs.find(team.club_id)?.name,
    category_name: db.categories.find(team.category_id)?.name,
    season_name: season?.name,
    team_mode: teamModeOf(db, team.id),
    staff_count: currentStaffOf(db, team.id).length,
    squad_live_count,
    squad_below_min: season?.is_active && squad_live_count < MIN_SQUAD,
  };
}

export function teamStaffView(db: Db, line: TeamStaffRow): LeagueTeamStaff {
  return {
    ...line,
    full_name: fullName(db.users.get(line.user_id)),
    is_active: line.left_at === null,
  };
}

export function assignmentView(db: Db, line: TeamAssignmentRow): TeamAssignment {
  return {
    ...line,
    player_name: fullName(db.players.get(line.player_id)),
    enrollment_mode: paidModeOf(db, line.player_id),
    is_live: line.released_at === null,
  };
}
