import type { Api, Call } from '../core/api';
import { forbidden } from '../core/errors';
import { isStaffOf } from '../rules/access';
import { OBSERVATION_CATEGORIES, visibleObservations } from '../rules/evaluations';
import { observationView } from '../views/evaluations';

function writeObservation({ db, user, body }: Call, playerId: number) {
  if (!isStaffOf(db, user, playerId)) throw forbidden();
  return db.observations.insert({
    player_id: db.players.get(playerId).id,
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

  api.post('/players/:id/observations', (call) =>
    observationView(call.db, writeObservation(call, call.id())),
  );
}
