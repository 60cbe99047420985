/*
 * Seeds the squads, the staff of the teams and one paid award. Squads are made by walking the
 * `leagueTeams` table and looking up each team's draft by id, and the award copies its season and
 * category from a team, so both need that table first. People who have gone keep their row, with
 * the day they left.
 */
import type { AssignmentType, LeagueRole } from '@/api-client';

import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { PLAYER, SEASON, TEAM, USER } from '../ids';

export type TeamAssignmentRow = Row & {
  team_id: number;
  player_id: number;
  assignment_type: AssignmentType;
  assigned_at: string;
  /** Null while the player is in the squad. */
  released_at: string | null;
};

/** The players that each team drafted. */
const DRAFT: Record<number, number[]> = {
  [TEAM.pau]: [PLAYER.pau, 1, 3, PLAYER.inactive],
  [TEAM.rival]: [2, 4, 5],
  3: [6, 11, 12],
  [TEAM.short]: [13, 14],
  [TEAM.coachSecond]: [15, 16, 17],
  6: [18, 19, 20],
  7: [21, 22],
  8: [PLAYER.ona, 23],
  [TEAM.nilPast]: [PLAYER.nil, 2, 24],
  10: [4, 6, 26],
  11: [12, 29],
  12: [14, 31],
  [TEAM.infantil]: [24, 25, 26],
  14: [27, 28],
  15: [29, 30],
  16: [31, 32],
};

/** Last season's squads were released when it ended. Pau's team has let one player go. */
export function seedTeamAssignments({ clock, leagueTeams }: Db): TeamAssignmentRow[] {
  // A team with no entry in `DRAFT` gets an empty squad instead of an error.
  return numbered(
    leagueTeams.all().flatMap((team) =>
      (DRAFT[team.id] ?? []).map((player_id): Omit<TeamAssignmentRow, 'id'> => {
        // Without `as const` the type 'draft' would widen to string and no longer fit
        // `AssignmentType`.
        const line = { team_id: team.id, player_id, assignment_type: 'draft' } as const;
        if (team.season_id !== SEASON.current) {
          return {
            ...line,
            assigned_at: clock.weekday(-58, 5),
            released_at: clock.weekday(-30, 7),
          };
        }
        // The row stays after the release because `lineUp` in matchSheets compares this day with
        // the match date: the player still counts in matches played before it.
        const released_at = player_id === PLAYER.inactive ? clock.weekday(-2, 1) : null;
        return { ...line, assigned_at: clock.weekday(-8, 5), released_at };
      }),
    ),
  );
}

export type TeamStaffRow = Row & {
  team_id: number;
  user_id: number;
  league_role: LeagueRole;
  /** Null while the person holds the office. */
  left_at: string | null;
};

/**
 * One row for each office, not for each person: `USER.family` holds two in the same team, and
 * `USER.coach` trains two teams.
 */
const OFFICES: [teamId: number, userId: number, role: LeagueRole][] = [
  [TEAM.pau, USER.formerCoach, 'entrenador'],
  [TEAM.pau, USER.family, 'president'],
  [TEAM.pau, USER.family, 'directiu'],
  [TEAM.pau, USER.coach, 'entrenador'],
  [TEAM.rival, 21, 'president'],
  [TEAM.rival, USER.otherCoach, 'entrenador'],
  [3, 25, 'president'],
  [3, USER.goalkeeperCoach, 'entrenador'],
  [TEAM.short, 28, 'president'],
  [TEAM.coachSecond, 30, 'president'],
  [TEAM.coachSecond, USER.coach, 'entrenador'],
  [TEAM.infantil, USER.otherCoach, 'entrenador'],
];

export function seedTeamStaff({ clock }: Db): TeamStaffRow[] {
  // The leaving day hangs on the user, not on the office, so a second office given to
  // `USER.formerCoach` would be closed as well.
  return numbered(
    OFFICES.map(([team_id, user_id, league_role]) => ({
      team_id,
      user_id,
      league_role,
      left_at: user_id === USER.formerCoach ? clock.weekday(-5, 1) : null,
    })),
  );
}

type LeagueAwardRow = Row & {
  season_id: number;
  category_id: number;
  awarded_at: string;
  people_paid: number;
  total_tc: number;
};

/** Only last season's award has been paid. */
export function seedLeagueAwards({ clock, leagueTeams }: Db): LeagueAwardRow[] {
  // Read from the team so that the award cannot drift from the competition it belongs to.
  const { season_id, category_id } = leagueTeams.get(TEAM.nilPast);
  return numbered([
    { season_id, category_id, awarded_at: clock.weekday(-30, 7), people_paid: 10, total_tc: 640 },
  ]);
}
