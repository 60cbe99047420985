/*
 * Lets the office give a player a free or cheaper place, and set or clear discounts. A grant finds
 * the player's primary guardian, creates the subscription through subscribe and then writes the
 * gift's terms on it. Later changes go either to that subscription or to planDiscounts, which is
 * held by player and plan and needs no subscription.
 */
import type { AdminSubscription, GrantResult } from '@/api-client';

import type { Api } from '../core/api';
import { Refusal } from '../core/errors';
import type { SubscriptionRow } from '../data/subscriptions';
import type { Db } from '../db';
import { liveSubscriptionsOf } from '../rules/plans';
import { subscribe } from '../rules/purchases';
import { fullName } from '../views/names';

/**
 * Shows null where no discount was set. The has_stripe flag needs both a Stripe plan and a
 * subscription the academy doesn't manage, so a gift on a Stripe plan gives false.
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

export function adminGiftRoutes(api: Api) {
  api.get('/admin/subscriptions/of-player/:id', ({ db, id }) => ({
    data: liveSubscriptionsOf(db, id()).map((row) => discountView(db, row)),
  }));

  api.post('/admin/subscriptions/grant', ({ db, body }) => {
    const player = db.players.get(body.int('player_id'));
    const plan = db.plans.get(body.int('plan_id'));
    // The guardian found here becomes the holder, so a player without a primary one can't receive
    // a gift.
    const holder = db.guardianLinks.first({ player_id: player.id, is_primary: true });
    if (!holder) throw new Refusal(422, 'El jugador no té cap tutor.');
    // Looks at live subscriptions alone, so an ended one to the same plan does not block a new
    // gift.
    if (liveSubscriptionsOf(db, player.id).some(({ plan_id }) => plan_id === plan.id)) {
      throw new Refusal(409, 'El jugador ja té aquesta activitat.');
    }
    // Each schedule id is turned into its row here, because subscribe takes the plan, price and
    // groups as rows and not as ids.
    const { id } = subscribe(db, {
      ids: { user_id: holder.user_id, player_id: player.id, plan_id: plan.id },
      plan,
      price: db.planPrices.get(body.int('plan_price_id')),
      groups: body.ints('schedule_ids').map((groupId) => db.schedules.get(groupId)),
    });
    // Must follow subscribe, which supplies the id. Without this step the place would stay an
    // ordinary subscription with no discount or reason.
    db.subscriptions.update(id, {
      discount_percent: body.int('discount_percent'),
      discount_reason: body.optionalText('reason'),
      managed_by_academy: true,
    });
    const titular = fullName(db.users.get(holder.user_id));
    return { data: { player: fullName(player), titular } satisfies GrantResult };
  });

  api.patch('/admin/subscriptions/:id/discount', ({ db, id, body }) => {
    // Both fields are written on each call, so a body without a reason does not keep the former
    // one.
    db.subscriptions.update(id(), {
      discount_percent: body.optionalInt('percent'),
      discount_reason: body.optionalText('reason'),
    });
  });

  api.post('/admin/subscriptions/plan-discount', ({ db, body }) => {
    const slot = { player_id: body.int('player_id'), plan_id: body.int('plan_id') };
    const percent = body.optionalInt('percent');
    // Removal comes before the null test on purpose of the result: a null percent ends with no
    // discount, and a number ends with exactly one for this player and plan. Sending 20 after 50
    // leaves just the 20.
    db.planDiscounts.removeWhere(slot);
    if (percent === null) return;
    db.planDiscounts.insert({
      ...slot,
      percent,
      plan_price_id: body.optionalInt('plan_price_id'),
      schedule_ids: body.ints('schedule_ids'),
      expires_at: body.optionalText('expires_at'),
    });
  });
}
