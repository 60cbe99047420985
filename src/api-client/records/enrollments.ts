/** A group that a child may join. */
export type EligibleSchedule = {
  id: number;
  name?: string | null;
  day_of_week?: number | null;
  start_date?: string | null;
  start_time?: string | null;
  end_time?: string | null;
  location?: { name: string } | null;
  max_players?: number | null;
  enrolled_count?: number | null;
  is_full?: boolean | null;
  already_enrolled?: boolean | null;
  /** False marks a group of another level than the child's. */
  nivell_match?: boolean | null;
  is_club?: boolean | null;
  club_member_price_cents?: number | null;
  club_non_member_price_cents?: number | null;
  /** "members_only" when only club members may book. */
  enroll_blocked_reason?: string | null;
  activity?: {
    id: number;
    name: string;
    type?: { name: string } | null;
    type_id?: number | null;
    type_name?: string | null;
    school_id?: number | null;
    is_event?: boolean | null;
  } | null;
};

/** Travels beside the lists of groups offered to a family. */
export type AcademyContactMeta = { academy_whatsapp?: string | null };

export type UnenrollCheck = {
  allowed?: boolean | null;
  /** "school_managed", "subscription_still_billing" or another code. */
  reason?: string | null;
  message?: string | null;
  /** The subscription to end first. */
  subscription_id?: number | null;
};
