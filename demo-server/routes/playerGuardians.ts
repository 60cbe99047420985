/*
 * Manages who is guardian of a player: listing, inviting by email, and changing or ending one's
 * own link. The two me routes start from ownLink, so they touch only the link between the caller
 * and that player.
 */
import type { GuardianPlayer } from '@/api-client';

import type { Api, Call } from '../core/api';
import { forbidden, orNotFound, Refusal } from '../core/errors';
import { hasRole, isGuardianOf, visiblePlayer } from '../rules/access';
import { RELATIONSHIPS } from '../rules/players';
import { guardiansView } from '../views/players';

function ownLink({ db, user, id }: Call) {
  const link = db.guardianLinks.first({ user_id: user.id, player_id: id() });
  if (!link) throw forbidden();
  return link;
}

export function playerGuardianRoutes(api: Api) {
  api.get('/players/:id/guardians', ({ db, user, id }): GuardianPlayer[] =>
    guardiansView(db, visiblePlayer(db, user, id()).id).map((guardian) => ({
      ...guardian,
      phones: db.phones.where({ user_id: guardian.user_id }),
    })),
  );

  api.post('/players/:id/guardians', ({ db, user, id, body }) => {
    const player = visiblePlayer(db, user, id());
    // The email is lowercased before the lookup, which expects stored ones in lower case; only
    // people who already have an account can be linked.
    const invited = orNotFound(db.users.first({ email: body.text('email').toLowerCase() }));
    if (isGuardianOf(db, invited, player.id)) throw new Refusal(409, 'Ja hi està vinculat.');
    // A coach may bring in a relative, but not take a guardian's rights.
    if (invited.id === user.id && !hasRole(user, 'admin')) throw forbidden();
    db.guardianLinks.insert({
      user_id: invited.id,
      player_id: player.id,
      relationship_type: body.oneOf('relationship_type', RELATIONSHIPS),
      is_primary: false,
      can_edit: true,
    });
  });

  api.patch('/players/:id/guardians/me', (call) => {
    ownLink(call).relationship_type = call.body.oneOf('relationship_type', RELATIONSHIPS);
  });

  api.delete('/players/:id/guardians/me', (call) => {
    const { id, player_id } = ownLink(call);
    // ownLink has shown that the caller holds a link, so a count of 1 means it is theirs and the
    // last one.
    if (call.db.guardianLinks.where({ player_id }).length === 1) {
      throw new Refusal(409, 'Un jugador no es pot quedar sense cap tutor.');
    }
    call.db.guardianLinks.remove(id);
  });
}
