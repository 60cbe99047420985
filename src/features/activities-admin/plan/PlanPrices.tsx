/*
 * Lists the prices of a plan and opens them in PriceSheet. usePrices supplies usePlanRows with
 * what is particular to a price: where the rows are, how a row becomes a form and how a form is
 * written. The editor that comes back is shared by the list, which opens it, and the sheet, which
 * edits and saves through it.
 */
import { type AdminPlanPrice, adminPlanPricesApi } from '@/api-client';
import { priceLabel } from '@/features/enrolment';
import { t } from '@/i18n';
import { CrudRow } from '@/ui';

import { priceSaveErrorKey } from '../catalog/saveErrors';
import { PlanSection } from './PlanSection';
import {
  NEW_PRICE_FORM,
  type PriceForm,
  priceFormToPayload,
  priceItemToForm,
  priceMeta,
} from './priceForm';
import { PriceSheet } from './PriceSheet';
import { type PlanSource, usePlanRows } from './usePlanRows';

function usePrices({ planId, source }: PlanSource) {
  async function savePrice(form: PriceForm, editing: AdminPlanPrice | null) {
    const body = priceFormToPayload(form);
    // The sheet already disables saving for an unreadable amount. This stops a save that gets past
    // it before any request is sent, and lets the calls below take a body that is not null.
    if (!body) throw new Error('The amount of the price cannot be read.');
    return editing
      ? adminPlanPricesApi.update(planId, editing.id, body)
      : adminPlanPricesApi.create(planId, body);
  }

  return usePlanRows({
    planId,
    source,
    kind: 'price',
    rowsOf: (plan) => plan.prices,
    newForm: NEW_PRICE_FORM,
    itemToForm: priceItemToForm,
    save: savePrice,
    saveErrorKey: priceSaveErrorKey,
    remove: adminPlanPricesApi.delete,
  });
}

/**
 * isCombo concerns only the modes on offer in the sheet, so it is split from what usePrices needs.
 */
export function PlanPrices({ isCombo, ...plan }: PlanSource & { isCombo: boolean }) {
  const { rows, editor, remove } = usePrices(plan);
  // Empty until the plan has loaded.
  const planName = plan.source.data?.name ?? '';

  return (
    <>
      <PlanSection
        title={t('adminCatalog.prices.title')}
        emptyText={t('adminCatalog.prices.none')}
        isLoading={plan.source.isLoading}
        add={{ label: t('adminCatalog.prices.add'), onPress: () => editor.open() }}
      >
        {rows.map((price) => (
          <CrudRow
            key={price.id}
            testID={`price-row-${price.id}`}
            titleTestID={`price-code-${price.id}`}
            title={priceLabel(price.code, planName)}
            meta={priceMeta(price)}
            metaLines={2}
            last={price === rows.at(-1)}
            onPress={() => editor.openFor(price)}
            onDelete={() => remove(price.id)}
          />
        ))}
      </PlanSection>
      <PriceSheet editor={editor} isCombo={isCombo} />
    </>
  );
}
