export type ActivityType = {
  id: number;
  /** A code: "league", "training", "tecnificacio", or one that starts with "club_". */
  name: string;
  label: string;
  description?: string | null;
  is_club?: boolean | null;
  is_season_long?: boolean | null;
  is_system?: boolean | null;
  is_active?: boolean | null;
  default_min_notice_hours?: number | null;
  sort_order?: number | null;
};

/** A heading under which the public catalogue groups activities. */
export type ActivityArea = {
  id: number;
  label: string;
  description?: string | null;
  sort_order?: number | null;
  is_system?: boolean | null;
  is_active?: boolean | null;
};

export type SellableIssue = 'no_schedule' | 'no_sellable_plan';

export type ActivityPlan = {
  id: number;
  name: string;
  category?: string | null;
  from_cents?: number | null;
  billing_interval?: string | null;
};

/** An activity as administration sees it. The list and the detail each fill their own fields. */
export type Activity = {
  id: number;
  name: string;
  activity_type?: ActivityType | null;
  is_active?: boolean | null;
  is_public?: boolean | null;
  min_notice_hours?: number | null;
  plans?: ActivityPlan[] | null;

  // List rows only.
  sellable?: boolean | null;
  sellable_issues?: SellableIssue[] | null;
  schedules_count?: number | null;
  active_schedules_count?: number | null;
  combo_plans?: ActivityPlan[] | null;

  // Detail only.
  description?: string | null;
  area?: ActivityArea | null;
  school?: { id: number; name: string } | null;
  public_headline?: string | null;
  public_schedule_note?: string | null;
  max_enrollments?: number | null;
  attendance_confirmation_required?: boolean | null;
  requires_matricula?: boolean | null;
};

export type CreateActivityBody = {
  name: string;
  activity_type_id: number;
  is_public: boolean;
  description?: string;
};

export type UpdateActivityBody = {
  name: string;
  description: string | null;
  min_notice_hours: number | null;
  is_active: boolean;
  is_public: boolean;
  public_headline: string | null;
  public_schedule_note: string | null;
  max_enrollments: number | null;
  school_id: number | null;
  attendance_confirmation_required: boolean;
  requires_matricula: boolean;
  activity_type_id?: number;
  area_id: number | null;
  /** Sent on the second try, once the administrator has accepted the server's 409 warning. */
  confirm?: boolean;
};

export type ActivityTypeBody = {
  label: string;
  default_min_notice_hours: number | null;
  sort_order: number | null;
  is_season_long: boolean;
  description?: string;
};

export type ActivityAreaBody = {
  label: string;
  sort_order: number | null;
  description?: string | null;
};
