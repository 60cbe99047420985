/*
 * Gives the office its view of payments and the actions around them: refunds, injury discounts, a
 * change of holder and the season pause. The list joins each payment with its user and
 * subscription first, then searches and pages the joined rows. The other routes work on payment,
 * subscription or guardian rows directly.
 */
import type { AdminPayment, AdminPlayerGuardian } from '@/api-client';

import type { Api } from '../core/api';
import { timestampOf } from '../core/clock';
import { Refusal } from '../core/errors';
import { page, search, sortBy } from '../core/lists';
import type { PaymentRow } from '../data/payments';
import type { Db } from '../db';
import { fullName } from '../views/names';
import { paymentView } from '../views/payments';

const SUMMER_DAYS = 60;

/**
 * User and subscription may be missing, so their fields can come out undefined. A payment without
 * a subscription gives subscription_alive false, since undefined is not equal to null.
 */
function adminPaymentView(db: Db, payment: PaymentRow): AdminPayment {
  const holder = db.users.find(payment.user_id);
  const subscription = db.subscriptions.find(payment.subscription_id);
  return {
    ...paymentView(db, payment),
    user_name: holder && fullName(holder),
    user_email: holder?.email,
    subscription_alive: subscription?.ended_at === null,
    subscription_paused_until: subscription?.paused_until,
    next_charge_at: subscription?.current_period_end,
    injury_pending: Boolean(subscription?.injury_discount_applied_at),
    injury_applied_at: subscription?.injury_discount_applied_at,
  };
}

export function adminPaymentRoutes(api: Api) {
  api.get('/admin/payments', ({ db, query }) => {
    // Rows are turned into views before the search because its text uses player_name, user_name
    // and user_email, which the view brings together. A missing name joins as an empty piece.
    const newestFirst = sortBy(db.payments.all(), (payment) => payment.created_at)
      .reverse()
      .map((payment) => adminPaymentView(db, payment));
    const found = search(newestFirst, query, (payment) =>
      [payment.player_name, payment.user_name, payment.user_email].join(' '),
    );
    // The rows are views by now, so the last argument hands them on unchanged.
    return page(found, query, (payment) => payment);
  });

  api.post('/admin/payments/:id/refund', ({ db, id }) => {
    const { status, amount_cents } = db.payments.get(id());
    // Only a payment with money left to return gets through, so a second refund of the same one is
    // refused.
    if (status !== 'succeeded' && status !== 'partially_refunded') {
      throw new Refusal(409, 'No queda res per retornar.');
    }
    // Sets the refunded total to the full amount instead of adding to it. A payment of 5000 cents
    // with 2000 returned earlier ends at 5000, not 7000.
    db.payments.update(id(), { status: 'refunded', refunded_amount_cents: amount_cents });
  });

  api.post('/admin/subscriptions/:id/injury-discount', ({ db, id }) => {
    // A paused subscription is refused before any write. The former mark is kept in earlier,
    // because the update replaces it and the answer must still say whether there was one.
    const { paused_until, injury_discount_applied_at: earlier } = db.subscriptions.get(id());
    if (paused_until) throw new Refusal(409, 'La subscripció està pausada.');
    db.subscriptions.update(id(), { injury_discount_applied_at: db.clock.timestamp() });
    return { replaced_pending_injury: Boolean(earlier) };
  });

  api.post('/admin/subscriptions/:id/transfer-owner', ({ db, id, body }) => {
    const holder = db.users.get(body.int('new_user_id'));
    // The new holder needs a saved card, or the subscription stays with the present one.
    if (!holder.card) throw new Refusal(400, 'El nou titular no té cap mètode de pagament.');
    db.subscriptions.update(id(), { user_id: holder.id });
  });

  api.post('/admin/subscriptions/pause-season', ({ db }) => {
    // Ended subscriptions are left alone; open ones get the new date even if they were paused
    // until another day.
    for (const subscription of db.subscriptions.where({ ended_at: null })) {
      subscription.paused_until = timestampOf(db.clock.day(SUMMER_DAYS));
    }
  });

  api.get('/admin/players/:id/guardians', ({ db, id }): { data: AdminPlayerGuardian[] } => ({
    data: db.guardianLinks.where({ player_id: id() }).map(({ user_id }) => {
      // The card itself stays out of the answer, which says only whether there is one.
      const { first_name, last_name, card } = db.users.get(user_id);
      return { user_id, first_name, last_name, payment_method_saved: card !== null };
    }),
  }));
}
