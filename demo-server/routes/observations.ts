/*
 * Reads and writes the notes that staff keep on players, one at a time or for many players at
 * once. Single and bulk posts share writeObservation, which takes the author from the call and
 * runs coachedPlayer for each row. The candidates route offers players for whom the bulk post
 * passes its staff check.
 */
import type { Api, Call } from '../core/api';
import { forbidden, orNotFound } from '../core/errors';
import { search, sortBy } from '../core/lists';
import type { ObservationRow } from '../data/evaluations';
import { coachedPlayer, isStaffOf } from '../rules/access';
import { visibleObservations } from '../rules/evaluations';
import { observationView } from '../views/evaluations';
import { fullName, personRef } from '../views/names';

const OBSERVATION_CATEGORIES = ['general', 'technical', 'tactical', 'physical', 'mental'] as const;

function writeObservation({ db, user, body }: Call, playerId: number) {
  return db.observations.insert({
    player_id: coachedPlayer(db, user, playerId).id,
    evaluation_id: body.optionalInt('evaluation_id'),
    category: body.oneOf('category', OBSERVATION_CATEGORIES),
    body: body.text('body'),
    is_private: body.optionalFlag('is_private') ?? false,
    observation_date: body.date('observation_date'),
    author_id: user.id,
    created_at: db.clock.timestamp(),
  });
}

export function observationRoutes(api: Api) {
  api.get('/players/:id/observations', ({ db, user, id }) =>
    visibleObservations(db, user, id()).map((row) => observationView(db, row)),
  );

  api.post('/players/:id/observations', (call) => {
    // The player comes from the path, not from the body.
    call.body.ignore('player_id');
    return observationView(call.db, writeObservation(call, call.id()));
  });

  api.as('coach', 'admin').get('/observations/bulk/candidates', ({ db, user, query }) => {
    const ids = query.ints('player_ids');
    // An empty player_ids asks for everyone: [] lists all active players the user is staff of, [3,
    // 8] at most those two.
    const players = db.players
      .where({ is_active: true })
      .filter(({ id }) => (ids.length === 0 || ids.includes(id)) && isStaffOf(db, user, id));
    return { data: sortBy(search(players, query, fullName, 'q'), fullName).map(personRef) };
  });

  api.as('coach', 'admin').post('/observations/bulk', (call) => {
    const ids = call.body.ints('player_ids');
    // All ids are checked before the first write, so one player refused here leaves no rows for
    // the others.
    if (!ids.every((id) => isStaffOf(call.db, call.user, id))) throw forbidden();
    for (const id of ids) writeObservation(call, id);
    return { data: { count: ids.length } };
  });

  api.patch('/players/:id/observations/:observationId', ({ db, user, id, body }) => {
    // Both ids must match, so an observation of another player is not found under this path.
    const asked = { id: id('observationId'), player_id: coachedPlayer(db, user, id()).id };
    const observation = orNotFound(db.observations.first(asked));
    const changes = body.pick<ObservationRow>(['category', 'body', 'is_private']);
    return observationView(db, db.observations.update(observation.id, changes));
  });
}
