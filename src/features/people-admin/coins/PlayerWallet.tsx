import { t } from '@/i18n';
import { Column, CrudSheet, Input, SheetField } from '@/ui';

import { usePlayerWallet } from './usePlayerWallet';
import { WalletBalanceCard } from './WalletBalanceCard';
import { WalletPage } from './WalletPage';

/** The player's balance and movements. A player without a wallet shows nothing. */
export function PlayerWallet({ playerId }: { playerId: number }) {
  const { wallet, shownPage, page, setPage, noteEditor } = usePlayerWallet(playerId);
  if (!wallet?.data?.has_wallet) return null;

  return (
    <Column gap="md">
      <WalletBalanceCard balance={wallet.data.balance} testID="player-coin-balance" />
      <WalletPage
        wallet={shownPage}
        total={wallet.meta?.total}
        page={page}
        onPageChange={setPage}
        emptyText={t('coins.empty')}
        onEdit={noteEditor.openFor}
        testIDPrefix="coin"
      />
      <CrudSheet
        compact
        {...noteEditor.sheet}
        title={t('coins.admin.editObservations')}
        saveLabel={t('common.save')}
      >
        <SheetField label={t('coins.admin.observations')}>
          <Input
            multiline
            value={noteEditor.form.note}
            onChangeText={(note) => noteEditor.change({ note })}
            testID="coin-edit-note"
          />
        </SheetField>
      </CrudSheet>
    </Column>
  );
}
