/*
 * Draws a tappable box with a line of text and a calendar glyph. It holds no date and formats
 * none: the caller passes the finished text as `value`, and a press only calls `onPress`, so
 * opening a picker and handing back the new text are left to the caller.
 */
import { StyleSheet } from 'react-native';

import { CalendarGlyph } from '../display/glyphs';
import { Column } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import { useFieldLabel } from './FieldLabel';
import { FIELD_HEIGHT, fieldStyles } from './fieldStyles';

type DateFieldProps = {
  label?: string;
  /** The text to show. */
  value: string;
  /** The text only stands in for a date still to be chosen. */
  isPlaceholder?: boolean;
  onPress?: () => void;
  testID?: string;
};

/** The read-only box from which a date picker opens. */
export function DateField({ label, value, isPlaceholder, onPress, testID }: DateFieldProps) {
  const enclosingLabel = useFieldLabel();
  // The field's own label wins over the one an enclosing `Field` provides, and only the own one is
  // drawn here, because the enclosing field already shows its label. The spoken name joins label
  // and text: "Inici" and "3 maig" give "Inici: 3 maig".
  const name = label ?? enclosingLabel;

  return (
    <Column>
      {label ? <Text variant="label">{label}</Text> : null}
      <Tappable
        label={name && `${name}: ${value}`}
        onPress={onPress}
        testID={testID}
        style={[fieldStyles.box, styles.box]}
      >
        <Text
          weight={500}
          tone={isPlaceholder ? 'tertiary' : 'primary'}
          numberOfLines={1}
          style={fieldStyles.value}
        >
          {value}
        </Text>
        <CalendarGlyph />
      </Tappable>
    </Column>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: FIELD_HEIGHT,
    paddingHorizontal: space.md,
  },
});
