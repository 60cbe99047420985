import { t } from '@/i18n';
import {
  confirmaAccioDelicada,
  CrudSheet,
  DatePicker,
  Notice,
  type SheetForm,
  ToggleRow,
} from '@/ui';

import type { GenerationForm } from './useCalendarChanges';

export function GenerationSheet({ form, change, sheet }: SheetForm<GenerationForm>) {
  const title = t('league.rounds.generate');
  const warning = t('league.rounds.generateWarn');

  return (
    <CrudSheet
      {...sheet}
      title={title}
      saveLabel={title}
      onSave={() =>
        confirmaAccioDelicada({
          titol: title,
          cos: warning,
          confirmar: title,
          onConfirmar: sheet.onSave,
        })
      }
      testID="league-rounds-generate-sheet"
      errorTestID="league-rounds-generate-error"
    >
      <Notice tone="warning" text={warning} testID="league-rounds-generate-warn" />
      <ToggleRow
        label={t('league.rounds.generateLegs')}
        value={form.homeAndAway}
        onChange={(homeAndAway) => change({ homeAndAway })}
        flush
        last
      />
      <DatePicker
        label={t('league.rounds.generateStart')}
        value={form.startDate}
        onChange={(startDate) => change({ startDate })}
        testID="league-rounds-generate-start"
      />
    </CrudSheet>
  );
}
