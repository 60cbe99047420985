/*
 * Lists staff members, adds new ones and edits a few of their fields. Adding one creates two
 * linked rows, a user account with the coach role and a staff row that holds its id. Each route
 * answers with staffView, so a client gets the same shape from the list, the insert and the
 * update.
 */
import type { Api } from '../../core/api';
import { Refusal } from '../../core/errors';
import { search } from '../../core/lists';
import type { StaffRow } from '../../data/staff';
import { newUser } from '../../data/users';
import { staffView } from '../../views/users';

export function adminStaffRoutes(api: Api) {
  api.get('/admin/staff', ({ db, query }) => {
    const members = db.staff.all().map((member) => staffView(db, member));
    return { data: search(members, query, (member) => `${member.full_name} ${member.email}`) };
  });

  api.post('/admin/staff', ({ db, body }) => {
    const email = body.text('email').toLowerCase();
    if (db.users.has({ email })) throw new Refusal(409, 'Ja hi ha un compte amb aquest correu.');
    const account = newUser(body.text('first_name'), body.text('last_name'), email);
    // Fields are evaluated from top to bottom, so the user row is inserted last, after the body
    // has been read. A failed read above it leaves no account without a staff row.
    const member = db.staff.insert({
      staff_type: body.text('staff_type'),
      speciality: body.optionalText('speciality'),
      bio: body.optionalText('bio'),
      is_active: true,
      global_player_access: false,
      user_id: db.users.insert({ ...account, roles: ['coach'] }).id,
    });
    return { data: staffView(db, member) };
  });

  api.patch('/admin/staff/:id', ({ db, id, body }) => {
    const changes = body.pick<StaffRow>(['speciality', 'bio', 'is_active', 'global_player_access']);
    return { data: staffView(db, db.staff.update(id(), changes)) };
  });
}
