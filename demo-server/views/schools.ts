/*
 * Returns a school row together with the location that its id points to.
 */
import type { School } from '@/api-client';

import type { SchoolRow } from '../data/reference';
import type { Db } from '../db';

export function schoolView(db: Db, school: SchoolRow): School {
  return { ...school, location: db.locations.find(school.location_id) };
}
