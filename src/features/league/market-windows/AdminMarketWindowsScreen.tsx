/*
 * Lets an admin browse market windows by season and create, edit, open, close or delete them. One
 * useMarketWindows call holds the state: its crud part fills the cards and drives the sheet, while
 * its toggle part drives the switches. Pressing edit on a card or the new button changes crud, and
 * the sheet at the bottom reads that same object, so the cards and the sheet need no link of their
 * own.
 */
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { EmptyCard, LoadingState, Notice } from '@/ui';

import { FilterField } from '../forms/FilterField';
import { SectionWithButton } from '../SectionWithButton';
import { useMarketWindows } from './useMarketWindows';
import { WindowCard } from './WindowCard';
import { WindowSheet } from './WindowSheet';

export function AdminMarketWindowsScreen() {
  const windows = useMarketWindows();
  const { crud, hasLoadedOnce, seasonId, setSeasonId, seasonOptions } = windows;

  // An empty list has two readings. While crud.isLoading is true it shows the loading row, and
  // only afterwards the empty card, so a change of season doesn't claim that there are no windows
  // before the answer is in.
  return (
    <BackScreen
      title={t('league.market.title')}
      largeTitle={t('league.market.title')}
      subtitle={t('league.market.windows')}
      fallback={routes.admin.league.teams}
      loading={!hasLoadedOnce}
      testID="market-windows"
    >
      <SectionWithButton
        title={t('league.market.windows')}
        button={{
          label: t('league.market.newWindow'),
          onPress: crud.openCreate,
          testID: 'market-window-new',
        }}
      >
        <Notice tone="neutral" text={t('league.market.manualHint')} testID="market-manual-hint" />
        <FilterField
          label={t('league.admin.season')}
          value={seasonId}
          onChange={setSeasonId}
          options={seasonOptions}
          testID="market-filter-season"
        />
        {crud.items.map((item) => (
          <WindowCard
            key={item.id}
            item={item}
            onToggle={() => windows.toggle(item)}
            isSwitching={windows.isSwitching(item.id)}
            onEdit={() => crud.openEdit(item)}
            onDelete={() => crud.remove(item.id)}
            isDeleting={crud.isDeleting(item.id)}
          />
        ))}
        {crud.isLoading ? <LoadingState compact /> : null}
        {crud.items.length === 0 && !crud.isLoading ? (
          <EmptyCard text={t('league.market.windowsEmpty')} testID="market-windows-empty" />
        ) : null}
      </SectionWithButton>
      <WindowSheet crud={crud} seasonOptions={seasonOptions} />
    </BackScreen>
  );
}
