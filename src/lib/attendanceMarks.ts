type AttendanceRow = { marked_at?: string | null };

/** A row has a status before anyone takes attendance, so only its timestamp tells that it was marked. */
export function esMarcada(row: AttendanceRow | null | undefined): boolean {
  return Boolean(row?.marked_at);
}

export function comptaMarcades(rows: readonly AttendanceRow[]): number {
  return rows.filter(esMarcada).length;
}
