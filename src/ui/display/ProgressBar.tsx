import { StyleSheet, View } from 'react-native';

import { clamp } from '@/lib/numbers';

import { radius } from '../theme/metrics';
import { T } from '../theme/palette';

type ProgressSegment = { pct: number; color: string };

type ProgressBarProps = {
  /** The filled share, from 0 to 100. */
  pct?: number;
  color?: string;
  /** Several fills side by side, in place of `pct`. */
  segments?: readonly ProgressSegment[];
  height?: number;
  /** What a screen reader says. */
  label?: string;
  testID?: string;
  fillTestID?: string;
};

/** A share worked out over a total of 0 is not a number, and shows as empty. */
function clampPct(pct: number): number {
  return clamp(pct || 0, 0, 100);
}

export function ProgressBar({
  pct = 0,
  color = T.teal,
  segments = [{ pct, color }],
  height = 6,
  label,
  testID,
  fillTestID,
}: ProgressBarProps) {
  const filled = clampPct(segments.reduce((sum, segment) => sum + clampPct(segment.pct), 0));
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(filled)}
      testID={testID}
      style={[styles.track, { height }]}
    >
      {segments.map((segment, index) => (
        <View
          key={index}
          testID={fillTestID}
          style={{ width: `${clampPct(segment.pct)}%`, backgroundColor: segment.color }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    overflow: 'hidden',
    borderRadius: radius.pill,
    backgroundColor: T.borderSubtle,
  },
});
