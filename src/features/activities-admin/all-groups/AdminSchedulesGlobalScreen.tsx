/*
 * Shows a filterable list of groups, with the filter card as its header. The chosen filters are
 * this screen's only state: pressing a chip replaces them through toggleFilter, and the query is
 * then built from the new set. The rows and the result count come from the same answer, so they
 * agree.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { ScheduleFilters } from '@/api-client';
import { t } from '@/i18n';
import { allSchedulesQuery } from '@/queries/schedules';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyState, LoadingState, ScreenList } from '@/ui';

import { toggleFilter } from './allGroupsRules';
import { FilterCard } from './FilterCard';
import { ScheduleRow } from './ScheduleRow';

/** The groups of every activity, filtered by the server. */
export function AdminSchedulesGlobalScreen() {
  // The list opens on active groups. Lifting that filter removes the key altogether, which asks
  // for active and inactive groups alike.
  const [filters, setFilters] = useState<ScheduleFilters>({ is_active: true });
  const list = useQuery(allSchedulesQuery(filters));
  // Until there is data the list is empty, so the count reads 0 while the body shows the loading
  // state.
  const groups = list.data ?? [];

  return (
    <BackScreen title={t('admin.schedulesGlobal')} fallback={routes.admin.home} scroll={false}>
      <ScreenList
        refreshable
        data={groups}
        keyExtractor={(group) => String(group.id)}
        renderItem={({ item }) => <ScheduleRow group={item} />}
        ListHeaderComponent={
          <FilterCard
            chosen={filters}
            resultCount={groups.length}
            onToggle={(name, value) => setFilters((chosen) => toggleFilter(chosen, name, value))}
          />
        }
        ListEmptyComponent={
          list.isLoading ? (
            <LoadingState compact />
          ) : (
            <EmptyState compact icon="filter" text={t('admin.globalView.emptyFiltered')} />
          )
        }
      />
    </BackScreen>
  );
}
