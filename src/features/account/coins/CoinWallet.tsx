/*
 * Draws a coin balance, alone or as a card with a foot that leads to the movements. CoinWallet
 * places CoinBalance on top and picks its foot from the total and the handler it is given. Both
 * are purely presentational: figures come in as props and a press goes out through the callback.
 */
import { StyleSheet } from 'react-native';

import { t, type TextKey } from '@/i18n';
import {
  Card,
  ChevR,
  Column,
  Divider,
  Eyebrow,
  IconBox,
  Row,
  space,
  T,
  Tappable,
  Text,
  TOUCH_TARGET,
  withAlpha,
} from '@/ui';

type CoinBalanceProps = {
  balance: number | null | undefined;
  /** The wallet has not loaded: a dash stands in for the figure, where 0 would be untrue. */
  unknown?: boolean;
  /** Whose coins these are. */
  label?: string | null;
  testID?: string;
};

/**
 * The unknown flag wins over any balance; otherwise null or undefined counts as 0. An empty label
 * falls back to the default title, as a missing one does.
 */
export function CoinBalance({ balance, unknown, label, testID }: CoinBalanceProps) {
  const figure = (
    <>
      {balance ?? 0}{' '}
      <Text size={15} color={T.goldDeep}>
        TC
      </Text>
    </>
  );

  // The letter in the badge ignores the device's font scaling because its circle keeps a fixed
  // size of 44.
  return (
    <Row gap="md" pad="lg">
      <IconBox size={44} fill={T.gold} round>
        <Text font="heading" size={22} weight={700} tone="onAccent" allowFontScaling={false}>
          T
        </Text>
      </IconBox>
      <Column flex gap="xxs">
        <Eyebrow tone="gold">{label || t('coins.title')}</Eyebrow>
        <Text variant="display" tone="gold" testID={testID}>
          {unknown ? '—' : figure}
        </Text>
      </Column>
    </Row>
  );
}

type CoinWalletProps = {
  balance: number | null | undefined;
  /** The number of movements. */
  total: number | null | undefined;
  /**
   * Without this handler the foot is plain text, whatever the total.
   */
  onSeeMovements?: () => void;
  /** The text shown when there are no movements to open. */
  emptyKey?: TextKey;
  /** On the card. The movements row adds "-see" to it. */
  testID?: string;
};

export function CoinWallet({
  balance,
  total,
  onSeeMovements,
  emptyKey = 'coins.empty',
  testID,
}: CoinWalletProps) {
  // The movements row needs both a total above 0 and a handler. Its testID is built only when the
  // card has one: "wallet" gives "wallet-see", and undefined stays undefined.
  return (
    <Card pad={0} borderColor={withAlpha(T.gold, 0.3)} testID={testID}>
      <CoinBalance balance={balance} />
      <Divider />
      {(total ?? 0) > 0 && onSeeMovements ? (
        <Tappable onPress={onSeeMovements} testID={testID && `${testID}-see`} style={styles.foot}>
          <Text variant="strong" flex>
            {t('coins.seeMovements')}
          </Text>
          <Text variant="small">{total}</Text>
          <ChevR />
        </Tappable>
      ) : (
        <Row style={styles.foot}>
          <Text variant="small" flex>
            {t(emptyKey)}
          </Text>
        </Row>
      )}
    </Card>
  );
}

/**
 * Shared by both kinds of foot, so the card keeps the same padding and minimum height whichever
 * one is shown.
 */
const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
  },
});
