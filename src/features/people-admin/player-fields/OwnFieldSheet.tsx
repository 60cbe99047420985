/*
 * Edits one own field in a sheet, for creating and changing alike. It keeps no state: each input
 * writes one key of the form held by the fields hook, which also supplies the sheet's own props
 * and the item being edited. The rules module decides whether the type may still be chosen and
 * whether the save button is enabled.
 */
import { t, tCode } from '@/i18n';
import { hasStraySeparator } from '@/lib/numbers';
import { ChipChoice, CrudSheet, Input, SheetField, Text, ToggleRow } from '@/ui';

import { canSaveField, FIELD_TYPES, isTypeLocked } from './fieldRules';
import type { OwnFields } from './useOwnFields';

/**
 * Built once when the module loads, so the chips follow the order of FIELD_TYPES.
 */
const TYPE_OPTIONS = FIELD_TYPES.map((type) => ({
  value: type,
  label: tCode('admin.campsJugador.types', type),
}));

export function OwnFieldSheet({ fields }: { fields: OwnFields }) {
  const { form, setFormField, editingItem } = fields;
  // A new field has no editing item and so is never locked. With a lock, the type is shown as
  // plain text instead of chips.
  const isLocked = isTypeLocked(editingItem);
  const title = editingItem
    ? t('admin.campsJugador.edit', { name: editingItem.label })
    : t('admin.campsJugador.new');

  // Text typed as options stays in the form when another type is chosen, and comes back if the
  // list type is picked again; fieldBody leaves it out of the request meanwhile. The sort order is
  // marked invalid by the same check that makes canSaveField refuse it, so a save blocked for that
  // reason has a visible cause.
  return (
    <CrudSheet
      {...fields.sheet}
      title={title}
      saveDisabled={!canSaveField(form)}
      errorTestID="camp-save-error"
    >
      <SheetField label={t('common.name')}>
        <Input
          placeholder={t('admin.campsJugador.namePlaceholder')}
          value={form.label}
          onChangeText={(label) => setFormField('label', label)}
        />
      </SheetField>
      <SheetField
        label={t('admin.campsJugador.type')}
        hint={isLocked ? t('admin.campsJugador.typeLocked') : null}
      >
        {isLocked ? (
          <Text variant="strong" testID="camp-tipus-bloquejat">
            {tCode('admin.campsJugador.types', form.field_type)}
          </Text>
        ) : (
          <ChipChoice
            size="sm"
            options={TYPE_OPTIONS}
            value={form.field_type}
            onChange={(type) => setFormField('field_type', type)}
            testIDPrefix="camp-tipus"
          />
        )}
      </SheetField>
      {form.field_type === 'select' ? (
        <SheetField
          label={t('admin.campsJugador.options')}
          hint={t('admin.campsJugador.optionsHint')}
        >
          <Input
            multiline
            maxHeight={160}
            placeholder={t('admin.campsJugador.optionsPlaceholder')}
            value={form.options}
            onChangeText={(options) => setFormField('options', options)}
          />
        </SheetField>
      ) : null}
      <SheetField label={t('admin.campsJugador.helpText')}>
        <Input
          placeholder={t('common.optionalPlaceholder')}
          value={form.help_text}
          onChangeText={(text) => setFormField('help_text', text)}
        />
      </SheetField>
      <SheetField label={t('admin.sortOrder')}>
        <Input
          keyboardType="numeric"
          placeholder="0"
          invalid={hasStraySeparator(form.sort_order)}
          value={form.sort_order}
          onChangeText={(order) => setFormField('sort_order', order)}
        />
      </SheetField>
      <ToggleRow
        flush
        last
        label={t('admin.campsJugador.active')}
        sub={t('admin.campsJugador.activeHelp')}
        value={form.is_active}
        onChange={(isActive) => setFormField('is_active', isActive)}
        testID="camp-actiu"
      />
    </CrudSheet>
  );
}
