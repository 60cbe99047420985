import { useState, type ComponentRef, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { space } from '../theme/metrics';
import { T } from '../theme/palette';
import { fonts } from '../theme/typography';
import { useFieldLabel } from './FieldLabel';
import { FIELD_HEIGHT, fieldStyles } from './fieldStyles';
import { useStableTextValue } from './useStableTextValue';

const MULTILINE_PADDING = space.sm;
/** What the box adds above and below a multi-line text: its padding and its border. */
const MULTILINE_FRAME = 2 * (MULTILINE_PADDING + 1);

export type InputRef = ComponentRef<typeof TextInput>;

export type InputProps = Omit<TextInputProps, 'style' | 'placeholderTextColor'> & {
  muted?: boolean;
  /** The text's colour, where it carries a meaning. */
  color?: string;
  align?: 'left' | 'center' | 'right';
  /** Multi-line only. */
  minHeight?: number;
  /** Multi-line only. */
  maxHeight?: number;
  /** Draws the border in red. */
  invalid?: boolean;
  /** Takes the free width of its row. */
  flex?: boolean;
  /** A fixed width, for a short number in a row. */
  width?: number;
  ref?: Ref<InputRef>;
};

export function Input({
  muted = false,
  color,
  align = 'left',
  multiline,
  minHeight = 92,
  maxHeight,
  invalid,
  flex,
  width,
  value,
  onChangeText,
  onFocus,
  onBlur,
  ...fieldProps
}: InputProps) {
  const text = useStableTextValue(value, onChangeText);
  const label = useFieldLabel();
  const [focused, setFocused] = useState(false);

  return (
    <View
      style={[
        fieldStyles.box,
        multiline ? [styles.multilineBox, { minHeight, maxHeight }] : styles.singleLineBox,
        focused && styles.focused,
        invalid && styles.invalid,
        flex && styles.flex,
        { width },
      ]}
    >
      <TextInput
        aria-label={label}
        cursorColor={T.teal}
        selectionColor={T.borderTeal}
        selectionHandleColor={T.teal}
        {...fieldProps}
        {...text}
        multiline={multiline}
        placeholderTextColor={T.tTertiary}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[
          styles.text,
          { textAlign: align },
          muted && styles.muted,
          color ? { color } : null,
          multiline
            ? [styles.multilineText, textHeights(minHeight, maxHeight)]
            : styles.singleLineText,
        ]}
      />
    </View>
  );
}

/** The text fills its box, so that a tap anywhere in the box gives it the focus. */
function textHeights(minHeight: number, maxHeight: number | undefined) {
  return {
    minHeight: minHeight - MULTILINE_FRAME,
    maxHeight: maxHeight === undefined ? undefined : maxHeight - MULTILINE_FRAME,
  };
}

const styles = StyleSheet.create({
  singleLineBox: { height: FIELD_HEIGHT },
  multilineBox: { paddingVertical: MULTILINE_PADDING },
  focused: { borderColor: T.teal, backgroundColor: T.surfaceMuted },
  invalid: { borderColor: T.red },
  flex: { flex: 1 },
  text: {
    width: '100%',
    paddingHorizontal: 14,
    paddingVertical: 0,
    fontFamily: fonts.medium,
    fontSize: 15,
    color: T.tPrimary,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  muted: { fontFamily: fonts.regular, color: T.tSecondary },
  singleLineText: { flex: 1, textAlignVertical: 'center' },
  multilineText: { lineHeight: 21, textAlignVertical: 'top' },
});
