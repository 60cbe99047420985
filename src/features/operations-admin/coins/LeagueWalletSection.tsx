/*
 * Shows the league wallet: its balance, a card to adjust it and the pages of its movements. The
 * state sits in the object from useLeagueWallet. The card writes what is typed there and asks it
 * to adjust, while the balance and the movements read from the same pages.
 */
import { WalletBalanceCard, WalletPage } from '@/features/people-admin';
import { t } from '@/i18n';
import { Button, Card, Input, Section, SheetField, T, Text } from '@/ui';

import type { LeagueWallet } from './useLeagueWallet';

type Props = { league: LeagueWallet };

export function LeagueWalletSection({ league }: Props) {
  const { wallet } = league.pages;

  // An undefined wallet means that nothing has loaded, also after a failure, and the balance then
  // shows as a dash. A wallet that did load but carries no balance shows 0 TC.
  return (
    <Section title={t('coins.admin.leagueTitle')} titleColor={T.gold} gap="md">
      <WalletBalanceCard
        balance={wallet?.data?.balance}
        unknown={wallet === undefined}
        notes={[t('coins.admin.leagueSub'), wallet?.data?.owner_label]}
        testID="league-balance"
      />
      <AdjustmentCard league={league} />
      <WalletPage
        pages={league.pages}
        emptyText={t('coins.emptyLeague')}
        failedText={t('common.errorGeneric')}
        testIDPrefix="league"
      />
    </Section>
  );
}

function AdjustmentCard({ league }: Props) {
  // The text is kept as typed and is read only when the button is pressed, so "12,5" can stand in
  // the field until then.
  return (
    <Card gap="md">
      <Text variant="heading">{t('coins.admin.leagueAdjust')}</Text>
      <SheetField label={t('coins.admin.amount')}>
        <Input
          value={league.form.amountText}
          onChangeText={(amountText) => league.change({ amountText })}
          placeholder="+50 / -50"
          keyboardType="numbers-and-punctuation"
          testID="league-amount"
        />
      </SheetField>
      <SheetField label={t('coins.admin.observations')}>
        <Input
          value={league.form.note}
          onChangeText={(note) => league.change({ note })}
          testID="league-note"
        />
      </SheetField>
      <Button full onPress={league.adjust} loading={league.isAdjusting} testID="league-apply">
        {t('coins.admin.apply')}
      </Button>
    </Card>
  );
}
