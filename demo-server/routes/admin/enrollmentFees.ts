/*
 * Records a player's enrollment fee and lets an owed one be put forward for charging again.
 * Creating a fee when the player has one returns the existing row. Both recharge routes share the
 * check in `recharge`: the GET reports its result, while the POST turns a refusal into 409 or
 * marks the fee `attached`, a status the check then refuses.
 */
import type { MatriculaType } from '@/api-client';

import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import type { Db } from '../../db';
import { liveSubscriptionsOf } from '../../rules/plans';

const FEE_TYPES = ['enrollment_new', 'reincorporation', 'renewal', 'zero_matricula'] as const;

const AMOUNT_PARAMETERS: Partial<Record<MatriculaType, string>> = {
  enrollment_new: 'matricula_alta_cents',
  reincorporation: 'matricula_reincorporation_cents',
  renewal: 'matricula_renewal_cents',
};

/**
 * Without a matching parameter the amount is 0, and `recharge` later answers `nothing_to_charge`
 * for such a fee.
 */
function amountOf(db: Db, type: MatriculaType): number {
  return Number(db.configParameters.first({ param_key: AMOUNT_PARAMETERS[type] })?.value ?? 0);
}

/** The owed fee and the plan whose next invoice would carry it, or why there is none. */
function recharge(db: Db, playerId: number) {
  const fee = db.enrollmentFees.first({ player_id: playerId });
  const plan = liveSubscriptionsOf(db, playerId)
    .map(({ plan_id }) => db.plans.get(plan_id))
    .find(({ billing_type }) => billing_type === 'stripe');
  // The order decides which reason is given: an attached fee says so even when the player has no
  // live subscription, which is tested last.
  if (!fee || fee.status === 'paid') return { reason: 'no_pending_matricula' };
  if (fee.status === 'attached') return { reason: 'already_attached' };
  if (fee.amount_cents === 0) return { reason: 'nothing_to_charge' };
  return plan ? { fee, plan } : { reason: 'no_live_subscription' };
}

export function adminEnrollmentFeeRoutes(api: Api) {
  api.post('/admin/players/:id/matricula', ({ db, id, body }) => {
    const player_id = db.players.get(id()).id;
    const type = body.oneOf('matricula_type', FEE_TYPES);
    const kept = db.enrollmentFees.first({ player_id });
    // An existing fee wins over the posted type, so the answer carries the stored type and amount
    // with `created` false.
    const fee =
      kept ??
      db.enrollmentFees.insert({
        player_id,
        type,
        amount_cents: amountOf(db, type),
        status: 'owed',
      });
    return {
      data: { created: !kept, amount_cents: fee.amount_cents, applied_matricula_type: fee.type },
    };
  });

  api.get('/admin/players/:id/matricula/recharge', ({ db, id }) => {
    // Only a chargeable result carries `fee`, so its presence alone answers the question.
    const { fee, plan } = recharge(db, db.players.get(id()).id);
    return {
      data: { chargeable: Boolean(fee), amount_cents: fee?.amount_cents, plan_name: plan?.name },
    };
  });

  api.post('/admin/players/:id/matricula/recharge', ({ db, id }) => {
    const { fee, reason } = recharge(db, db.players.get(id()).id);
    if (!fee) throw new Refusal(409, 'No es pot tornar a cobrar la matrícula.', { reason });
    fee.status = 'attached';
    return { data: { amount_cents: fee.amount_cents } };
  });
}
