/*
 * Draws one coin movement as a row: what it was, when and by whom on the left, the signed amount
 * above the resulting balance on the right. The row only displays the movement it is given. A
 * separate check says whether an origin may be edited, and the caller has to combine the two,
 * because the row doesn't consult it.
 */
import { StyleSheet } from 'react-native';

import type { CoinMovement } from '@/api-client';
import { tCode } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { signedDiff } from '@/lib/numbers';
import { joinWithDots } from '@/lib/text';

import { EditGlyph } from '../display/glyphs';
import { Column } from '../primitives/layout';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';
import { T } from '../theme/palette';

const EDITABLE_ORIGINS = new Set(['manual', 'reward', 'monthly']);

/** Administrators may edit the movements that they make themselves. */
export function isEditableOrigin(origin: string | null | undefined): boolean {
  // A missing origin counts as not editable.
  return EDITABLE_ORIGINS.has(origin ?? '');
}

type CoinMovementRowProps = {
  movement: CoinMovement;
  /** A line above the row. */
  divider?: boolean;
  /** With it the row shows an edit mark. */
  onPress?: () => void;
  testID?: string;
};

/**
 * `onPress` alone decides whether the edit mark appears. An empty label gives way to the origin's
 * text just as a missing one does, and empty observations take up no line. Zero keeps the gold
 * tone, since only amounts below zero change it.
 */
export function CoinMovementRow({ movement, divider, onPress, testID }: CoinMovementRowProps) {
  return (
    <Tappable testID={testID} onPress={onPress} style={[styles.row, divider && styles.divider]}>
      <Column flex gap="xxs">
        <Text size={14.5} weight={600} numberOfLines={2}>
          {movement.label || tCode('coins.origin', movement.origin)}
        </Text>
        <Text size={11.5} tone="tertiary" numberOfLines={1}>
          {joinWithDots(formatDate(movement.created_at), movement.created_by)}
        </Text>
        {movement.observations ? (
          <Text size={12.5} tone="secondary" italic numberOfLines={3}>
            {movement.observations}
          </Text>
        ) : null}
      </Column>
      <Column align="end" gap="xxs">
        <Text
          size={16}
          weight={800}
          tone={movement.amount < 0 ? 'secondary' : 'gold'}
          style={styles.amount}
        >
          {signedDiff(movement.amount)}
        </Text>
        <Text size={11.5} tone="quiet">
          {movement.balance_after}
        </Text>
      </Column>
      {onPress ? <EditGlyph color={T.tTertiary} /> : null}
    </Tappable>
  );
}

/**
 * Tabular figures give the digits equal width, so amounts line up from row to row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: 14,
    paddingVertical: 13,
  },
  divider: { borderTopWidth: 1, borderTopColor: T.borderSubtle },
  amount: { fontVariant: ['tabular-nums'] },
});
