/*
 * Draws a form field that shows the chosen option's label and opens a bottom sheet of radio rows
 * to change it. The choice belongs to the parent: it comes in as `value` and leaves through
 * `onValueChange`, while the open state of the sheet is kept here. A press on the field opens the
 * sheet, a press on a row reports that row's value and closes it, and the sheet's own `onClose`
 * closes it without a report. A surrounding `FieldLock` disables the field.
 */
import { use, useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';

import { CheckGlyph } from '../display/glyphs';
import { useFieldLabel } from '../forms/FieldLabel';
import { FIELD_HEIGHT, fieldStyles } from '../forms/fieldStyles';
import { unlessDoubleTap } from '../primitives/doubleTap';
import { FieldLock } from '../primitives/FieldLock';
import { Icon } from '../primitives/Icon';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { Sheet } from '../sheets/Sheet';
import { radius, space } from '../theme/metrics';
import { T } from '../theme/palette';

export type SelectOption<Value extends string | number = string> = { value: Value; label: string };

type CrossPlatformSelectProps<Value extends string | number> = {
  /**
   * `NoInfer` leaves `options` to decide `Value`. Without it a mismatched `value` would widen the
   * type instead of failing to compile.
   */
  value: NoInfer<Value> | null | undefined;
  onValueChange: (value: NoInfer<Value>) => void;
  options: readonly SelectOption<Value>[];
  placeholder?: string;
  /** Shown in the sheet when there is no option. */
  emptyText?: string;
  /** On the trigger. The sheet's parts add "-sheet", "-backdrop", "-empty" and "-option-" with the value. */
  testID?: string;
};

/** The app's one select: a field that opens a bottom sheet of options. */
export function CrossPlatformSelect<Value extends string | number>({
  value,
  onValueChange,
  options,
  placeholder,
  emptyText,
  testID,
}: CrossPlatformSelectProps<Value>) {
  const [open, setOpen] = useState(false);
  const fieldLabel = useFieldLabel();
  const isLocked = use(FieldLock);
  // Strict equality: the number 3 does not select an option whose value is '3'. A value that no
  // option has gives undefined, and the placeholder is shown in the tertiary tone.
  const selected = options.find((option) => option.value === value);
  const shown = selected?.label ?? placeholder ?? '';
  // With the testID "level", the part "option-3" becomes "level-option-3". Without a testID the
  // parts get none either.
  const partID = (part: string) => testID && `${testID}-${part}`;

  function openOptions() {
    // A text field elsewhere on the form may still hold the keyboard up, at the edge where the
    // sheet appears.
    Keyboard.dismiss();
    setOpen(true);
  }

  // Picking the option that is already selected is reported too, so the parent must accept a value
  // equal to its own.
  function pick(option: SelectOption<Value>) {
    onValueChange(option.value);
    setOpen(false);
  }

  // Rows are keyed by index because two options may share a value. The check mark goes by object
  // identity with `selected`, so of two separate options with the same value the first alone is
  // marked.
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={open}
        aria-label={fieldLabel && `${fieldLabel}: ${shown}`}
        testID={testID}
        disabled={isLocked}
        onPress={unlessDoubleTap(openOptions)}
        style={({ pressed }) => [fieldStyles.box, styles.trigger, pressed && styles.pressed]}
      >
        <Text
          size={15}
          weight={500}
          tone={selected ? 'primary' : 'tertiary'}
          numberOfLines={1}
          style={fieldStyles.value}
        >
          {shown}
        </Text>
        <Icon name="chevron-down" size={18} tone="tertiary" />
      </Pressable>
      <Sheet
        open={open}
        onClose={() => setOpen(false)}
        maxHeight="75%"
        gap="none"
        bodyStyle={styles.options}
        testID={partID('sheet')}
        backdropTestID={partID('backdrop')}
      >
        {options.length === 0 ? (
          <Text tone="secondary" testID={partID('empty')} style={styles.empty}>
            {emptyText ?? placeholder}
          </Text>
        ) : null}
        {options.map((option, index) => (
          <OptionRow
            key={index}
            label={option.label}
            selected={option === selected}
            onPress={() => pick(option)}
            testID={partID(`option-${option.value}`)}
          />
        ))}
      </Sheet>
    </>
  );
}

type OptionRowProps = { label: string; selected: boolean; onPress: () => void; testID?: string };

/**
 * `onPress` and `testID` reach the `Tappable` through the rest props.
 */
function OptionRow({ label, selected, ...tappableProps }: OptionRowProps) {
  return (
    <Tappable
      {...tappableProps}
      role="radio"
      aria-checked={selected}
      pressedOpacity={0.75}
      style={[styles.option, selected && styles.selected]}
    >
      <Text
        size={15}
        weight={selected ? 700 : 400}
        tone={selected ? 'accent' : 'primary'}
        numberOfLines={2}
        flex
      >
        {label}
      </Text>
      {selected ? <CheckGlyph size={17} /> : null}
    </Tappable>
  );
}

/**
 * Heights are minimums, so that a row can grow when its label takes two lines.
 */
const styles = StyleSheet.create({
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: FIELD_HEIGHT,
    paddingHorizontal: 14,
  },
  pressed: { borderColor: T.borderTeal },
  options: { paddingHorizontal: space.md },
  empty: { paddingHorizontal: space.md, paddingVertical: space.lg },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: 48,
    paddingHorizontal: space.md,
    paddingVertical: 10,
    borderRadius: radius.md,
  },
  selected: { backgroundColor: T.tealSoft },
});
