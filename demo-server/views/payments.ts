/*
 * Fills out a payment row with the names behind its ids. A plan, session or activity that is not
 * found gives null, and a group that is not found is left out of schedule_names.
 */
import type { Payment } from '@/api-client';

import type { PaymentRow } from '../data/payments';
import type { Db } from '../db';
import { fullName } from './names';

export function paymentView(db: Db, payment: PaymentRow): Payment {
  const player = db.players.find(payment.player_id);
  const plan = db.plans.find(payment.plan_id);
  const session = db.sessions.find(payment.session_id);
  // The activity of the booked session comes first; the plan's own activity is used only when the
  // session leads to none.
  const activityId = db.schedules.find(session?.schedule_id)?.activity_id ?? plan?.activity_id;
  return {
    ...payment,
    currency: 'eur',
    player_name: player && fullName(player),
    plan_name: plan?.name ?? null,
    activity_name: db.activities.find(activityId)?.name ?? null,
    session_date: session?.session_date ?? null,
    schedule_names: payment.schedule_ids.flatMap((id) => db.schedules.find(id)?.name ?? []),
  };
}
