/*
 * Shows one page of a wallet's coin movements between its balance and a pager, and can highlight
 * one of them. The page held in state picks the query, the query's result fills the list, and the
 * pager writes the next page back into that state. A newly pointed movement resets the state to
 * the first page and asks the server again.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { pageInView } from '@/lib/loadState';
import { myWalletQuery, playerWalletQuery, WALLET_PAGE_SIZE } from '@/queries/coins';
import { FilaRessaltada } from '@/shell/highlight/FilaRessaltada';
import { Card, CoinMovementRow, Column, ListCard, Pager, SafeSpinner, ScreenList, T } from '@/ui';

import { CoinBalance } from './CoinWallet';

type Props = {
  /** Null for the user's own wallet. */
  playerId: number | null;
  /** The movement to highlight. */
  pointedId: number | null;
};

const FIRST_PAGE = { page: 0, lastTotal: 0 };

export function WalletMovements({ playerId, pointedId }: Props) {
  // A page that fails to load brings no total, and the pager is the way back from it.
  const [{ page, lastTotal }, setPaging] = useState(FIRST_PAGE);
  const [lastPointedId, setLastPointedId] = useState(pointedId);
  // Setting state during render makes React start over with the first page before the old one is
  // committed. Keeping the last pointed id is what ends the loop: on the second pass both ids are
  // equal.
  if (pointedId !== lastPointedId) {
    setLastPointedId(pointedId);
    // A link that arrives with the screen open is a new visit too.
    if (pointedId !== null) setPaging(FIRST_PAGE);
  }

  const query = useQuery({
    ...(playerId === null ? myWalletQuery(page) : playerWalletQuery(playerId, page)),
    placeholderData: keepPreviousData,
  });
  const { refetch } = query;
  const { data: wallet, isLoading } = pageInView(query);
  // With `cancelRefetch: false` a request already on its way is joined, not replaced, so opening
  // the screen through a link does not load the page twice.
  useEffect(() => {
    // The movement may be newer than the page that is held.
    if (pointedId !== null) void refetch({ cancelRefetch: false });
  }, [pointedId, refetch]);

  // If page 0 reported 45 movements and page 1 fails, `lastTotal` still gives the pager 45.
  const total = wallet?.meta?.total ?? lastTotal;

  if (isLoading) {
    return (
      <Column flex align="center" justify="center">
        <SafeSpinner size="$6" color={T.gold} />
      </Column>
    );
  }

  // `extraData` redraws the rows when only the highlight moves. The list is also empty when no
  // wallet came, so the empty text depends on `wallet`: present means no movements, absent means
  // the load failed.
  return (
    <ScreenList
      testID="coin-history-list"
      refreshable
      data={unwrapList(wallet?.data?.movements)}
      extraData={pointedId}
      initialNumToRender={WALLET_PAGE_SIZE}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <FilaRessaltada actiu={item.id === pointedId} testID={`coin-move-${item.id}`}>
          <Card pad={0}>
            <CoinMovementRow movement={item} />
          </Card>
        </FilaRessaltada>
      )}
      ListHeaderComponent={
        wallet ? (
          <CoinBalance
            balance={wallet.data?.balance}
            label={wallet.data?.owner_label}
            testID="coin-history-balance"
          />
        ) : undefined
      }
      ListEmptyComponent={<ListCard emptyText={t(wallet ? 'coins.empty' : 'common.loadError')} />}
      ListFooterComponent={
        <Column padY="sm">
          <Pager
            page={page}
            pageSize={WALLET_PAGE_SIZE}
            total={total}
            onPageChange={(next) => setPaging({ page: next, lastTotal: total })}
            testIDPrefix="coin-history"
          />
        </Column>
      }
    />
  );
}
