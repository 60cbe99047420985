import Feather from '@expo/vector-icons/Feather';
import type { StyleProp, TextStyle } from 'react-native';

import { TONE_COLORS, type Tone } from '../theme/palette';

export type IconName = keyof typeof Feather.glyphMap;

type IconProps = {
  name: IconName;
  size?: number;
  tone?: Tone;
  /** Wins over `tone`. */
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/**
 * A glyph of the Feather set. Screen readers skip it, since the control around it carries the
 * label. One with a `testID` marks a state, and stays in the tree that tests search.
 */
export function Icon({ size = 16, tone = 'secondary', color, ...glyph }: IconProps) {
  return (
    <Feather
      {...glyph}
      size={size}
      color={color ?? TONE_COLORS[tone]}
      importantForAccessibility="no"
      aria-hidden={!glyph.testID}
    />
  );
}
