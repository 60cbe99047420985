import type * as Android from './caret';

/** A browser sends the caret to the end of a field whose text is replaced. */
export const caretKeeper: typeof Android.caretKeeper =
  (clean) =>
  ({ target }) => {
    const field: unknown = target;
    if (!(field instanceof HTMLInputElement)) return;
    const { value: typed, selectionStart } = field;
    if (selectionStart === null || clean(typed) === typed) return;
    const caret = clean(typed.slice(0, selectionStart)).length;
    field.value = clean(typed);
    field.setSelectionRange(caret, caret);
  };
