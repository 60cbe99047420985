/*
 * Draws the banner from one pair of colours. The tone, or a colour of its own, goes through
 * `tintOf`; the fill goes behind the banner, and the colour tints the mark, the border and the
 * chevron. The tone by itself settles the default glyph, the button's variant and whether the
 * lines are a live region, so a colour of its own changes none of these. The text turns secondary
 * under a title, so that the title leads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChevR } from '../display/glyphs';
import { Button, type ButtonProps } from '../primitives/Button';
import { Dot } from '../primitives/Dot';
import { Icon, type IconName } from '../primitives/Icon';
import { Column } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { radius, space } from '../theme/metrics';
import { T, withAlpha } from '../theme/palette';
import { type Tint, tintOf } from './tints';

/**
 * Typed by `Tint`, so a tone added to the tints does not compile until it has a glyph here. It
 * fills in for an `icon` left undefined; null is kept, and so draws no mark.
 */
const DEFAULT_ICONS: Record<Tint, IconName> = {
  accent: 'info',
  success: 'check-circle',
  warning: 'alert-triangle',
  danger: 'alert-circle',
  gold: 'award',
  neutral: 'info',
};

type NoticeProps = {
  tone?: Tint;
  /** Wins over `tone`. */
  color?: string;
  /** The tone's own glyph by default; "dot" draws a plain dot and null nothing. */
  icon?: IconName | 'dot' | null;
  title?: string | null;
  text?: string | null;
  /** Further lines under the text. */
  children?: ReactNode;
  /** A small button at the foot. */
  action?: Omit<ButtonProps, 'children'> & { label: string };
  /** Makes the whole notice a button, with a chevron. */
  onPress?: () => void;
  testID?: string;
};

/** A tinted banner that explains, warns or reports a failure. */
export function Notice({
  tone = 'accent',
  color: ownColor,
  icon = DEFAULT_ICONS[tone],
  title,
  text,
  children,
  action,
  onPress,
  testID,
}: NoticeProps) {
  // With tone "danger" and colour "#336699", the mark is "#336699" and the fill is the same colour
  // at 0.16, yet the glyph is still "alert-circle".
  const { color, fill } = tintOf(tone, ownColor);
  // Same test as in `tintOf`: a colour not written with "#", such as "rgb(0, 0, 0)", never reaches
  // `withAlpha` and gets the subtle border along with the neutral fill.
  const borderColor = color.startsWith('#') ? withAlpha(color, 0.28) : T.borderSubtle;

  return (
    <Tappable
      testID={testID}
      onPress={onPress}
      pressedOpacity={0.85}
      style={[styles.notice, { backgroundColor: fill, borderColor }]}
    >
      {icon ? (
        <View style={styles.mark}>
          {icon === 'dot' ? <Dot color={color} /> : <Icon name={icon} size={17} color={color} />}
        </View>
      ) : null}
      <Column
        flex
        gap="xs"
        aria-live={tone === 'danger' ? 'polite' : undefined}
        // Android drops a view that draws nothing, and its announcement with it.
        collapsable={tone !== 'danger'}
      >
        {title ? <Text variant="strong">{title}</Text> : null}
        {text ? (
          <Text
            variant="small"
            tone={title || tone === 'neutral' ? 'secondary' : 'primary'}
            style={styles.text}
          >
            {text}
          </Text>
        ) : null}
        {children}
        {action ? <NoticeAction tone={tone} {...action} /> : null}
      </Column>
      {onPress ? (
        <View style={styles.chevron}>
          <ChevR color={color} />
        </View>
      ) : null}
    </Tappable>
  );
}

/**
 * Takes `label` out because `Button` wants it as children. The other props are spread last, so a
 * `size`, `variant` or `style` in the action replaces the one set here, and a `style` drops these
 * margins too.
 */
function NoticeAction({
  tone,
  label,
  ...buttonProps
}: NonNullable<NoticeProps['action']> & { tone: Tint }) {
  const variant = tone === 'warning' || tone === 'danger' ? 'cta' : 'outline';
  return (
    <Button size="sm" variant={variant} style={styles.action} {...buttonProps}>
      {label}
    </Button>
  );
}

/**
 * The mark has a fixed height close to the text's line height, which keeps it beside the first
 * line when the text wraps. The chevron's box has no height, so it stretches with the banner and
 * centres its glyph.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: space.md,
    borderRadius: radius.md,
    borderWidth: 1,
  },
  mark: { height: 20, justifyContent: 'center' },
  text: { lineHeight: 19 },
  action: { marginTop: 6, marginBottom: space.xxs },
  chevron: { justifyContent: 'center' },
});
