import type { PaymentRecordStatus } from './payments';

type CoachRoleRef = { id: number; label: string };

/** A group: one timetable of an activity, as administration sees it. */
export type Schedule = {
  id: number;
  name?: string | null;
  activity?: { id: number; name: string; is_club?: boolean | null } | null;
  season_id?: number | null;
  location?: { id: number; name: string } | null;
  recurrence_type?: { code: 'weekly' | 'specific_dates' } | null;
  /** 1 is Monday; null for a group on specific dates. */
  day_of_week?: number | null;
  dates?: string[] | null;
  start_date?: string | null;
  end_date?: string | null;
  start_time?: string | null;
  end_time?: string | null;
  /** Null means no limit. */
  max_players?: number | null;
  enrollments_active_count?: number | null;
  birth_year_from?: number | null;
  birth_year_to?: number | null;
  gender_id?: number | null;
  school_only?: boolean | null;
  nivells?: { id: number; name?: string | null; label?: string | null }[] | null;
  /** The group's own children may make up missed sessions. Absent means true. */
  allows_recovery?: boolean | null;
  /** Children of other groups may come here to make one up. Null follows `allows_recovery`. */
  accepts_recoveries?: boolean | null;
  /** Absent means true. */
  is_active?: boolean | null;
  coaches?: ScheduleCoach[] | null;

  // The list of every activity's groups only.
  activity_type_name?: string | null;
  active_coach_names?: string[] | null;

  // That list filtered by `coach_id` only.
  coach_assignment_id?: number | null;
  coach_role?: CoachRoleRef | null;
};

/** A coach's assignment to a group. The name comes either inside `staff` or beside it. */
export type ScheduleCoach = {
  id: number;
  staff?: { id: number; full_name?: string | null } | null;
  full_name?: string | null;
  coach_role?: CoachRoleRef | null;
  assigned_at?: string | null;
  /** Null while the assignment is current. */
  unassigned_at?: string | null;
};

/** "granted" (a gift) and "none" (nothing to pay) are the app's own values. */
export type PaymentStatusType = 'overdue' | 'pending' | 'current' | 'exempt' | 'granted' | 'none';

export type PaymentOverviewEntry = {
  /** Null for a combined plan. */
  activity_id?: number | null;
  activity_name?: string | null;
  kind: 'subscription' | 'one_time';
  status: PaymentStatusType;
  latest_payment?: {
    amount_cents: number;
    status: PaymentRecordStatus;
    date?: string | null;
  } | null;
};

export type ScheduleEnrollment = {
  id: number;
  player?: { id: number; full_name: string } | null;
  enrolled_at?: string | null;
  /** Null while the enrolment is current. */
  unenrolled_at?: string | null;
  /** Usually a `PaymentStatusType`, but the server may send others. */
  payment_status?: string | null;
  payment_overview?: PaymentOverviewEntry[] | null;
};

/** What new dates, or retiring the group, would do to its sessions. */
export type ScheduleChangePreview = {
  will_delete?: number | null;
  will_generate?: number | null;
  kept_with_attendance?: number | null;
};

/** What saving a group did to its sessions. */
export type ScheduleUpdateResult = {
  sessions_reconciled?: {
    generated?: number | null;
    deleted?: number | null;
    kept_with_attendance?: number | null;
  } | null;
  sessions_start_reconciled?: { deleted?: number | null } | null;
  sessions_retimed?: number | null;
  sessions_recurrence_purged?: number | null;
  dates_removed?: number | null;
  sessions_removed_with_dates?: number | null;
};

export type ScheduleFilters = {
  is_active?: boolean;
  season_id?: number;
  location_id?: number;
  day_of_week?: number;
  nivell_id?: number;
  coach_id?: number;
  /** Only the groups whose dates take in this day. */
  active_on?: string;
};

export type CoachAssignmentBody = { staff_id: number; coach_role_id?: number };

/** When a group meets: weekly on `day_of_week`, on one day, or on the chosen `dates`. */
export type ScheduleCalendarBody = {
  start_date: string | null;
  end_date: string | null;
  day_of_week: number | null;
  /** 1 for weekly, 2 for specific dates. */
  recurrence_type_id?: number;
  dates?: string[];
};

export type CreateScheduleBody = ScheduleCalendarBody & {
  start_time: string;
  end_time: string;
  season_id: number;
  location_id: number;
  gender_id: number | null;
  allows_recovery: boolean;
  nivell_ids: number[];
  coaches: CoachAssignmentBody[];
  name?: string;
  max_players?: number;
  birth_year_from?: number;
  birth_year_to?: number;
  accepts_recoveries?: boolean;
};

export type UpdateScheduleBody = ScheduleCalendarBody & {
  name: string | null;
  start_time: string;
  end_time: string;
  location_id: number | null;
  max_players: number | null;
  birth_year_from: number | null;
  birth_year_to: number | null;
  gender_id: number | null;
  allows_recovery: boolean;
  accepts_recoveries?: boolean;
  nivell_ids: number[];
  is_active: boolean;
  dates_to_remove?: string[];
  /** Sent on the second try, once the administrator has accepted the server's 409 warning. */
  confirm?: boolean;
};
