/*
 * Turns an enrollment request into a purchase and provides the steps that carry it out.
 * `readPurchase` checks the request, `costOf` and `firstCharge` calculate without writing, and
 * `subscribe` and `recordCharge` store the result. `firstCharge` must run before `subscribe`: once
 * a subscription exists the child is no longer a newcomer and the fee drops to 0.
 */
import type { TrialPreview } from '@/api-client';

import type { Call } from '../core/api';
import { timestampOf } from '../core/clock';
import { Refusal } from '../core/errors';
import { newPayment, type NewPayment } from '../data/payments';
import type { PlanPriceRow, PlanRow } from '../data/plans';
import type { ScheduleRow } from '../data/schedules';
import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';
import { ownChild } from './access';
import { requireParticipation } from './consent';
import { joinGroup } from './enrollments';
import { enrollmentsOf } from './groups';
import { hasPaidPlan, liveSubscriptionTo } from './plans';

const MATRICULA_CENTS = 3000;

export type Purchase = {
  /** What every record of the purchase names. */
  ids: { user_id: number; player_id: number; plan_id: number };
  plan: PlanRow;
  price: PlanPriceRow;
  groups: ScheduleRow[];
};

/** The plan, the price and the groups that a body names. */
export function readOffer({ db, body }: Call): Omit<Purchase, 'ids'> {
  return {
    plan: db.plans.get(body.int('plan_id')),
    price: db.planPrices.get(body.int('plan_price_id')),
    groups: body.ints('schedule_ids').map((id) => db.schedules.get(id)),
  };
}

/** What the enrollment wizard asks to buy. */
export function readPurchase(call: Call): Purchase {
  const { db, user, body } = call;
  const child = ownChild(db, user, body.int('player_id'));
  const { plan, price, groups } = readOffer(call);
  requireParticipation(db, child.id);
  // A plan can be held in two ways, by a live subscription or by a single payment, and either one
  // blocks a second purchase.
  const isHeld = liveSubscriptionTo(db, child.id, plan.id);
  if (isHeld || hasPaidPlan(db, child.id, plan)) throw new Refusal(409, 'Ja té aquest servei.');
  return { ids: { user_id: user.id, player_id: child.id, plan_id: plan.id }, plan, price, groups };
}

/** The cost of so many units of a price, after the child's discount. */
export function costOf(
  db: Db,
  playerId: number,
  price: PlanPriceRow,
  units = 1,
  groups: ScheduleRow[] = [],
) {
  const full = price.amount_cents * units;
  const discount = db.planDiscounts.first({ player_id: playerId, plan_id: price.plan_id });
  // Kit prices are not discounted.
  if (!discount || price.code === 'kit') return full;
  const { percent, plan_price_id, schedule_ids } = discount;
  // A discount tied to one price leaves the plan's other prices at full cost.
  if (plan_price_id !== null && plan_price_id !== price.id) return full;
  const covered = groups.filter(({ id }) => schedule_ids.includes(id)).length;
  // A discount without groups applies to the full amount, otherwise to the share of groups it
  // covers. With 10000 cents, two groups, one of them covered, and 10 percent, the base is 5000
  // and the cost 9500. The `|| 1` avoids dividing by zero when no groups are passed.
  const base =
    schedule_ids.length === 0 ? full : Math.trunc((full * covered) / (groups.length || 1));
  // The discount is rounded up to a whole cent: 10 percent of 999 is 99.9, so 100 comes off and
  // 899 remains.
  return full - Math.ceil((base * percent) / 100);
}

/** The first charge waits for the month in which the groups begin; a first-timer pays the fee now. */
export function firstCharge(db: Db, playerId: number, plan: PlanRow, groups: ScheduleRow[]) {
  // Months as 'YYYY-MM' sort correctly as text. In 2026-11, groups starting in 2026-12 and 2027-01
  // give a trial end of 2026-12-01. Without groups the empty string sorts before any month, so
  // there is no trial.
  const [firstMonth = ''] = groups.map((group) => group.start_date.slice(0, 7)).sort();
  const isNewcomer = !db.subscriptions.has({ player_id: playerId });
  const owesFee = isNewcomer && db.activities.find(plan.activity_id)?.requires_matricula;
  return {
    trial_end: firstMonth > db.clock.month() ? `${firstMonth}-01` : null,
    matricula_cents: owesFee ? MATRICULA_CENTS : 0,
  } satisfies TrialPreview;
}

export function joinGroups(db: Db, { ids: { player_id }, groups }: Purchase): void {
  // Groups the child already belongs to are skipped, so buying another plan does not enroll the
  // child twice.
  const joined = enrollmentsOf(db, player_id).map((enrollment) => enrollment.schedule_id);
  for (const { id } of groups.filter((group) => !joined.includes(group.id))) {
    joinGroup(db, id, player_id);
  }
}

export function subscribe(
  db: Db,
  purchase: Purchase,
  trialEnd: string | null = null,
): SubscriptionRow {
  // A price without a billing interval gets no period end. Otherwise the period ends with the
  // trial, or 30 days from today.
  const periodEnd = purchase.price.billing_interval && (trialEnd ?? db.clock.day(30));
  joinGroups(db, purchase);
  return db.subscriptions.insert({
    ...purchase.ids,
    plan_price_id: purchase.price.id,
    status: trialEnd ? 'trialing' : 'active',
    current_period_end: periodEnd && timestampOf(periodEnd),
    ended_at: null,
    end_reason: null,
    created_at: db.clock.timestamp(),
  });
}

export function recordCharge(
  db: Db,
  purchase: Purchase,
  fields: Omit<NewPayment, 'user_id'>,
): void {
  // `fields` is spread last, so a caller can override the plan's ids and groups, but the type
  // keeps `user_id` out of it.
  const schedule_ids = purchase.groups.map((group) => group.id);
  db.payments.insert(
    newPayment(db.clock.timestamp(), { ...purchase.ids, schedule_ids, ...fields }),
  );
}
