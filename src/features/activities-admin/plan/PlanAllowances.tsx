import type { AdminPlanAllowance } from '@/api-client';
import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { CrossPlatformSelect, CrudRow, CrudSheet, SelectField, SheetField } from '@/ui';

import { LockedValue } from '../catalog/LockedValue';
import { allowanceSaveErrorKey } from '../catalog/saveErrors';
import { PlanSection } from './PlanSection';
import { opcionsDeGrups } from './priceForm';
import { type Allowances, useAllowances } from './useAllowances';

/** How many groups of each activity type a combined plan lets a family choose. */
export function PlanAllowances({ planId, rows }: { planId: number; rows: AdminPlanAllowance[] }) {
  const allowances = useAllowances(planId, rows);
  const add = {
    label: t('adminCatalog.allowances.add'),
    testID: 'allowance-add',
    onPress: () => allowances.open(null),
  };

  return (
    <>
      <PlanSection
        title={t('adminCatalog.allowances.title')}
        hint={t('adminCatalog.allowances.capOnlyHint')}
        emptyText={t('adminCatalog.allowances.none')}
        add={allowances.canAdd ? add : undefined}
      >
        {rows.map((row) => (
          <CrudRow
            key={row.id}
            testID={`allowance-row-${row.id}`}
            titleTestID={`allowance-code-${row.id}`}
            title={allowances.typeLabelOf(row)}
            meta={t('adminCatalog.allowances.maxMeta', { count: row.max_schedules ?? 0 })}
            last={row === rows.at(-1)}
            onPress={() => allowances.open(row)}
            onDelete={() => allowances.remove(row)}
          />
        ))}
      </PlanSection>
      <AllowanceSheet allowances={allowances} />
    </>
  );
}

function AllowanceSheet({ allowances }: { allowances: Allowances }) {
  const { form, setFormField, editingItem } = allowances;
  const errorKey = allowanceSaveErrorKey(allowances.saveError);

  return (
    <CrudSheet
      compact
      open={allowances.isSheetOpen}
      onOpenChange={allowances.setIsSheetOpen}
      title={t(editingItem ? 'common.edit' : 'adminCatalog.allowances.add')}
      onSave={allowances.save}
      saveDisabled={!allowances.canSave}
      saving={allowances.isSaving}
      error={errorKey && t(errorKey)}
      errorTestID="allowance-save-error"
    >
      <SheetField label={t('adminCatalog.allowances.activityType')}>
        {editingItem ? (
          <LockedValue
            testID="allowance-type-ro"
            value={allowances.typeLabelOf(editingItem)}
            reason={t('adminCatalog.allowances.typeLocked')}
          />
        ) : (
          <CrossPlatformSelect
            testID="allowance-type"
            placeholder={t('adminCatalog.allowances.activityTypePlaceholder')}
            options={lookupOptions(allowances.freeTypes)}
            value={form.activity_type_id}
            onValueChange={(id) => setFormField('activity_type_id', id)}
          />
        )}
      </SheetField>
      <SelectField
        label={t('adminCatalog.allowances.maxSchedules')}
        testID="allowance-max"
        options={opcionsDeGrups(form.max_schedules)}
        value={form.max_schedules}
        onChange={(max) => setFormField('max_schedules', max)}
      />
    </CrudSheet>
  );
}
