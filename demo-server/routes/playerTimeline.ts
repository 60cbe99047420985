/*
 * Builds a player's timeline on request by merging rows from six sources: evaluations,
 * observations, health records, documents, coin movements and attendance. A small reader or mapper
 * per source turns its rows into a common shape, so the route can treat them alike. The route then
 * sorts the merged list by `created_at`, adds the player and the event date, numbers the events
 * and reverses them. Nothing is written to the database.
 */
import type { TimelineEvent } from '@/api-client';

import type { Api } from '../core/api';
import { sortBy } from '../core/lists';
import { numbered } from '../core/table';
import type { EvaluationRow, ObservationRow } from '../data/evaluations';
import type { Db } from '../db';
import { HEALTH_STATUS } from '../ids';
import { visibleEvaluations, visibleObservations } from '../rules/evaluations';
import { assetsIn } from '../rules/media';

/**
 * An event before merging. The three omitted fields are filled in by the route, since the
 * numbering needs the whole sorted list.
 */
type Happening = Omit<TimelineEvent, 'id' | 'player_id' | 'event_date'>;

/**
 * The event is placed by the time the row was created; `data_real` carries the date of the
 * evaluation itself, which may differ.
 */
function evaluated(row: EvaluationRow): Happening {
  return {
    event_type: 'evaluation',
    title: 'Nova avaluació',
    body: row.notes,
    event_key: 'evaluation.new',
    event_params: { evaluation_id: row.id, data_real: row.evaluation_date },
    created_at: row.created_at,
  };
}

function commented(row: ObservationRow): Happening {
  return {
    event_type: 'note',
    title: 'Comentari',
    body: row.body,
    event_key: 'observation.new',
    event_params: { observation_id: row.id, data_real: row.observation_date },
    created_at: row.created_at,
  };
}

function healthChanges(db: Db, player_id: number): Happening[] {
  return db.healthRecords.where({ player_id }).map((row) => {
    const { label } = db.healthStatuses.get(row.health_status_id);
    return {
      event_type: row.health_status_id === HEALTH_STATUS.fit ? 'milestone' : 'injury',
      title: label,
      body: row.injury_type ?? row.notes,
      event_key: 'health.set',
      event_params: { health_id: row.id, label, des_de: row.injury_date },
      created_at: row.created_at,
    };
  });
}

function documents(db: Db, playerId: number): Happening[] {
  return assetsIn(db, db.folders.where({ scope: 'player', target_id: playerId }))
    .filter((asset) => asset.type === 'document' && asset.published_at !== null)
    .map((asset) => ({
      event_type: 'document',
      title: 'Document',
      body: asset.title,
      event_key: 'document.new',
      event_params: { asset_id: asset.id },
      created_at: asset.created_at,
    }));
}

/** The coins that somebody granted; the automatic ones would bury everything else. */
function awards(db: Db, playerId: number): Happening[] {
  // A player may have no wallet. Then `wallet?.id` is undefined, no movement matches it and the
  // list comes out empty.
  const wallet = db.wallets.first({ subject: 'player', owner_id: playerId });
  return db.coinMovements
    .where((row) => row.wallet_id === wallet?.id && row.amount > 0 && row.reason_id !== null)
    .map((row) => ({
      event_type: 'tc_transaction',
      title: 'Monedes',
      body: db.coinReasons.find(row.reason_id)?.label,
      event_key: 'tc.earned',
      event_params: { transaction_id: row.id, amount: row.amount },
      created_at: row.created_at,
    }));
}

function firstSession(db: Db, player_id: number): Happening[] {
  const marks = db.attendance.where({ player_id, status: 'present' });
  // Marks without a time drop out through the empty array, and `slice` yields one event, or none
  // for a player without a timed mark.
  return sortBy(
    marks.flatMap((mark) => mark.marked_at ?? []),
    (markedAt) => markedAt,
  )
    .slice(0, 1)
    .map((created_at) => ({ event_type: 'attendance', title: 'Primera sessió', created_at }));
}

export function playerTimelineRoutes(api: Api) {
  api.get('/players/:id/timeline', ({ db, user, id }): { data: TimelineEvent[] } => {
    const happenings = [
      ...visibleEvaluations(db, user, id()).map(evaluated),
      ...visibleObservations(db, user, id()).map(commented),
      ...[healthChanges, documents, awards, firstSession].flatMap((read) => read(db, id())),
    ];
    // Numbering comes after the sort and before the reversal, so the ids follow the sorted order
    // while the response lists them backwards.
    const events = sortBy(happenings, ({ created_at }) => created_at).map((happening) => ({
      ...happening,
      player_id: id(),
      event_date: happening.created_at,
    }));
    return { data: numbered(events).toReversed() };
  });
}
