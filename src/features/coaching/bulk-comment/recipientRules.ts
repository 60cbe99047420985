/*
 * Holds the pure rules for who can receive a bulk comment and whom the search suggests. Session
 * children and added players are merged by id, then each is marked as allowed and selected;
 * nothing here keeps state.
 */
import type { ObservationCandidate, SessionAttendance } from '@/api-client';
import { uniqueBy } from '@/lib/collections';

export type NamedPlayer = { id: number; name: string };
export type Recipient = NamedPlayer & { isAllowed: boolean; isSelected: boolean };

export const MIN_SEARCH_LENGTH = 2;
const MAX_SUGGESTIONS = 8;

function withoutRepeats(players: readonly NamedPlayer[]): NamedPlayer[] {
  return uniqueBy(players, ({ id }) => id);
}

function toRow({ id, full_name }: ObservationCandidate): NamedPlayer {
  return { id, name: full_name };
}

/**
 * Attendance without a player is skipped, and a missing list gives an empty one.
 */
export function nensDeLaSessio(attendance: readonly SessionAttendance[] | null | undefined) {
  return withoutRepeats((attendance ?? []).flatMap(({ player }) => (player ? toRow(player) : [])));
}

type Choice = {
  sessionChildren: readonly NamedPlayer[];
  /** Those of the session's children whom the server lets the user write about. */
  allowed: readonly { id: number }[];
  /** Found by the search, which only offers allowed players. */
  added: readonly NamedPlayer[];
  /**
   * May hold ids that are not allowed, or not yet known to be; they stay unselected if permission
   * arrives later.
   */
  excludedIds: readonly number[];
};

/** Every allowed player is selected until the user excludes them. */
export function recipientsOf({
  sessionChildren,
  allowed,
  added,
  excludedIds,
}: Choice): Recipient[] {
  // Added players count as allowed without appearing in the server's answer for the session's
  // children.
  const allowedIds = new Set([...allowed, ...added].map(({ id }) => id));
  return withoutRepeats([...sessionChildren, ...added]).map((player) => {
    const isAllowed = allowedIds.has(player.id);
    return { ...player, isAllowed, isSelected: isAllowed && !excludedIds.includes(player.id) };
  });
}

export function suggestionsOf(
  found: readonly ObservationCandidate[],
  listed: readonly NamedPlayer[],
): NamedPlayer[] {
  // Listed players are removed before the cut: of ten found with three listed, seven remain,
  // whereas cutting first could leave five.
  return found
    .filter((candidate) => !listed.some(({ id }) => id === candidate.id))
    .slice(0, MAX_SUGGESTIONS)
    .map(toRow);
}
