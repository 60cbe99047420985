/*
 * Lists, appoints and dismisses table officials. Being one is a role on the user row, while
 * tableGrants records who gave the role and when, so appointing and dismissing must change both.
 * The list is driven by the role, and grantView adds the grant's details where there are any.
 */
import type { TableOfficialGrant } from '@/api-client';

import type { Api } from '../../core/api';
import type { UserRow } from '../../data/users';
import type { Db } from '../../db';
import { hasRole } from '../../rules/access';
import { fullName } from '../../views/names';

/**
 * Copes with an official who has the role but no grant row: the giver is then looked up with
 * undefined, and assigned_at falls back to today's date.
 */
function grantView(db: Db, official: UserRow): TableOfficialGrant {
  const grant = db.tableGrants.first({ user_id: official.id });
  const giver = db.users.find(grant?.assigned_by_id);
  return {
    user_id: official.id,
    full_name: fullName(official),
    assigned_by: giver && fullName(giver),
    assigned_at: grant?.assigned_at ?? db.clock.today(),
    is_active: official.is_active,
  };
}

export function adminTableOfficialRoutes(api: Api) {
  api.get('/admin/league/table-officials', ({ db }) => ({
    data: db.users
      .where((user) => hasRole(user, 'table_official'))
      .map((user) => grantView(db, user)),
  }));

  api.post('/admin/league/table-officials', ({ db, body, user }) => {
    const official = db.users.get(body.int('user_id'));
    // Read before the role is added, since the answer reports it in meta. A repeated call adds
    // neither a second role nor a second grant, and keeps the first giver and date.
    const already = hasRole(official, 'table_official');
    if (!already) {
      official.roles = [...official.roles, 'table_official'];
      db.tableGrants.insert({
        user_id: official.id,
        assigned_by_id: user.id,
        assigned_at: db.clock.today(),
      });
    }
    return { data: grantView(db, official), meta: { already } };
  });

  api.delete('/admin/league/table-officials/:id', ({ db, id }) => {
    const official = db.users.get(id());
    // Filtering a list without the role changes nothing, so the call can be repeated. The user's
    // other roles stay.
    official.roles = official.roles.filter((role) => role !== 'table_official');
    db.tableGrants.removeWhere({ user_id: official.id });
  });
}
