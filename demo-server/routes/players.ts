/*
 * Serves the players' records: lists for families and staff, the detail, registration, profile
 * edits, the photo and the custom fields. Reading and writing pass through different gates:
 * `visiblePlayer` admits guardians and staff of the player, while `editableChild` wants a guardian
 * with the right to edit, or an administrator. Registration creates the guardian link that those
 * gates look up later, so a new player is at once visible to and editable by its creator.
 */
import type { Api } from '../core/api';
import { forbidden, orNotFound } from '../core/errors';
import { fileResponse } from '../core/files';
import { sortBy } from '../core/lists';
import { BLANK_PLAYER, type PlayerTableRow } from '../data/players';
import {
  childrenOf,
  editableChild,
  hasRole,
  isGuardianOf,
  isStaffOf,
  visiblePlayer,
} from '../rules/access';
import { askedPlayers, categoryIdFor, RELATIONSHIPS } from '../rules/players';
import { fullName } from '../views/names';
import { customFieldsOf, photoUrl, playerDetailView, playerView } from '../views/players';

/**
 * The fields a client may set, on registration and on update alike. Adding a name here opens it to
 * both routes; `category_id` and `pending_validation` stay out because the server sets them.
 */
const PROFILE_FIELDS = [
  'first_name',
  'last_name',
  'birth_date',
  'dominant_foot',
  'school_id',
  'gender_id',
  'dni',
  'school_cycle',
  'health_card_number',
  'allergies',
  'important_notes',
  'kit_size',
] as const;

function photoRoutes(api: Api) {
  api.get('/players/:id/photo/file', ({ db, user, id }) => {
    // Coaches see every face in their list, even where they may not open the file.
    if (!hasRole(user, 'coach', 'admin') && !isGuardianOf(db, user, id())) throw forbidden();
    const { photo } = db.players.get(id());
    return fileResponse(orNotFound(photo));
  });

  api.post('/players/:id/photo', ({ db, user, id, body }) => {
    const player = editableChild(db, user, id());
    player.photo = body.file('photo');
    return { photo_url: photoUrl(player) };
  });

  api.delete('/players/:id/photo', ({ db, user, id }) => {
    editableChild(db, user, id()).photo = null;
  });
}

function customFieldRoutes(api: Api) {
  api.get('/players/:id/custom-fields', ({ db, user, id }) => ({
    data: customFieldsOf(db, visiblePlayer(db, user, id()).id),
  }));

  api.put('/players/:id/custom-fields', ({ db, user, id, body }) => {
    const player_id = editableChild(db, user, id()).id;
    // Each entry replaces one slot: the old value is removed, then the new one inserted unless it
    // is null. A null therefore clears the field, a field sent twice keeps its last value, and
    // fields not sent keep theirs.
    for (const entry of body.records('values')) {
      const slot = { player_id, field_id: db.customFields.get(entry.int('field_id')).id };
      const value = entry.optionalText('value');
      db.customFieldValues.removeWhere(slot);
      if (value !== null) db.customFieldValues.insert({ ...slot, value });
    }
    return { data: customFieldsOf(db, player_id) };
  });
}

export function playerRoutes(api: Api) {
  api.get('/guardians/me/players', ({ db, user }) => ({
    data: childrenOf(db, user)
      .filter((child) => child.is_active)
      .map((child) => playerView(db, child)),
  }));

  api.as('coach', 'admin').get('/players', (call) => {
    const { db, user } = call;
    return {
      data: sortBy(askedPlayers(call), fullName).map((player) => ({
        ...playerView(db, player),
        full_access: isStaffOf(db, user, player.id),
      })),
    };
  });

  api.get('/players/:id', ({ db, user, id }) =>
    playerDetailView(db, visiblePlayer(db, user, id()), user),
  );

  api.post('/players', ({ db, user, body }) => {
    const birth_date = body.date('birth_date');
    const relationship_type = body.oneOf('relationship_type', RELATIONSHIPS);
    // Later keys win: the picked fields override the blank player, and the explicitly read names,
    // date and server-set values override both.
    const player = db.players.insert({
      ...BLANK_PLAYER,
      ...body.pick<PlayerTableRow>(PROFILE_FIELDS),
      first_name: body.text('first_name'),
      last_name: body.text('last_name'),
      birth_date,
      category_id: categoryIdFor(db, birth_date),
      pending_validation: true,
      created_at: db.clock.timestamp(),
    });
    // Without this link the creator would get a 403 on the new player, unless they are staff.
    db.guardianLinks.insert({
      user_id: user.id,
      player_id: player.id,
      relationship_type,
      is_primary: true,
      can_edit: true,
    });
    return playerView(db, player);
  });

  api.put('/players/:id', ({ db, user, id, body }) => {
    const player = editableChild(db, user, id());
    return playerView(db, db.players.update(player.id, body.pick<PlayerTableRow>(PROFILE_FIELDS)));
  });

  photoRoutes(api);
  customFieldRoutes(api);
}
