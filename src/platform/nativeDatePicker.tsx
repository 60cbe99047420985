import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';

export type NativeDatePickerProps = {
  /** The day that the picker starts at. */
  value: Date;
  accentColor: string;
  /** Called once, with the chosen day or with nothing when the picker is dismissed. */
  onAnswer: (date?: Date) => void;
};

/** The system's date dialog, open for as long as this is mounted. It speaks the device's language. */
export function NativeDatePicker({ value, accentColor, onAnswer }: NativeDatePickerProps) {
  const answer = useEffectEvent(onAnswer);
  // Opened once: opening again on a later draw would spin the wheels back to `value`.
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      value,
      mode: 'date',
      display: 'spinner',
      positiveButton: { textColor: accentColor },
      negativeButton: { textColor: accentColor },
      onValueChange: (_event, date) => answer(date),
      onDismiss: () => answer(),
      onError: () => answer(),
    }),
  );

  useEffect(() => {
    open();
    // Android refuses when the app has no window left, and then there is nothing to dismiss.
    return () => void DateTimePickerAndroid.dismiss('date').catch(() => {});
  }, []);

  return null;
}
