import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../primitives/Icon';
import { Text } from '../primitives/Text';
import { radius, space } from '../theme/metrics';
import { type Tint, tintOf } from './tints';

type BadgeProps = {
  children: ReactNode;
  tone?: Tint;
  /** Wins over `tone`. */
  color?: string;
  icon?: IconName;
  /** Fully rounded and a little larger, for a status or a count. */
  pill?: boolean;
  uppercase?: boolean;
  /** With a border in the label's colour. */
  outlined?: boolean;
  testID?: string;
};

/** A small tinted label beside a title. It keeps to the width of its text, in a row as in a column. */
export function Badge({
  children,
  tone = 'accent',
  color,
  icon,
  pill,
  uppercase,
  outlined,
  testID,
}: BadgeProps) {
  const tint = tintOf(tone, color);

  return (
    <View style={styles.holder}>
      <View
        testID={testID}
        style={[
          styles.badge,
          pill && styles.pill,
          { backgroundColor: tint.fill },
          outlined && { borderWidth: 1, borderColor: tint.color },
        ]}
      >
        {icon ? <Icon name={icon} size={11} color={tint.color} /> : null}
        <Text
          size={pill ? 11.5 : 10.5}
          weight={700}
          color={tint.color}
          uppercase={uppercase}
          numberOfLines={1}
          style={styles.label}
        >
          {children}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { flexDirection: 'row', maxWidth: '100%' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    flexShrink: 1,
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 6,
  },
  pill: { paddingHorizontal: 9, borderRadius: radius.pill },
  label: { flexShrink: 1, letterSpacing: 0.3 },
});
