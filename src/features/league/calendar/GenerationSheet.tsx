/*
 * Asks how to generate a competition's rounds: home and away or not, and from which date. It warns
 * before anything is saved, and holds no state itself: values come from `form` and go back through
 * `change`, while `sheet` controls the opening and saving.
 */
import { t } from '@/i18n';
import { CrudSheet, DatePicker, Notice, type SheetForm, ToggleRow } from '@/ui';

import type { GenerationForm } from './useCalendarChanges';

export function GenerationSheet({ form, change, sheet }: SheetForm<GenerationForm>) {
  // Names both the sheet and its save button.
  const title = t('league.rounds.generate');

  return (
    <CrudSheet
      {...sheet}
      title={title}
      saveLabel={title}
      testID="league-rounds-generate-sheet"
      errorTestID="league-rounds-generate-error"
    >
      <Notice
        tone="warning"
        text={t('league.rounds.generateWarn')}
        testID="league-rounds-generate-warn"
      />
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
