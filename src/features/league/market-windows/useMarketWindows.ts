/*
 * Gathers the data and actions of the market windows screen. The chosen season becomes the filter
 * of the list, useAdminCrud runs the list, the form and the deletions, and a separate mutation
 * opens and closes windows. Both invalidate the same keys after a change, so the list is read
 * again from the server.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminMarketApi, leagueErrorText, queryKeys, type MarketWindow } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { lookupOptions } from '@/lib/options';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { useAdminCrud, useAlertingMutation } from '@/ui';

import { leagueErrorAlert } from '../leagueErrorAlert';
import { WINDOW_FORM_INITIAL, windowFormToPayload, windowItemToForm } from './windowRules';

export type MarketWindows = ReturnType<typeof useMarketWindows>;

export function useMarketWindows() {
  const [seasonId, setSeasonId] = useState('');
  const seasons = useQuery(adminSeasonsQuery());
  // An empty choice means no filter: '' gives {}, and '2' gives { season_id: 2 }. The same object
  // goes into the query key and the request, so that the lists of two seasons aren't mixed up in
  // the cache.
  const filters = seasonId ? { season_id: Number(seasonId) } : {};
  const title = t('league.market.title');
  const invalidates = [queryKeys.league.windows()];

  const crud = useAdminCrud({
    queryKey: queryKeys.league.windows(filters),
    subject: 'market window',
    alsoInvalidate: invalidates,
    formInitial: WINDOW_FORM_INITIAL,
    itemToForm: windowItemToForm,
    formToPayload: windowFormToPayload,
    errorText: (error) => leagueErrorText(error, PERHAPS_DONE),
    api: {
      list: () => adminMarketApi.windows(filters),
      create: adminMarketApi.createWindow,
      // A window never changes season.
      update: (id, { name, window_number, is_main, opens_at, closes_at }) =>
        adminMarketApi.updateWindow(id, { name, window_number, is_main, opens_at, closes_at }),
      delete: adminMarketApi.deleteWindow,
    },
    deletion: {
      errorAlert: leagueErrorAlert(title, { 409: 'league.market.windowDeleteBlocked' }),
    },
  });

  // Only the first load takes the whole screen: later ones leave the filter in view.
  const [hasLoadedOnce, setHasLoadedOnce] = useState(false);
  // Setting state during render makes React render again at once. The check on hasLoadedOnce is
  // needed to stop that from looping, and the flag never goes back to false.
  if (!hasLoadedOnce && !crud.isLoading) setHasLoadedOnce(true);

  // The argument is the window as it was when pressed. Its is_open therefore picks the request
  // and, later, the message: a window that was open is closed and reported as closed.
  const switching = useAlertingMutation({
    mutationFn: ({ id, is_open }: MarketWindow) =>
      is_open ? adminMarketApi.closeWindow(id) : adminMarketApi.openWindow(id),
    subject: 'market window switch',
    rowOf: ({ id }) => id,
    rowIds: crud.items.map(({ id }) => id),
    invalidates,
    successAlert: (_, { is_open: wasOpen }) => ({
      title,
      message: t(wasOpen ? 'league.market.closed' : 'league.market.opened'),
    }),
    errorAlert: leagueErrorAlert(title),
  });

  return {
    crud,
    hasLoadedOnce,
    seasonId,
    setSeasonId,
    seasonOptions: lookupOptions(seasons.data),
    toggle: switching.mutate,
    // isSending holds back every switch during a request; isBusy concerns the one window.
    isSwitching: (windowId: number) => switching.isSending || switching.isBusy(windowId),
  };
}
