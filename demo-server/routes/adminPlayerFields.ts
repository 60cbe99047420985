/*
 * Manages the extra fields the club defines for players, and the labels of the built-in ones.
 * Creating and editing both pass through readDefinition, which checks the limit on active fields
 * before anything is stored. Inactive fields are free of that limit. A field that already has
 * values can be switched off but not removed.
 */
import type { Api, Call } from '../core/api';
import { notFound, Refusal } from '../core/errors';
import { inOrder, slugOf } from '../core/lists';
import type { Db } from '../db';

/**
 * Used both to refuse a further active field and to tell the client the limit in the list's meta.
 */
const MAX_ACTIVE = 6;

function valuesCount(db: Db, fieldId: number): number {
  return db.customFieldValues.where({ field_id: fieldId }).length;
}

/** The definition that a body describes, for the field with that id or for a new one. */
function readDefinition({ db, body }: Call, fieldId?: number) {
  const is_active = body.flag('is_active');
  // The field being edited is left out of the count. With 6 active fields, saving one of them
  // finds 5 others and passes, while a new active one finds 6 and is refused. For a new field
  // fieldId is undefined, which matches no row, so all active ones count.
  const others = db.customFields.where((field) => field.is_active && field.id !== fieldId);
  if (is_active && others.length >= MAX_ACTIVE) {
    throw new Refusal(409, `No hi pot haver més de ${MAX_ACTIVE} camps actius.`);
  }
  // Taken raw because the list is checked by hand below: each entry becomes a string, so 38 is
  // stored as "38", and anything but an array becomes null.
  const { options } = body.raw;
  return {
    label: body.text('label'),
    type: body.oneOf('field_type', ['text', 'number', 'date', 'select']),
    options: Array.isArray(options) ? options.map(String) : null,
    help_text: body.optionalText('help_text'),
    sort_order: body.int('sort_order'),
    is_active,
  };
}

export function adminPlayerFieldRoutes(api: Api) {
  api.get('/admin/player-custom-fields', ({ db }) => ({
    data: inOrder(db.customFields.all()).map((field) => ({
      ...field,
      values_count: valuesCount(db, field.id),
    })),
    meta: { actius: db.customFields.where({ is_active: true }).length, max: MAX_ACTIVE },
  }));

  api.post('/admin/player-custom-fields', (call) => {
    const field = readDefinition(call);
    // The code comes from the first label, with a slug such as shoe-size stored as shoe_size.
    // Edits don't touch it, so it stays the same when the label changes.
    const code = slugOf(field.label).replaceAll('-', '_');
    return { data: call.db.customFields.insert({ ...field, code }) };
  });

  // The id is passed on so that the field doesn't count against itself.
  api.patch('/admin/player-custom-fields/:id', (call) => ({
    data: call.db.customFields.update(call.id(), readDefinition(call, call.id())),
  }));

  api.delete('/admin/player-custom-fields/:id', ({ db, id }) => {
    // Values refer to the field by id, so removing it is allowed only while there are none.
    if (valuesCount(db, id()) > 0) throw new Refusal(409, 'Aquest camp té valors desats.');
    db.customFields.remove(id());
  });

  api.get('/admin/player-field-labels', ({ db }) => ({ data: db.playerFieldLabels.all() }));

  api.patch('/admin/player-field-labels/:key', ({ db, param, body }) => {
    // The path holds the field's key, so the row is found by key and then updated by its id.
    const row = db.playerFieldLabels.first({ field_key: param('key') });
    if (!row) throw notFound();
    const changes = { label: body.optionalText('label'), is_visible: body.flag('is_visible') };
    return { data: db.playerFieldLabels.update(row.id, changes) };
  });
}
