import type { ClubMembership } from '@/api-client';

import type { Api } from '../core/api';
import { PLAN } from '../ids';
import { childrenOf } from '../rules/access';
import { liveSubscriptionsOf } from '../rules/plans';

export function clubMembershipRoutes(api: Api) {
  api.get('/club/membership', ({ db, user }) => ({
    data: childrenOf(db, user).map(({ id, first_name, last_name }): ClubMembership => {
      const fee = liveSubscriptionsOf(db, id).find(({ plan_id }) => plan_id === PLAN.club);
      const standing = fee?.status === 'active' ? 'active' : 'overdue';
      return {
        player_id: id,
        player_name: `${first_name} ${last_name}`,
        status: fee ? standing : 'none',
        subscription_id: fee?.id ?? null,
      };
    }),
  }));
}
