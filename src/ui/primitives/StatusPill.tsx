/*
 * Looks up a status in `STATUS` and draws its colour three ways: on the dot, on the text and, at
 * 14 percent, behind both. The text is the caller's `label` or else the translation of the
 * status's key.
 */
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';

import { STATUS, type DisplayStatus } from '../theme/attendanceStatus';
import { radius } from '../theme/metrics';
import { withAlpha } from '../theme/palette';
import { Dot } from './Dot';
import { Text } from './Text';

type StatusPillProps = {
  status: DisplayStatus;
  small?: boolean;
  /** Shown in place of the status's own text. */
  label?: string;
  /**
   * Goes on the tinted inner box, not the outer one, so a test finds the background and the text
   * on one element.
   */
  testID?: string;
};

export function StatusPill({ status, small = false, label, testID }: StatusPillProps) {
  // `status` must already be a key of `STATUS`. A raw server value goes through `displayStatusOf`
  // first, because a key without an entry would make this line throw.
  const { color, labelKey } = STATUS[status];
  return (
    <View style={styles.hug}>
      <View
        testID={testID}
        style={[styles.pill, small && styles.small, { backgroundColor: withAlpha(color, 0.14) }]}
      >
        <Dot color={color} size={small ? 5 : 6} />
        <Text size={small ? 11 : 12} weight={600} color={color} style={styles.label}>
          {label ?? t(labelKey)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the pill as wide as its text in a column, and lets a row centre it.
  hug: { alignItems: 'flex-start' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.pill,
  },
  small: { paddingHorizontal: 8, paddingVertical: 2 },
  label: { flexShrink: 1, letterSpacing: 0.1 },
});
