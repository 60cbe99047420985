import { type CoinMovement, unwrapList, type Wallet } from '@/api-client';
import { t } from '@/i18n';
import { WALLET_PAGE_SIZE } from '@/queries/coins';
import { CoinMovementRow, isEditableOrigin, ListCard, Pager } from '@/ui';

type Props = {
  /** Nothing when the page has not loaded. */
  wallet: Wallet | null | undefined;
  /** The number of movements on all pages, when this one may not know it. */
  total?: number | null;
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
export function WalletPage({
  wallet,
  total = wallet?.meta?.total,
  page,
  onPageChange,
  emptyText,
  onEdit,
  testIDPrefix,
}: Props) {
  return (
    <>
      <ListCard emptyText={wallet === undefined ? t('common.loadError') : emptyText}>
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
        total={total ?? 0}
        onPageChange={onPageChange}
        testIDPrefix={testIDPrefix}
      />
    </>
  );
}
