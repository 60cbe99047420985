/*
 * Handles the office's work on subscriptions: gifted places, discounts, injury marks, changes of
 * holder and the season pause. Gift routes read live subscriptions through the plan rules and
 * create new ones with subscribe, then mark the created row as managed by the academy. Billing
 * routes change rows that exist already. Two kinds of discount live apart: one sits on a
 * subscription row, the other in planDiscounts under a player and a plan.
 */
import type { AdminSubscription, GrantResult } from '@/api-client';

import type { Api } from '../../core/api';
import { timestampOf } from '../../core/clock';
import { Refusal } from '../../core/errors';
import type { SubscriptionRow } from '../../data/subscriptions';
import type { Db } from '../../db';
import { liveSubscriptionsOf, liveSubscriptionTo } from '../../rules/plans';
import { readOffer, subscribe } from '../../rules/purchases';
import { fullName } from '../../views/names';

const SUMMER_DAYS = 60;

/**
 * Joins a subscription with its plan and price. A row managed by the academy reports has_stripe as
 * false even on a plan billed through Stripe, so a granted place does not look like one that
 * Stripe charges.
 */
function discountView(db: Db, subscription: SubscriptionRow): AdminSubscription {
  const plan = db.plans.get(subscription.plan_id);
  return {
    id: subscription.id,
    plan_name: plan.name,
    price_cents: db.planPrices.get(subscription.plan_price_id).amount_cents,
    discount_percent: subscription.discount_percent ?? null,
    has_stripe: plan.billing_type === 'stripe' && !subscription.managed_by_academy,
  };
}

function giftRoutes(api: Api) {
  api.get('/admin/subscriptions/of-player/:id', ({ db, id }) => ({
    data: liveSubscriptionsOf(db, id()).map((row) => discountView(db, row)),
  }));

  api.post('/admin/subscriptions/grant', (call) => {
    const { db, body } = call;
    const player = db.players.get(body.int('player_id'));
    const { plan, price, groups } = readOffer(call);
    // The subscription belongs to a user, not to the player, so a primary guardian must exist
    // before anything is created.
    const holder = db.guardianLinks.first({ player_id: player.id, is_primary: true });
    if (!holder) throw new Refusal(422, 'El jugador no té cap tutor.');
    // Checked before subscribe, so a refused grant adds no second live subscription to the same
    // plan.
    if (liveSubscriptionTo(db, player.id, plan.id)) {
      throw new Refusal(409, 'El jugador ja té aquesta activitat.');
    }
    const ids = { user_id: holder.user_id, player_id: player.id, plan_id: plan.id };
    const { id } = subscribe(db, { ids, plan, price, groups });
    // subscribe returns a row without the gift's terms, so they are written in a second step. The
    // flag managed_by_academy is what turns has_stripe off in discountView.
    db.subscriptions.update(id, {
      discount_percent: body.int('discount_percent'),
      discount_reason: body.optionalText('reason'),
      managed_by_academy: true,
    });
    const titular = fullName(db.users.get(holder.user_id));
    return { data: { player: fullName(player), titular } satisfies GrantResult };
  });

  api.patch('/admin/subscriptions/:id/discount', ({ db, id, body }) => {
    db.subscriptions.update(id(), {
      discount_percent: body.optionalInt('percent'),
      discount_reason: body.optionalText('reason'),
    });
  });

  api.post('/admin/subscriptions/plan-discount', ({ db, body }) => {
    body.ignore('reason');
    // Player and plan together are the key of a plan discount; the same object serves to remove
    // the old one and to fill the new one.
    const slot = { player_id: body.int('player_id'), plan_id: body.int('plan_id') };
    const percent = body.optionalInt('percent');
    const reach = {
      plan_price_id: body.optionalInt('plan_price_id'),
      schedule_ids: body.ints('schedule_ids'),
      expires_at: body.optionalText('expires_at'),
    };
    // The old discount goes first, so a pair keeps at most one after this call. With a null
    // percent nothing is inserted, which makes this the way to clear a discount. A percent of 0 is
    // not null and is stored as a row.
    db.planDiscounts.removeWhere(slot);
    if (percent !== null) db.planDiscounts.insert({ ...slot, ...reach, percent });
  });
}

function billingRoutes(api: Api) {
  api.post('/admin/subscriptions/:id/injury-discount', ({ db, id }) => {
    // The earlier mark is taken out before the update overwrites it, so the answer can tell
    // whether a pending discount was replaced. The first call gives false, and a second call while
    // the mark is still there gives true.
    const { paused_until, injury_discount_applied_at: earlier } = db.subscriptions.get(id());
    if (paused_until) throw new Refusal(409, 'La subscripció està pausada.');
    db.subscriptions.update(id(), { injury_discount_applied_at: db.clock.timestamp() });
    return { replaced_pending_injury: Boolean(earlier) };
  });

  api.post('/admin/subscriptions/:id/transfer-owner', ({ db, id, body }) => {
    const holder = db.users.get(body.int('new_user_id'));
    // Nothing changes hands unless the new holder has a card. The check stands before the update,
    // so a refusal leaves the old holder in place.
    if (!holder.card) throw new Refusal(400, 'El nou titular no té cap mètode de pagament.');
    db.subscriptions.update(id(), { user_id: holder.id });
  });

  api.post('/admin/subscriptions/pause-season', ({ db }) => {
    // Covers subscriptions that have not ended, including those already paused, whose earlier
    // paused_until is overwritten. The new date is written straight to the rows that where
    // returns.
    for (const subscription of db.subscriptions.where({ ended_at: null })) {
      subscription.paused_until = timestampOf(db.clock.day(SUMMER_DAYS));
    }
  });
}

export function adminSubscriptionRoutes(api: Api) {
  giftRoutes(api);
  billingRoutes(api);
}
