import { use, useState, type ComponentRef, type Ref } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { FieldLock } from '../primitives/FieldLock';
import { useFlexStyle } from '../primitives/reflow';
import { useHeldScale, useTextScale } from '../primitives/textScale';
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
  /** Filters each keystroke before it shows or reaches `onChangeText`. */
  clean?: (typed: string) => string;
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
  /** For a short number in a row. It grows with the system's text size. */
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
  clean,
  onFocus,
  onBlur,
  editable = true,
  ...fieldProps
}: InputProps) {
  const text = useStableTextValue(value, onChangeText, clean);
  const label = useFieldLabel();
  const isLocked = use(FieldLock);
  const flexStyle = useFlexStyle();
  const heldScale = useHeldScale();
  const scale = useTextScale();
  const [focused, setFocused] = useState(false);

  return (
    <View
      style={[
        fieldStyles.box,
        multiline ? [styles.multilineBox, { minHeight, maxHeight }] : styles.singleLineBox,
        focused && styles.focused,
        invalid && styles.invalid,
        flex && flexStyle,
        { width: width && width * scale },
      ]}
    >
      <TextInput
        aria-label={label}
        maxFontSizeMultiplier={heldScale}
        cursorColor={T.teal}
        selectionColor={T.borderTeal}
        selectionHandleColor={T.teal}
        {...fieldProps}
        {...text}
        editable={editable && !isLocked}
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
  singleLineBox: { minHeight: FIELD_HEIGHT },
  multilineBox: { paddingVertical: MULTILINE_PADDING },
  focused: { borderColor: T.teal, backgroundColor: T.surfaceMuted },
  invalid: { borderColor: T.red },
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
  singleLineText: { minHeight: FIELD_HEIGHT - 2, textAlignVertical: 'center' },
  multilineText: { lineHeight: 21, textAlignVertical: 'top' },
});
