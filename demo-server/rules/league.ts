import type { AssignmentType, Competition, LeagueCapacity, LeagueMode } from '@/api-client';

import type { Call } from '../core/api';
import { Refusal } from '../core/errors';
import type { Db } from '../db';
import { CATEGORY, SEASON } from '../ids';
import { ownChild } from './access';

export const LEAGUE_MODES = ['jugador', 'carrera', 'temporada'] as const;

/** The demo academy is small, and so are its squads and its groups. */
export const MIN_SQUAD = 3;
export const GROUP_SIZES = { carrera: { min: 3, max: 9 }, temporada: { min: 7, max: 9 } };

/** Null until a league enrollment of the child is paid. */
export function paidModeOf(db: Db, player_id: number): LeagueMode | null {
  const payment = db.payments.first({ player_id, kind: 'league', status: 'succeeded' });
  return db.leagueEnrollments.first({ player_id })?.mode ?? payment?.league_mode ?? null;
}

export function formsGroups(mode: LeagueMode | null): mode is keyof typeof GROUP_SIZES {
  return mode === 'carrera' || mode === 'temporada';
}

/** A group goes with its last member. */
export function leaveLeagueGroup(db: Db, player_id: number): void {
  db.leagueGroupMembers.removeWhere({ player_id });
  db.leagueGroups.removeWhere(({ id }) => !db.leagueGroupMembers.has({ group_id: id }));
}

export function liveSquadOf(db: Db, team_id: number) {
  return db.teamAssignments.where({ team_id, released_at: null });
}

export function liveAssignmentOf(db: Db, player_id: number) {
  return db.teamAssignments.first({ player_id, released_at: null });
}

/** The user's child that the body names, with the team that the child plays in. */
export function ownLeaguePlayer({ db, user, body }: Call) {
  const line = liveAssignmentOf(db, ownChild(db, user, body.int('player_id')).id);
  if (!line) throw new Refusal(422, 'Aquest jugador no és a cap equip.');
  return { player_id: line.player_id, team_id: line.team_id };
}

export function currentStaffOf(db: Db, team_id: number) {
  return db.teamStaff.where({ team_id, left_at: null });
}

/** A team plays in the mode of its first player. */
export function teamModeOf(db: Db, teamId: number): LeagueMode | null {
  const [first] = liveSquadOf(db, teamId);
  return first ? (paidModeOf(db, first.player_id) ?? 'jugador') : null;
}

/** Puts the player in the team from today, releasing them from the one they were in. */
export function assignPlayer(
  db: Db,
  team_id: number,
  player_id: number,
  assignment_type: AssignmentType,
) {
  const today = db.clock.today();
  for (const line of db.teamAssignments.where({ player_id, released_at: null }))
    line.released_at = today;
  return db.teamAssignments.insert({
    team_id,
    player_id,
    assignment_type,
    assigned_at: today,
    released_at: null,
  });
}

const OPEN_CATEGORY = {
  modes: { jugador: { max: 1 }, carrera: { max: 9 }, temporada: { max: 12 } },
  free_field: 23,
  free_goalkeepers: { total: 5, nomes_individual: 2 },
  free_blocks: [{ camp: 10 }, { camp: 8 }, { camp: 5 }],
} satisfies LeagueCapacity;

const NEARLY_FULL_CATEGORY = {
  modes: { jugador: { max: 1 }, carrera: { max: 5 } },
  reasons: { temporada: 'no_block_big_enough' },
  free_field: 8,
  free_goalkeepers: { total: 0 },
  free_blocks: [{ camp: 5 }, { camp: 3 }],
} satisfies LeagueCapacity;

export function freePlacesIn(categoryId: number): LeagueCapacity {
  return categoryId === CATEGORY.benjami ? NEARLY_FULL_CATEGORY : OPEN_CATEGORY;
}

export function seasonIdOf({ query }: Call): number {
  return query.optionalInt('season_id') ?? SEASON.current;
}

/** The category and the season that a query names; the current season by default. */
export function competitionOf(call: Call): Competition {
  return { season_id: seasonIdOf(call), category_id: call.query.int('category_id') };
}
