/*
 * Seeds the league mode each child has paid, the groups that children have formed, their members,
 * and requests to change mode. The tables meet only through player and group ids, so a change to
 * one list has to be carried into the others by hand. Dates are counted back from the demo clock.
 */
import type { LeagueMode, ModeChangeStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { LEAGUE_GROUP, MODE_CHANGE, PLAYER, USER } from '../ids';

/** The mode of a child who enrolled before the demo begins, or who has changed it since paying. */
type LeagueEnrollmentRow = Row & { player_id: number; mode: LeagueMode };

/** Nil has paid a group mode and has no group. Laia has not enrolled. */
export function seedLeagueEnrollments(): LeagueEnrollmentRow[] {
  const paid = (mode: LeagueMode, playerIds: number[]) =>
    playerIds.map((player_id) => ({ player_id, mode }));
  // The members listed in `seedLeagueGroupMembers` have the mode of their group here: 15 and 16
  // are in 'carrera', 24 to 32 in 'temporada'. Moving a player to another mode means moving them
  // out of the group too.
  return numbered([
    ...paid('carrera', [PLAYER.pau, 1, 3, PLAYER.nil, 15, 16]),
    ...paid('temporada', [24, 25, 26, 27, 28, 29, 30, 31, 32, 2]),
    ...paid('jugador', [PLAYER.ona, 4, 5, 6, 11, 12, 13, 14, 17, 18, 19, 20, 21, 22, 23]),
  ]);
}

export type LeagueGroupRow = Row & {
  name: string;
  mode: LeagueMode;
  join_code: string;
  /** The user who created it. */
  created_by: number;
};

export function seedLeagueGroups(): LeagueGroupRow[] {
  // The ids are fixed constants instead of being numbered, because the member rows below point at
  // them.
  return [
    {
      id: LEAGUE_GROUP.pau,
      name: 'Els de 5è B',
      mode: 'carrera',
      join_code: 'K7M2QX',
      created_by: USER.family,
    },
    {
      id: LEAGUE_GROUP.short,
      name: 'La colla del parc',
      mode: 'carrera',
      join_code: 'R4T9BD',
      created_by: 20,
    },
    {
      id: LEAGUE_GROUP.full,
      name: 'Institut del Turó',
      mode: 'temporada',
      join_code: 'W3H8NP',
      created_by: 36,
    },
  ];
}

type LeagueGroupMemberRow = Row & { group_id: number; player_id: number; joined_at: string };

export function seedLeagueGroupMembers({ clock }: Db): LeagueGroupMemberRow[] {
  // Members join a day apart in list order: the first 75 days ago, the second 74, and the ninth of
  // the full group 67.
  const members = (group_id: number, playerIds: number[]) =>
    playerIds.map((player_id, index) => ({
      group_id,
      player_id,
      joined_at: timestampOf(clock.day(index - 75)),
    }));
  return numbered([
    ...members(LEAGUE_GROUP.pau, [PLAYER.pau, 1, 3]),
    ...members(LEAGUE_GROUP.short, [15, 16]),
    ...members(LEAGUE_GROUP.full, [24, 25, 26, 27, 28, 29, 30, 31, 32]),
  ]);
}

export type ModeChangeRow = Row & {
  player_id: number;
  current_mode: LeagueMode;
  requested_mode: LeagueMode;
  reason: string | null;
  status: ModeChangeStatus;
  decision_note: string | null;
  created_at: string;
};

export function seedModeChanges({ clock }: Db): ModeChangeRow[] {
  // The id also sets the age of a request: id 2 was made six days ago. `fields` is spread last, so
  // it can replace any default, the date included.
  const request = (
    id: number,
    player_id: number,
    [current_mode, requested_mode]: [LeagueMode, LeagueMode],
    fields: Partial<ModeChangeRow>,
  ): ModeChangeRow => ({
    id,
    player_id,
    current_mode,
    requested_mode,
    reason: null,
    status: 'pending',
    decision_note: null,
    created_at: timestampOf(clock.day(-3 * id)),
    ...fields,
  });

  // The current mode of a request has to agree with the enrollments. Player 3, whose change was
  // accepted, is already enrolled in 'carrera', while 4, 18, 19 and 12 are still in 'jugador'.
  return [
    request(MODE_CHANGE.fits, 4, ['jugador', 'carrera'], {
      reason: 'Vol jugar amb els companys de classe.',
    }),
    request(MODE_CHANGE.doesNotFit, 18, ['jugador', 'temporada'], {}),
    request(MODE_CHANGE.accepted, 3, ['jugador', 'carrera'], { status: 'accepted' }),
    request(MODE_CHANGE.rejected, 19, ['jugador', 'temporada'], {
      status: 'rejected',
      decision_note: 'A Benjamí ja no queda cap bloc prou gran.',
    }),
    request(MODE_CHANGE.expired, 12, ['jugador', 'carrera'], { status: 'expired' }),
  ];
}
