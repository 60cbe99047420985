/*
 * Draws a ring with a gap that turns while something loads, announced to screen readers as a
 * progress bar.
 */
import { View } from 'react-native';

import { t } from '@/i18n';
import { TurningView } from '@/platform/TurningView';

import { theme } from '../theme/themeConfig';

const DEFAULT_DIAMETER = 28;

const DIAMETERS: Record<string, number> = {
  $1: 14,
  $2: 20,
  $3: 24,
  $4: 28,
  $5: 32,
  $6: 40,
  $7: 48,
  $8: 56,
  small: 20,
  large: 40,
};

/**
 * Widened to plain strings so that any key can be looked up; a missing one gives undefined,
 * whatever the type says.
 */
const THEME_COLORS: Record<string, string> = theme;

type SafeSpinnerProps = {
  /** Points, "$1" to "$8", "small" or "large". */
  size?: number | string;
  /** A colour, or a theme key after a "$". */
  color?: string;
  testID?: string;
};

/**
 * "$blue" gives the theme's `blue`, "#fff" passes through unchanged, and an empty string falls
 * back to blue.
 */
function resolveColor(color: string): string {
  if (!color) return theme.blue;
  return color.startsWith('$') ? (THEME_COLORS[color.slice(1)] ?? color) : color;
}

export function SafeSpinner({
  size = DEFAULT_DIAMETER,
  color = '$color',
  testID,
}: SafeSpinnerProps) {
  // A number is taken as it is, "$6" gives 40 and an unknown name 28. The ring is a tenth as
  // thick, but at least 2: a diameter of 28 gives 3, and 14 gives 2.
  const diameter = typeof size === 'number' ? size : (DIAMETERS[size] ?? DEFAULT_DIAMETER);

  return (
    <View
      testID={testID}
      accessible
      role="progressbar"
      aria-label={t('common.loading')}
      style={{ alignItems: 'center' }}
    >
      <TurningView
        style={{
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          borderWidth: Math.max(2, Math.round(diameter / 10)),
          borderColor: resolveColor(color),
          borderTopColor: 'transparent',
        }}
      />
    </View>
  );
}
