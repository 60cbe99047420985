/*
 * Draws the input for one field of a reference table's form, chosen by the field's kind. A flag
 * becomes a toggle row with its own label, while number, text and date inputs sit inside a
 * labelled sheet field. Nothing is stored here: values are read from the form and changes go back
 * through onChange.
 */
import { t } from '@/i18n';
import { DatePicker, Input, SheetField, ToggleRow } from '@/ui';

import { holdsSlip, type ReferenceField, type ReferenceForm, textOf } from './referenceForm';

type Props = {
  field: ReferenceField;
  form: ReferenceForm;
  onChange: (value: string | boolean) => void;
  /** The record being edited is one of the platform's own. */
  isSystem: boolean;
};

export function ReferenceFieldInput(props: Props) {
  const { field, form, onChange } = props;
  if (field.kind === 'flag') {
    return (
      <ToggleRow
        flush
        last
        label={t(field.label)}
        sub={field.hint && t(field.hint)}
        value={form[field.name] === true}
        onChange={onChange}
        testID={field.testID}
      />
    );
  }
  return (
    <SheetField label={t(field.label)}>
      <Control {...props} />
    </SheetField>
  );
}

function Control({ field, form, onChange, isSystem }: Props) {
  const shared = { value: textOf(form, field.name), testID: field.testID };

  if (field.kind === 'number') {
    return (
      <Input
        {...shared}
        onChangeText={onChange}
        keyboardType="numeric"
        placeholder={field.placeholder}
        invalid={holdsSlip(field, form)}
      />
    );
  }
  if (field.kind === 'text') {
    // Both conditions must hold: the record is a system one and the field is marked as fixed on
    // such records. Other fields of a system record stay editable.
    const fixed = isSystem && Boolean(field.fixedOnSystem);
    return (
      <Input
        {...shared}
        {...(field.verbatim && { autoCapitalize: 'none', autoCorrect: false })}
        onChangeText={onChange}
        placeholder={t(field.placeholder)}
        multiline={field.minHeight !== undefined}
        minHeight={field.minHeight}
        editable={!fixed}
        muted={fixed}
      />
    );
  }
  // Numbers and texts have returned by now and flags are drawn by the caller, so a date is what
  // remains.
  return <DatePicker {...shared} onChange={onChange} />;
}
