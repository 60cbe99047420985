import type { Db } from '../db';
import { namedRef } from './names';

/** The activities that go on during a holiday. */
export function exemptActivitiesView(db: Db, activityIds: number[]) {
  return activityIds.flatMap((id) => namedRef(db.activities.find(id)) ?? []);
}
