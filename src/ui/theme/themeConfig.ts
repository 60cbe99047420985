/*
 * Gathers the palette's colours, a text scale and two font descriptions into one constant object,
 * and exports its `dark` theme separately as the active one. Values taken from `T` follow a change
 * in the palette, while the colours written out here must be changed by hand. The tokens and the
 * theme are built side by side from the same sources, so neither looks the other up.
 */
import { T } from './palette';
import { fonts } from './typography';

export const EXTRA_DARK = '#000912';
/**
 * Serves both the neon token and the theme's `gold`, so a new value moves the two together and
 * leaves `T.gold` alone.
 */
const NEON_YELLOW = '#F7F81F';

const colorTokens = {
  tavmirNavy: T.bg,
  tavmirSurface: T.surface,
  tavmirSurface2: T.surface2,
  tavmirSurfaceMuted: T.surfaceMuted,
  tavmirExtraDark: EXTRA_DARK,
  tavmirTeal: T.teal,
  tavmirTealHover: T.tealDeep,
  tavmirTealSoft: T.tealSoft,
  tavmirTealSoftStrong: T.tealSoftStrong,
  tavmirOrange: T.orange,
  tavmirOrangeSoft: T.orangeSoft,
  tavmirIndigo: '#4A60D7',
  tavmirNeonYellow: NEON_YELLOW,
  tavmirLime: '#CAFF37',
  tavmirStatusProxima: T.sProxima,
  tavmirStatusPresent: T.sPresent,
  tavmirStatusAbsent: T.sAbsent,
  tavmirStatusJustificada: T.sJustificada,
  tavmirStatusRecuperacio: '#FF8A1E',
  tavmirStatusPendent: T.sPendent,
  tavmirGreen: T.sPresent,
  tavmirRed: T.red,
  tavmirRedSoft: T.redSoft,
  tavmirBorder: T.borderSubtle,
  tavmirBorderStrong: T.borderStrong,
  tavmirBorderTeal: T.borderTeal,
  tavmirTextPrimary: T.tPrimary,
  tavmirTextSecondary: T.tSecondary,
  tavmirTextTertiary: T.tTertiary,
  tavmirTextQuiet: T.tQuiet,
} as const;

/**
 * Hover and focus lift the background from `T.bg` to `T.surface`, while a press uses
 * `T.surfaceMuted`, which lies between them. The hue names are roles: `blue` gives teal, and
 * `yellow` and `orange` give the same orange.
 */
const dark = {
  background: T.bg,
  backgroundHover: T.surface,
  backgroundPress: T.surfaceMuted,
  backgroundFocus: T.surface,
  backgroundStrong: T.surface,
  backgroundTransparent: EXTRA_DARK,
  color: T.tPrimary,
  colorHover: T.tPrimary,
  colorPress: T.tSecondary,
  colorFocus: T.tPrimary,
  borderColor: T.borderSubtle,
  borderColorHover: T.borderTeal,
  borderColorFocus: T.teal,
  borderColorPress: T.borderStrong,
  placeholderColor: T.tTertiary,
  blue: T.teal,
  yellow: T.orange,
  green: T.sPresent,
  red: T.red,
  orange: T.orange,
  gold: NEON_YELLOW,
} as const;

/**
 * Line heights are absolute, not multiples: `$4` sets 16 on 24, a ratio of 1.5, and `$11` sets 48
 * on 60, a ratio of 1.25. A changed font size therefore needs its line height changed too.
 */
const typeScale = {
  $1: { fontSize: 11, lineHeight: 16 },
  $2: { fontSize: 12, lineHeight: 18 },
  $3: { fontSize: 14, lineHeight: 20 },
  $4: { fontSize: 16, lineHeight: 24 },
  $5: { fontSize: 18, lineHeight: 26 },
  $6: { fontSize: 20, lineHeight: 28 },
  $7: { fontSize: 24, lineHeight: 32 },
  $8: { fontSize: 28, lineHeight: 36 },
  $9: { fontSize: 32, lineHeight: 42 },
  $10: { fontSize: 40, lineHeight: 52 },
  $11: { fontSize: 48, lineHeight: 60 },
} as const;

export type SizeStep = keyof typeof typeScale;

/**
 * Both maps may leave steps out, so a reader must allow for `undefined`: `body` has no weight at
 * `$6`.
 */
type ThemeFont = {
  family: string;
  weight: Partial<Record<SizeStep, number>>;
  letterSpacing: Partial<Record<SizeStep, number>>;
};

const body: ThemeFont = {
  family: fonts.regular,
  weight: { $4: 400, $5: 500, $7: 700 },
  letterSpacing: { $4: 0, $5: 0, $7: -0.3 },
};

/**
 * `family` names the 600 face alone. For the 700 at `$7`, `fontFace('heading', 700)` gives
 * `fonts.headingBold` instead.
 */
const heading: ThemeFont = {
  family: fonts.heading,
  weight: { $6: 600, $7: 700 },
  letterSpacing: { $5: -0.3, $6: -0.5, $7: -0.5, $8: -0.8, $9: -1, $10: -1 },
};

/** The brand's tokens, type scale and theme. Its gold and make-up colours differ from `T`'s. */
export const themeConfig = {
  tokens: { color: colorTokens },
  typeScale,
  fonts: { body, heading },
  themes: { dark },
} as const;

/** The active theme: the app is always dark. */
export const theme = themeConfig.themes.dark;
