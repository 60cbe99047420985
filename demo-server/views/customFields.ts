/*
 * Starts from the field definitions and looks up one player's answer to each, so answers to fields
 * that are no longer active are left out.
 */
import type { PlayerCustomField } from '@/api-client';

import { inOrder } from '../core/lists';
import type { Db } from '../db';

/** Every active field, with the child's value or null. */
export function customFieldsOf(db: Db, playerId: number): PlayerCustomField[] {
  return inOrder(db.customFields.where({ is_active: true })).map(
    ({ id, is_active: _isActive, ...field }) => ({
      ...field,
      field_id: id,
      value: db.customFieldValues.first({ player_id: playerId, field_id: id })?.value ?? null,
    }),
  );
}
