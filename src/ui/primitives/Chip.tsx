/*
 * Draws a small pill with one line of text that can be marked as active. An inactive chip is a
 * bare outline, while an active one takes its fill, border and label colours from `softColor`,
 * else from `onColor`, else from the theme's teal. Presses are left to `Tappable`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { radius, space, touchSlop } from '../theme/metrics';
import { T, withAlpha } from '../theme/palette';
import { Tappable } from './Tappable';
import { Text } from './Text';

const SIZES = {
  md: { minHeight: 34, paddingHorizontal: 14, labelSize: 13.5 },
  sm: { minHeight: 28, paddingHorizontal: 10, labelSize: 12.5 },
};

type ChipProps = {
  children: ReactNode;
  active?: boolean;
  size?: keyof typeof SIZES;
  icon?: ReactNode;
  /** The fill while active, in place of teal. */
  onColor?: string;
  /** While active, the label and the border take this colour, on a soft shade of it. */
  softColor?: string;
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
};

export function Chip({
  children,
  active = false,
  size = 'md',
  icon,
  onColor,
  softColor,
  ...tappableProps
}: ChipProps) {
  const { labelSize, ...box } = SIZES[size];
  const slop = touchSlop(box.minHeight);
  // The label has to stand out from `activeBox` below: `softColor` on its own 14% shade, white on
  // `onColor`, and the background colour on teal.
  const activeLabelColor = softColor ?? (onColor ? '#fff' : T.bg);
  const activeBox = softColor
    ? { backgroundColor: withAlpha(softColor, 0.14), borderColor: softColor }
    : { backgroundColor: onColor ?? T.teal, borderColor: 'transparent' };

  // The touch area grows only upwards and downwards, so that chips side by side do not reach into
  // each other. With `disabledOpacity` at 1 a disabled chip keeps its full colours.
  return (
    <Tappable
      {...tappableProps}
      aria-selected={active}
      disabledOpacity={1}
      hitSlop={{ top: slop, bottom: slop }}
      style={[styles.chip, box, active && activeBox]}
    >
      {icon}
      <Text
        size={labelSize}
        weight={active ? 600 : 500}
        color={active ? activeLabelColor : T.tSecondary}
        numberOfLines={1}
        style={styles.label}
      >
        {children}
      </Text>
    </Tappable>
  );
}

/**
 * The border is there in both states and merely turns transparent on a filled chip, which
 * therefore keeps its outer size.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: T.borderStrong,
    backgroundColor: 'transparent',
  },
  label: { flexShrink: 1, letterSpacing: 0.1 },
});
