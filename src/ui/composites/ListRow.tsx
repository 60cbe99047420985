import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ChevR } from '../display/glyphs';
import { IconBox } from '../display/IconBox';
import { Card } from '../primitives/Card';
import type { IconName } from '../primitives/Icon';
import { Row } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space, TOUCH_TARGET } from '../theme/metrics';
import type { Tone } from '../theme/palette';
import { useListCardInset } from './ListCard';
import { RowBody } from './RowBody';

type ListRowProps = {
  title: string;
  titleTone?: Tone;
  /** Shortens a longer title; by default it wraps. */
  titleLines?: number;
  /** Follows the title on its line, as a rule a `Badge`. */
  badge?: ReactNode;
  sub?: string | null;
  /** Further lines under `sub`. */
  children?: ReactNode;
  icon?: IconName;
  iconTone?: Tone;
  /** An avatar, a club badge or a date, in place of `icon`. */
  left?: ReactNode;
  /** An amount, a status or a small control. */
  right?: ReactNode;
  onPress?: () => void;
  /** Shown by default on a row that can be pressed. */
  chevron?: boolean;
  /** Drawn as a card of its own, as in a long list. */
  card?: boolean;
  disabled?: boolean;
  testID?: string;
  titleTestID?: string;
};

/** One record of a list: a picture, a few lines and something at the end. */
export function ListRow({
  title,
  titleTone,
  titleLines,
  badge,
  sub,
  children,
  icon,
  iconTone,
  left,
  right,
  onPress,
  chevron = Boolean(onPress),
  card = false,
  disabled,
  testID,
  titleTestID,
}: ListRowProps) {
  const inset = useListCardInset();
  const Frame = card ? Card : Tappable;

  return (
    <Frame
      testID={testID}
      onPress={onPress}
      disabled={disabled}
      style={[styles.row, card ? styles.card : (inset ?? styles.bare)]}
    >
      {icon ? <IconBox icon={icon} tone={iconTone} /> : left}
      <RowBody end={right}>
        <Row wrap style={styles.titleLine}>
          <Text
            variant="strong"
            size={14.5}
            tone={titleTone}
            numberOfLines={titleLines}
            testID={titleTestID}
            style={styles.title}
          >
            {title}
          </Text>
          {badge}
        </Row>
        {sub ? <Text variant="caption">{sub}</Text> : null}
        {children}
      </RowBody>
      {chevron ? <ChevR /> : null}
    </Frame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: TOUCH_TARGET },
  bare: { paddingVertical: space.xs },
  card: { padding: 14 },
  titleLine: { rowGap: space.xxs },
  title: { flexShrink: 1, minWidth: 0 },
});
