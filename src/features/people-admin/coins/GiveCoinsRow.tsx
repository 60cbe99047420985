/*
 * Draws a row for the hub and, next to it, the sheet in which an administrator enters a coin
 * amount, a reason and a note. The amount has a single source, form.amount: the preset chips, the
 * free input and a reason with a usual amount write to it, so the last one used wins. useGiveCoins
 * holds the draft and decides through canSave whether the sheet can be saved.
 */
import { t } from '@/i18n';
import { signedDiff } from '@/lib/numbers';
import { optionsOf } from '@/lib/options';
import { Chip, CrudSheet, Input, NavRow, Row, SelectField, SheetField, T } from '@/ui';

import { COIN_PRESETS } from './coinRules';
import { useGiveCoins } from './useGiveCoins';

/** The hub's row for giving or taking coins, with the sheet that it opens. */
export function GiveCoinsRow({ playerId, firstName }: { playerId: number; firstName: string }) {
  // The amount stays text, so that half-typed input such as "-" can stand in the field while
  // canSave is false. A chip is active when the text equals String(preset): "15" lights the chip
  // for 15, a typed "+15" lights none.
  const { sheet, form, change, open, reasons, chooseReason, canSave } = useGiveCoins(
    playerId,
    firstName,
  );

  return (
    <>
      <NavRow
        featherIcon="award"
        label={t('coins.admin.give')}
        sub={t('coins.admin.giveSub')}
        onPress={open}
        testID="hub-coins"
      />
      <CrudSheet
        compact
        {...sheet}
        title={t('coins.admin.give')}
        saveLabel={t('coins.admin.apply')}
        saveDisabled={!canSave}
      >
        <SheetField label={t('coins.admin.amount')}>
          <Row wrap padY="xs">
            {COIN_PRESETS.map((preset) => (
              <Chip
                key={preset}
                softColor={T.gold}
                active={form.amount === String(preset)}
                onPress={() => change({ amount: String(preset) })}
              >
                {signedDiff(preset)}
              </Chip>
            ))}
          </Row>
          <Input
            value={form.amount}
            onChangeText={(amount) => change({ amount })}
            keyboardType="numbers-and-punctuation"
            placeholder="+10 / -5"
            testID="coin-amount"
          />
        </SheetField>
        <SelectField
          label={t('coins.admin.reason')}
          value={form.reasonId}
          onChange={chooseReason}
          options={optionsOf(reasons)}
          placeholder={t('coins.admin.freeAmount')}
          testID="coin-reason"
        />
        <SheetField label={t('coins.admin.observations')}>
          <Input value={form.note} onChangeText={(note) => change({ note })} testID="coin-note" />
        </SheetField>
      </CrudSheet>
    </>
  );
}
