import { useState } from 'react';

/**
 * A text field's own copy of its text. Keystrokes show at once, so the cursor does not jump when
 * the caller's state comes back late; a change made by the caller still replaces the text.
 */
export function useStableTextValue(value: unknown, onChangeText?: (text: string) => void) {
  const given = typeof value === 'string' ? value : '';
  const [text, setText] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);

  if (given !== lastGiven) {
    setLastGiven(given);
    setText(given);
  }

  function changeText(typed: string) {
    setText(typed);
    onChangeText?.(typed);
  }

  return { value: text, onChangeText: changeText };
}
