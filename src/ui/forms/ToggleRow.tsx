/*
 * Draws a label, an optional note and a hand-made switch as one pressable row. The caller owns the
 * state: a press sends the opposite of `value`, and the knob moves only once the caller passes
 * that value back.
 */
import { StyleSheet, View } from 'react-native';

import { Column, rowDivider } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import { T } from '../theme/palette';

type ToggleRowProps = {
  label: string;
  sub?: string;
  value: boolean;
  onChange: (value: boolean) => void;
  last?: boolean;
  /** Without side padding, to line up with the fields of a sheet. */
  flush?: boolean;
  disabled?: boolean;
  testID?: string;
};

export function ToggleRow({
  label,
  sub,
  value,
  onChange,
  last = false,
  flush,
  disabled,
  testID,
}: ToggleRowProps) {
  // The role and the checked state sit on the row, not on the drawn track, so the whole row is the
  // switch for touch and for a screen reader. `flush` comes after `row` in the styles because it
  // overrides its side padding.
  return (
    <Tappable
      role="switch"
      aria-checked={value}
      testID={testID}
      disabled={disabled}
      pressedOpacity={0.85}
      onPress={() => onChange(!value)}
      style={[styles.row, flush && styles.flush, rowDivider(last)]}
    >
      <Column flex gap="xxs">
        <Text variant="strong">{label}</Text>
        {sub ? <Text variant="caption">{sub}</Text> : null}
      </Column>
      <View style={[styles.track, value && styles.trackOn]}>
        <View style={styles.knob} />
      </View>
    </Tappable>
  );
}

/**
 * The knob fits the track exactly: 26 high less 2 × (1 border + 2 padding) leaves 20. `trackOn`
 * moves it to the other end with `alignItems`, and hides the border by colour only, because
 * dropping its width would change that sum.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: 14,
  },
  flush: { paddingHorizontal: 0 },
  track: {
    width: 44,
    height: 26,
    padding: 2,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface2,
  },
  trackOn: { alignItems: 'flex-end', borderColor: 'transparent', backgroundColor: T.sPresent },
  knob: { width: 20, height: 20, borderRadius: 10, backgroundColor: '#fff' },
});
