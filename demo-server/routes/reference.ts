/*
 * Serves the reference lists that forms and filters draw on, along with the player field labels
 * and the active schools. The simple lists come from one table of readers, and a loop registers a
 * route for each.
 */
import type { Api } from '../core/api';
import { inOrder } from '../core/lists';
import type { Db } from '../db';
import { schoolView } from '../views/schools';

/**
 * The key becomes the last part of the path, so a new entry is all it takes to add a list.
 */
const LOOKUPS: Record<string, (db: Db) => object[]> = {
  categories: (db) => db.categories.all(),
  provinces: (db) => db.provinces.all(),
  positions: (db) => db.positions.all(),
  locations: (db) => db.locations.all(),
  genders: (db) => db.genders.all(),
  nivells: (db) => db.nivells.all(),
  'activity-areas': (db) => db.activityAreas.all(),
  'activity-types': (db) => db.activityTypes.where({ is_active: true }),
  'attendance-statuses': (db) => db.attendanceStatuses.all(),
  'coach-roles': (db) => db.coachRoles.all(),
  'evaluation-items': (db) => db.evaluationItems.where({ is_active: true }),
};

export function referenceRoutes(api: Api) {
  for (const [name, rowsOf] of Object.entries(LOOKUPS)) {
    // `rowsOf` runs on each request, not at registration, so the answer follows the current data.
    api.open.get(`/reference/${name}`, ({ db }) => inOrder(rowsOf(db)));
  }

  api.get('/reference/player-field-labels', ({ db }) =>
    Object.fromEntries(
      db.playerFieldLabels
        .all()
        .map((row) => [row.field_key, { label: row.label, visible: row.is_visible }]),
    ),
  );

  api.get('/schools', ({ db }) => ({
    data: db.schools.where({ is_active: true }).map((school) => schoolView(db, school)),
  }));
}
