/*
 * Describes the plan catalogue for administration. The types that are read extend the general plan
 * shapes with ids and labels, and nest the related records. The bodies that are sent refer to
 * those records by id, and the wizard bodies gather several new records into one request.
 */
import type {
  BillingInterval,
  BillingType,
  EnrollmentMode,
  PlanAllowance,
  PlanPrice,
  PlanServiceType,
} from './plans';

export type PlanCategory = {
  id: number;
  /**
   * "subscription_training", "one_time", "subscription_club", "subscription_club_plus",
   * "club_seat_monthly" or "free".
   */
  code: string;
  label: string;
};

export type PriceAudience = 'all' | 'member' | 'non_member';

export type AdminPlanPrice = PlanPrice & {
  /** Absent means "all". */
  audience?: PriceAudience | null;
};

/**
 * The id tells apart the stored allowances of a plan; `PlanAllowanceBody` is sent without one.
 */
export type AdminPlanAllowance = PlanAllowance & { id: number };

export type AdminServiceType = PlanServiceType & { id: number; label: string };

/** The catalogue's form of a plan. */
export type AdminPlan = {
  id: number;
  name: string;
  slug?: string | null;
  billing_type: BillingType;
  is_seasonal?: boolean | null;
  category?: PlanCategory | null;
  service_type?: Pick<AdminServiceType, 'id' | 'code' | 'label'> | null;
  /** Null for a combined plan. */
  activity?: { id: number; name: string } | null;
  school?: { id: number; name: string } | null;
  requires_membership?: boolean | null;
  is_active?: boolean | null;
  prices?: AdminPlanPrice[] | null;
  allowances?: AdminPlanAllowance[] | null;
};

/**
 * Where `AdminPlan` nests a category, service type, activity or school, this body carries its id.
 * Apart from `slug`, every field must be present, so a plan without an activity sends
 * `activity_id: null` rather than leaving it out.
 */
export type PlanBody = {
  name: string;
  billing_type: BillingType;
  category_id: number;
  service_type_id: number | null;
  activity_id: number | null;
  school_id: number | null;
  is_seasonal: boolean;
  requires_membership: boolean;
  is_active: boolean;
  slug?: string;
};

export type WizardPriceBody = {
  code: string;
  /**
   * In cents, so 2550 stands for 25.50.
   */
  amount_cents: number;
  billing_interval: BillingInterval | null;
  enrollment_mode: EnrollmentMode;
  max_schedules: number | null;
};

/**
 * Adds the audience and the active state, both required. The wizard's prices are sent without
 * them.
 */
export type PlanPriceBody = WizardPriceBody & { audience: PriceAudience; is_active: boolean };

export type PlanAllowanceBody = { activity_type_id: number; max_schedules: number };

/**
 * Has no name of its own: `CatalogWizardPlanBody` adds one, while `CatalogWizardBody` names only
 * the activity.
 */
type WizardPlanBody = {
  category_id: number;
  service_type_id?: number;
  billing_type: BillingType;
  is_seasonal: boolean;
};

/** A group with either `dates`, or `day_of_week` and `start_date`. */
export type WizardScheduleBody = {
  name?: string;
  start_time: string;
  end_time: string;
  birth_year_from: number | null;
  birth_year_to: number | null;
  max_players: number | null;
  location_id: number | null;
  /**
   * These three fields are all optional to the compiler, so the code that builds the body has to
   * keep to one of the two forms.
   */
  dates?: string[];
  day_of_week?: number;
  start_date?: string;
};

/**
 * One request for an activity with its plan, groups and prices. None of the parts carries an id of
 * its own or of another part, as they are described together.
 */
export type CatalogWizardBody = {
  activity: { name: string; activity_type_id: number; area_id?: number; school_id?: number };
  plan: WizardPlanBody;
  schedules: WizardScheduleBody[];
  prices: WizardPriceBody[];
};

/**
 * The counterpart for a plan alone, with neither an activity nor groups.
 */
export type CatalogWizardPlanBody = {
  plan: WizardPlanBody & { name: string };
  prices: WizardPriceBody[];
  /** Combined plans only. */
  allowances?: PlanAllowanceBody[];
};
