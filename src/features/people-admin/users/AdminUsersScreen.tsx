/*
 * Lists the user accounts page by page with a search, and opens an account's detail screen when
 * its row is pressed. The shared list component does the paging and searching, and this screen
 * supplies the request, the texts and the rows.
 */
import { router } from 'expo-router';

import { type AdminUser, adminUsersApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { SearchablePaginatedList } from '@/ui';

import { UserCard } from './UserCard';

export function AdminUsersScreen() {
  return (
    <SearchablePaginatedList
      title={t('admin.users')}
      onBack={useTornarEnrere(routes.admin.home)}
      testIDPrefix="admin-users"
      queryKey={queryKeys.admin.users()}
      fetchPage={(page) => bodyOf(adminUsersApi.list(page))}
      keyExtractor={(user) => user.id}
      renderItem={(user) => <UserRow user={user} />}
      searchPlaceholder={t('admin.common.searchByNameEmail')}
      countLabel={(count) => t('admin.counts.usuaris', { count })}
      emptyText={t('common.noData')}
    />
  );
}

/**
 * Passing `onPress` is what makes the card a list row. The detail screen uses the same card
 * without it, as a heading.
 */
function UserRow({ user }: { user: AdminUser }) {
  return (
    <UserCard
      user={user}
      onPress={() => router.push(routes.admin.user(user.id))}
      testID={`user-row-${user.id}`}
    />
  );
}
