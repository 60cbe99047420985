import { createContext, use } from 'react';
import {
  StyleSheet,
  Text as NativeText,
  type TextProps as NativeTextProps,
  type TextStyle,
} from 'react-native';

import { TONE_COLORS, type Tone } from '../theme/palette';
import { themeConfig, type SizeStep } from '../theme/themeConfig';
import { fontFace, type FontName, type FontWeight } from '../theme/typography';
import { useFlexStyle } from './reflow';
import { FIXED_ROOM_SCALE, scaledType, useHeldScale, useLineLimit } from './textScale';

type Look = {
  font: FontName;
  weight: number;
  color: string;
  fontSize: number;
  lineHeight: number;
  letterSpacing?: number;
  textTransform?: TextStyle['textTransform'];
  maxScale?: number;
};

function look(
  font: FontName,
  fontSize: number,
  lineHeight: number,
  weight: FontWeight,
  tone: Tone,
): Look {
  return { font, fontSize, lineHeight, weight, color: TONE_COLORS[tone] };
}

const VARIANTS = {
  /** The large title of a screen. Any larger, and a long word no longer fits a line. */
  display: {
    ...look('heading', 28, 32, 700, 'primary'),
    letterSpacing: -0.4,
    maxScale: FIXED_ROOM_SCALE,
  },
  /** A number that is the point of its card: a price, a balance, a score. */
  figure: { ...look('heading', 22, 28, 700, 'primary'), letterSpacing: -0.3 },
  /** The title of a sheet or of a leading card. */
  title: { ...look('heading', 20, 26, 600, 'primary'), letterSpacing: -0.2 },
  /** The title of an ordinary card. */
  heading: { ...look('heading', 16, 22, 600, 'primary'), letterSpacing: 0.1 },
  /** The first line of a row. */
  strong: look('body', 14, 20, 600, 'primary'),
  body: look('body', 14, 20, 400, 'primary'),
  /** Explanations and the second line of a card. */
  small: look('body', 13, 18, 400, 'secondary'),
  /** Dates, hints and the second line of a row. */
  caption: look('body', 12, 16, 400, 'secondary'),
  /** The label of a field. */
  label: {
    ...look('body', 11.5, 16, 600, 'tertiary'),
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
  /** The label of a section. */
  eyebrow: {
    ...look('body', 11, 16, 700, 'tertiary'),
    letterSpacing: 0.8,
    textTransform: 'uppercase',
  },
} satisfies Record<string, Look>;

type TextVariant = keyof typeof VARIANTS;

export type TextProps = Omit<NativeTextProps, 'maxFontSizeMultiplier'> & {
  /** "body" by default; a text inside another one takes after it. */
  variant?: TextVariant;
  tone?: Tone;
  /** A colour that comes from data, such as a status's. It wins over `tone`. */
  color?: string;
  /** Use this and never `fontWeight`, which loses the app's font on Android. */
  weight?: FontWeight;
  /** Points, or a step of the type scale such as "$5". The line height follows. */
  size?: number | SizeStep;
  font?: FontName;
  align?: TextStyle['textAlign'];
  uppercase?: boolean;
  italic?: boolean;
  strike?: boolean;
  /** Takes the free width of its row, and wraps instead of pushing its neighbours out. */
  flex?: boolean;
  /** Grows no further with the system's text size. Only for a text whose room is fixed. */
  maxScale?: number;
};

const LINE_HEIGHT_RATIO = 1.35;

const EnclosingLook = createContext<Look>(VARIANTS.body);

function resized(base: Look, size: TextProps['size']): Look {
  if (size === undefined) return base;
  if (typeof size === 'number') {
    return { ...base, fontSize: size, lineHeight: Math.round(size * LINE_HEIGHT_RATIO) };
  }
  const { weight, letterSpacing } = themeConfig.fonts[base.font];
  return {
    ...base,
    ...themeConfig.typeScale[size],
    weight: weight[size] ?? base.weight,
    letterSpacing: letterSpacing[size] ?? base.letterSpacing,
  };
}

export function Text({
  variant,
  tone,
  color,
  weight,
  size,
  font,
  align,
  uppercase,
  italic,
  strike,
  flex,
  maxScale,
  allowFontScaling = true,
  numberOfLines,
  style,
  children,
  ...textProps
}: TextProps) {
  const enclosing = use(EnclosingLook);
  const base: Look = variant ? VARIANTS[variant] : enclosing;
  const sized = resized(font ? { ...base, font } : base, size);
  const own: Look = {
    ...sized,
    weight: weight ?? sized.weight,
    color: color ?? (tone ? TONE_COLORS[tone] : sized.color),
    maxScale: maxScale ?? sized.maxScale ?? enclosing.maxScale,
  };
  const { font: ownFont, weight: ownWeight, maxScale: ownMaxScale, ...lookStyle } = own;
  const limit = allowFontScaling ? ownMaxScale : 1;
  const heldScale = useHeldScale(limit);
  const lines = useLineLimit(numberOfLines, limit);
  const flexStyle = useFlexStyle();

  return (
    <NativeText
      {...textProps}
      allowFontScaling={allowFontScaling && !heldScale}
      numberOfLines={lines}
      style={[
        lookStyle,
        { fontFamily: fontFace(ownFont, ownWeight) },
        align && { textAlign: align },
        uppercase && { textTransform: 'uppercase' },
        italic && { fontStyle: 'italic' },
        strike && { textDecorationLine: 'line-through' },
        flex && flexStyle,
        style,
        heldScale ? scaledType({ ...lookStyle, ...StyleSheet.flatten(style) }, heldScale) : null,
      ]}
    >
      {typeof children === 'object' ? (
        <EnclosingLook value={own}>{children}</EnclosingLook>
      ) : (
        children
      )}
    </NativeText>
  );
}
