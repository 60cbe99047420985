import { StyleSheet } from 'react-native';

import { touchSlop } from '../theme/metrics';
import { T, type Tone } from '../theme/palette';
import { Icon, type IconName } from './Icon';
import { Tappable } from './Tappable';

type IconButtonProps = {
  icon: IconName;
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  tone?: Tone;
  /** "plain" is the bare glyph, for use inside a row. */
  variant?: 'filled' | 'plain';
  /** The diameter; the glyph is half of it. */
  size?: number;
  disabled?: boolean;
  testID?: string;
};

export function IconButton({
  icon,
  tone = 'accent',
  variant = 'filled',
  size = 36,
  ...tappableProps
}: IconButtonProps) {
  const slop = touchSlop(size);
  return (
    <Tappable
      {...tappableProps}
      pressedOpacity={0.6}
      disabledOpacity={0.35}
      // To its left it would take the taps of the button before it: Android asks the later one first.
      hitSlop={variant === 'plain' ? { top: slop, right: slop, bottom: slop, left: 0 } : slop}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2 },
        variant === 'filled' && styles.filled,
      ]}
    >
      <Icon name={icon} size={size / 2} tone={tone} />
    </Tappable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  filled: { backgroundColor: T.surface, borderWidth: 1, borderColor: T.borderSubtle },
});
