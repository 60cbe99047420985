/*
 * Lists staff members, turning rows into views before the search because it matches the view's
 * full name and email.
 */
import type { Api } from '../core/api';
import { search } from '../core/lists';
import { staffView } from '../views/users';

export function adminStaffRoutes(api: Api) {
  api.get('/admin/staff', ({ db, query }) => {
    const members = db.staff.all().map((member) => staffView(db, member));
    return { data: search(members, query, (member) => `${member.full_name} ${member.email}`) };
  });
}
