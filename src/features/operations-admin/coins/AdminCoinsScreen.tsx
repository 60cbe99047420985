import { t } from '@/i18n';
import { Screen } from '@/ui';

import { LeagueWalletSection } from './LeagueWalletSection';
import { MonthlyBonusSection } from './MonthlyBonusSection';
import { useLeagueWallet } from './useLeagueWallet';
import { useMonthlyBonus } from './useMonthlyBonus';

export function AdminCoinsScreen() {
  const bonus = useMonthlyBonus();
  const league = useLeagueWallet();

  return (
    <Screen title={t('coins.title')} loading={bonus.isFirstLoad} refreshable gap="xl">
      <MonthlyBonusSection bonus={bonus} />
      <LeagueWalletSection league={league} />
    </Screen>
  );
}
