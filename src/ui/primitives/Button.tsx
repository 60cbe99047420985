/*
 * Draws the app's text button from two tables, one for its dimensions and one for its colours. The
 * chosen entries are split: the label's size and colour go to the text, the named icons and the
 * spinner, and the rest is laid on the `Pressable` as style. While disabled or loading the button
 * takes no press; otherwise a press passes the double-tap guard before it reaches `onPress`.
 */
import type { ReactElement, ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { radius, space, touchSlop } from '../theme/metrics';
import { T, withAlpha } from '../theme/palette';
import { unlessDoubleTap } from './doubleTap';
import { Icon, type IconName } from './Icon';
import { useFlexStyle } from './reflow';
import { Text } from './Text';

/**
 * Apart from `labelSize`, each key is spread into the button's style, so a new one must be a valid
 * view style.
 */
const SIZES = {
  sm: { minHeight: 36, paddingHorizontal: 14, labelSize: 13 },
  md: { minHeight: 44, paddingHorizontal: 18, labelSize: 14.5 },
  lg: { minHeight: 52, paddingHorizontal: 18, labelSize: 14.5 },
};

/**
 * Each variant names a border colour, transparent where no line should show: the border is one
 * point wide in all of them, so a change of variant does not change the size.
 */
const VARIANTS = {
  primary: { backgroundColor: T.teal, color: T.bg, borderColor: 'transparent' },
  cta: { backgroundColor: T.orange, color: '#fff', borderColor: 'transparent' },
  danger: { backgroundColor: T.red, color: '#fff', borderColor: 'transparent' },
  dangerSoft: { backgroundColor: T.redSoft, color: T.red, borderColor: withAlpha(T.red, 0.33) },
  outline: { backgroundColor: 'transparent', color: T.teal, borderColor: T.borderTeal },
  ghost: { backgroundColor: 'transparent', color: T.teal, borderColor: 'transparent' },
};

/**
 * Derived from the table, so that a new entry there is accepted as a `variant` at once.
 */
export type ButtonVariant = keyof typeof VARIANTS;

export type ButtonProps = {
  children: ReactNode;
  variant?: ButtonVariant;
  size?: keyof typeof SIZES;
  /** As wide as its container. */
  full?: boolean;
  /** An equal share of its row. */
  flex?: boolean;
  /** A glyph's name, drawn in the label's colour, or a drawn icon. */
  icon?: IconName | ReactElement;
  /** After the label, for a button that leads to another screen. */
  chevron?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function Button({
  children,
  variant = 'primary',
  size = 'md',
  full = false,
  flex = false,
  icon,
  chevron = false,
  onPress,
  disabled = false,
  loading = false,
  style,
  testID,
}: ButtonProps) {
  const { color, ...colors } = VARIANTS[variant];
  const { labelSize, ...box } = SIZES[size];
  const inert = disabled || loading;
  // Hooks must run on each render in the same order, so this is called even when `flex` is off.
  const flexStyle = useFlexStyle();
  // It keeps its width, so that no button beside it slides under the finger.
  const hidden = loading && styles.hidden;

  // Later styles win. `flex` replaces the horizontal padding of the size, the opacity of `inert`
  // beats that of `pressed`, and the caller's `style` overrides them all. While loading, the
  // spinner is stretched over the whole button and so adds nothing to its width.
  return (
    <Pressable
      role="button"
      // The label hides behind the spinner, but a screen reader still needs the name.
      aria-label={loading && typeof children === 'string' ? children : undefined}
      aria-busy={loading}
      testID={testID}
      disabled={inert}
      hitSlop={touchSlop(box.minHeight)}
      onPress={unlessDoubleTap(onPress)}
      style={({ pressed }) => [
        styles.button,
        box,
        colors,
        full && styles.full,
        flex && [flexStyle, styles.flex],
        pressed && styles.pressed,
        inert && styles.inert,
        style,
      ]}
    >
      {icon ? (
        <View style={hidden}>
          {typeof icon === 'string' ? <Icon name={icon} color={color} /> : icon}
        </View>
      ) : null}
      <Text
        size={labelSize}
        weight={600}
        color={color}
        align="center"
        style={[styles.label, hidden]}
      >
        {children}
      </Text>
      {chevron ? <Icon name="chevron-right" color={color} style={hidden} /> : null}
      {loading ? (
        <ActivityIndicator size="small" color={color} style={StyleSheet.absoluteFill} />
      ) : null}
    </Pressable>
  );
}

/**
 * `flexShrink` on the label lets a long text wrap inside the button's `maxWidth` instead of
 * pushing the icon and the chevron out.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: space.sm,
    maxWidth: '100%',
    // Shows only when a label takes two lines.
    paddingVertical: space.sm,
    borderRadius: radius.md,
    borderWidth: 1,
  },
  full: { alignSelf: 'stretch', width: '100%' },
  flex: { alignSelf: 'stretch', paddingHorizontal: space.sm },
  pressed: { opacity: 0.85 },
  inert: { opacity: 0.5 },
  hidden: { opacity: 0 },
  label: { flexShrink: 1, lineHeight: 17, letterSpacing: 0.2 },
});
