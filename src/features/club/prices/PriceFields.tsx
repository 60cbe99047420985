/*
 * Draws the two switches and two price fields of a club activity's prices. The caller owns the
 * values and gets each edit as a partial change. Each switch hides the price that it makes
 * pointless.
 */
import { t, type TextKey } from '@/i18n';
import { Field, Input, ToggleRow } from '@/ui';

import { isPriceText, type PriceForm } from './priceRules';

type PriceFieldsProps = {
  value: PriceForm;
  onChange: (changes: Partial<PriceForm>) => void;
  /**
   * Keyed by the price form's fields, so each screen can name its inputs without forgetting one.
   */
  testIDs: Record<keyof PriceForm, string>;
  /** Explains each price under its field. */
  hints?: boolean;
};

/** The rows of a form card that set a club activity's two prices per session. */
export function PriceFields({ value, onChange, testIDs, hints }: PriceFieldsProps) {
  // Typed text is passed on unchanged and merely marked when it is not a price. The non-member
  // field closes the card, so it is the last row.
  const priceField = (name: 'memberPrice' | 'nonMemberPrice', label: TextKey, hint: TextKey) => (
    <Field label={t(label)} hint={hints ? t(hint) : null} last={name === 'nonMemberPrice'}>
      <Input
        keyboardType="decimal-pad"
        placeholder="0"
        value={value[name]}
        invalid={!isPriceText(value[name])}
        onChangeText={(text) => onChange({ [name]: text })}
        testID={testIDs[name]}
      />
    </Field>
  );

  // Turning a switch on reports that switch alone, so the hidden price keeps its text and returns
  // when it is turned off. With members only on, that switch becomes the last row.
  return (
    <>
      <ToggleRow
        label={t('clubAdminNew.memberViaSubOnly')}
        sub={t('clubAdminNew.memberViaSubOnlyHint')}
        value={value.memberViaSub}
        onChange={(memberViaSub) => onChange({ memberViaSub })}
        testID={testIDs.memberViaSub}
      />
      {value.memberViaSub
        ? null
        : priceField('memberPrice', 'clubAdminNew.memberPrice', 'clubAdminNew.memberPriceHint')}
      <ToggleRow
        label={t('clubAdminNew.membersOnly')}
        sub={t('clubAdminNew.membersOnlyHint')}
        value={value.membersOnly}
        onChange={(membersOnly) => onChange({ membersOnly })}
        last={value.membersOnly}
        testID={testIDs.membersOnly}
      />
      {value.membersOnly
        ? null
        : priceField(
            'nonMemberPrice',
            'clubAdminNew.nonMemberPrice',
            'clubAdminNew.nonMemberPriceHint',
          )}
    </>
  );
}
