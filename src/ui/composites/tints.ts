import { T, withAlpha } from '../theme/palette';

/** What a notice or a badge means: the colour of its mark and the soft fill behind it. */
const TINTS = {
  accent: { color: T.teal, fill: T.tealSoft },
  success: { color: T.sPresent, fill: withAlpha(T.sPresent, 0.14) },
  warning: { color: T.orange, fill: T.orangeSoft },
  danger: { color: T.red, fill: T.redSoft },
  gold: { color: T.gold, fill: T.goldSoft },
  neutral: { color: T.tSecondary, fill: withAlpha(T.tPrimary, 0.07) },
};

export type Tint = keyof typeof TINTS;

/** A colour that comes from data, such as a status's, wins over the tone. */
export function tintOf(tone: Tint, color: string | undefined) {
  if (!color) return TINTS[tone];
  return { color, fill: color.startsWith('#') ? withAlpha(color, 0.16) : TINTS.neutral.fill };
}
