/*
 * Joins the paged wallet of a player with the form that edits a movement's note. The form finds
 * its movement in the page in view, and a save invalidates the player's coin queries, which cover
 * the balance and the movements.
 */
import { adminCoinsApi, type CoinMovement, queryKeys, unwrapList } from '@/api-client';
import { t } from '@/i18n';
import { playerWalletQuery } from '@/queries/coins';
import { useSheetForm } from '@/ui';

import { useWalletPages } from './useWalletPages';

export function usePlayerWallet(playerId: number) {
  const pages = useWalletPages((page) => playerWalletQuery(playerId, page));

  const noteEditor = useSheetForm({
    blank: { note: '' },
    edits: {
      source: pages.source,
      // Searches by id in what is loaded now, and gives undefined when that page does not hold the
      // movement.
      find: (loaded, opened: CoinMovement) =>
        unwrapList(loaded.data?.movements).find(({ id }) => id === opened.id),
      toForm: ({ observations }) => ({ note: observations ?? '' }),
    },
    mutationFn: async ({ form, item }) =>
      item && adminCoinsApi.editObservations(item.id, form.note.trim() || null),
    subject: 'coin movement',
    invalidates: [queryKeys.coins.player(playerId)],
    successAlert: {
      title: t('coins.admin.editObservations'),
      message: t('coins.admin.observationsSaved'),
    },
    errorAlert: { serverMessage: false },
  });

  return { pages, noteEditor };
}
