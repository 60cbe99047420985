/*
 * Lets users read a player's evaluations and coaches write them. Reads go through
 * visibleEvaluations, so an evaluation outside that list is answered like a missing one. Writes go
 * through coachedPlayer, and editableFields builds the part shared by creating and updating, with
 * scoresIn working out the marks. Author, season and creation time are set only on creation.
 */
import type { EvaluationScore } from '@/api-client';

import type { Api, Call } from '../core/api';
import { notFound, orNotFound, Refusal } from '../core/errors';
import { SEASON } from '../ids';
import { coachedPlayer } from '../rules/access';
import { visibleEvaluations } from '../rules/evaluations';
import { evaluationDetailView, evaluationView } from '../views/evaluations';

/**
 * The marks come either in `items` or as fields named after the items that came with the system.
 * The fields leave the marks of other items as they were.
 */
function scoresIn({ db, body }: Call, saved: EvaluationScore[]): EvaluationScore[] {
  // Only fields present in the body count, so leaving one out does not clear its mark.
  const byName = db.evaluationItems
    .where(({ name, is_system }) => is_system && body.has(name))
    .map(({ id, name }) => ({ item_id: id, score: body.optionalInt(name) }));
  if (!body.has('items')) {
    const isNamed = ({ item_id }: EvaluationScore) =>
      byName.some((mark) => mark.item_id === item_id);
    // Named marks replace the saved ones of the same item. If item 1 has 5 and item 2 has 6, a
    // field setting item 1 to 8 gives 8 and 6.
    return [...byName, ...saved.filter((mark) => !isNamed(mark))];
  }
  if (byName.length > 0)
    throw new Refusal(422, 'Les notes van per ítems o per camps, no barrejades.');

  // A list in items replaces the saved marks as a whole: those left out are gone.
  return body.records('items').map((mark) => ({
    item_id: db.evaluationItems.get(mark.int('item_id')).id,
    score: mark.optionalInt('score'),
  }));
}

function editableFields(call: Call, saved: EvaluationScore[] = []) {
  return {
    scores: scoresIn(call, saved),
    notes: call.body.optionalText('notes'),
    is_published: call.body.flag('is_published'),
    is_flat: false,
  };
}

function evaluatedPlayerId({ db, user, id }: Call): number {
  return coachedPlayer(db, user, id()).id;
}

function evaluationIdOf(call: Call): number {
  const id = call.id('evaluationId');
  // The evaluation must belong to the player in the path; otherwise a coach could reach another
  // player's evaluation by its id.
  if (!call.db.evaluations.has({ id, player_id: evaluatedPlayerId(call) })) throw notFound();
  return id;
}

export function evaluationRoutes(api: Api) {
  api.get('/players/:id/evaluations', ({ db, user, id }) =>
    visibleEvaluations(db, user, id()).map((row) => evaluationView(db, row)),
  );

  api.get('/players/:id/evaluations/:evaluationId', ({ db, user, id }) => {
    const row = orNotFound(
      visibleEvaluations(db, user, id()).find((one) => one.id === id('evaluationId')),
    );
    return evaluationDetailView(db, row);
  });

  api.post('/players/:id/evaluations', (call) => {
    const { db, user, body } = call;
    // The path gives the player and SEASON.current the season, so these two fields have no effect.
    body.ignore('player_id', 'season_id');
    const evaluation = db.evaluations.insert({
      player_id: evaluatedPlayerId(call),
      season_id: SEASON.current,
      evaluation_date: body.date('evaluation_date'),
      evaluated_by: user.id,
      created_at: db.clock.timestamp(),
      ...editableFields(call),
    });
    return evaluationDetailView(db, evaluation);
  });

  api.patch('/players/:id/evaluations/:evaluationId', (call) => {
    // The saved scores are read before the update so that marks not named in the body can be
    // carried over.
    const { id, scores } = call.db.evaluations.get(evaluationIdOf(call));
    const evaluation = call.db.evaluations.update(id, editableFields(call, scores));
    return evaluationDetailView(call.db, evaluation);
  });

  api.delete('/players/:id/evaluations/:evaluationId', (call) => {
    call.db.evaluations.remove(evaluationIdOf(call));
  });
}
