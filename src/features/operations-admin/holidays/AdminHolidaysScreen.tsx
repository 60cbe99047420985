/*
 * Lists the days without activity as rows that open the sheet or delete the day. The screen holds
 * no state of its own: useHolidays gives it the list, the sheet's editor and the deletion. The
 * same editor goes to the sheet and to the row presses, so pressing a row fills the sheet already
 * mounted here, while the create button opens that same sheet for a new day.
 */
import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { CrudRow, CrudScreen } from '@/ui';

import { holidayMeta } from './holidayRules';
import { HolidaySheet } from './HolidaySheet';
import { useHolidays } from './useHolidays';

/** The days without activity. The server calls off their sessions, and brings them back. */
export function AdminHolidaysScreen() {
  const holidays = useHolidays();
  const { items } = holidays;

  return (
    <CrudScreen
      title={t('adminHolidays.title')}
      titleTestID="admin-holidays-title"
      subtitle={t('adminHolidays.subtitle', { count: items.length })}
      onCreate={holidays.obrirNou}
      onBack={useTornarEnrere(routes.admin.home)}
      loading={holidays.isLoading}
      empty={items.length === 0}
      emptyText={t('adminHolidays.empty')}
      sheet={<HolidaySheet editor={holidays.editor} />}
    >
      {items.map((holiday) => (
        <CrudRow
          key={holiday.id}
          title={holiday.name ?? ''}
          meta={holidayMeta(holiday)}
          metaLines={2}
          last={holiday === items.at(-1)}
          onPress={() => holidays.editor.openFor(holiday)}
          onDelete={() => holidays.remove(holiday)}
          testID={`holiday-row-${holiday.id}`}
        />
      ))}
    </CrudScreen>
  );
}
