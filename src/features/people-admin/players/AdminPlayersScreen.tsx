/*
 * Lists the players for administrators, page by page and with a search. The shared list component
 * does the paging and searching, and calls fetchPage with each request and renderItem for each
 * row.
 */
import { adminPlayersApi, type PageQuery, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { bodyOf } from '@/queries/payload';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { SearchablePaginatedList } from '@/ui';

import { AdminPlayerRow } from './AdminPlayerRow';

/**
 * Defined outside the component, so the list gets the same function on every render.
 */
function fetchPage(request: PageQuery) {
  return bodyOf(adminPlayersApi.list(request));
}

export function AdminPlayersScreen() {
  return (
    <SearchablePaginatedList
      title={t('admin.players')}
      onBack={useTornarEnrere(routes.admin.home)}
      testIDPrefix="admin-players"
      queryKey={queryKeys.admin.players()}
      fetchPage={fetchPage}
      keyExtractor={(player) => player.id}
      renderItem={(player) => <AdminPlayerRow player={player} />}
      searchPlaceholder={t('common.search')}
      countLabel={(total) => `${total} ${t('admin.players').toLowerCase()}`}
      emptyText={t('common.noData')}
    />
  );
}
