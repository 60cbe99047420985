/*
 * Wraps the platform select in a labelled sheet field and passes on whatever it does not use
 * itself.
 */
import { CrossPlatformSelect, SheetField, type SelectOption } from '@/ui';

export type SelectFieldProps<Value extends string> = {
  label: string;
  /**
   * `NoInfer` leaves `options` to decide `Value`, so a value outside them is a type error instead
   * of widening the type.
   */
  value: NoInfer<Value> | null;
  onChange: (value: NoInfer<Value>) => void;
  options: readonly SelectOption<Value>[];
  /** The label by default. */
  placeholder?: string;
  /** Takes an equal share of its row. */
  flex?: boolean;
  testID?: string;
};

export function SelectField<Value extends string>({
  label,
  onChange,
  placeholder = label,
  flex,
  ...select
}: SelectFieldProps<Value>) {
  return (
    <SheetField label={label} flex={flex}>
      <CrossPlatformSelect {...select} onValueChange={onChange} placeholder={placeholder} />
    </SheetField>
  );
}
