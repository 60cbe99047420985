/*
 * Renders the sheet in which an admin creates or edits a plan. Form state, the record being
 * edited, and the opening and closing of the sheet come in through `catalog`, so the parts here
 * hold no state of their own: each control reads `form` and writes back through `setFormField`.
 * Whether `editingItem` is set decides the shape: a new plan gets selects for billing type and
 * category, while an existing one shows both as locked text and gains a button that leads to its
 * prices. The option lists are queried when `PlanSheet` mounts, not when the sheet opens.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { adminActivitiesQuery } from '@/queries/activities';
import { adminSchoolsQuery } from '@/queries/adminReference';
import { planCategoriesQuery, serviceTypesQuery } from '@/queries/catalog';
import { routes } from '@/shell/routes';
import {
  Button,
  Column,
  CrossPlatformSelect,
  CrudSheet,
  Input,
  type SelectOption,
  SheetField,
  ToggleRow,
} from '@/ui';

import { LockedValue } from './LockedValue';
import { billingTypeLabel } from './planRules';
import type { PlanCatalog } from './usePlanCatalog';

/**
 * The options appear in the select in this order. `as const` keeps the literal types, so each
 * value is accepted by `billingTypeLabel` and can go into the form as a billing type.
 */
const BILLING_TYPES = ['stripe', 'free', 'external'] as const;

type Props = { catalog: PlanCatalog };

/** Asked for with the screen, so that the selects are filled by the time the sheet opens. */
function usePlanOptions() {
  // All four `useQuery` calls run on each render in a fixed order, even those inside the array
  // literal, as the rules of hooks demand; none may move behind a condition. Only the links get an
  // extra "none" text, since a plan can be saved without them but not without a category. `as
  // const` keeps each `field` a literal key, which lets `form[field]` and `setFormField(field,
  // id)` type-check.
  return {
    categories: lookupOptions(useQuery(planCategoriesQuery()).data),
    links: [
      {
        field: 'service_type_id',
        label: t('adminCatalog.serviceType'),
        testID: 'catalog-service-type',
        options: lookupOptions(useQuery(serviceTypesQuery()).data, t('adminCatalog.none')),
      },
      {
        field: 'activity_id',
        label: t('adminCatalog.activity'),
        testID: 'catalog-activity',
        options: lookupOptions(useQuery(adminActivitiesQuery()).data, t('adminCatalog.noneCombo')),
      },
      {
        field: 'school_id',
        label: t('adminCatalog.school'),
        testID: 'catalog-school',
        options: lookupOptions(useQuery(adminSchoolsQuery()).data, t('adminCatalog.none')),
      },
    ] as const,
  };
}

export function PlanSheet({ catalog }: Props) {
  const { form, setFormField, editingItem } = catalog;
  const { categories, links } = usePlanOptions();

  // `router.push` puts the plan screen on top of this one, so the sheet is closed first; otherwise
  // it would still be open on the way back.
  function managePrices(planId: number) {
    catalog.closeSheet();
    router.push(routes.admin.plan(planId));
  }

  // Saving stays off until both a name and a category are there. The category check matters for
  // the payload too: `planFormToPayload` runs `Number` on the id, and `Number('')` is 0, not an
  // empty value.
  return (
    <CrudSheet
      {...catalog.sheet}
      title={t(editingItem ? 'common.edit' : 'admin.create')}
      saveDisabled={form.name === '' || form.category_id === ''}
      errorTestID="catalog-save-error"
    >
      <SheetField label={t('common.name')}>
        <Input
          placeholder={t('adminCatalog.namePlaceholder')}
          value={form.name}
          onChangeText={(name) => setFormField('name', name)}
        />
      </SheetField>
      <BillingFields catalog={catalog} categories={categories} />
      {links.map(({ field, label, ...select }) => (
        <SheetField key={field} label={label}>
          <CrossPlatformSelect
            {...select}
            value={form[field]}
            onValueChange={(id) => setFormField(field, id)}
          />
        </SheetField>
      ))}
      <SheetField label={t('adminCatalog.slug')}>
        <Input
          autoCapitalize="none"
          autoCorrect={false}
          placeholder={t('common.optionalPlaceholder')}
          value={form.slug}
          onChangeText={(slug) => setFormField('slug', slug)}
        />
      </SheetField>
      <PlanSwitches catalog={catalog} />
      {editingItem ? (
        <Button
          variant="outline"
          full
          testID="catalog-manage-prices"
          onPress={() => managePrices(editingItem.id)}
        >
          {t('adminCatalog.managePrices')}
        </Button>
      ) : null}
    </CrudSheet>
  );
}

/**
 * Both fields switch from select to locked text together once a record is being edited. The
 * billing label is worked out from the form, but the category label has to come from
 * `editingItem`, because the form holds only the category's id as text. Locked does not mean left
 * out: both values are still in the form and go along with the save.
 */
function BillingFields({ catalog, categories }: Props & { categories: SelectOption[] }) {
  const { form, setFormField, editingItem } = catalog;
  const reason = t('adminCatalog.notEditable');

  return (
    <>
      <SheetField label={t('adminCatalog.billingType.label')}>
        {editingItem ? (
          <LockedValue
            testID="catalog-billing-type-ro"
            value={billingTypeLabel(form.billing_type)}
            reason={reason}
          />
        ) : (
          <CrossPlatformSelect
            testID="catalog-billing-type"
            options={BILLING_TYPES.map((value) => ({ value, label: billingTypeLabel(value) }))}
            value={form.billing_type}
            onValueChange={(type) => setFormField('billing_type', type)}
          />
        )}
      </SheetField>
      <SheetField label={t('adminCatalog.category')}>
        {editingItem ? (
          <LockedValue
            testID="catalog-category-ro"
            value={editingItem.category?.label}
            reason={reason}
          />
        ) : (
          <CrossPlatformSelect
            testID="catalog-category"
            placeholder={t('adminCatalog.categoryPlaceholder')}
            options={categories}
            value={form.category_id}
            onValueChange={(id) => setFormField('category_id', id)}
          />
        )}
      </SheetField>
    </>
  );
}

function PlanSwitches({ catalog: { form, setFormField } }: Props) {
  return (
    <Column gap="none">
      <ToggleRow
        flush
        label={t('adminCatalog.seasonal')}
        value={form.is_seasonal}
        onChange={(on) => setFormField('is_seasonal', on)}
      />
      <ToggleRow
        flush
        label={t('adminCatalog.requiresMembership')}
        value={form.requires_membership}
        onChange={(on) => setFormField('requires_membership', on)}
      />
      <ToggleRow
        flush
        last
        label={t('adminCatalog.active')}
        sub={t('adminCatalog.activeHint')}
        value={form.is_active}
        onChange={(on) => setFormField('is_active', on)}
      />
    </Column>
  );
}
