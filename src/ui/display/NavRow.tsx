/*
 * Lays out a pressable row from left to right: an optional icon tile, a label with an optional
 * line under it and a badge at its end, a free slot, and a chevron. Props that the signature
 * doesn't name, such as `onPress` and `testID`, go straight to `Tappable`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RowBody } from '../composites/RowBody';
import type { IconName } from '../primitives/Icon';
import { rowDivider } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { radius, space } from '../theme/metrics';
import { T } from '../theme/palette';
import { ChevR } from './glyphs';
import { IconBox } from './IconBox';

export type NavRowProps = {
  /**
   * Wins over `icon`, which in turn wins over `iconLetter`: `IconBox` draws its children only when
   * it gets no icon name.
   */
  featherIcon?: IconName;
  icon?: ReactNode;
  iconLetter?: string;
  /** The fill of the icon's tile. */
  iconFill?: string;
  label: string;
  sub?: string | null;
  /** Shown whenever it is given, also when it is 0. */
  badge?: string | number | null;
  /**
   * Turns the label and the tile red, overriding `iconFill`, and hides the chevron even when
   * `chevron` is true.
   */
  danger?: boolean;
  last?: boolean;
  chevron?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  rightSlot?: ReactNode;
  testID?: string;
};

/** A row of a settings-style list. */
export function NavRow({
  featherIcon,
  icon,
  iconLetter,
  iconFill = T.surface2,
  label,
  sub,
  badge,
  danger = false,
  last,
  chevron = true,
  rightSlot,
  ...tappableProps
}: NavRowProps) {
  const iconTone = danger ? 'danger' : 'accent';
  // With none of the three the tile is left out altogether, so the label moves to the start of the
  // row.
  const hasIcon = Boolean(featherIcon || icon || iconLetter);
  // The test is against undefined and null because a plain truth test would drop a count of 0.
  const badgeMark =
    badge === undefined || badge === null ? null : (
      <View style={styles.badge}>
        <Text size={11} weight={700} color="#fff">
          {badge}
        </Text>
      </View>
    );

  return (
    <Tappable {...tappableProps} style={[styles.row, rowDivider(last)]}>
      {hasIcon ? (
        <IconBox icon={featherIcon} size={32} tone={iconTone} fill={danger ? T.redSoft : iconFill}>
          {icon || (
            <Text weight={700} tone={iconTone}>
              {iconLetter}
            </Text>
          )}
        </IconBox>
      ) : null}
      <RowBody end={badgeMark}>
        <Text variant="strong" tone={danger ? 'danger' : 'primary'}>
          {label}
        </Text>
        {sub ? (
          <Text size={11.5} tone="tertiary">
            {sub}
          </Text>
        ) : null}
      </RowBody>
      {rightSlot}
      {chevron && !danger ? <ChevR /> : null}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: 14 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: radius.pill,
    backgroundColor: T.orange,
  },
});
