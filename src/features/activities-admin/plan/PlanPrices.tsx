import { type AdminPlan, type AdminPlanPrice, adminPlanPricesApi } from '@/api-client';
import { priceLabel } from '@/features/enrolment';
import { t } from '@/i18n';
import { CrudRow } from '@/ui';

import { PlanSection } from './PlanSection';
import {
  NEW_PRICE_FORM,
  type PriceForm,
  priceFormToPayload,
  priceItemToForm,
  priceMeta,
} from './priceForm';
import { PriceSheet } from './PriceSheet';
import { usePlanRows } from './usePlanRows';

function usePrices(planId: number) {
  async function savePrice(form: PriceForm, editing: AdminPlanPrice | null) {
    const body = priceFormToPayload(form);
    if (!body) throw new Error('The amount of the price cannot be read.');
    return editing
      ? adminPlanPricesApi.update(planId, editing.id, body)
      : adminPlanPricesApi.create(planId, body);
  }

  return usePlanRows({
    planId,
    newForm: NEW_PRICE_FORM,
    itemToForm: priceItemToForm,
    save: savePrice,
    remove: adminPlanPricesApi.delete,
  });
}

type PlanPricesProps = { planId: number; plan: AdminPlan | null | undefined; isCombo: boolean };

export function PlanPrices({ planId, plan, isCombo }: PlanPricesProps) {
  const prices = usePrices(planId);
  const rows = plan?.prices ?? [];

  return (
    <>
      <PlanSection
        title={t('adminCatalog.prices.title')}
        emptyText={t('adminCatalog.prices.none')}
        add={{ label: t('adminCatalog.prices.add'), onPress: () => prices.open(null) }}
      >
        {rows.map((price) => (
          <CrudRow
            key={price.id}
            testID={`price-row-${price.id}`}
            titleTestID={`price-code-${price.id}`}
            title={priceLabel(price.code, plan?.name ?? '')}
            meta={priceMeta(price)}
            metaLines={2}
            last={price === rows.at(-1)}
            onPress={() => prices.open(price)}
            onDelete={() => prices.remove(price)}
          />
        ))}
      </PlanSection>
      <PriceSheet prices={prices} isCombo={isCombo} />
    </>
  );
}
