/*
 * Lists a child's evaluations and observations for one user. visiblePlayer supplies the child's id
 * for both queries, and isStaffOf decides whether drafts and private rows stay in.
 */
import { sortBy } from '../core/lists';
import type { EvaluationRow, ObservationRow } from '../data/evaluations';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { isStaffOf, visiblePlayer } from './access';

/** Newest first. A family sees no draft. */
export function visibleEvaluations(db: Db, user: UserRow, playerId: number): EvaluationRow[] {
  // Asked for this child in particular, so the same user may see drafts of one child and not of
  // another.
  const isStaff = isStaffOf(db, user, playerId);
  const rows = db.evaluations
    .where({ player_id: visiblePlayer(db, user, playerId).id })
    .filter((row) => row.is_published || isStaff);
  return sortBy(rows, (row) => row.evaluation_date).toReversed();
}

/** Newest first. A family sees no private comment. */
export function visibleObservations(db: Db, user: UserRow, playerId: number): ObservationRow[] {
  const isStaff = isStaffOf(db, user, playerId);
  const rows = db.observations
    .where({ player_id: visiblePlayer(db, user, playerId).id })
    .filter((row) => !row.is_private || isStaff);
  return sortBy(rows, (row) => row.observation_date).toReversed();
}
