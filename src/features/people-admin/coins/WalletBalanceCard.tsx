import { CoinBalance } from '@/features/account';
import { Card, Column, Divider, T, Text, withAlpha } from '@/ui';

type Props = {
  balance: number | null | undefined;
  /** The wallet has not loaded. */
  unknown?: boolean;
  /** Lines under the figure, such as whose wallet it is. Absent ones are left out. */
  notes?: readonly (string | null | undefined)[];
  /** On the figure. */
  testID: string;
};

export function WalletBalanceCard({ balance, unknown, notes = [], testID }: Props) {
  const lines = notes.filter(Boolean);

  return (
    <Card pad={0} borderColor={withAlpha(T.gold, 0.3)}>
      <CoinBalance balance={balance} unknown={unknown} testID={testID} />
      {lines.length > 0 ? (
        <>
          <Divider />
          <Column gap="xxs" padX="lg" padY="md">
            {lines.map((line) => (
              <Text key={line} variant="small">
                {line}
              </Text>
            ))}
          </Column>
        </>
      ) : null}
    </Card>
  );
}
