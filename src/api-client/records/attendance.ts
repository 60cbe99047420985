/*
 * Describes attendance as it is read, in statistics and lists of unconfirmed sessions, and as it
 * is sent, in marks and declared intentions. The row types reuse a common set of figures and the
 * session summary, so a change to either reaches them.
 */
import type { DateRange, SessionSummary } from './sessions';

/** A reason for an absence. */
export type JustificationType = {
  id: number;
  /** A code; "academy_cancellation" marks a session that the academy cancelled. */
  name: string;
  label: string;
  description?: string | null;
  min_notice_hours?: number | null;
  recovery_window_weeks?: number | null;
  requires_document?: boolean | null;
  sort_order?: number | null;
  is_system?: boolean | null;
};

/**
 * The figures that the rows per schedule and per player have in common. All three are required,
 * unlike the totals in `AttendanceStats`.
 */
type Presence = { present: number; total: number; pct: number };

export type ScheduleAttendanceStats = Presence & {
  schedule_id: number;
  activity_name?: string | null;
  schedule_name?: string | null;
};

export type PlayerAttendanceStats = Presence & {
  player_id: number;
  full_name: string;
  subtitle?: string | null;
};

export type AttendanceStats = {
  range?: DateRange | null;
  total_marked?: number | null;
  present_pct?: number | null;
  by_status?: { name: string; label: string; count: number; pct: number }[] | null;
  per_schedule?: ScheduleAttendanceStats[] | null;
  per_player?: PlayerAttendanceStats[] | null;
};

/** A coming session with children whose families have not said whether they will come. */
export type UnconfirmedSession = Omit<SessionSummary, 'id' | 'same_activity'> & {
  /**
   * Takes the place of the summary's `id`, which is omitted above, so code that handles both kinds
   * of session must read a different field.
   */
  session_id: number;
  unconfirmed_players?: { player_id: number; full_name: string }[] | null;
};

export type UnconfirmedMeta = {
  within_hours?: number | null;
  total_sessions?: number | null;
  total_unconfirmed_players?: number | null;
};

export type AttendanceMark = { player_id: number; status_name: string };

export type DeclareIntentBody = {
  player_id: number;
  will_attend: boolean;
  /**
   * Optional whatever `will_attend` says: the type does not tie a reason to an absence.
   */
  justification_type_id?: number;
};

/**
 * Only `label` is required. The code in `name` and the `is_system` mark cannot be sent.
 */
export type JustificationTypeBody = Omit<JustificationType, 'id' | 'name' | 'is_system'>;
