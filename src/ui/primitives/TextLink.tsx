/*
 * Draws a pressable row of text with an optional icon before it and a chevron after it, all in one
 * tone and sized from one number. The press, the disabled state and the test id pass straight
 * through to `Tappable`, while this component sets the look and the touch area.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { touchSlop } from '../theme/metrics';
import type { Tone } from '../theme/palette';
import { Icon, type IconName } from './Icon';
import { Tappable } from './Tappable';
import { Text } from './Text';

/**
 * What `Text` makes of the default size: 13 * 1.35 = 17.55, rounded to 18.
 */
const LINE_HEIGHT = 18;

type TextLinkProps = {
  children: ReactNode;
  onPress: () => void;
  tone?: Tone;
  size?: number;
  icon?: IconName;
  /** Ends the link with a chevron, for one that opens another screen. */
  chevron?: boolean;
  center?: boolean;
  disabled?: boolean;
  testID?: string;
};

/** A minor action, drawn as a line of coloured text. */
export function TextLink({
  children,
  tone = 'accent',
  size = 13,
  icon,
  chevron,
  center,
  ...tappableProps
}: TextLinkProps) {
  // Widens the touch area above and below without moving the neighbours, as `hitSlop` takes no
  // part in layout.
  const slop = touchSlop(LINE_HEIGHT);
  return (
    <Tappable
      {...tappableProps}
      pressedOpacity={0.6}
      hitSlop={{ top: slop, bottom: slop, left: 6, right: 6 }}
      style={[styles.link, center && styles.center]}
    >
      {icon ? <Icon name={icon} size={size + 1} tone={tone} /> : null}
      <Text
        size={size}
        weight={600}
        tone={tone}
        align={center ? 'center' : undefined}
        style={styles.label}
      >
        {children}
      </Text>
      {chevron ? <Icon name="chevron-right" size={size + 2} tone={tone} /> : null}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  center: { alignSelf: 'center' },
  label: { flexShrink: 1 },
});
