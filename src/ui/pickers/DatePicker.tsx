/*
 * Shows a day as a pressable field and mounts the native picker while it is open. The parent owns
 * the value, and the open state lives here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { formatDateDisplay, nowLocal, parseDate, toLocalISO } from '@/lib/dates';
import { NativeDatePicker } from '@/platform/nativeDatePicker';

import { DateField } from '../forms/DateField';
import { T } from '../theme/palette';

type DatePickerProps = {
  /** YYYY-MM-DD, or empty. */
  value: string;
  onChange: (value: string) => void;
  label?: string;
  testID?: string;
};

export function DatePicker({ value, onChange, label, testID }: DatePickerProps) {
  const [isOpen, setIsOpen] = useState(false);

  // Serves both a pick and a dismissal, which brings no date. Both close the picker, so that the
  // next press opens it again.
  function handleAnswer(date?: Date) {
    setIsOpen(false);
    if (date) onChange(toLocalISO(date));
  }

  // The picker starts at the current day when `parseDate` finds no date in the value.
  return (
    <View>
      <DateField
        testID={testID}
        label={label}
        value={value ? formatDateDisplay(value) : 'DD/MM/AAAA'}
        isPlaceholder={!value}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <NativeDatePicker
          value={parseDate(value) ?? nowLocal()}
          accentColor={T.teal}
          onAnswer={handleAnswer}
        />
      )}
    </View>
  );
}
