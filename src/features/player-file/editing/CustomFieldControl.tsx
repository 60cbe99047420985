/*
 * Picks the control for an extra field by its `type`: a date picker, a select or, for any other
 * type, a text input. The value goes in and comes out as a string in each case, so the caller can
 * keep all edits alike.
 */
import { unwrapList, type PlayerCustomField } from '@/api-client';
import { t } from '@/i18n';
import { CrossPlatformSelect, DatePicker, Input } from '@/ui';

type Props = {
  field: PlayerCustomField;
  value: string;
  onChange: (value: string) => void;
  /** The control carries this, a dash and the field's code. */
  testIDPrefix?: string;
};

export function CustomFieldControl({
  field,
  value,
  onChange,
  testIDPrefix = 'edit-custom',
}: Props) {
  const testID = `${testIDPrefix}-${field.code}`;

  if (field.type === 'date')
    return <DatePicker value={value} onChange={onChange} testID={testID} />;

  if (field.type === 'select') {
    const noValue = t('playerCustomFields.emptyOption');
    const options = unwrapList(field.options).map((option) => ({ value: option, label: option }));
    // The added first option has an empty value, so a choice can be taken back;
    // `changedCustomValues` later turns it into null.
    return (
      <CrossPlatformSelect
        value={value}
        onValueChange={onChange}
        options={[{ value: '', label: noValue }, ...options]}
        placeholder={noValue}
        testID={testID}
      />
    );
  }

  // The type `number` changes only the keyboard: the text is passed on as typed, not parsed.
  return (
    <Input
      value={value}
      onChangeText={onChange}
      keyboardType={field.type === 'number' ? 'numeric' : 'default'}
      testID={testID}
    />
  );
}
