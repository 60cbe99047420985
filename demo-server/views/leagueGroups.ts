/*
 * Shows a league group with its members and how far it is from the size limits of its mode. The
 * counts come from the membership rows on each call, and without a childId no member is marked as
 * is_you.
 */
import type { LeagueGroupDetail } from '@/api-client';

import type { LeagueGroupRow } from '../data/leagueEnrollment';
import type { Db } from '../db';
import { GROUP_SIZES } from '../rules/league';
import { fullName } from './names';

/** `childId` is the child whose family is asking. */
export function leagueGroupView(
  db: Db,
  group: LeagueGroupRow,
  childId?: number,
): LeagueGroupDetail {
  const { min, max } = GROUP_SIZES[group.mode === 'temporada' ? 'temporada' : 'carrera'];
  // With a minimum of 5, three members give missing_to_min 2, and six give 0 rather than -1.
  const members = db.leagueGroupMembers.where({ group_id: group.id });
  return {
    ...group,
    created_by: fullName(db.users.get(group.created_by)),
    member_count: members.length,
    min_players: min,
    max_players: max,
    missing_to_min: Math.max(0, min - members.length),
    is_full: members.length >= max,
    members: members.map(({ player_id, joined_at }) => ({
      player_id,
      player_name: fullName(db.players.get(player_id)),
      joined_at,
      is_you: player_id === childId,
    })),
  };
}
