/** The mark of one session on its day. */
export type CalendarDot = {
  id: number | string;
  statusColor: string;
  /** A session of the members' club: drawn smaller, after the others. */
  delClub?: boolean;
};

/** What the month grid and the week strip show on their days. Dates are YYYY-MM-DD. */
export type CalendarDays = {
  sessionsByDay: ReadonlyMap<string, readonly CalendarDot[]>;
  selectedDay?: string | null;
  holidayDays?: ReadonlySet<string>;
  /** Holidays on which some activity still takes place. */
  holidayActiveDays?: ReadonlySet<string>;
  onDayPress: (date: string) => void;
};

export function ordenaDots(dots: readonly CalendarDot[]): CalendarDot[] {
  return [...dots.filter((dot) => !dot.delClub), ...dots.filter((dot) => dot.delClub)];
}
