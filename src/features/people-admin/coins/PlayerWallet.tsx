/*
 * Shows a player's coin balance, one page of movements and the sheet that edits a movement's note.
 * usePlayerWallet supplies the pages and the note form; pressing a movement that can be edited
 * hands it to noteEditor.openFor, which fills the sheet.
 */
import { t } from '@/i18n';
import { Column, CrudSheet, Input, SheetField } from '@/ui';

import { usePlayerWallet } from './usePlayerWallet';
import { WalletBalanceCard } from './WalletBalanceCard';
import { WalletPage } from './WalletPage';

/** The player's balance and movements. A player without a wallet shows nothing. */
export function PlayerWallet({ playerId }: { playerId: number }) {
  const { pages, noteEditor } = usePlayerWallet(playerId);
  // pages.wallet is the result for the first page, whichever page is in view, so the balance stays
  // when a later page fails. While it is undefined nothing is drawn either.
  const wallet = pages.wallet?.data;
  if (!wallet?.has_wallet) return null;

  return (
    <Column gap="md">
      <WalletBalanceCard balance={wallet.balance} testID="player-coin-balance" />
      <WalletPage
        pages={pages}
        emptyText={t('coins.empty')}
        failedText={t('common.loadError')}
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
