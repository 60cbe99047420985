/*
 * Serves activities for reading in their admin view, either the whole list or a single one by id.
 */
import type { Api } from '../core/api';
import { adminActivityView } from '../views/activities';

export function adminActivityRoutes(api: Api) {
  api.get('/admin/activities', ({ db }) => ({
    data: db.activities.all().map((activity) => adminActivityView(db, activity)),
  }));

  api.get('/admin/activities/:id', ({ db, id }) => ({
    data: adminActivityView(db, db.activities.get(id())),
  }));
}
