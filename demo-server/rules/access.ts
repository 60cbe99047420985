import type { TavmirRole } from '@/api-client';

import { forbidden } from '../core/errors';
import type { PlayerTableRow } from '../data/players';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { enrollmentsIn, groupIdsCoachedBy } from './groups';

/** A user without roles counts as a guardian. */
export function hasRole(user: UserRow, ...roles: TavmirRole[]): boolean {
  const held: TavmirRole[] = user.roles.length > 0 ? user.roles : ['guardian'];
  return roles.some((role) => held.includes(role));
}

export function childrenOf(db: Db, user: UserRow): PlayerTableRow[] {
  return db.guardianLinks.where({ user_id: user.id }).map((link) => db.players.get(link.player_id));
}

export function isGuardianOf(db: Db, user: UserRow, playerId: number): boolean {
  return db.guardianLinks.has({ user_id: user.id, player_id: playerId });
}

/** An administrator, or a coach with global access or with the child in one of their groups. */
export function isStaffOf(db: Db, user: UserRow, playerId: number): boolean {
  if (hasRole(user, 'admin')) return true;
  if (db.staff.has({ user_id: user.id, is_active: true, global_player_access: true })) return true;
  return groupIdsCoachedBy(db, user).some((groupId) =>
    enrollmentsIn(db, groupId).some((enrollment) => enrollment.player_id === playerId),
  );
}

/** The player, for a guardian or staff of theirs; 403 for anybody else. */
export function visiblePlayer(db: Db, user: UserRow, playerId: number): PlayerTableRow {
  const player = db.players.get(playerId);
  if (!isGuardianOf(db, user, playerId) && !isStaffOf(db, user, playerId)) throw forbidden();
  return player;
}

/** The player, for a guardian of theirs or an administrator; 403 for anybody else. */
export function ownChild(db: Db, user: UserRow, playerId: number): PlayerTableRow {
  const player = db.players.get(playerId);
  if (!isGuardianOf(db, user, playerId) && !hasRole(user, 'admin')) throw forbidden();
  return player;
}

/** The player, for staff of theirs; 403 for anybody else. */
export function coachedPlayer(db: Db, user: UserRow, playerId: number): PlayerTableRow {
  if (!isStaffOf(db, user, playerId)) throw forbidden();
  return db.players.get(playerId);
}

/** As `ownChild`, but a guardian also needs the right to edit. */
export function editableChild(db: Db, user: UserRow, playerId: number): PlayerTableRow {
  const player = db.players.get(playerId);
  const link = { user_id: user.id, player_id: playerId, can_edit: true };
  if (!db.guardianLinks.has(link) && !hasRole(user, 'admin')) throw forbidden();
  return player;
}
