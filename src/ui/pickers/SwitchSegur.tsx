import { StyleSheet, View } from 'react-native';

import { useFieldLabel } from '../forms/FieldLabel';
import { Tappable } from '../primitives/Tappable';
import { T } from '../theme/palette';

type SwitchSegurProps = {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** The track's colour while on. */
  colorActiu?: string;
  /** What a screen reader calls it; the label of the enclosing field by default. */
  label?: string;
  disabled?: boolean;
  testID?: string;
};

/** An on/off switch drawn by the app, so that it looks the same on every device. */
export function SwitchSegur({
  value,
  onValueChange,
  colorActiu = T.teal,
  label,
  disabled,
  testID,
}: SwitchSegurProps) {
  const fieldLabel = useFieldLabel();
  return (
    <Tappable
      role="switch"
      aria-checked={value}
      label={label ?? fieldLabel}
      testID={testID}
      disabled={disabled}
      pressedOpacity={0.75}
      disabledOpacity={0.4}
      hitSlop={10}
      onPress={() => onValueChange(!value)}
      style={[styles.track, value && { alignItems: 'flex-end', backgroundColor: colorActiu }]}
    >
      <View style={styles.knob} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  track: {
    justifyContent: 'center',
    width: 51,
    height: 31,
    paddingHorizontal: 2,
    borderRadius: 16,
    backgroundColor: T.borderStrong,
  },
  knob: { width: 27, height: 27, borderRadius: 14, backgroundColor: '#FFFFFF' },
});
