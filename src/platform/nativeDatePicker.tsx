import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';

export type NativeDatePickerProps = {
  /** The day that the picker starts at. */
  value: Date;
  accentColor: string;
  /** Called once, with the chosen day or with nothing when the picker is dismissed. */
  onAnswer: (date?: Date) => void;
};

/** The system's date dialog, open for as long as this is mounted. It takes its language and theme from the app. */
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
    }),
  );

  useEffect(() => {
    open();
    return () => void DateTimePickerAndroid.dismiss('date');
  }, []);

  return null;
}
