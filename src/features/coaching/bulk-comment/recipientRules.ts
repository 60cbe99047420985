import type { ObservationCandidate, SessionAttendance } from '@/api-client';
import { uniqueBy } from '@/lib/collections';

export type PlayerRow = { id: number; name: string };
export type Recipient = PlayerRow & { isAllowed: boolean; isSelected: boolean };

export const MIN_SEARCH_LENGTH = 2;
const MAX_SUGGESTIONS = 8;

function withoutRepeats(players: readonly PlayerRow[]): PlayerRow[] {
  return uniqueBy(players, ({ id }) => id);
}

function toRow({ id, full_name }: ObservationCandidate): PlayerRow {
  return { id, name: full_name };
}

export function nensDeLaSessio(attendance: readonly SessionAttendance[] | null | undefined) {
  return withoutRepeats((attendance ?? []).flatMap(({ player }) => (player ? toRow(player) : [])));
}

type Choice = {
  sessionChildren: readonly PlayerRow[];
  /** Those of the session's children whom the server lets the user write about. */
  allowed: readonly { id: number }[];
  /** Found by the search, which only offers allowed players. */
  added: readonly PlayerRow[];
  excludedIds: readonly number[];
};

/** Every allowed player is selected until the user excludes them. */
export function recipientsOf({
  sessionChildren,
  allowed,
  added,
  excludedIds,
}: Choice): Recipient[] {
  const allowedIds = new Set([...allowed, ...added].map(({ id }) => id));
  return withoutRepeats([...sessionChildren, ...added]).map((player) => {
    const isAllowed = allowedIds.has(player.id);
    return { ...player, isAllowed, isSelected: isAllowed && !excludedIds.includes(player.id) };
  });
}

export function suggestionsOf(
  found: readonly ObservationCandidate[],
  listed: readonly PlayerRow[],
): PlayerRow[] {
  return found
    .filter((candidate) => !listed.some(({ id }) => id === candidate.id))
    .slice(0, MAX_SUGGESTIONS)
    .map(toRow);
}
