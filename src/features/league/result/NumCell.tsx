/*
 * Wraps Input as a centred field that keeps digits only and selects its content on focus, so that
 * typing replaces the old figure.
 */
import { nomesDigits } from '@/lib/text';
import { Input } from '@/ui';

type Props = {
  /** What a screen reader says. */
  label: string;
  /**
   * Text, so that blank stays distinct from '0'.
   */
  value: string;
  onChange: (digits: string) => void;
  width: number;
  maxLength?: number;
  testID: string;
};

export function NumCell({ label, onChange, maxLength = 2, ...input }: Props) {
  return (
    <Input
      {...input}
      aria-label={label}
      clean={nomesDigits}
      onChangeText={onChange}
      maxLength={maxLength}
      keyboardType="number-pad"
      align="center"
      selectTextOnFocus
    />
  );
}
