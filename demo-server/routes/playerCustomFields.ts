/*
 * Reads and saves the custom field values of a player; reading goes through visiblePlayer, saving
 * through editableChild.
 */
import type { Api } from '../core/api';
import { editableChild, visiblePlayer } from '../rules/access';
import { customFieldsOf } from '../views/customFields';

export function playerCustomFieldRoutes(api: Api) {
  api.get('/players/:id/custom-fields', ({ db, user, id }) => ({
    data: customFieldsOf(db, visiblePlayer(db, user, id()).id),
  }));

  api.put('/players/:id/custom-fields', ({ db, user, id, body }) => {
    const player_id = editableChild(db, user, id()).id;
    for (const entry of body.records('values')) {
      const slot = { player_id, field_id: db.customFields.get(entry.int('field_id')).id };
      const value = entry.optionalText('value');
      // Removing first keeps one row per field, and a null value simply clears it. Fields left out
      // of values stay as they were.
      db.customFieldValues.removeWhere(slot);
      if (value !== null) db.customFieldValues.insert({ ...slot, value });
    }
    return { data: customFieldsOf(db, player_id) };
  });
}
