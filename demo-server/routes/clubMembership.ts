/*
 * Reports club membership, to guardians for their own children and to the admin list for players
 * with a subscription to the club plan. Status comes from memberStatusOf in both, so the two
 * agree. The admin list is built in full, then searched and sorted by name, and cut into pages
 * last.
 */
import type { ClubAdminMember, ClubMembership } from '@/api-client';

import type { Api } from '../core/api';
import { page, search, sortBy } from '../core/lists';
import { PLAN } from '../ids';
import { childrenOf } from '../rules/access';
import { clubFeeOf, fixedSeatFeeOf, memberStatusOf } from '../rules/club';
import { fullName } from '../views/names';

export function clubMembershipRoutes(api: Api) {
  api.get('/club/membership', ({ db, user }) => ({
    data: childrenOf(db, user).map((child): ClubMembership => ({
      player_id: child.id,
      player_name: fullName(child),
      status: memberStatusOf(db, child.id),
      subscription_id: clubFeeOf(db, child.id)?.id ?? null,
    })),
  }));

  api.get('/admin/club/members', ({ db, query }) => {
    const members = db.players.all().flatMap((player): ClubAdminMember[] => {
      // The last subscription counts, so a player with several is listed once, and a player with
      // none is left out. An ended one gives its end date as since.
      const fee = db.subscriptions.where({ player_id: player.id, plan_id: PLAN.club }).at(-1);
      if (!fee) return [];
      return [
        {
          player_id: player.id,
          player_name: fullName(player),
          status: memberStatusOf(db, player.id),
          since: fee.ended_at ?? fee.created_at,
          has_plus: fixedSeatFeeOf(db, player.id) !== undefined,
        },
      ];
    });
    const nameOf = (member: ClubAdminMember) => member.player_name;
    return page(sortBy(search(members, query, nameOf), nameOf), query, (member) => member);
  });
}
