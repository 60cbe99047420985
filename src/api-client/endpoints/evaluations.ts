/*
 * Handles the evaluations of players and the admin list of evaluation items. Evaluations live
 * under their player, so their routes start with the player id. The items use the generated admin
 * methods, with `update` replaced by one that blanks a field and then hands over to the generated
 * one.
 */
import { apiClient } from '../core/client';
import { adminCrudApi } from '../core/crud';
import type { ListBody } from '../core/envelopes';
import { path, type QueryParams } from '../core/paths';
import type {
  Evaluation,
  EvaluationCreateBody,
  EvaluationItem,
  EvaluationItemBody,
  EvaluationItemsMeta,
  EvaluationUpdateBody,
} from '../records/evaluations';

export const statsApi = {
  listEvaluations: (playerId: number, params?: QueryParams) =>
    apiClient.get<Evaluation[]>(path`/players/${playerId}/evaluations`, { params }),
  getEvaluation: (playerId: number, evaluationId: number) =>
    apiClient.get<Evaluation>(path`/players/${playerId}/evaluations/${evaluationId}`),
  // The player id for the route is read from the body and stays in the body too, so the two can't
  // disagree.
  createEvaluation: (body: EvaluationCreateBody) =>
    apiClient.post(path`/players/${body.player_id}/evaluations`, body),
  updateEvaluation: (playerId: number, evaluationId: number, body: EvaluationUpdateBody) =>
    apiClient.patch(path`/players/${playerId}/evaluations/${evaluationId}`, body),
  deleteEvaluation: (playerId: number, evaluationId: number) =>
    apiClient.delete(path`/players/${playerId}/evaluations/${evaluationId}`),
};

/**
 * Kept under its own name so that the replaced `update` below can still call the generated one.
 */
const evaluationItems = adminCrudApi<
  ListBody<EvaluationItem, EvaluationItemsMeta>,
  EvaluationItemBody
>('evaluation-items');

/**
 * The spread must come first, or the generated `update` would overwrite this one. The new `update`
 * works on a copy, so the caller's body keeps its group.
 */
export const adminEvaluationItemsApi = {
  ...evaluationItems,
  /** An item never changes group, so the group is not sent. */
  update: (itemId: number, body: EvaluationItemBody) =>
    evaluationItems.update(itemId, { ...body, group: undefined }),
};
