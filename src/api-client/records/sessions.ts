import type { ActivityType } from './activities';

export type SessionStatus = 'scheduled' | 'cancelled' | 'holiday';

export type SessionActivity = {
  id: number;
  name: string;
  activity_type?: ActivityType | null;
  allows_recovery?: boolean | null;
};

export type AttendanceStatus = {
  id: number;
  /** "expected", "present", "absent", "justified", "recovery", "pending" or "per_revisar". */
  name: string;
  label: string;
  color?: string | null;
};

/** One child at one session. */
export type SessionAttendance = {
  id?: number | null;
  player?: { id: number; full_name: string } | null;
  status?: AttendanceStatus | null;
  marked_at?: string | null;
  /** What the family declared; null when it has said nothing. */
  intent_to_attend?: boolean | null;
  notice_was_on_time?: boolean | null;
  /** The child comes to make up a missed session. */
  is_recovery?: boolean | null;
  /** A make-up may be requested for this absence. Only true counts. */
  recovery_eligible?: boolean | null;
  justification_type?: { id: number; label: string } | null;
};

/** One dated occurrence of a group. */
export type Session = {
  id: number;
  session_date: string;
  start_time?: string | null;
  end_time?: string | null;
  status?: SessionStatus | null;
  cancellation_reason?: string | null;
  holiday_name?: string | null;
  schedule_id?: number | null;
  schedule_name?: string | null;
  activity?: SessionActivity | null;
  /** Wins over the activity's value when present. */
  allows_recovery?: boolean | null;
  location?: { name: string; address?: string | null } | null;
  coaches?: { full_name: string; role?: string | null }[] | null;
  players_count?: number | null;
  /** Sent to a family that asked with `player_id`. */
  my_attendance?: SessionAttendance | null;
  /** Sent to staff. */
  attendance?: SessionAttendance[] | null;
};

/** The flat form of a session inside other records. */
export type SessionSummary = {
  id: number;
  session_date: string;
  start_time?: string | null;
  end_time?: string | null;
  activity_name?: string | null;
  schedule_name?: string | null;
  location_name?: string | null;
  /** Make-up candidates only: the day belongs to the missed session's activity. */
  same_activity?: boolean | null;
};

/** Without `player_id` or `scope` the server lists the sessions of the user's own role. */
export type SessionsParams = {
  from: string;
  to: string;
  player_id?: number;
  scope?: 'academy' | 'coach';
};

export type SessionChangeScope = 'only_this' | 'this_and_future' | 'all';

export type SessionChanges = {
  start_time?: string;
  end_time?: string;
  status?: 'scheduled' | 'cancelled';
  cancellation_reason?: string | null;
};

export type UpdateSessionBody = { scope: SessionChangeScope; changes: SessionChanges };

export type DateRange = { from: string; to: string };
