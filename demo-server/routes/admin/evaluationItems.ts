/*
 * Serves the admin list of evaluation items and the writes on them, under a cap on active items
 * per group. Two figures are counted from the tables on demand: the active items of a group, which
 * gates creating or reactivating one, and the evaluations that score an item, which the list shows
 * and which blocks deletion. Refusals are thrown before anything is written.
 */
import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Fields } from '../../core/fields';
import { inOrder } from '../../core/lists';
import { codeOf } from '../../core/text';
import type { EvaluationItemRow } from '../../data/evaluations';
import type { Db } from '../../db';

const MAX_ACTIVE_PER_GROUP = 6;

/**
 * Counts evaluations, not scores: an evaluation adds at most one, and an entry whose score is null
 * is not use.
 */
function usageCount(db: Db, itemId: number): number {
  return db.evaluations.where(({ scores }) =>
    scores.some(({ item_id, score }) => item_id === itemId && score !== null),
  ).length;
}

function requireRoomIn(db: Db, group: EvaluationItemRow['group']) {
  // With 5 active items the sixth still gets in; with 6 the request is refused.
  if (db.evaluationItems.where({ group, is_active: true }).length < MAX_ACTIVE_PER_GROUP) return;
  throw new Refusal(409, `Aquest bloc ja té ${MAX_ACTIVE_PER_GROUP} ítems actius.`);
}

function editableFields(body: Fields) {
  return {
    label: body.text('label'),
    description: body.optionalText('description'),
    sort_order: body.int('sort_order'),
    is_active: body.flag('is_active'),
  };
}

export function adminEvaluationItemRoutes(api: Api) {
  api.get('/admin/evaluation-items', ({ db }) => ({
    data: inOrder(db.evaluationItems.all()).map((item) => ({
      ...item,
      usage_count: usageCount(db, item.id),
    })),
    meta: { max_active_per_group: MAX_ACTIVE_PER_GROUP },
  }));

  api.post('/admin/evaluation-items', ({ db, body }) => {
    const fields = editableFields(body);
    const group = body.oneOf('group', ['physical', 'technical']);
    // The name is derived from the label only on creation. A later patch can change the label, but
    // name and group stay as they were.
    const name = codeOf(fields.label);
    if (db.evaluationItems.has({ name }))
      throw new Refusal(409, 'Ja hi ha un ítem amb aquest nom.');
    if (fields.is_active) requireRoomIn(db, group);
    return { data: db.evaluationItems.insert({ ...fields, name, group, is_system: false }) };
  });

  api.patch('/admin/evaluation-items/:id', ({ db, id, body }) => {
    const item = db.evaluationItems.get(id());
    const fields = editableFields(body);
    // Only a switch from inactive to active needs a free place. Without the second test, an active
    // item in a full group could not be edited, because it counts towards the 6 itself.
    if (fields.is_active && !item.is_active) requireRoomIn(db, item.group);
    return { data: db.evaluationItems.update(item.id, fields) };
  });

  api.delete('/admin/evaluation-items/:id', ({ db, id }) => {
    const item = db.evaluationItems.get(id());
    if (item.is_system || usageCount(db, item.id) > 0) {
      throw new Refusal(409, "No es pot esborrar perquè s'està fent servir.");
    }
    // An unused item can still have entries with a null score. They go first, so that no
    // evaluation keeps the id of a removed item.
    for (const { id: evaluationId, scores } of db.evaluations.all()) {
      db.evaluations.update(evaluationId, {
        scores: scores.filter(({ item_id }) => item_id !== item.id),
      });
    }
    db.evaluationItems.remove(item.id);
  });
}
