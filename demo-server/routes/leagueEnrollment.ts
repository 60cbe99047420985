import type { LeagueCapacity, LeagueGroup } from '@/api-client';

import type { Api } from '../core/api';
import { CATEGORY } from '../ids';
import { ownChild } from '../rules/access';

const OPEN_CATEGORY = {
  modes: { jugador: { max: 1 }, carrera: { max: 9 }, temporada: { max: 12 } },
  free_field: 23,
  free_goalkeepers: { total: 5 },
  free_blocks: [{ camp: 10 }, { camp: 8 }, { camp: 5 }],
} satisfies LeagueCapacity;

const NEARLY_FULL_CATEGORY = {
  modes: { jugador: { max: 1 }, carrera: { max: 5 } },
  reasons: { temporada: 'no_block_big_enough' },
  free_field: 8,
  free_goalkeepers: { total: 0 },
  free_blocks: [{ camp: 5 }, { camp: 3 }],
} satisfies LeagueCapacity;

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
        ...(category.id === CATEGORY.benjami ? NEARLY_FULL_CATEGORY : OPEN_CATEGORY),
      },
    };
  });

  api.get('/league/groups/mine', ({ db, user, query }): LeagueGroup => {
    const child = ownChild(db, user, query.int('player_id'));
    const payment = db.payments.first({ player_id: child.id, kind: 'league', status: 'succeeded' });
    const paid_mode = payment?.league_mode ?? null;
    return {
      paid_mode,
      can_form_group: paid_mode === 'carrera' || paid_mode === 'temporada',
      group: null,
    };
  });
}
