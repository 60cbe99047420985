/*
 * Gives three buttons one shape and one behaviour. Each exported button adds its box style, text
 * colour and weight to the caller's props and hands them to `RoundedButton`, which draws a
 * `Tappable` around a heading-font `Text`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { space, TOUCH_TARGET } from '../theme/metrics';
import { EXTRA_DARK, theme, type SizeStep } from '../theme/themeConfig';
import type { FontWeight } from '../theme/typography';
import { Tappable } from './Tappable';
import { Text } from './Text';

type RoundedButtonProps = {
  children: ReactNode;
  /** A step of the type scale. */
  size?: SizeStep;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

type RoundedLook = { box: ViewStyle; color: string; weight: FontWeight };

/**
 * `style` is applied after `box`, so a caller can override the shape or the fill. The props not
 * named here go to `Tappable`.
 */
function RoundedButton({
  children,
  size = '$5',
  box,
  color,
  weight,
  style,
  ...tappableProps
}: RoundedButtonProps & RoundedLook) {
  return (
    <Tappable {...tappableProps} pressedOpacity={0.85} style={[styles.button, box, style]}>
      <Text font="heading" size={size} weight={weight} color={color} align="center">
        {children}
      </Text>
    </Tappable>
  );
}

export function PrimaryButton(props: RoundedButtonProps) {
  // The look follows the spread, so nothing in `props` can replace it. The other two buttons keep
  // the same order.
  return <RoundedButton {...props} box={styles.primary} color={EXTRA_DARK} weight={700} />;
}

export function DangerButton(props: RoundedButtonProps) {
  return <RoundedButton {...props} box={styles.danger} color="white" weight={700} />;
}

export function SecondaryButton(props: RoundedButtonProps) {
  return <RoundedButton {...props} box={styles.secondary} color={theme.blue} weight={600} />;
}

/**
 * The height is a minimum, so enlarged text makes the button taller instead of being cut. A radius
 * of 50 keeps the ends fully round up to a height of 100.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: space.xl,
    paddingVertical: space.sm,
    borderRadius: 50,
  },
  primary: { backgroundColor: theme.blue },
  danger: { backgroundColor: theme.red },
  secondary: { borderWidth: 2, borderColor: theme.blue },
});
