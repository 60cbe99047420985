import type { MatchAttendanceMark, MatchAttendanceRow } from '@/api-client';

/** By player. Null is not marked yet. */
export type Marks = Record<number, boolean | null>;

export function marksFromRows(rows: readonly MatchAttendanceRow[]): Marks {
  return Object.fromEntries(rows.map(({ player_id, attended }) => [player_id, attended ?? null]));
}

export function withMarks(rows: MatchAttendanceRow[], marks: Marks): MatchAttendanceRow[] {
  return rows.map((row) => ({ ...row, attended: marks[row.player_id] ?? row.attended }));
}

export function unsavedMarks(made: Marks, saved: Marks): Marks {
  const unsaved = Object.entries(made).filter(([id, attended]) => saved[Number(id)] !== attended);
  return Object.fromEntries(unsaved);
}

/** Some of the marks made are not among the stored ones. */
export function differ(made: Marks, stored: Marks): boolean {
  return Object.keys(unsavedMarks(made, stored)).length > 0;
}

/** Always in ascending id order, which is how an object lists its numeric keys. */
export function entriesToSave(marks: Marks): MatchAttendanceMark[] {
  return Object.entries(marks).flatMap(([playerId, attended]) =>
    attended === null ? [] : { player_id: Number(playerId), attended },
  );
}
