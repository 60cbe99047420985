/*
 * Keeps a player's health as a growing list of records and serves it with readable statuses.
 * Saving adds a record, the current state is the last one stored, and healthView shapes both
 * answers.
 */
import type { PlayerHealth } from '@/api-client';

import type { Api } from '../core/api';
import type { HealthRecordRow } from '../data/playerHealth';
import type { Db } from '../db';
import { visiblePlayer } from '../rules/access';
import { fullName } from '../views/names';

function healthView(db: Db, record: HealthRecordRow): PlayerHealth {
  const status = db.healthStatuses.get(record.health_status_id);
  // updated_by and updated_at come from the record's own author and creation time, since a change
  // is a new record, not an edit.
  return {
    ...record,
    status: status.name,
    status_label: status.label,
    status_color: status.color ?? '',
    updated_by: fullName(db.users.get(record.user_id)),
    updated_at: record.created_at,
  };
}

export function playerHealthRoutes(api: Api) {
  api.get('/health-statuses', ({ db }) => db.healthStatuses.all());

  api.get('/players/:id/health', ({ db, user, id }) => {
    const history = db.healthRecords
      .where({ player_id: visiblePlayer(db, user, id()).id })
      .map((record) => healthView(db, record))
      .toReversed();
    // The list is reversed, so index 0 is the last stored record, and current is null when there
    // is none.
    return { current: history[0] ?? null, history };
  });

  api.put('/players/:id/health', ({ db, user, id, body }) => {
    const record = db.healthRecords.insert({
      player_id: visiblePlayer(db, user, id()).id,
      health_status_id: db.healthStatuses.get(body.int('health_status_id')).id,
      injury_type: body.optionalText('injury_type'),
      injury_date: body.optionalText('injury_date'),
      expected_return: body.optionalText('expected_return'),
      notes: body.optionalText('notes'),
      user_id: user.id,
      created_at: db.clock.timestamp(),
    });
    return healthView(db, record);
  });
}
