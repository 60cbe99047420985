import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Eyebrow } from '../primitives/Eyebrow';
import { Text } from '../primitives/Text';
import { FixedRoom } from '../primitives/textScale';
import { space, TOUCH_TARGET } from '../theme/metrics';
import { T } from '../theme/palette';
import { BackIcon } from './BackIcon';
import { useTopPadding } from './insets';

export type ScreenHeaderProps = {
  title?: string;
  titleTestID?: string;
  /** The back button shows only when this is given. */
  onBack?: () => void;
  backTestID?: string;
  leftIcon?: ReactNode;
  rightSlot?: ReactNode;
  /** A small label above the large title. */
  eyebrow?: string;
  largeTitle?: string;
  subtitle?: string | null;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function ScreenHeader({
  title,
  titleTestID,
  onBack,
  backTestID,
  leftIcon,
  rightSlot,
  eyebrow,
  largeTitle,
  subtitle,
  style,
  testID,
}: ScreenHeaderProps) {
  const paddingTop = useTopPadding();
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
          <View style={styles.left}>
            {onBack ? <BackIcon onPress={onBack} testID={backTestID} /> : leftIcon}
          </View>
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
          {eyebrow ? <Eyebrow style={styles.eyebrow}>{eyebrow}</Eyebrow> : null}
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
  eyebrow: { marginBottom: space.xs },
  largeSubtitle: { marginTop: space.xs },
  centredSubtitle: { marginTop: space.xxs, textAlign: 'center' },
});
