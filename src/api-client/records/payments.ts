/*
 * Describes payment records, what administration sees on top of them, and the bodies and results
 * of checkout calls. Records that are parsed at run time have a zod schema with the type inferred
 * from it, so editing the schema changes both. The other types exist only at compile time and
 * check nothing about the data that arrives. Checkout bodies build up in layers: a plan choice
 * gains the return addresses, and a payment checkout then adds weeks and league options.
 */
import { z } from 'zod';

import { MATRICULA_TYPES } from './codeLists';
import { type LeagueMode, LeagueModeSchema } from './league';
import type { PlanChoiceBody } from './subscriptions';

/**
 * Zero, negative and fractional ids fail the parse.
 */
const id = z.int().positive();

/** The type of an enrolment fee. */
export type MatriculaType = (typeof MATRICULA_TYPES)[number];

/**
 * The enrolment fee codes are spread in, so a code added to MATRICULA_TYPES becomes a valid kind
 * here too. A kind outside the list makes the whole payment fail to parse.
 */
const PaymentKindSchema = z.enum([
  ...MATRICULA_TYPES,
  'one_time',
  'subscription_cycle',
  'league',
  'penalty',
  'club_activity',
  'club_seat',
  'content_purchase',
]);
export type PaymentKind = z.infer<typeof PaymentKindSchema>;

const PaymentRecordStatusSchema = z.enum([
  'succeeded',
  'pending',
  'failed',
  'refunded',
  'partially_refunded',
]);
export type PaymentRecordStatus = z.infer<typeof PaymentRecordStatusSchema>;

/**
 * Amounts are whole cents, so 12.50 is 1250 and a fraction is rejected. A `nullable` field must be
 * present even when null, while a `nullish` one may also be left out.
 */
export const PaymentSchema = z.object({
  id,
  player_id: id.nullable(),
  player_name: z.string().nullish(),
  plan_name: z.string().nullable(),
  kind: PaymentKindSchema,
  amount_cents: z.int(),
  currency: z.string(),
  status: PaymentRecordStatusSchema,
  applied_matricula_type: z.string().nullable(),
  league_mode: LeagueModeSchema.nullable(),
  refunded_amount_cents: z.int(),
  discount_percent: z.int().nullish(),
  season_id: id.nullable(),
  paid_at: z.string().nullable(),
  created_at: z.string(),
  // A single club session.
  session_id: id.nullish(),
  session_date: z.string().nullish(),
  activity_name: z.string().nullish(),
  subscription_id: id.nullish(),
  plan_id: id.nullish(),
  schedule_names: z.array(z.string()).optional(),
  line_items: z.array(z.object({ name: z.string(), amount_cents: z.int() })).nullish(),
});
export type Payment = z.infer<typeof PaymentSchema>;

/** One step of the enrolment that a payment triggered. */
export type EnrollmentTraceStep = {
  at?: string | null;
  outcome: 'enrolled' | 'failed' | 'refunded' | 'skipped';
  source?:
    | 'subscription_checkout'
    | 'one_time'
    | 'club_plus'
    | 'club_seat'
    | 'club_booking'
    | 'admin'
    | 'renewal'
    | null;
  schedule?: string | null;
  detail?: string | null;
};

/**
 * These extra fields are not in PaymentSchema, and a zod object drops unknown keys, so they would
 * be lost from the output of that schema.
 */
export type AdminPayment = Payment & {
  // The account that paid.
  user_id?: number | null;
  user_name?: string | null;
  user_email?: string | null;

  subscription_alive?: boolean | null;
  subscription_paused_until?: string | null;
  next_charge_at?: string | null;
  injury_pending?: boolean | null;
  injury_applied_at?: string | null;
  enroll_failed_at?: string | null;
  enroll_failed_reason?: string | null;
  subscription_enroll_failed_at?: string | null;
  subscription_enroll_failed_reason?: string | null;
  enrollment_trace?: EnrollmentTraceStep[] | null;
};

/** A hosted payment page. */
export const CheckoutSessionSchema = z.object({ url: z.string(), session_id: z.string() });
export type CheckoutSession = z.infer<typeof CheckoutSessionSchema>;

export type MatriculaMarkResult = {
  /** False when a fee was already recorded, and stays. */
  created?: boolean | null;
  amount_cents?: number | null;
  /**
   * Narrower than the field of the same name on Payment, which accepts any text.
   */
  applied_matricula_type?: MatriculaType | null;
};

export type MatriculaRechargePreview = {
  chargeable?: boolean | null;
  amount_cents?: number | null;
  plan_name?: string | null;
};

/** Where the hosted page sends the family back to. */
export type CheckoutReturnUrls = { success_url: string; cancel_url: string };

export type SubscriptionCheckoutBody = PlanChoiceBody & CheckoutReturnUrls;

export type PaymentCheckoutBody = SubscriptionCheckoutBody & {
  weeks: number;
  league_mode?: LeagueMode;
  league_is_goalkeeper?: boolean;
  addon_price_ids?: number[];
};
