/*
 * Starts purchases of plans: subscriptions, one-off payments and free services. The paid routes
 * read the purchase, work out the amount and open a hosted page; the subscription, group places
 * and charges are written later by the page's callbacks. Those callbacks reuse the purchase and
 * amount fixed when the page was opened. A free service skips the page and subscribes at once.
 */
import type { Api, Call } from '../core/api';
import { Refusal } from '../core/errors';
import { openHostedPage } from '../rules/hostedPages';
import { LEAGUE_MODES } from '../rules/league';
import {
  costOf,
  firstCharge,
  joinGroups,
  readPurchase,
  recordCharge,
  subscribe,
} from '../rules/purchases';

function subscriptionCheckout(call: Call) {
  const { db } = call;
  const purchase = readPurchase(call);
  const { ids, plan, price, groups } = purchase;
  const { trial_end, matricula_cents } = firstCharge(db, ids.player_id, plan, groups);
  // A trial puts off the quota but not the matricula. With 3000 cents of matricula and a quota of
  // 4000, the page asks for 7000, or for 3000 under a trial.
  const quota = trial_end ? 0 : costOf(db, ids.player_id, price, 1, groups);
  const kind = matricula_cents > 0 ? 'enrollment_new' : 'subscription_cycle';
  const amount_cents = matricula_cents + quota;

  return openHostedPage(call, {
    title: plan.name,
    amount_cents,
    onPaid() {
      const subscription_id = subscribe(db, purchase, trial_end).id;
      // A trial without matricula comes to 0: the subscription is still made, but no charge is
      // recorded.
      if (amount_cents > 0) recordCharge(db, purchase, { kind, amount_cents, subscription_id });
    },
    onDeclined: () => recordCharge(db, purchase, { kind, amount_cents, status: 'failed' }),
  });
}

function oneOffCheckout(call: Call) {
  const { db, body } = call;
  body.ignore('league_is_goalkeeper');
  const purchase = readPurchase(call);
  const { ids, plan, price, groups } = purchase;
  const league_mode = body.has('league_mode') ? body.oneOf('league_mode', LEAGUE_MODES) : null;
  const items = [
    { name: plan.name, amount_cents: costOf(db, ids.player_id, price, body.int('weeks'), groups) },
    ...body
      .ints('addon_price_ids')
      .map((id) => ({ name: 'Equipació', amount_cents: db.planPrices.get(id).amount_cents })),
  ];
  // A plan of 5000 cents with one add-on of 2500 gives 7500 and two line items; the plan alone
  // leaves line_items null.
  const charge = {
    kind: league_mode ? 'league' : 'one_time',
    league_mode,
    amount_cents: items.reduce((sum, item) => sum + item.amount_cents, 0),
    line_items: items.length > 1 ? items : null,
  } as const;

  return openHostedPage(call, {
    title: plan.name,
    amount_cents: charge.amount_cents,
    onPaid() {
      joinGroups(db, purchase);
      recordCharge(db, purchase, charge);
    },
    onDeclined: () => recordCharge(db, purchase, { ...charge, status: 'failed' }),
  });
}

export function checkoutRoutes(api: Api) {
  api.post('/subscriptions/checkout', (call) => ({ data: subscriptionCheckout(call) }));

  api.post('/payments/checkout', (call) => ({ data: oneOffCheckout(call) }));

  api.post('/subscriptions/free', (call) => {
    const purchase = readPurchase(call);
    if (purchase.plan.billing_type !== 'free') throw new Refusal(422, 'El servei no és gratuït.');
    return { data: { subscription_id: subscribe(call.db, purchase).id } };
  });
}
