/*
 * Writes an active club subscription with no end date straight into the demo database, so the back
 * end's request log gains no entry.
 */
import { PLAN, PLAYER, priceId, USER } from '../demo-server/ids';
import type { BackEnd } from './backEnd';

export function makePauMember({ db }: BackEnd) {
  db.subscriptions.insert({
    player_id: PLAYER.pau,
    user_id: USER.family,
    plan_id: PLAN.club,
    plan_price_id: priceId(PLAN.club),
    status: 'active',
    current_period_end: null,
    ended_at: null,
    end_reason: null,
    created_at: '2026-10-01T10:00:00Z',
  });
}
