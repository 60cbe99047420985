import type { LeagueCapacity, LeagueGroup } from '@/api-client';

import type { Api } from '../core/api';
import { ownChild } from '../rules/access';
import { formsGroups, freePlacesIn, GROUP_SIZES, paidModeOf } from '../rules/league';
import { leagueGroupView } from '../views/leagueGroups';

export function leagueEnrollmentRoutes(api: Api) {
  api.get('/league/capacity', ({ db, user, query }): { data: LeagueCapacity } => {
    const category = db.categories.find(ownChild(db, user, query.int('player_id')).category_id);
    if (!category) return { data: { known: false } };
    return {
      data: {
        known: true,
        category_name: category.name,
        teams: 4,
        max_field: 10,
        max_goalkeepers: 2,
        ...freePlacesIn(category.id),
      },
    };
  });

  api.get('/league/groups/mine', ({ db, user, query }): LeagueGroup => {
    const child = ownChild(db, user, query.int('player_id'));
    const paid_mode = paidModeOf(db, child.id);
    const group = db.leagueGroups.find(
      db.leagueGroupMembers.first({ player_id: child.id })?.group_id,
    );
    return {
      paid_mode,
      can_form_group: formsGroups(paid_mode),
      group: group && leagueGroupView(db, group, child.id),
      sizes: GROUP_SIZES,
    };
  });
}
