/** A day without activity, as families see it. */
export type Holiday = {
  date: string;
  name?: string | null;
  /** The activities that still run that day, each a bare name or a record. */
  live_activities?: (string | { id?: number | null; name?: string | null })[] | null;
};

export type AdminHoliday = {
  id: number;
  date: string;
  name?: string | null;
  exempt_activities?: { id: number; name: string }[] | null;
};

export type HolidayChanges = { name: string; exempt_activity_ids: number[] };
export type HolidayCreateBody = HolidayChanges & { date: string };

/** How many sessions a change to the holidays has called off or brought back. */
export type HolidayImpact = { sessions_marked?: number | null; sessions_restored?: number | null };
