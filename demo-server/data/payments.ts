/*
 * Seeds the payments from three sources: monthly charges worked out from the running
 * subscriptions, a fixed history for the `family` account, and a few charges where something went
 * wrong. All of them go through `newPayment`, which fills the defaults and keeps `paid_at` in step
 * with the status. Subscriptions, plan prices, guardian links and schedules are read on the way,
 * so those tables have to be available first. Amounts are whole cents.
 */
import type {
  EnrollmentTraceStep,
  LeagueMode,
  PaymentKind,
  PaymentRecordStatus,
} from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { GROUP, PAYMENT, PLAN, PLAYER, SEASON, sessionId, USER } from '../ids';

export type PaymentRow = Row & {
  /** Who pays. */
  user_id: number;
  player_id: number | null;
  plan_id: number | null;
  subscription_id: number | null;
  /** A single club session. */
  session_id: number | null;
  schedule_ids: number[];
  season_id: number | null;
  kind: PaymentKind;
  status: PaymentRecordStatus;
  amount_cents: number;
  /**
   * Part of `amount_cents`, which itself stays as charged: 400 of 1200 for a partial refund, 600
   * of 600 for a full one.
   */
  refunded_amount_cents: number;
  discount_percent: number | null;
  applied_matricula_type: string | null;
  league_mode: LeagueMode | null;
  line_items: { name: string; amount_cents: number }[] | null;
  paid_at: string | null;
  created_at: string;
  /**
   * Set when the charge went through but the child could not be enrolled, so the status can still
   * be 'succeeded'.
   */
  enroll_failed_at?: string;
  enroll_failed_reason?: string;
  enrollment_trace?: EnrollmentTraceStep[];
};

export type NewPayment = Partial<PaymentRow> &
  Pick<PaymentRow, 'user_id' | 'kind' | 'amount_cents'>;

/** A charge made at the given moment, which succeeded unless `status` says otherwise. */
export function newPayment(at: string, fields: NewPayment): Omit<PaymentRow, 'id'> {
  // Worked out first because `paid_at` depends on it, and written again after `fields`, so that a
  // `status` passed as undefined cannot wipe out the default. Refunded charges keep their
  // `paid_at`, since they were paid once.
  const status = fields.status ?? 'succeeded';
  return {
    player_id: null,
    plan_id: null,
    subscription_id: null,
    session_id: null,
    schedule_ids: [],
    season_id: SEASON.current,
    refunded_amount_cents: 0,
    discount_percent: null,
    applied_matricula_type: null,
    league_mode: null,
    line_items: null,
    paid_at: status === 'failed' || status === 'pending' ? null : at,
    created_at: at,
    ...fields,
    status,
  };
}

/** The last two monthly charges of every running subscription outside the club. */
function monthlyCharges(db: Db) {
  const clubPlans: number[] = [PLAN.club, PLAN.clubPlus];
  const running = db.subscriptions.where(
    ({ status, plan_id }) => status === 'active' && !clubPlans.includes(plan_id),
  );
  // The older month comes first for all subscriptions, then the newer one: with three running, ids
  // 1 to 3 are 47 days old and 4 to 6 are 17. Only the newer charge can fail, so a subscription
  // shows one failed charge at most, however high its count.
  return [-47, -17].flatMap((day) =>
    running.map((subscription) =>
      newPayment(timestampOf(db.clock.day(day), '08:00'), {
        user_id: subscription.user_id,
        player_id: subscription.player_id,
        plan_id: subscription.plan_id,
        subscription_id: subscription.id,
        kind: 'subscription_cycle',
        status: day === -17 && subscription.failed_payment_count ? 'failed' : 'succeeded',
        amount_cents: db.planPrices.get(subscription.plan_price_id).amount_cents,
      }),
    ),
  );
}

/** What the `family` account has paid besides its monthly fees. */
function familyCharges({ clock }: Db) {
  const charge = (day: number, player_id: number, fields: Omit<NewPayment, 'user_id'>) =>
    newPayment(timestampOf(clock.day(day)), { user_id: USER.family, player_id, ...fields });

  // The line items of the renewal add up to its amount, 3000 + 1500 = 4500; change them together.
  return [
    charge(-58, PLAYER.pau, {
      plan_id: PLAN.training,
      kind: 'renewal',
      applied_matricula_type: 'renewal',
      amount_cents: 4500,
      schedule_ids: [GROUP.aleviMonday, GROUP.aleviWednesday],
      line_items: [
        { name: 'Matrícula', amount_cents: 3000 },
        { name: 'Assegurança', amount_cents: 1500 },
      ],
    }),
    charge(-58, PLAYER.laia, {
      plan_id: PLAN.training,
      kind: 'enrollment_new',
      amount_cents: 0,
      discount_percent: 100,
    }),
    charge(-30, PLAYER.pau, {
      kind: 'content_purchase',
      amount_cents: 1200,
      status: 'partially_refunded',
      refunded_amount_cents: 400,
    }),
    charge(-9, PLAYER.pau, {
      kind: 'club_activity',
      session_id: sessionId(GROUP.clubMatches, -1),
      amount_cents: 600,
      status: 'refunded',
      refunded_amount_cents: 600,
    }),
  ];
}

/** Other families' charges that call for an administrator's attention. */
function troubledCharges(db: Db): PaymentRow[] {
  const at = (day: number) => timestampOf(db.clock.day(day), '19:20');
  // The payer is the first guardian linked to the child, or the administrator when there is none,
  // so `user_id` is never empty.
  const charge = (id: number, day: number, player_id: number, fields: Partial<PaymentRow>) => ({
    id,
    ...newPayment(at(day), {
      user_id: db.guardianLinks.first({ player_id })?.user_id ?? USER.admin,
      player_id,
      plan_id: PLAN.campus,
      kind: 'one_time',
      amount_cents: 9000,
      ...fields,
    }),
  });
  // The names come from the schedules, so the trace shows the groups as they are called elsewhere.
  // The order of the ids decides which name is which.
  const [enrolled, full] = [GROUP.campus, GROUP.benjamiWednesday].map(
    (id) => db.schedules.get(id).name,
  );

  // The first charge got one place and missed the other, and says why. The second failed with
  // neither reason nor trace, and the third is still unpaid.
  return [
    charge(PAYMENT.noPlace, -2, 16, {
      enroll_failed_at: at(-2),
      enroll_failed_reason: 'El grup ja era ple',
      enrollment_trace: [
        { at: at(-2), outcome: 'enrolled', source: 'one_time', schedule: enrolled },
        { at: at(-2), outcome: 'failed', source: 'one_time', schedule: full, detail: 'Grup ple' },
      ],
    }),
    charge(PAYMENT.noPlaceUnexplained, -21, 25, { enroll_failed_at: at(-21) }),
    charge(PAYMENT.pending, -1, 27, { status: 'pending' }),
  ];
}

export function seedPayments(db: Db): PaymentRow[] {
  // The troubled charges stay outside `numbered` to keep their fixed ids. Those ids must not fall
  // among the generated ones, which grow with the data: 20 running subscriptions give 2 × 20 + 4 =
  // 44 rows.
  return [...numbered([...monthlyCharges(db), ...familyCharges(db)]), ...troubledCharges(db)];
}
