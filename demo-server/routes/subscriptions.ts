import type { Api } from '../core/api';
import { subscriptionView } from '../views/subscriptions';

export function subscriptionRoutes(api: Api) {
  api.get('/subscriptions', ({ db, user }) => ({
    data: db.subscriptions.where({ user_id: user.id }).map((row) => subscriptionView(db, row)),
  }));
}
