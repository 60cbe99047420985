/*
 * Shows a family which plans a child can take, which groups fit a plan and what the first charge
 * would be. Each route first resolves the child through visiblePlayer, and the answers depend on
 * that child.
 */
import type { Api } from '../core/api';
import { visiblePlayer } from '../rules/access';
import { ACADEMY_CONTACT, eligibleGroups } from '../rules/enrollments';
import { coversActivity } from '../rules/plans';
import { firstCharge } from '../rules/purchases';
import { planScheduleView, planView } from '../views/plans';

export function planRoutes(api: Api) {
  // A plan with a null school_id is open to every school; with school 2, only a child of school 2
  // sees it.
  api.get('/plans', ({ db, user, query }) => {
    const child = visiblePlayer(db, user, query.int('player_id'));
    return {
      data: db.plans
        .where((plan) => plan.is_active && [null, child.school_id].includes(plan.school_id))
        .map((plan) => planView(db, plan, child.id)),
    };
  });

  api.get('/plans/:id/schedules', ({ db, user, id, query }) => {
    const child = visiblePlayer(db, user, query.int('player_id'));
    const plan = db.plans.get(id());
    return {
      data: eligibleGroups(db, child)
        .filter((group) => coversActivity(db, plan, group.activity_id))
        .map((group) => planScheduleView(db, group, child)),
      meta: ACADEMY_CONTACT,
    };
  });

  api.get('/plans/:id/trial-preview', ({ db, user, id, query }) => {
    const child = visiblePlayer(db, user, query.int('player_id'));
    const groups = query.ints('schedule_ids').map((groupId) => db.schedules.get(groupId));
    return { data: firstCharge(db, child.id, db.plans.get(id()), groups) };
  });
}
