/*
 * Lets a family list its subscriptions, pay a failed invoice, schedule or undo a change of plan,
 * and end or resume a subscription. The writes start from `runningSubscription`, so a subscription
 * that has ended accepts none of them. Two kinds of change wait on the row until later: the
 * pending price with its date, and `end_reason`, which can be withdrawn while the subscription
 * still runs.
 */
import type { Api, Call } from '../core/api';
import { forbidden, orNotFound } from '../core/errors';
import { newPayment } from '../data/payments';
import type { SubscriptionRow } from '../data/subscriptions';
import { enrollmentsOf } from '../rules/groups';
import { openHostedPage } from '../rules/hostedPages';
import { coversActivity } from '../rules/plans';
import { subscriptionView } from '../views/subscriptions';

const END_REASONS = ['voluntary_leave', 'end_of_service', 'season_pause', 'switched'] as const;
const NO_PENDING_CHANGE = { pending_price_id: null, pending_effective_date: null };

/** The family's own subscription, as long as it runs. */
function runningSubscription({ db, user, id }: Call): SubscriptionRow {
  // Owner and running state are part of the lookup, so somebody else's subscription and an ended
  // one both count as not found.
  return orNotFound(db.subscriptions.first({ id: id(), user_id: user.id, ended_at: null }));
}

function unpaidInvoiceUrl(call: Call, subscription: SubscriptionRow): string | null {
  // No failed payments, no page: the listing then gives a null link.
  if (!subscription.failed_payment_count) return null;
  const { db } = call;
  const { id, user_id, player_id, plan_id, plan_price_id } = subscription;
  const { amount_cents } = db.planPrices.get(plan_price_id);
  const charge = { user_id, player_id, plan_id, subscription_id: id, amount_cents };

  return openHostedPage(call, {
    key: `invoice-${id}`,
    title: db.plans.get(plan_id).name,
    amount_cents,
    // Runs on payment, not while listing. It uses the amount read when the page was opened, and
    // resets the failure count, so the next listing has no link.
    onPaid() {
      db.subscriptions.update(id, { status: 'active', failed_payment_count: 0 });
      db.payments.insert(
        newPayment(db.clock.timestamp(), { ...charge, kind: 'subscription_cycle' }),
      );
    },
  }).url;
}

function endNow({ db }: Call, { id, player_id, plan_id }: SubscriptionRow) {
  const now = db.clock.timestamp();
  db.subscriptions.update(id, { status: 'canceled', ended_at: now });
  // Leaves just the groups whose activity this plan covers; the child's other enrollments go on.
  for (const enrollment of enrollmentsOf(db, player_id)) {
    const { activity_id } = db.schedules.get(enrollment.schedule_id);
    if (coversActivity(db, db.plans.get(plan_id), activity_id)) enrollment.unenrolled_at = now;
  }
}

export function subscriptionRoutes(api: Api) {
  api.get('/subscriptions', (call) => ({
    data: call.db.subscriptions.where({ user_id: call.user.id }).map((row) => ({
      ...subscriptionView(call.db, row),
      hosted_invoice_url: unpaidInvoiceUrl(call, row),
    })),
  }));

  api.post('/subscriptions/:id/change-plan', (call) => {
    const { db, body } = call;
    // The current price stays in place; the new one is noted with the first day of a month, so
    // `2030-04` gives `2030-04-01`.
    const change = {
      pending_price_id: db.planPrices.get(body.int('new_plan_price_id')).id,
      pending_effective_date: `${db.clock.month(1)}-01`,
    };
    // Choosing a new plan also withdraws an end already asked for.
    db.subscriptions.update(runningSubscription(call).id, { ...change, end_reason: null });
    return { data: { ...change, keep_schedule_id: body.optionalInt('keep_schedule_id') } };
  });

  api.post('/subscriptions/:id/cancel-pending-change', (call) => {
    Object.assign(runningSubscription(call), NO_PENDING_CHANGE);
  });

  api.delete('/subscriptions/:id', (call) => {
    const subscription = runningSubscription(call);
    if (subscription.managed_by_academy) throw forbidden();
    // The reason has to be set before the view is built, since the view of the changed row decides
    // what follows: either the subscription runs on to the end of its period and can be resumed,
    // or it ends now together with its enrollments.
    subscription.end_reason = call.body.oneOf('end_reason', END_REASONS);
    if (!subscriptionView(call.db, subscription).ends_at_period_end) endNow(call, subscription);
  });

  api.post('/subscriptions/:id/resume', (call) => {
    runningSubscription(call).end_reason = null;
  });
}
