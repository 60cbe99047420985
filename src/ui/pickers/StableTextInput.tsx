import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import type { InputRef } from '../forms/Input';
import { useStableTextValue } from '../forms/useStableTextValue';
import { T } from '../theme/palette';
import { fonts } from '../theme/typography';

/** A text field without a box, for a screen that draws its own. Its cursor never jumps while typing. */
export function StableTextInput({
  value,
  onChangeText,
  style,
  ...fieldProps
}: TextInputProps & { ref?: Ref<InputRef> }) {
  const text = useStableTextValue(value, onChangeText);
  return (
    <TextInput
      placeholderTextColor={T.tTertiary}
      cursorColor={T.teal}
      selectionColor={T.borderTeal}
      {...fieldProps}
      {...text}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: {
    fontFamily: fonts.regular,
    fontSize: 14,
    color: T.tPrimary,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
