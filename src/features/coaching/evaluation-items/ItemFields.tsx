/*
 * Draws the fields of the evaluation item sheet. It is fully controlled: values come from the form
 * and each change goes back through onChange under its key, so the parent holds the only copy. The
 * one difference between creating and editing is the group, which is a select for a new item and
 * plain text afterwards.
 */
import { t } from '@/i18n';
import { hasStraySeparator } from '@/lib/numbers';
import { CrossPlatformSelect, Input, SheetField, Text, ToggleRow } from '@/ui';

import { SKILL_GROUPS, skillGroupLabel } from '../evaluation/skillGroups';
import type { ItemForm } from './itemForm';

/**
 * Built once when the module loads, in the order of SKILL_GROUPS, so renders share one array.
 */
const GROUP_OPTIONS = SKILL_GROUPS.map((value) => ({ value, label: skillGroupLabel(value) }));

type Props = {
  form: ItemForm;
  /**
   * Key ties the value to its field: 'isActive' accepts only a boolean and 'group' only an
   * evaluation group.
   */
  onChange: <Key extends keyof ItemForm>(key: Key, value: ItemForm[Key]) => void;
  /** An item's block is chosen once: past evaluations have drawn it on that radar. */
  isNew: boolean;
};

/**
 * The sort order is passed on as typed, even when it is marked invalid; canSaveItem applies the
 * same separator check to block saving, so the mark and the disabled button go together.
 */
export function ItemFields({ form, onChange, isNew }: Props) {
  return (
    <>
      <SheetField label={t('common.name')}>
        <Input
          value={form.label}
          onChangeText={(label) => onChange('label', label)}
          placeholder={t('admin.itemsAvaluacio.namePlaceholder')}
        />
      </SheetField>
      <SheetField label={t('admin.itemsAvaluacio.groupLabel')}>
        {isNew ? (
          <CrossPlatformSelect
            options={GROUP_OPTIONS}
            value={form.group}
            onValueChange={(group) => onChange('group', group)}
            testID="item-group-select"
          />
        ) : (
          <Text testID="item-group-locked">{skillGroupLabel(form.group)}</Text>
        )}
      </SheetField>
      <SheetField label={t('admin.description')}>
        <Input
          multiline
          minHeight={72}
          value={form.description}
          onChangeText={(description) => onChange('description', description)}
          placeholder={t('common.optionalPlaceholder')}
        />
      </SheetField>
      <SheetField label={t('admin.tipusActivitats.sortOrderLabel')}>
        <Input
          keyboardType="numeric"
          invalid={hasStraySeparator(form.sortOrder)}
          value={form.sortOrder}
          onChangeText={(sortOrder) => onChange('sortOrder', sortOrder)}
          placeholder="0"
        />
      </SheetField>
      <ToggleRow
        flush
        last
        label={t('admin.itemsAvaluacio.activeLabel')}
        sub={t('admin.itemsAvaluacio.activeHelp')}
        value={form.isActive}
        onChange={(isActive) => onChange('isActive', isActive)}
        testID="item-actiu"
      />
    </>
  );
}
