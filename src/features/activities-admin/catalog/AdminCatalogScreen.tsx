/*
 * Lists the plans of the catalogue with a search field and filter chips, and opens a sheet to
 * create or edit one. The catalogue hook supplies the items and actions, while the filters live in
 * this screen and are applied to items already loaded. The subtitle, the empty state and the rows
 * all follow the filtered list.
 */
import { useState } from 'react';

import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Chip, CrudRow, CrudScreen, Row, SearchField } from '@/ui';

import { filterPlans, type PlanFilters, planMeta } from './planRules';
import { PlanSheet } from './PlanSheet';
import { usePlanCatalog } from './usePlanCatalog';

/**
 * Also fixes the type of the state below. The object is shared, so it must not be changed in
 * place; the filter bar passes on a copy for each change.
 */
const NO_FILTERS: PlanFilters = { search: '', scope: 'all', activeOnly: false };

/**
 * Pairs of scope and label key, in the order of the chips. "as const" keeps both as literal types,
 * so a scope fits PlanFilters.
 */
const SCOPES = [
  ['all', 'adminCatalog.filterAll'],
  ['club', 'adminCatalog.filterClub'],
  ['noclub', 'adminCatalog.filterNoClub'],
] as const;

export function AdminCatalogScreen() {
  const catalog = usePlanCatalog();
  const [filters, setFilters] = useState(NO_FILTERS);
  // Worked out anew at each render, so an edited plan that no longer passes the filters leaves the
  // list as soon as the items change.
  const plans = filterPlans(catalog.items, filters);

  // An empty list has two messages: if the catalogue has plans, the filters have hidden them all;
  // otherwise there is no data.
  return (
    <CrudScreen
      title={t('adminCatalog.title')}
      titleTestID="admin-catalog-title"
      subtitle={t('adminCatalog.count', { count: plans.length })}
      onBack={useTornarEnrere(routes.admin.home)}
      onCreate={catalog.openCreate}
      loading={catalog.isLoading}
      empty={plans.length === 0}
      emptyText={t(catalog.items.length > 0 ? 'adminCatalog.noResults' : 'common.noData')}
      headerContent={<PlanFilterBar filters={filters} onChange={setFilters} />}
      sheet={<PlanSheet catalog={catalog} />}
    >
      {plans.map((plan) => (
        <CrudRow
          key={plan.id}
          testID={`plan-row-${plan.id}`}
          titleTestID={`plan-name-${plan.id}`}
          title={plan.name ?? ''}
          meta={planMeta(plan)}
          metaLines={2}
          last={plan === plans.at(-1)}
          onPress={() => catalog.openEdit(plan)}
          onDelete={() => catalog.remove(plan.id)}
        />
      ))}
    </CrudScreen>
  );
}

type PlanFilterBarProps = { filters: PlanFilters; onChange: (filters: PlanFilters) => void };

/**
 * Controlled by the parent: every change sends a full set of filters, spread from the current one,
 * so the search text survives a change of scope. The scopes exclude one another, and pressing the
 * chosen one again keeps it, whereas the active-only chip turns on and off independently.
 */
function PlanFilterBar({ filters, onChange }: PlanFilterBarProps) {
  return (
    <>
      <SearchField
        placeholder={t('adminCatalog.searchPlaceholder')}
        value={filters.search}
        onChangeText={(search) => onChange({ ...filters, search })}
      />
      <Row wrap>
        {SCOPES.map(([scope, label]) => (
          <Chip
            key={scope}
            size="sm"
            active={filters.scope === scope}
            onPress={() => onChange({ ...filters, scope })}
          >
            {t(label)}
          </Chip>
        ))}
        <Chip
          size="sm"
          active={filters.activeOnly}
          onPress={() => onChange({ ...filters, activeOnly: !filters.activeOnly })}
        >
          {t('adminCatalog.filterActiveOnly')}
        </Chip>
      </Row>
    </>
  );
}
