import { useState } from 'react';

import { caretKeeper } from '@/platform/caret';

/**
 * A text field's own copy of its text. Keystrokes show at once, so the cursor does not jump when
 * the caller's state comes back late; a change made by the caller still replaces the text.
 *
 * A filter is given as `clean`. Applied by the caller, it would leave `value` as it was, and the
 * refused character on show.
 */
export function useStableTextValue(
  value: unknown,
  onChangeText?: (text: string) => void,
  clean?: (typed: string) => string,
) {
  const given = typeof value === 'string' ? value : '';
  const [text, setText] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);

  if (given !== lastGiven) {
    setLastGiven(given);
    setText(given);
  }

  function changeText(typed: string) {
    const accepted = clean ? clean(typed) : typed;
    setText(accepted);
    onChangeText?.(accepted);
  }

  return { value: text, onChangeText: changeText, ...(clean && { onChange: caretKeeper(clean) }) };
}
