import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { optionsOf } from '@/lib/options';
import { adminActivitiesQuery } from '@/queries/activities';
import { ChipMultiChoice, CrudSheet, DatePicker, Input, SheetField, Text } from '@/ui';

import { isComplete } from './holidayRules';
import type { Holidays } from './useHolidays';

export function HolidaySheet({ holidays }: { holidays: Holidays }) {
  const { isSheetOpen, setIsSheetOpen, editingItem, form, setFormField } = holidays.sheet;
  const { data: activities = [] } = useQuery({ ...adminActivitiesQuery(), enabled: isSheetOpen });
  const offered = activities.filter(({ is_active }) => is_active !== false);

  return (
    <CrudSheet
      open={isSheetOpen}
      onOpenChange={setIsSheetOpen}
      title={t(editingItem ? 'adminHolidays.editTitle' : 'adminHolidays.newTitle')}
      onSave={holidays.save}
      saveDisabled={!isComplete(form)}
      saving={holidays.isSaving}
    >
      <SheetField label={t('adminHolidays.date')}>
        {editingItem ? (
          <Text variant="heading">{formatDateDisplay(editingItem.date)}</Text>
        ) : (
          <DatePicker
            value={form.date}
            onChange={(date) => setFormField('date', date)}
            testID="holiday-date"
          />
        )}
      </SheetField>
      <SheetField label={t('adminHolidays.name')}>
        <Input
          value={form.name}
          onChangeText={(name) => setFormField('name', name)}
          placeholder={t('adminHolidays.namePlaceholder')}
          testID="holiday-name"
        />
      </SheetField>
      <SheetField label={t('adminHolidays.exemptLabel')}>
        <Text variant="caption">{t('adminHolidays.exemptHint')}</Text>
        <ChipMultiChoice
          options={optionsOf(offered)}
          values={form.exemptIds}
          onChange={(ids) => setFormField('exemptIds', ids)}
          testIDPrefix="holiday-exempt"
        />
      </SheetField>
    </CrudSheet>
  );
}
