/*
 * Lists the published activities under a heading and a row of filter chips. One query feeds both:
 * the chips are counted over the whole catalogue, while the rows and the subtitle's count follow
 * the chosen filter. Filtering happens on the loaded data, so choosing a chip sends no request.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import { counted } from '@/lib/text';
import { publicActivitiesQuery } from '@/queries/publicSite';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { ChipChoice, Column, EmptyCard, ScreenList } from '@/ui';

import { PageHeading } from '../PageHeading';
import { ActivityCard } from './ActivityCard';
import { type CatalogFilter, filterCatalog, filterChips } from './catalogGroups';

export function PublicActivitiesScreen() {
  const catalog = useQuery(publicActivitiesQuery());
  const [filter, setFilter] = useState<CatalogFilter>('all');
  // Depends on the data alone, so choosing a chip doesn't recount. The `?? []` stays inside the
  // callback because a fresh array among the dependencies would undo the memo.
  const chips = useMemo(() => filterChips(catalog.data ?? []), [catalog.data]);
  const visible = useMemo(() => filterCatalog(catalog.data ?? [], filter), [catalog.data, filter]);

  // `filterChips` returns an empty list when there is nothing to choose between, and the chip row
  // then disappears.
  return (
    <BackScreen
      title="Activitats"
      fallback={routes.public.landing}
      loading={catalog.isLoading}
      scroll={false}
    >
      <ScreenList
        refreshable
        data={visible}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ActivityCard activity={item} />}
        ListHeaderComponent={
          <Column gap="md" padY="sm">
            <PageHeading
              eyebrow="Catàleg públic"
              title="Les nostres activitats"
              subtitle={counted(visible.length, 'activitat publicada', 'activitats publicades')}
            />
            {chips.length > 0 ? (
              <ChipChoice
                options={chips}
                value={filter}
                onChange={setFilter}
                testIDPrefix="catalog-filter"
              />
            ) : null}
          </Column>
        }
        ListEmptyComponent={<EmptyCard text="Cap activitat publicada de moment." />}
      />
    </BackScreen>
  );
}
