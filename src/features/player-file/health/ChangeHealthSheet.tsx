/*
 * Lays out the sheet that records a new health status. The draft and the saving belong to the
 * editor, and each field sends back only its own part of the draft. The chosen status decides the
 * form: the injury type and both dates appear for any status but fit, while notes are offered for
 * all. Hiding those fields does not clear them, so switching to fit and back keeps what was typed.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { healthStatusesQuery } from '@/queries/players';
import { ChipChoice, CrudSheet, DatePicker, Input, SheetField } from '@/ui';

import { isInjuredLike } from './healthRules';
import type { HealthChange } from './useHealthChange';

export function ChangeHealthSheet({ editor }: { editor: HealthChange }) {
  // Until the statuses load there are no chips to choose from, and a draft without a status cannot
  // be saved.
  const { data: statuses = [] } = useQuery(healthStatusesQuery());
  const { sheet, draft, change } = editor;
  // The draft holds the whole status row, not just its id, because isInjuredLike reads its name
  // and healthBody its id.
  const { status } = draft;

  return (
    <CrudSheet
      {...sheet}
      title={t('health.changeStatus')}
      saveLabel={t('health.saveStatus')}
      saveDisabled={status === null}
    >
      <SheetField label={t('health.selectStatus')}>
        <ChipChoice
          options={optionsOf(statuses)}
          value={status?.id}
          onChange={(id) => change({ status: statuses.find((row) => row.id === id) ?? null })}
          testIDPrefix="health-status"
        />
      </SheetField>
      {isInjuredLike(status) && (
        <>
          <SheetField label={t('health.injuryType')}>
            <Input
              value={draft.injuryType}
              onChangeText={(injuryType) => change({ injuryType })}
              placeholder={t('health.injuryType')}
              testID="health-injury-type"
            />
          </SheetField>
          <SheetField label={t('health.injuryDate')}>
            <DatePicker
              value={draft.injuryDate}
              onChange={(injuryDate) => change({ injuryDate })}
            />
          </SheetField>
          <SheetField label={t('health.expectedReturn')}>
            <DatePicker
              value={draft.expectedReturn}
              onChange={(expectedReturn) => change({ expectedReturn })}
            />
          </SheetField>
        </>
      )}
      <SheetField label={`${t('health.notes')} (${t('common.optional')})`}>
        <Input
          multiline
          value={draft.notes}
          onChangeText={(notes) => change({ notes })}
          placeholder={t('health.notes')}
          testID="health-notes"
        />
      </SheetField>
    </CrudSheet>
  );
}
