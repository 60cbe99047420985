/*
 * Lists and edits players and settles the profiles that wait for validation. A pending profile
 * ends in one of two ways: validar gives it a level and clears the flag, or the delete route
 * discards it with its guardian links and payments. Once validated, a player can no longer be
 * deleted here, only made inactive through the patch.
 */
import type { Api } from '../core/api';
import { Refusal } from '../core/errors';
import { page, search, sortBy } from '../core/lists';
import type { PlayerRow } from '../data/players';
import type { Db } from '../db';
import { fullName, surnameFirst } from '../views/names';
import { adminPlayerView, playerView } from '../views/players';

/**
 * Adds to the usual player view what is needed to judge a new profile: the gender code and how to
 * reach each guardian. The phone is null when a guardian has no primary one.
 */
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
    // Null means the filter was not sent, so both active and inactive players pass. A false is a
    // real filter and gives the inactive ones.
    const players = db.players.where((player) => active === null || player.is_active === active);
    // The search text has the given name first, while the order goes by surname. Views are built
    // by page afterwards, from plain rows.
    const found = sortBy(search(players, query, fullName), surnameFirst);
    return page(found, query, (player) => adminPlayerView(db, player));
  });

  api.get('/admin/players/pendents', ({ db }) => ({
    data: db.players
      .where({ pending_validation: true })
      .map((player) => pendingPlayerView(db, player)),
  }));

  api.patch('/admin/players/:id', ({ db, id, body }) => {
    // The list of what an admin may edit. Names and pending_validation are not in it, so sending
    // them here has no effect on the row.
    const changes = body.pick<PlayerRow>([
      'position_id',
      'category_id',
      'nivell_id',
      'gender_id',
      'dominant_foot',
      'league_mixed_authorised',
      'dni',
      'school_cycle',
      'health_card_number',
      'allergies',
      'important_notes',
      'kit_size',
      'is_active',
    ]);
    return adminPlayerView(db, db.players.update(id(), changes));
  });

  api.post('/admin/players/:id/validar', ({ db, id, body }) => {
    const player = db.players.get(id());
    // The level is looked up before the flag is cleared, so a failure on it leaves the profile
    // pending.
    player.nivell_id = db.nivells.get(body.int('nivell_id')).id;
    // A body without a dni keeps the stored one instead of erasing it.
    player.dni = body.optionalText('dni') ?? player.dni;
    player.pending_validation = false;
  });

  api.delete('/admin/players/:id', ({ db, id }) => {
    const { id: player_id, pending_validation } = db.players.get(id());
    // Guards the removals below, which also take payments away; a validated player never reaches
    // them.
    if (!pending_validation) throw new Refusal(409, 'Només es pot descartar un perfil pendent.');
    // Rows that point at the player go before the player does, so none is left with a dangling id.
    db.guardianLinks.removeWhere({ player_id });
    db.payments.removeWhere({ player_id });
    db.players.remove(player_id);
  });
}
