import { CrossPlatformSelect, type SelectOption } from '../pickers/CrossPlatformSelect';
import { SheetField } from './Field';

export type SelectFieldProps<Value extends string | number> = {
  label: string;
  value: NoInfer<Value> | null | undefined;
  onChange: (value: NoInfer<Value>) => void;
  options: readonly SelectOption<Value>[];
  /** The label by default. */
  placeholder?: string;
  /** Shown in the sheet when there is no option. */
  emptyText?: string;
  /** Takes an equal share of its row. */
  flex?: boolean;
  testID?: string;
};

/** A select under its label, as in a bottom sheet. */
export function SelectField<Value extends string | number>({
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
