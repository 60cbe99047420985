import type { Api } from '../core/api';
import { page, search, sortBy } from '../core/lists';
import type { PlayerRow } from '../data/players';
import type { Db } from '../db';
import { fullName } from '../views/names';
import { adminPlayerView, playerView } from '../views/players';

function pendingPlayerView(db: Db, player: PlayerRow) {
  return {
    ...playerView(db, player),
    gender: db.genders.find(player.gender_id)?.code ?? null,
    guardians: db.guardianLinks.where({ player_id: player.id }).map(({ user_id }) => {
      const guardian = db.users.get(user_id);
      const phone = db.phones.first({ user_id, is_primary: true })?.phone ?? null;
      return { full_name: fullName(guardian), email: guardian.email, phone };
    }),
  };
}

export function adminPlayerRoutes(api: Api) {
  api.get('/admin/players', ({ db, query }) => {
    const active = query.optionalFlag('is_active');
    const players = db.players.where((player) => active === null || player.is_active === active);
    const found = sortBy(search(players, query, fullName), fullName);
    return page(found, query, (player) => adminPlayerView(db, player));
  });

  api.get('/admin/players/pendents', ({ db }) => ({
    data: db.players
      .where({ pending_validation: true })
      .map((player) => pendingPlayerView(db, player)),
  }));
}
