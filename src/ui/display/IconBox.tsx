import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../primitives/Icon';
import { FixedRoom } from '../primitives/textScale';
import { T, TONE_COLORS, withAlpha, type Tone } from '../theme/palette';

type IconBoxProps = {
  icon?: IconName;
  /** Drawn when there is no `icon`. */
  children?: ReactNode;
  size?: number;
  tone?: Tone;
  /** Wins over `tone`. */
  color?: string;
  /** A soft shade of the glyph's colour by default. */
  fill?: string;
  round?: boolean;
  /** Outlined in the glyph's colour. */
  ringed?: boolean;
};

/** A glyph on a tinted tile, as at the start of a row or a card. */
export function IconBox({
  icon,
  children,
  size = 36,
  tone = 'accent',
  color = TONE_COLORS[tone],
  fill,
  round,
  ringed,
}: IconBoxProps) {
  const softFill = color.startsWith('#') ? withAlpha(color, 0.14) : T.surface2;
  return (
    <View
      style={[
        styles.box,
        {
          width: size,
          height: size,
          borderRadius: size / (round ? 2 : 4),
          backgroundColor: fill ?? softFill,
        },
        ringed && { borderWidth: 1.5, borderColor: color },
      ]}
    >
      {icon ? (
        <Icon name={icon} size={size / 2} color={color} />
      ) : (
        <FixedRoom>{children}</FixedRoom>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
