/*
 * Draws the top of a screen: a row with a left control, a centred title and a right slot, then an
 * optional large title and a subtitle. The space above comes from `useTopPadding`, so the header
 * itself clears the status bar when no navigator header does. The subtitle is built once and
 * placed either inside the large title's block or directly under the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../primitives/Text';
import { FixedRoom } from '../primitives/textScale';
import { space, TOUCH_TARGET } from '../theme/metrics';
import { T } from '../theme/palette';
import { BackIcon } from './BackIcon';
import { useTopPadding } from './insets';

export type ScreenHeaderProps = {
  title?: string;
  /**
   * Goes to `title` when there is one, otherwise to `largeTitle`, so the two never carry the same
   * ID.
   */
  titleTestID?: string;
  /** The back button shows only when this is given. */
  onBack?: () => void;
  /**
   * Gives way to the back button when `onBack` is given too.
   */
  leftIcon?: ReactNode;
  rightSlot?: ReactNode;
  largeTitle?: string;
  subtitle?: string | null;
  /**
   * Applied last, so it can replace the computed padding, as `Screen` does for an embedded header.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function ScreenHeader({
  title,
  titleTestID,
  onBack,
  leftIcon,
  rightSlot,
  largeTitle,
  subtitle,
  style,
  testID,
}: ScreenHeaderProps) {
  const paddingTop = useTopPadding();
  // A large title needs less here because its block already adds 6 below itself.
  const paddingBottom = largeTitle ? space.xs : space.md;

  const subtitleLine = subtitle ? (
    <Text
      tone="secondary"
      testID="screen-subtitle"
      style={largeTitle ? styles.largeSubtitle : styles.centredSubtitle}
    >
      {subtitle}
    </Text>
  ) : null;

  return (
    <View testID={testID} style={[styles.header, { paddingTop, paddingBottom }, style]}>
      <FixedRoom>
        <View style={styles.row}>
          <View style={styles.left}>{onBack ? <BackIcon onPress={onBack} /> : leftIcon}</View>
          {title ? (
            <Text
              variant="heading"
              role="heading"
              align="center"
              numberOfLines={2}
              flex
              testID={titleTestID}
            >
              {title}
            </Text>
          ) : null}
          <View style={styles.right}>{rightSlot}</View>
        </View>
      </FixedRoom>
      {largeTitle ? (
        <View style={styles.largeBlock}>
          <Text variant="display" role="heading" testID={title ? undefined : titleTestID}>
            {largeTitle}
          </Text>
          {subtitleLine}
        </View>
      ) : (
        subtitleLine
      )}
    </View>
  );
}

/**
 * Both sides are at least 36 wide, even when empty, so a title stays centred beside a lone back
 * button. A right slot of 80 against a left side of 36 would move its centre 22 to the left.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: space.lg, backgroundColor: T.bg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.sm,
    minHeight: TOUCH_TARGET,
  },
  left: { minWidth: 36 },
  right: { minWidth: 36, alignItems: 'flex-end' },
  largeBlock: { paddingTop: 14, paddingBottom: 6 },
  largeSubtitle: { marginTop: space.xs },
  centredSubtitle: { marginTop: space.xxs, textAlign: 'center' },
});
