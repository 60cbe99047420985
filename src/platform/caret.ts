import type { TextInputProps } from 'react-native';

/** A field's `onChange` while `clean` filters its text. Android's field keeps its caret by itself. */
export function caretKeeper(_clean: (typed: string) => string): TextInputProps['onChange'] {
  return undefined;
}
