/*
 * Puts the monthly bonus and the league wallet on one screen. Both hooks run above the loading
 * branch, as hooks must, and each section gets the object of its own. The first load of the bonus
 * holds back both sections.
 */
import { t } from '@/i18n';
import { LoadingState, Screen, T } from '@/ui';

import { LeagueWalletSection } from './LeagueWalletSection';
import { MonthlyBonusSection } from './MonthlyBonusSection';
import { useLeagueWallet } from './useLeagueWallet';
import { useMonthlyBonus } from './useMonthlyBonus';

export function AdminCoinsScreen() {
  const bonus = useMonthlyBonus();
  const league = useLeagueWallet();

  return (
    <Screen title={t('coins.title')} refreshable gap="xl">
      {bonus.isFirstLoad ? (
        <LoadingState color={T.gold} />
      ) : (
        <>
          <MonthlyBonusSection bonus={bonus} />
          <LeagueWalletSection league={league} />
        </>
      )}
    </Screen>
  );
}
