import type { Api } from '../core/api';
import { visiblePlayer } from '../rules/access';
import { planView } from '../views/plans';

export function planRoutes(api: Api) {
  api.get('/plans', ({ db, user, query }) => {
    const child = visiblePlayer(db, user, query.int('player_id'));
    return {
      data: db.plans
        .where((plan) => plan.is_active && [null, child.school_id].includes(plan.school_id))
        .map((plan) => planView(db, plan, child.id)),
    };
  });
}
