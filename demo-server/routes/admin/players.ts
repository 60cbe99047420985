/*
 * Lets admins list, edit, validate and discard players and see their guardians. A player with
 * pending_validation set is waiting for a decision: validating clears the flag, and discarding
 * deletes the row with its dependent rows. Only pending players can be discarded.
 */
import type { AdminPlayerGuardian } from '@/api-client';

import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import { page, search, sortBy } from '../../core/lists';
import type { PlayerTableRow } from '../../data/players';
import type { Db } from '../../db';
import { askedPlayers } from '../../rules/players';
import { fullName, surnameFirst } from '../../views/names';
import { adminPlayerView, guardiansView, playerView } from '../../views/players';

/**
 * Adds what the decision needs to the usual player view: the gender code and every guardian's
 * primary phone, each null when there is none.
 */
function pendingPlayerView(db: Db, player: PlayerTableRow) {
  return {
    ...playerView(db, player),
    gender: db.genders.find(player.gender_id)?.code ?? null,
    guardians: guardiansView(db, player.id).map(({ user_id, full_name, email }) => ({
      full_name,
      email,
      phone: db.phones.first({ user_id, is_primary: true })?.phone ?? null,
    })),
  };
}

export function adminPlayerRoutes(api: Api) {
  api.get('/admin/players', (call) => {
    const { db, query } = call;
    // Matching uses the full name, but the result is ordered by surname.
    const found = sortBy(search(askedPlayers(call), query, fullName), surnameFirst);
    return page(
      found.map((player) => adminPlayerView(db, player)),
      query,
    );
  });

  api.get('/admin/players/pendents', ({ db }) => ({
    data: db.players
      .where({ pending_validation: true })
      .map((player) => pendingPlayerView(db, player)),
  }));

  api.patch('/admin/players/:id', ({ db, id, body }) => {
    // These are the columns this route passes to the update. Names, birth date and
    // pending_validation are not among them, so validation has to go through its own route.
    const changes = body.pick<PlayerTableRow>([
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
    // The level is resolved before the flag is cleared, so a lookup that throws leaves the player
    // pending.
    player.nivell_id = db.nivells.get(body.int('nivell_id')).id;
    // Without a dni in the request, the stored one stays.
    player.dni = body.optionalText('dni') ?? player.dni;
    player.pending_validation = false;
  });

  api.delete('/admin/players/:id', ({ db, id }) => {
    const { id: player_id, pending_validation } = db.players.get(id());
    if (!pending_validation) throw new Refusal(409, 'Només es pot descartar un perfil pendent.');
    // Rows that refer to the player go first, so that none is left pointing to a missing player.
    db.guardianLinks.removeWhere({ player_id });
    db.payments.removeWhere({ player_id });
    db.clubBookings.removeWhere({ player_id });
    db.players.remove(player_id);
  });

  api.get('/admin/players/:id/guardians', ({ db, id }): { data: AdminPlayerGuardian[] } => ({
    data: db.guardianLinks.where({ player_id: id() }).map(({ user_id }) => {
      // The card is reduced to a yes or no; its details do not reach the response.
      const { first_name, last_name, card } = db.users.get(user_id);
      return { user_id, first_name, last_name, payment_method_saved: card !== null };
    }),
  }));
}
