import { z } from 'zod';

import type { Tolerant } from './tolerant';

const id = z.int().positive();

/** Choose up to `max_schedules` groups, join every group of the activity, or join none. */
const EnrollmentModeSchema = z.enum(['pick', 'all', 'none']);
export type EnrollmentMode = z.infer<typeof EnrollmentModeSchema>;

/** A price without an interval is paid once. */
const BillingIntervalSchema = z.enum(['month']);
export type BillingInterval = z.infer<typeof BillingIntervalSchema>;

export const BillingTypeSchema = z.enum(['stripe', 'free', 'external']);
export type BillingType = z.infer<typeof BillingTypeSchema>;

const PlanPriceSchema = z.object({
  id,
  code: z.string(),
  amount_cents: z.int(),
  /** The amount after the child's discount. */
  amount_cents_final: z.int().optional(),
  currency: z.string().optional(),
  billing_interval: BillingIntervalSchema.nullable(),
  enrollment_mode: EnrollmentModeSchema,
  max_schedules: z.int().nullable(),
});
export type PlanPrice = z.infer<typeof PlanPriceSchema> & {
  /** Absent means active. */
  is_active?: boolean | null;
};

/** How many groups of one activity type a combined plan allows. */
const PlanAllowanceSchema = z.object({
  activity_type_id: id,
  activity_type_code: z.string(),
  max_schedules: z.int(),
});
export type PlanAllowance = z.infer<typeof PlanAllowanceSchema>;

const PlanServiceTypeSchema = z.object({ code: z.string(), grants_enrollment: z.boolean() });
export type PlanServiceType = z.infer<typeof PlanServiceTypeSchema>;

const DiscountSchema = z.object({
  percent: z.int(),
  /** Null means every price of the plan. */
  plan_price_id: z.int().nullable(),
  /** Empty means every group. */
  schedule_ids: z.array(z.int()),
  expires_at: z.string().nullable(),
});
export type Discount = Tolerant<z.infer<typeof DiscountSchema>>;

/** A plan as it is offered to one child. Absent flags mean false. */
export const PlanSchema = z.object({
  id,
  name: z.string(),
  slug: z.string(),
  category: z.string(),
  billing_type: z.string(),
  is_seasonal: z.boolean(),
  /** Null marks a combined plan, which covers activity types through its allowances. */
  activity_id: id.nullable(),
  charges_per_week: z.boolean().optional(),
  is_league: z.boolean().optional(),
  owned_subscription_id: id.nullish(),
  already_paid: z.boolean().optional(),
  service_type: PlanServiceTypeSchema.nullable(),
  discount: DiscountSchema.nullish(),
  prices: z.array(PlanPriceSchema),
  allowances: z.array(PlanAllowanceSchema),
});
export type Plan = Tolerant<Omit<z.infer<typeof PlanSchema>, 'prices' | 'discount'>> & {
  prices?: PlanPrice[] | null;
  discount?: Discount | null;
  /** False when the plan's activity has no groups to choose from. */
  has_schedules?: boolean | null;
};

/** A group offered under a plan for one child. */
export const PlanScheduleSchema = z.object({
  id,
  activity_id: id,
  activity_name: z.string(),
  name: z.string().nullable(),
  day_of_week: z.int().min(1).max(7).nullable(),
  start_date: z.string(),
  start_time: z.string(),
  end_time: z.string(),
  location: z.string(),
  birth_year_from: z.int().nullable(),
  birth_year_to: z.int().nullable(),
  school_only: z.boolean().nullish(),
  activity_type_name: z.string().nullish(),
  max_players: z.int().nullable(),
  enrolled_count: z.int(),
  is_full: z.boolean(),
  already_enrolled: z.boolean().optional(),
  /** False marks a group of another level than the child's. */
  nivell_match: z.boolean().optional(),
});
export type PlanSchedule = z.infer<typeof PlanScheduleSchema>;

export type TrialPreview = { trial_end?: string | null; matricula_cents?: number | null };

/** A plan of the public price list. */
export const PublicPlanSchema = z.object({
  id,
  name: z.string(),
  slug: z.string(),
  category: z.string(),
  billing_type: z.string(),
  activity_id: id.nullable(),
  prices: z.array(
    z.object({
      id: z.int(),
      code: z.string(),
      amount_cents: z.int(),
      currency: z.string().optional(),
      billing_interval: z.string().nullable(),
    }),
  ),
});
export type PublicPlan = Tolerant<z.infer<typeof PublicPlanSchema>>;
