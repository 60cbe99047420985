/*
 * Lists the user's own payments, sorted by created_at and then reversed so that the latest comes
 * first.
 */
import type { Api } from '../core/api';
import { sortBy } from '../core/lists';
import { paymentView } from '../views/payments';

export function paymentRoutes(api: Api) {
  api.get('/payments', ({ db, user }) => ({
    data: sortBy(db.payments.where({ user_id: user.id }), (payment) => payment.created_at)
      .reverse()
      .map((payment) => paymentView(db, payment)),
  }));
}
