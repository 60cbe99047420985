import type { Api } from '../core/api';
import { forbidden, notFound } from '../core/errors';
import { fileResponse } from '../core/files';
import { sortBy } from '../core/lists';
import { BLANK_PLAYER, type PlayerRow } from '../data/players';
import {
  childrenOf,
  editableChild,
  hasRole,
  isGuardianOf,
  isStaffOf,
  visiblePlayer,
} from '../rules/access';
import { categoryIdFor } from '../rules/players';
import { fullName } from '../views/names';
import { photoUrl, playerDetailView, playerView } from '../views/players';

export const RELATIONSHIPS = ['mother', 'father', 'couple', 'tutor', 'other'] as const;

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
    if (!photo) throw notFound();
    return fileResponse(photo);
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

export function playerRoutes(api: Api) {
  api.get('/guardians/me/players', ({ db, user }) => ({
    data: childrenOf(db, user)
      .filter((child) => child.is_active)
      .map((child) => playerView(db, child)),
  }));

  api.as('coach', 'admin').get('/players', ({ db, user, query }) => {
    const active = query.optionalFlag('is_active');
    const players = db.players.where((player) => active === null || player.is_active === active);
    return {
      data: sortBy(players, fullName).map((player) => ({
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
    const player = db.players.insert({
      ...BLANK_PLAYER,
      ...body.pick<PlayerRow>(PROFILE_FIELDS),
      first_name: body.text('first_name'),
      last_name: body.text('last_name'),
      birth_date,
      category_id: categoryIdFor(db, birth_date),
      pending_validation: true,
      created_at: db.clock.timestamp(),
    });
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
    return playerView(db, db.players.update(player.id, body.pick<PlayerRow>(PROFILE_FIELDS)));
  });

  photoRoutes(api);
}
