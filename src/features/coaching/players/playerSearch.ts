/*
 * Decides which players are open to the user, and sorts and searches lists of them without
 * changing the list given.
 */
import type { Player } from '@/api-client';
import { compareNames } from '@/lib/intl';
import { fullName } from '@/lib/text';

/**
 * Only an explicit `false` locks a player; a missing value leaves the file open.
 */
export function hasFullAccess(player: Player): boolean {
  return player.full_access !== false;
}

/** The players whose file the user may open come first. */
export function sortPlayers(players: readonly Player[]): Player[] {
  return players
    .map((player) => ({ player, access: Number(hasFullAccess(player)), name: fullName(player) }))
    .sort((a, b) => b.access - a.access || compareNames(a.name, b.name))
    .map(({ player }) => player);
}

export function searchPlayers(players: readonly Player[], search: string): Player[] {
  // A blank search becomes an empty term, which every name contains, so all players are kept.
  const term = search.trim().toLowerCase();
  return players.filter((player) => fullName(player).toLowerCase().includes(term));
}
