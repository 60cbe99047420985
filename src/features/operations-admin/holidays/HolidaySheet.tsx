/*
 * Draws the sheet that creates or edits a holiday. The editor passed in owns the form: each field
 * writes back through change with just its own key, and saving stays disabled until isComplete
 * accepts the form. An existing holiday shows its date as plain text, because an update sends no
 * date.
 */
import { useQuery } from '@tanstack/react-query';

import type { AdminHoliday } from '@/api-client';
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { optionsOf } from '@/lib/options';
import { adminActivitiesQuery } from '@/queries/activities';
import {
  ChipMultiChoice,
  CrudSheet,
  DatePicker,
  Input,
  SheetField,
  type SheetForm,
  Text,
} from '@/ui';

import { type HolidayForm, isComplete } from './holidayRules';

export function HolidaySheet({ editor }: { editor: SheetForm<HolidayForm, AdminHoliday> }) {
  const { isOpen, item: editingItem, form, change } = editor;
  // With the sheet closed this query fetches nothing; until data arrives the chips are built from
  // an empty list.
  const { data: activities = [] } = useQuery({ ...adminActivitiesQuery(), enabled: isOpen });
  // Only an explicit false hides an activity; a missing flag counts as active. The filter touches
  // just the chips: form.exemptIds still holds a hidden activity's id, so a save that leaves the
  // chips alone sends it again.
  const offered = activities.filter(({ is_active }) => is_active !== false);

  return (
    <CrudSheet
      {...editor.sheet}
      title={t(editingItem ? 'adminHolidays.editTitle' : 'adminHolidays.newTitle')}
      saveDisabled={!isComplete(form)}
    >
      <SheetField label={t('adminHolidays.date')}>
        {editingItem ? (
          <Text variant="heading">{formatDateDisplay(editingItem.date)}</Text>
        ) : (
          <DatePicker
            value={form.date}
            onChange={(date) => change({ date })}
            testID="holiday-date"
          />
        )}
      </SheetField>
      <SheetField label={t('adminHolidays.name')}>
        <Input
          value={form.name}
          onChangeText={(name) => change({ name })}
          placeholder={t('adminHolidays.namePlaceholder')}
          testID="holiday-name"
        />
      </SheetField>
      <SheetField label={t('adminHolidays.exemptLabel')}>
        <Text variant="caption">{t('adminHolidays.exemptHint')}</Text>
        <ChipMultiChoice
          options={optionsOf(offered)}
          values={form.exemptIds}
          onChange={(exemptIds) => change({ exemptIds })}
          testIDPrefix="holiday-exempt"
        />
      </SheetField>
    </CrudSheet>
  );
}
