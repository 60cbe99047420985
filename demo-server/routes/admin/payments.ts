/*
 * Lists payments for admins and records refunds. The list route widens every payment with holder
 * and subscription data, then searches those views and pages the matches, in that order.
 */
import type { AdminPayment } from '@/api-client';

import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import { page, search, sortBy } from '../../core/lists';
import type { PaymentRow } from '../../data/payments';
import type { Db } from '../../db';
import { fullName } from '../../views/names';
import { paymentView } from '../../views/payments';

function adminPaymentView(db: Db, payment: PaymentRow): AdminPayment {
  // Holder and subscription may both be absent: their fields are then undefined, while
  // subscription_alive and injury_pending become false.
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
    const newestFirst = sortBy(db.payments.all(), (payment) => payment.created_at)
      .reverse()
      .map((payment) => adminPaymentView(db, payment));
    // The search runs on finished views because these names and the email are not read from the
    // bare row. An undefined part joins as empty text.
    const found = search(newestFirst, query, (payment) =>
      [payment.player_name, payment.user_name, payment.user_email].join(' '),
    );
    return page(found, query);
  });

  api.post('/admin/payments/:id/refund', ({ db, id }) => {
    const { status, amount_cents } = db.payments.get(id());
    if (status !== 'succeeded' && status !== 'partially_refunded') {
      throw new Refusal(409, 'No queda res per retornar.');
    }
    // The refunded amount is the new total, not an addition: a 5000-cent payment with 2000 already
    // refunded ends at 5000.
    db.payments.update(id(), { status: 'refunded', refunded_amount_cents: amount_cents });
  });
}
