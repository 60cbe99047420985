/*
 * Lets an admin look through user accounts, open one and switch it on or off. The list is filtered
 * by role, searched, sorted and only then cut into pages.
 */
import type { Api } from '../../core/api';
import { page, search, sortBy } from '../../core/lists';
import { hasRole } from '../../rules/access';
import { fullName } from '../../views/names';
import { adminUserDetailView, adminUserView } from '../../views/users';

export function adminUserRoutes(api: Api) {
  api.get('/admin/users', ({ db, query }) => {
    const withCoaches = query.optionalFlag('include_coaches') === true;
    // With include_coaches set, the role test is skipped altogether, so users with any role or
    // none are listed, not just coaches as well.
    const users = db.users.where(
      (user) => withCoaches || hasRole(user, 'guardian', 'admin', 'table_official'),
    );
    const found = search(users, query, (user) => `${fullName(user)} ${user.email}`);
    // Sorting comes before paging, so names run in order across pages and not just within one.
    return page(sortBy(found, fullName).map(adminUserView), query);
  });

  api.get('/admin/users/:id', ({ db, id }) => adminUserDetailView(db, db.users.get(id())));

  api.patch('/admin/users/:id', ({ db, id, body }) =>
    adminUserView(db.users.update(id(), { is_active: body.flag('is_active') })),
  );
}
