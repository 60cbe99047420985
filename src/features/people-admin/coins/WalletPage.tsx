import { type CoinMovement, unwrapList, type Wallet } from '@/api-client';
import { WALLET_PAGE_SIZE } from '@/queries/coins';
import { CoinMovementRow, isEditableOrigin, ListCard, Pager } from '@/ui';

type Props = {
  wallet: Wallet | null | undefined;
  /** Counts from 0. */
  page: number;
  onPageChange: (page: number) => void;
  emptyText: string;
  /** With it, the movements that administration made itself can be pressed. */
  onEdit?: (movement: CoinMovement) => void;
  /** Rows add "-movement-" and their id to it; the pager "-prev", "-pager" and "-next". */
  testIDPrefix: string;
};

/** One page of a wallet's movements, with the way to the others. */
export function WalletPage({ wallet, page, onPageChange, emptyText, onEdit, testIDPrefix }: Props) {
  return (
    <>
      <ListCard emptyText={emptyText}>
        {unwrapList(wallet?.data?.movements).map((movement) => (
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
      <Pager
        page={page}
        pageSize={WALLET_PAGE_SIZE}
        total={wallet?.meta?.total ?? 0}
        onPageChange={onPageChange}
        testIDPrefix={testIDPrefix}
      />
    </>
  );
}
