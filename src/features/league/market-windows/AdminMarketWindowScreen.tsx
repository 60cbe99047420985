/*
 * Shows one market window named by the route: its state, its transfers and its active people. The
 * window is found by ID in the loaded list of windows, and without a match an empty state is drawn
 * instead. Once it is found, its season decides the teams that the transfers and the actives
 * share.
 */
import { useQuery } from '@tanstack/react-query';

import { leagueErrorText, type MarketWindow } from '@/api-client';
import { t } from '@/i18n';
import { marketWindowsQuery } from '@/queries/leagueMarket';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Card, EmptyState, Text } from '@/ui';

import { ActivesSections } from '../market-actives/ActivesSections';
import { TransfersSection } from '../transfers/TransfersSection';
import { useSeasonTeams } from '../transfers/useSeasonTeams';
import { windowRowMeta } from './windowRules';
import { WindowState } from './WindowState';

export function AdminMarketWindowScreen() {
  const windowId = useIdParam('windowId');
  const isValid = windowId !== null;
  // Without a valid ID nothing in the list could match, so the list is not requested.
  const windows = useQuery({ ...marketWindowsQuery(), enabled: isValid });
  const item = windows.data?.find(({ id }) => id === windowId);
  const header = { title: t('league.market.title'), fallback: routes.admin.league.market };

  // Loading, a failed load, an invalid ID and an ID absent from the list all end up here. For a
  // valid ID the error's own text, if there is one, comes before the general one.
  if (!item) {
    return (
      <BackScreen {...header} loading={windows.isLoading}>
        <EmptyState
          text={(isValid && leagueErrorText(windows.error)) || t('common.noData')}
          testID={isValid ? 'market-window-missing' : 'market-window-invalid'}
        />
      </BackScreen>
    );
  }

  return (
    <BackScreen
      {...header}
      largeTitle={item.name}
      subtitle={windowRowMeta(item)}
      scroll={false}
      testID="market-window-detail"
    >
      <WindowDetail key={item.id} item={item} />
    </BackScreen>
  );
}

/**
 * The parent keys this by the window's ID, so moving to another window mounts it anew and state
 * such as the team filter starts empty.
 */
function WindowDetail({ item }: { item: MarketWindow }) {
  const teams = useSeasonTeams(item.season_id);

  return (
    <TransfersSection
      windowId={item.id}
      teams={teams}
      above={
        <Card gap="sm">
          <WindowState isOpen={item.is_open} testID="market-window-state" />
          <Text variant="small">{t('league.market.manualHint')}</Text>
        </Card>
      }
      below={<ActivesSections windowId={item.id} teams={teams} />}
    />
  );
}
