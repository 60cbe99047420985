import type { Api } from '../core/api';
import { notFound } from '../core/errors';
import { visibleEvaluations } from '../rules/evaluations';
import { evaluationDetailView, evaluationView } from '../views/evaluations';

export function evaluationRoutes(api: Api) {
  api.get('/players/:id/evaluations', ({ db, user, id }) =>
    visibleEvaluations(db, user, id()).map((row) => evaluationView(db, row)),
  );

  api.get('/players/:id/evaluations/:evaluationId', ({ db, user, id }) => {
    const row = visibleEvaluations(db, user, id()).find((one) => one.id === id('evaluationId'));
    if (!row) throw notFound();
    return evaluationDetailView(db, row);
  });
}
