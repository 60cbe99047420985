/*
 * Draws one key figure as a card: a small label, a value held to one line that shrinks to fit, and
 * an optional note below. `flex` goes to the card and also picks the style, so in a row a sharing
 * card stretches to the row's height, while the other kind keeps to its content.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '../primitives/Card';
import { Text } from '../primitives/Text';
import { FIXED_ROOM_SCALE } from '../primitives/textScale';
import { space } from '../theme/metrics';
import { T } from '../theme/palette';

type KPIProps = {
  label: string;
  value: ReactNode;
  /**
   * An empty string counts as absent, so it leaves no blank line.
   */
  sub?: string;
  tint?: string;
  /** Takes an equal share of its row; otherwise it is as wide as its content. */
  flex?: boolean;
};

/** A key figure. */
export function KPI({ label, value, sub, tint = T.teal, flex = true }: KPIProps) {
  return (
    <Card pad={space.md} gap="xxs" flex={flex} style={flex ? styles.sharing : styles.hugging}>
      <Text variant="label" size={10.5} style={styles.label}>
        {label}
      </Text>
      <Text
        variant="figure"
        color={tint}
        maxScale={FIXED_ROOM_SCALE}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {value}
      </Text>
      {sub ? (
        <Text variant="caption" size={11}>
          {sub}
        </Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  sharing: { alignSelf: 'stretch' },
  hugging: { alignSelf: 'flex-start' },
  label: { letterSpacing: 0.4 },
});
