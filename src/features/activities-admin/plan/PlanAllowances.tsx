/*
 * Renders the allowances of a combined plan as rows, with one sheet in which an allowance is added
 * or edited. A single useAllowances call serves both: its rows fill the list, and its editor,
 * opened from a row or from the add button, drives the sheet. Which types are still free and
 * whether the form may be saved is worked out in the hook, so the markup only reads the answers.
 */
import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { CrossPlatformSelect, CrudRow, CrudSheet, SelectField, SheetField } from '@/ui';

import { LockedValue } from '../catalog/LockedValue';
import { PlanSection } from './PlanSection';
import { opcionsDeGrups } from './priceForm';
import { type Allowances, useAllowances } from './useAllowances';
import type { PlanSource } from './usePlanRows';

/** How many groups of each activity type a combined plan lets a family choose. */
export function PlanAllowances(plan: PlanSource) {
  const allowances = useAllowances(plan);
  const { rows, editor } = allowances;
  // Passed on only while canAdd holds, so the button goes away once no type is left to give.
  const add = {
    label: t('adminCatalog.allowances.add'),
    testID: 'allowance-add',
    // Opening without a row leaves item null, which makes the sheet offer a choice of type and
    // save by creating.
    onPress: () => editor.open(),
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
            onPress={() => editor.openFor(row)}
            onDelete={() => allowances.remove(row.id)}
          />
        ))}
      </PlanSection>
      <AllowanceSheet allowances={allowances} />
    </>
  );
}

/**
 * The type can be chosen only for a new allowance. For an existing one it is locked text, in step
 * with the update in useAllowances, which sends max_schedules alone.
 */
function AllowanceSheet({ allowances }: { allowances: Allowances }) {
  // Both form values are strings, as the selects need them, and become numbers only on saving.
  const { form, change, item, sheet } = allowances.editor;

  return (
    <CrudSheet
      compact
      {...sheet}
      title={t(item ? 'common.edit' : 'adminCatalog.allowances.add')}
      saveDisabled={!allowances.canSave}
      errorTestID="allowance-save-error"
    >
      <SheetField label={t('adminCatalog.allowances.activityType')}>
        {item ? (
          <LockedValue
            testID="allowance-type-ro"
            value={allowances.typeLabelOf(item)}
            reason={t('adminCatalog.allowances.typeLocked')}
          />
        ) : (
          <CrossPlatformSelect
            testID="allowance-type"
            placeholder={t('adminCatalog.allowances.activityTypePlaceholder')}
            options={lookupOptions(allowances.freeTypes)}
            value={form.activity_type_id}
            onValueChange={(id) => change({ activity_type_id: id })}
          />
        )}
      </SheetField>
      <SelectField
        label={t('adminCatalog.allowances.maxSchedules')}
        testID="allowance-max"
        options={opcionsDeGrups(form.max_schedules)}
        value={form.max_schedules}
        onChange={(max) => change({ max_schedules: max })}
      />
    </CrudSheet>
  );
}
