import { type CoinMovement, unwrapList } from '@/api-client';
import { WALLET_PAGE_SIZE } from '@/queries/coins';
import { Card, CoinMovementRow, isEditableOrigin, ListCard, LoadingState, Pager, T } from '@/ui';

import type { WalletPages } from './useWalletPages';

type Props = {
  pages: WalletPages;
  emptyText: string;
  failedText: string;
  /** With it, the movements that administration made itself can be pressed. */
  onEdit?: (movement: CoinMovement) => void;
  /** Rows add "-movement-" and their id to it; the pager "-prev", "-pager" and "-next". */
  testIDPrefix: string;
};

/** One page of a wallet's movements, with the way to the others. */
export function WalletPage({
  pages: { wallet, shown, page, setPage },
  emptyText,
  failedText,
  onEdit,
  testIDPrefix,
}: Props) {
  return (
    <>
      {shown.isLoading ? (
        <Card>
          <LoadingState compact color={T.gold} />
        </Card>
      ) : (
        <ListCard emptyText={shown.data ? emptyText : failedText}>
          {unwrapList(shown.data?.data?.movements).map((movement) => (
            <CoinMovementRow
              key={movement.id}
              movement={movement}
              onPress={
                onEdit && isEditableOrigin(movement.origin) ? () => onEdit(movement) : undefined
              }
              testID={`${testIDPrefix}-movement-${movement.id}`}
            />
          ))}
        </ListCard>
      )}
      <Pager
        page={page}
        pageSize={WALLET_PAGE_SIZE}
        total={wallet?.meta?.total ?? 0}
        onPageChange={setPage}
        testIDPrefix={testIDPrefix}
      />
    </>
  );
}
