/*
 * Renders the browser's own date field and hands the chosen day to `onAnswer`. A shared flag
 * records whether the last input came from the pointer or the keyboard, and so decides whether a
 * change answers at once or waits.
 */
import { useEffect, useRef } from 'react';

import type { NativeDatePickerProps } from './nativeDatePicker';

function inputValue(date: Date): string {
  // The local calendar day is rebuilt as UTC midnight because `toISOString` writes UTC: local
  // midnight on 5 March in UTC+1 would otherwise come out as 4 March.
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()))
    .toISOString()
    .slice(0, 10);
}

export function NativeDatePicker({ value, accentColor, onAnswer }: NativeDatePickerProps) {
  const input = useRef<HTMLInputElement>(null);
  const isTyping = useRef(false);

  useEffect(() => input.current?.focus(), []);

  function answer(text: string) {
    // Without an offset, a date with a time is read as local midnight, which reverses
    // `inputValue`. A cleared field answers undefined.
    onAnswer(text ? new Date(`${text}T00:00:00`) : undefined);
  }

  // A choice in the calendar is final, but typing changes the value at each key, so it waits for Enter or blur.
  return (
    <input
      ref={input}
      type="date"
      lang="ca-ES"
      data-testid="native-date-picker"
      defaultValue={inputValue(value)}
      onPointerDown={() => (isTyping.current = false)}
      onKeyDown={({ key, currentTarget }) => {
        isTyping.current = true;
        if (key === 'Enter') answer(currentTarget.value);
        if (key === 'Escape') onAnswer();
      }}
      onChange={({ target }) => isTyping.current || answer(target.value)}
      onBlur={({ target }) => isTyping.current && answer(target.value)}
      style={{ ...inputStyle, accentColor, borderColor: accentColor }}
    />
  );
}

const inputStyle = {
  boxSizing: 'border-box',
  width: '100%',
  height: 44,
  marginTop: 8,
  padding: '0 14px',
  borderWidth: 1,
  borderStyle: 'solid',
  borderRadius: 10,
  outline: 'none',
  background: 'transparent',
  colorScheme: 'dark',
  font: '15px sans-serif',
} as const;
