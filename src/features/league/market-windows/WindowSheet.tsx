/*
 * Edits the fields of a market window in a sheet, for a new window and an existing one alike.
 * Every field reads from crud.form and writes back through setFormField, so the sheet keeps no
 * copy of its own. The rules in windowRules decide whether the form can be saved, and crud.sheet
 * supplies the rest of the sheet's behaviour.
 */
import { t } from '@/i18n';
import { CrudSheet, DatePicker, Input, SelectField, SheetField, ToggleRow } from '@/ui';

import type { MarketWindows } from './useMarketWindows';
import { canSaveWindow, WINDOW_NAME_MAX, windowNumberValue } from './windowRules';

export function WindowSheet({
  crud,
  seasonOptions,
}: Pick<MarketWindows, 'crud' | 'seasonOptions'>) {
  const { form, setFormField } = crud;
  // No item under edit means that a window is being created. This picks the title, the season
  // field and the stricter save rule together. The season is offered only here because an update
  // doesn't send it.
  const isNew = crud.editingItem === null;

  // An empty number blocks saving but isn't marked as invalid, so clearing the field to retype
  // doesn't raise an error at once. Text such as '0' does both: it marks the field and keeps the
  // save button disabled.
  return (
    <CrudSheet
      {...crud.sheet}
      title={t(isNew ? 'league.market.newWindow' : 'league.market.editWindow')}
      saveDisabled={!canSaveWindow(form, isNew)}
      testID="market-window-sheet"
      saveTestID="market-window-save"
      errorTestID="market-window-save-error"
    >
      {isNew ? (
        <SelectField
          label={t('league.admin.season')}
          value={form.season_id}
          onChange={(seasonId) => setFormField('season_id', seasonId)}
          options={seasonOptions}
          testID="market-window-season"
        />
      ) : null}
      <SheetField label={t('league.market.windowName')}>
        <Input
          value={form.name}
          onChangeText={(name) => setFormField('name', name)}
          maxLength={WINDOW_NAME_MAX}
          testID="market-window-name"
        />
      </SheetField>
      <SheetField label={t('league.market.windowNumber')}>
        <Input
          invalid={form.window_number !== '' && windowNumberValue(form.window_number) === null}
          value={form.window_number}
          onChangeText={(number) => setFormField('window_number', number)}
          keyboardType="number-pad"
          testID="market-window-number"
        />
      </SheetField>
      <SheetField label={t('league.market.windowOpensAt')}>
        <DatePicker
          value={form.opens_at}
          onChange={(day) => setFormField('opens_at', day)}
          testID="market-window-opens"
        />
      </SheetField>
      <SheetField label={t('league.market.windowClosesAt')}>
        <DatePicker
          value={form.closes_at}
          onChange={(day) => setFormField('closes_at', day)}
          testID="market-window-closes"
        />
      </SheetField>
      <ToggleRow
        label={t('league.market.windowMain')}
        value={form.is_main}
        onChange={(isMain) => setFormField('is_main', isMain)}
        flush
        last
      />
    </CrudSheet>
  );
}
