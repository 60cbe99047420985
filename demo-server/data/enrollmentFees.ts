import type { MatriculaType } from '@/api-client';

import { numbered, type Row } from '../core/table';
import { PLAYER } from '../ids';

/** A child's fee for this season. Its type and amount are frozen when it is first marked. */
type EnrollmentFeeRow = Row & {
  player_id: number;
  type: MatriculaType;
  amount_cents: number;
  /** "attached" once it waits on a monthly invoice. */
  status: 'owed' | 'attached' | 'paid';
};

/** Nil's fee was never charged. */
export function seedEnrollmentFees(): EnrollmentFeeRow[] {
  return numbered<Omit<EnrollmentFeeRow, 'id'>>([
    { player_id: PLAYER.pau, type: 'renewal', amount_cents: 3000, status: 'paid' },
    { player_id: PLAYER.nil, type: 'enrollment_new', amount_cents: 3000, status: 'owed' },
  ]);
}
