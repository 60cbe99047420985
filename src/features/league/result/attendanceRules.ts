import type { MatchAttendanceMark, MatchAttendanceRow } from '@/api-client';

/** By player. Null is not marked yet. */
export type Marks = Record<number, boolean | null>;

export function marksFromRows(rows: readonly MatchAttendanceRow[]): Marks {
  return Object.fromEntries(rows.map(({ player_id, attended }) => [player_id, attended ?? null]));
}

/** Some of the marks made are not among the stored ones. */
export function differ(made: Marks, stored: Marks): boolean {
  return Object.entries(made).some(([playerId, attended]) => stored[Number(playerId)] !== attended);
}

/** Always in ascending id order, which is how an object lists its numeric keys. */
export function entriesToSave(marks: Marks): MatchAttendanceMark[] {
  return Object.entries(marks).flatMap(([playerId, attended]) =>
    attended === null ? [] : { player_id: Number(playerId), attended },
  );
}
