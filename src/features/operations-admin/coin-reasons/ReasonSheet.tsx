/*
 * Draws the form that creates or edits a coin reason. It keeps no state: every field reads from
 * the hook's form and writes back through setFormField, and whether an item is being edited
 * decides the title. Saving is blocked here while the name is blank or the amount cannot be read.
 */
import { t } from '@/i18n';
import { Column, CrudSheet, Input, SegmentedControl, SheetField, ToggleRow } from '@/ui';

import { hasUnreadableAmount } from './reasonRules';
import type { CoinReasons } from './useCoinReasons';

/**
 * The order of the tuple is the order of the segments. The literal types let the label keys built
 * from these values be checked.
 */
const SUBJECTS = ['player', 'team', 'user'] as const;

export function ReasonSheet({ reasons }: { reasons: CoinReasons }) {
  const { form, setFormField } = reasons;
  // The amount stays as typed text, so it can be unreadable, as "1o" is. An empty one is readable
  // and saves as no amount.
  const unreadable = hasUnreadableAmount(form);

  // The props after the spread win over any of the same name in it. The name is trimmed for the
  // check because the payload trims it too: spaces alone would be sent as ''.
  return (
    <CrudSheet
      {...reasons.sheet}
      title={t(reasons.editingItem ? 'coins.admin.reasonEdit' : 'coins.admin.reasonNew')}
      saveDisabled={form.label.trim() === '' || unreadable}
      errorTestID="coin-reason-save-error"
    >
      <SheetField label={t('coins.admin.reasonLabel')}>
        <Input
          value={form.label}
          onChangeText={(label) => setFormField('label', label)}
          testID="coin-reason-label"
        />
      </SheetField>
      <SheetField label={t('coins.admin.reasonSubject')}>
        <SegmentedControl
          options={SUBJECTS.map((value) => ({ value, label: t(`coins.subject.${value}`) }))}
          value={form.subject}
          onChange={(subject) => setFormField('subject', subject)}
        />
      </SheetField>
      <SheetField label={t('coins.admin.reasonAmount')}>
        <Input
          value={form.default_amount}
          onChangeText={(amount) => setFormField('default_amount', amount)}
          keyboardType="numbers-and-punctuation"
          invalid={unreadable}
          testID="coin-reason-amount"
        />
      </SheetField>
      <Column gap="none">
        <ToggleRow
          flush
          label={t('coins.admin.reasonPerPlayer')}
          value={form.per_player}
          onChange={(perPlayer) => setFormField('per_player', perPlayer)}
        />
        <ToggleRow
          flush
          last
          label={t('coins.admin.reasonActive')}
          sub={t('coins.admin.reasonsSub')}
          value={form.is_active}
          onChange={(active) => setFormField('is_active', active)}
        />
      </Column>
    </CrudSheet>
  );
}
