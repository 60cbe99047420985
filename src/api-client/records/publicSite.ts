/** A content page, whole, as administration edits it. `content` is a subset of Markdown. */
export type PublicPage = {
  id: number;
  slug: string;
  title: string;
  content?: string | null;
  is_published: boolean;
};
export type PublicPageLink = Pick<PublicPage, 'slug' | 'title'>;
/**
 * The slug is declared separately because Pick would make it required, and here it may be absent
 * or null.
 */
export type PublicPageContent = Pick<PublicPage, 'title' | 'content'> & { slug?: string | null };
/**
 * The slug has to be omitted before it is added back: intersecting a required field with an
 * optional one leaves it required. Without a null in its type, a slug is either sent as text or
 * left out.
 */
export type PublicPageBody = Omit<PublicPage, 'id' | 'slug'> & { slug?: string };

/**
 * Each bound is optional on its own, so a record may carry 2015 as the first year and no last
 * year.
 */
type BirthYears = { birth_year_from?: number | null; birth_year_to?: number | null };

export type PublicActivityPrice = { amount_cents: number; interval?: string | null };

export type PublicActivitySummary = BirthYears & {
  venues?: string[] | null;
  public_schedule_note?: string | null;
  /** 1 is Monday, 7 Sunday. */
  days?: number[] | null;
  /** Each one a span, such as "17:30–19:00". */
  times?: string[] | null;
  date_from?: string | null;
  date_to?: string | null;
  date_weekdays?: number[] | null;
  has_specific_dates?: boolean | null;
  school_only?: boolean | null;
  activity_type_name?: string | null;
  prices?: PublicActivityPrice[] | null;
};

export type PublicActivity = {
  id: number;
  name: string;
  public_headline?: string | null;
  description?: string | null;
  activity_type?: { name?: string | null; label?: string | null } | null;
  area?: { label?: string | null } | null;
  /**
   * Either price may be missing while the other is set. Test for null rather than truthiness,
   * because 0 is a valid number of cents.
   */
  club_prices?: {
    member_price_cents?: number | null;
    non_member_price_cents?: number | null;
  } | null;
  summary?: PublicActivitySummary | null;
};

export type PublicActivitySchedule = BirthYears & {
  id: number;
  name?: string | null;
  /** 1 is Monday; both 7 and 0 are Sunday; null for a group on a list of dates. */
  day_of_week?: number | null;
  start_date?: string | null;
  end_date?: string | null;
  start_time?: string | null;
  end_time?: string | null;
  location?: { name?: string | null; address?: string | null } | null;
  /**
   * Missing is not the same as 0. Places left can be worked out only when this and `max_players`
   * are both numbers: 12 minus 9 gives 3.
   */
  enrolled_count?: number | null;
  /** Null for no limit. */
  max_players?: number | null;
};

export type PublicCategoryPlaces = BirthYears & {
  category_id: number;
  category_name: string;
  free?: number | null;
  total?: number | null;
  free_field?: number | null;
  free_goalkeepers?: number | null;
};

/**
 * The schedule note can appear here and also inside `summary`, as two separate optional fields.
 */
export type PublicActivityDetail = PublicActivity & {
  public_schedule_note?: string | null;
  /** Only for league activities. */
  league_capacity?: PublicCategoryPlaces[] | null;
  schedules?: PublicActivitySchedule[] | null;
};

export type PublicSession = {
  id: number;
  session_date: string;
  start_time?: string | null;
  end_time?: string | null;
  schedule_name?: string | null;
  activity?: { id: number; name: string } | null;
  location?: { name: string } | null;
};

/**
 * Every filter may be left out. The birth year and location also accept null, but `from` and `to`
 * do not.
 */
export type PublicCalendarFilters = {
  from?: string;
  to?: string;
  birth_year?: number | null;
  location_id?: number | null;
  /** Weekday numbers, from 1 for Monday. */
  days?: readonly number[];
};
