import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { rowDivider } from '../primitives/layout';
import { useFlexStyle } from '../primitives/reflow';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import { FieldLabel } from './FieldLabel';

type LabelledProps = {
  label: string;
  children: ReactNode;
  /** A note under the control. */
  hint?: string | null;
  /** Takes an equal share of its row. */
  flex?: boolean;
};

function Labelled({
  label,
  children,
  hint,
  flex,
  style,
}: LabelledProps & { style: StyleProp<ViewStyle> }) {
  const flexStyle = useFlexStyle();
  return (
    <View style={[style, flex && flexStyle]}>
      <Text variant="label">{label}</Text>
      <FieldLabel value={label}>{children}</FieldLabel>
      {hint ? <Text variant="caption">{hint}</Text> : null}
    </View>
  );
}

type FieldProps = LabelledProps & {
  last?: boolean;
  /** Without padding or a line under it. */
  inline?: boolean;
};

/** A labelled row of a form card. */
export function Field({ last = false, inline = false, ...labelled }: FieldProps) {
  return (
    <Labelled {...labelled} style={[styles.field, !inline && [styles.padded, rowDivider(last)]]} />
  );
}

/** A labelled field with no box of its own, as in a bottom sheet. */
export function SheetField(props: LabelledProps) {
  return <Labelled {...props} style={styles.sheetField} />;
}

const styles = StyleSheet.create({
  field: { gap: space.sm },
  padded: { padding: space.lg },
  sheetField: { gap: 6 },
});
