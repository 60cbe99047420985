/*
 * Shows the prices of one plan and, for a plan tied to no activity, its allowances as well. The
 * plan is read once here and the query is handed to the sections, which share its result. Both the
 * normal view and the one for a missing id use the same frame.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { adminPlanQuery } from '@/queries/catalog';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Text } from '@/ui';

import { PlanAllowances } from './PlanAllowances';
import { PlanPrices } from './PlanPrices';
import { PlanSection } from './PlanSection';

export function AdminPlanDetailScreen() {
  const planId = useIdParam('planId');
  // Split into its own component so that the query runs only with a real id.
  if (planId !== null) return <PlanDetail planId={planId} />;

  return (
    <PlanFrame>
      <PlanSection
        title={t('adminCatalog.prices.title')}
        emptyText={t('adminCatalog.prices.none')}
      />
    </PlanFrame>
  );
}

function PlanDetail({ planId }: { planId: number }) {
  const source = useQuery(adminPlanQuery(planId));
  const plan = source.data;
  // False until the plan has arrived, so the allowances do not appear during loading. The loose
  // comparison covers both null and undefined.
  const isCombo = plan != null && plan.activity == null;

  return (
    <PlanFrame name={plan?.name} loading={isFirstLoad(source)}>
      <PlanPrices planId={planId} source={source} isCombo={isCombo} />
      {isCombo ? <PlanAllowances planId={planId} source={source} /> : null}
    </PlanFrame>
  );
}

type PlanFrameProps = { name?: string; loading?: boolean; children: ReactNode };

function PlanFrame({ name, loading, children }: PlanFrameProps) {
  // The general title stands in until the plan's name is known, or when there is no plan id.
  const title = name ?? t('adminCatalog.prices.title');

  return (
    <BackScreen title={title} fallback={routes.admin.catalog} loading={loading} gap="xl">
      <Text variant="figure" testID="admin-plan-prices-title">
        {title}
      </Text>
      {children}
    </BackScreen>
  );
}
