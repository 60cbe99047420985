/*
 * Ends the user's own link to a child after a confirmation, then drops the child from the store
 * and hands over to the players list. A failed request is checked against the user's own children
 * before it counts as a failure.
 */
import { playerGuardiansApi, queryKeys, type Player } from '@/api-client';
import { t } from '@/i18n';
import { playerKeys } from '@/queries/invalidation';
import { useHandOver } from '@/shell/back';
import { loadMyPlayers } from '@/shell/family/myPlayers';
import { routes } from '@/shell/routes';
import { removeStoredChild, usePlayerStore } from '@/store/player.store';
import { alertError, useAlertingMutation } from '@/ui';

/** A lost answer leaves the link ended all the same, and a second try would then be refused. */
async function endOwnLink(playerId: number): Promise<void> {
  const isListed = (children: Player[]) => children.some(({ id }) => Number(id) === playerId);
  try {
    await playerGuardiansApi.removeMe(playerId);
  } catch (error) {
    // Asks again only if the store listed the child before the attempt; otherwise its absence
    // would prove nothing and the error stands.
    const children = isListed(usePlayerStore.getState().players) ? await loadMyPlayers() : null;
    // Still listed means that the link lives, so the error goes on. No longer listed means that it
    // ended, and returning normally lets the accepted steps run.
    if (children === null || isListed(children)) throw error;
  }
}

/** Ends the user's own link to a child, who must be left with another guardian. */
export function useUnlink(playerId: number, guardianCount: number) {
  const handOver = useHandOver();
  const removal = useAlertingMutation({
    mutationFn: () => endOwnLink(playerId),
    asks: {
      title: t('playerGuardians.unlinkMe'),
      message: t('playerGuardians.unlinkConfirm'),
      confirmText: t('common.confirm'),
      destructive: true,
    },
    subject: 'own guardian link',
    rowOf: () => playerId,
    invalidates: [queryKeys.players.guardians(playerId), ...playerKeys(playerId)],
    successAlert: {
      title: t('playerGuardians.unlinkedTitle'),
      message: t('playerGuardians.unlinkedBody'),
    },
    onAccepted: () => removeStoredChild(playerId),
    onSuccess: () => handOver(routes.players.list),
  });

  function unlink() {
    // With 0 or 1 guardians there is only an alert and no request; from 2 on the confirmation
    // comes first.
    if (guardianCount <= 1) alertError(t('playerGuardians.onlyGuardian'));
    else removal.mutate();
  }

  return { unlink, isUnlinking: removal.isBusy(playerId) };
}
