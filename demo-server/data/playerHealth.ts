/*
 * Seeds the health statuses and a short history of records for two children. Both functions take
 * status ids from `HEALTH_STATUS`, which ties a record to its status. Dates are offsets from the
 * demo clock, so the story keeps its shape whatever day the demo starts.
 */
import type { HealthStatus } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { HEALTH_STATUS, PLAYER, USER } from '../ids';

export function seedHealthStatuses(): HealthStatus[] {
  // Typing the name as a key of `HEALTH_STATUS` makes the compiler reject a status that has no id.
  const statuses: [name: keyof typeof HEALTH_STATUS, label: string, color: string][] = [
    ['fit', 'En forma', '#22C55E'],
    ['injured', 'Lesionat', '#EF4444'],
    ['recovering', 'En recuperació', '#F59E0B'],
    ['unknown', 'Desconegut', '#94A3B8'],
  ];
  return statuses.map(([name, label, color]) => {
    // The id comes from the constant and not from the position, so moving a line in the list
    // changes neither the id nor the `sort_order` copied from it.
    const id = HEALTH_STATUS[name];
    return { id, name, label, color, sort_order: id, is_active: true };
  });
}

export type HealthRecordRow = Row & {
  player_id: number;
  health_status_id: number;
  injury_type: string | null;
  injury_date: string | null;
  expected_return: string | null;
  notes: string | null;
  /**
   * The user who entered the record: here a parent, the admin or a coach.
   */
  user_id: number;
  created_at: string;
};

/** Oldest first: a child's last record is the current one. Laia has none. */
export function seedHealthRecords({ clock }: Db): HealthRecordRow[] {
  // Defaults to a record about `PLAYER.pau` entered by his family, and `fields` overrides any of
  // it. `daysAgo` is a positive count that is negated for the clock, so 45 means 45 days before
  // today, at 20:05.
  const record = (health_status_id: number, daysAgo: number, fields: Partial<HealthRecordRow>) => ({
    player_id: PLAYER.pau,
    health_status_id,
    injury_type: null,
    injury_date: null,
    expected_return: null,
    notes: null,
    user_id: USER.family,
    created_at: timestampOf(clock.day(-daysAgo), '20:05'),
    ...fields,
  });
  // Shared by the injured and recovering records so that both describe the same injury with the
  // same dates. It happened 46 days ago and was first recorded a day later.
  const sprain = {
    injury_type: 'Esquinç de turmell',
    injury_date: clock.day(-46),
    expected_return: clock.day(-30),
  };
  // Keep one child's records in falling `daysAgo` order, here 118, 45, 38, 31, because the last
  // one counts as current. The 'fit' record leaves out `sprain`, so its injury fields return to
  // null.
  return numbered([
    record(HEALTH_STATUS.unknown, 118, { user_id: USER.admin }),
    record(HEALTH_STATUS.injured, 45, { ...sprain, notes: "Se'l va torçar al pati de l'escola." }),
    record(HEALTH_STATUS.recovering, 38, { ...sprain, user_id: USER.coach }),
    record(HEALTH_STATUS.fit, 31, { notes: "Ja té l'alta del traumatòleg." }),
    record(HEALTH_STATUS.injured, 6, {
      player_id: PLAYER.nil,
      user_id: USER.singleChildFamily,
      injury_type: 'Sobrecàrrega al bessó',
      injury_date: clock.day(-7),
      expected_return: clock.day(7),
      notes: 'Repòs i fisioteràpia dos cops per setmana.',
    }),
  ]);
}
