/*
 * Manages the custom player fields and the labels of the built-in ones. Definitions are written
 * through shared resource routes, with readDefinition checking each body and valuesCount telling
 * whether a field is in use. The same count is shown in the list, whose meta gives the number of
 * active fields beside the limit.
 */
import type { Api, Call } from '../../core/api';
import { orNotFound, Refusal } from '../../core/errors';
import { inOrder } from '../../core/lists';
import { resourceWrites } from '../../core/resource';
import { codeOf } from '../../core/text';
import type { CustomFieldRow } from '../../data/playerFields';
import type { Db } from '../../db';

const MAX_ACTIVE = 6;

function valuesCount(db: Db, fieldId: number): number {
  return db.customFieldValues.where({ field_id: fieldId }).length;
}

function readDefinition({ db, body }: Call, stored?: CustomFieldRow) {
  const is_active = body.flag('is_active');
  // The edited field is not counted against itself. With six active, a seventh is refused, yet any
  // of the six can still be edited; inactive fields have no limit.
  const others = db.customFields.where((field) => field.is_active && field !== stored);
  if (is_active && others.length >= MAX_ACTIVE) {
    throw new Refusal(409, `No hi pot haver més de ${MAX_ACTIVE} camps actius.`);
  }
  const options = body.value('options');
  const label = body.text('label');
  // The code is made from the label once, at creation. Later label changes keep the stored code.
  // Options that are not an array become null.
  return {
    label,
    code: stored?.code ?? codeOf(label),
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

  resourceWrites(api, '/admin/player-custom-fields', 'customFields', {
    read: readDefinition,
    inUse: (db, id) => valuesCount(db, id) > 0,
    inUseMessage: 'Aquest camp té valors desats.',
  });

  api.get('/admin/player-field-labels', ({ db }) => ({ data: db.playerFieldLabels.all() }));

  api.patch('/admin/player-field-labels/:key', ({ db, param, body }) => {
    // The path names the label by its key, while the update needs the row id, hence the lookup
    // first.
    const row = orNotFound(db.playerFieldLabels.first({ field_key: param('key') }));
    const changes = { label: body.optionalText('label'), is_visible: body.flag('is_visible') };
    return { data: db.playerFieldLabels.update(row.id, changes) };
  });
}
