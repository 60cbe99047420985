/*
 * Turns evaluations and observations into what the API returns. evaluationView gives the average
 * and the number of marks but leaves the marks out; evaluationDetailView builds on it and puts
 * them back, as one key per item name for a flat evaluation or as an items list otherwise.
 */
import type { Evaluation, EvaluationMark, Observation } from '@/api-client';

import type { EvaluationRow, ObservationRow } from '../data/evaluations';
import type { Db } from '../db';
import { fullName } from './names';

function overallScore({ scores }: EvaluationRow): number | null {
  // Null marks drop out but a 0 stays, so marks of 7, null, 8 and 8 give 23 / 3 = 7.67. The early
  // return is needed because reduce without a start value throws on an empty array.
  const marks = scores.flatMap(({ score }) => score ?? []);
  if (marks.length === 0) return null;
  return Math.round((marks.reduce((sum, mark) => sum + mark) / marks.length) * 100) / 100;
}

/** As a row of a child's list. */
export function evaluationView(db: Db, evaluation: EvaluationRow): Evaluation {
  const { scores, is_flat: _isFlat, ...fields } = evaluation;
  return {
    ...fields,
    overall_score: overallScore(evaluation),
    evaluator_name: fullName(db.users.get(evaluation.evaluated_by)),
    item_count: scores.filter(({ score }) => score !== null).length,
  };
}

export function evaluationDetailView(db: Db, evaluation: EvaluationRow): Evaluation {
  const items = evaluation.scores.map(({ item_id, score }): EvaluationMark => {
    const { name, label, group, sort_order } = db.evaluationItems.get(item_id);
    return { item_id, name, label, group, sort_order, score };
  });
  const flatMarks = Object.fromEntries(items.map(({ name, score }) => [name, score]));
  return { ...evaluationView(db, evaluation), ...(evaluation.is_flat ? flatMarks : { items }) };
}

export function observationView(db: Db, observation: ObservationRow): Observation {
  return { ...observation, author_name: fullName(db.users.get(observation.author_id)) };
}
