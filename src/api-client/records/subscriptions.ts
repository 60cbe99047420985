import { z } from 'zod';

import { BillingTypeSchema } from './plans';
import type { Tolerant } from './tolerant';

const id = z.int().positive();

/** The payment provider's vocabulary. The record holds plain text, as it may add to it. */
export type SubscriptionStatus =
  | 'active'
  | 'trialing'
  | 'paused'
  | 'past_due'
  | 'unpaid'
  | 'canceled'
  | 'incomplete'
  | 'incomplete_expired';

const SubscriptionEndReasonSchema = z.enum([
  'voluntary_leave',
  'end_of_service',
  'season_pause',
  'switched',
  'payment_failure',
  'admin',
]);
export type SubscriptionEndReason = z.infer<typeof SubscriptionEndReasonSchema>;

export const SubscriptionSchema = z.object({
  id,
  player_id: id,
  plan: z.object({
    id,
    name: z.string(),
    slug: z.string(),
    activity_id: id.nullish(),
    category: z.string().optional(),
  }),
  plan_price: z.object({
    id,
    code: z.string(),
    amount_cents: z.int(),
    billing_interval: z.string().nullable(),
  }),
  status: z.string(),
  billing_type: BillingTypeSchema,
  ends_at_period_end: z.boolean().optional(),
  /** The family cannot change it. */
  managed_by_academy: z.boolean().optional(),
  discount_percent: z.int().nullish(),
  discount_reason: z.string().nullish(),
  /** Absent means 0; more than 0 counts as overdue. */
  failed_payment_count: z.int().optional(),
  hosted_invoice_url: z.string().nullish(),
  current_period_end: z.string().nullable(),
  paused_until: z.string().nullable(),
  ended_at: z.string().nullable(),
  end_reason: SubscriptionEndReasonSchema.nullable(),
  // A change of plan that takes effect later.
  pending_price_id: id.nullable(),
  pending_effective_date: z.string().nullable(),
  pending_plan_name: z.string().nullish(),
  pending_price_code: z.string().nullish(),
  pending_amount_cents: z.int().nullish(),
  injury_discount_applied_at: z.string().nullable(),
  created_at: z.string(),
  future_club_bookings_count: z.int().nullish(),
});
export type Subscription = Tolerant<z.infer<typeof SubscriptionSchema>>;

export const FreeSubscriptionResultSchema = z.object({ subscription_id: id });
export type FreeSubscriptionResult = z.infer<typeof FreeSubscriptionResultSchema>;

export const ChangePlanResultSchema = z.object({
  pending_price_id: id,
  pending_effective_date: z.string(),
  keep_schedule_id: id.nullable(),
});
export type ChangePlanResult = z.infer<typeof ChangePlanResultSchema>;

/** A child's subscription as administration lists it. */
export type AdminSubscription = {
  id: number;
  plan_name?: string | null;
  price_cents?: number | null;
  discount_percent?: number | null;
  has_stripe?: boolean | null;
};

/** The names of the child and of the guardian who holds the granted plan. */
export type GrantResult = { player?: string | null; titular?: string | null };

export type PlanChoiceBody = {
  player_id: number;
  plan_id: number;
  plan_price_id: number;
  schedule_ids: number[];
};

export type ChangePlanBody = {
  new_plan_price_id: number;
  /** The group to keep when the new price allows fewer than the child has. */
  keep_schedule_id?: number;
};

export type PlanDiscountBody = {
  player_id: number;
  plan_id: number;
  /** Null removes the discount. */
  percent: number | null;
  schedule_ids?: number[];
  reason?: string;
  plan_price_id?: number;
  expires_at?: string;
};

export type GrantBody = PlanChoiceBody & { discount_percent: number; reason?: string };
