import { playerGuardiansApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { playerKeys } from '@/queries/invalidation';
import { useHandOver } from '@/shell/back';
import { routes } from '@/shell/routes';
import { removeStoredChild } from '@/store/player.store';
import { alertError, confirmaAccioDelicada, useAlertingMutation } from '@/ui';

/** Ends the user's own link to a child, who must be left with another guardian. */
export function useUnlink(playerId: number, guardianCount: number) {
  const handOver = useHandOver();
  const removal = useAlertingMutation({
    mutationFn: () => playerGuardiansApi.removeMe(playerId),
    subject: 'own guardian link',
    rowOf: () => playerId,
    invalidates: [queryKeys.players.guardians(playerId), ...playerKeys(playerId)],
    shownIn: [queryKeys.players.guardians(playerId)],
    successAlert: {
      title: t('playerGuardians.unlinkedTitle'),
      message: t('playerGuardians.unlinkedBody'),
    },
    onAccepted: () => removeStoredChild(playerId),
    onSuccess: () => handOver(routes.players.list),
  });

  function unlink() {
    if (guardianCount <= 1) {
      alertError(t('playerGuardians.onlyGuardian'));
      return;
    }
    confirmaAccioDelicada({
      titol: t('playerGuardians.unlinkMe'),
      cos: t('playerGuardians.unlinkConfirm'),
      confirmar: t('common.confirm'),
      onConfirmar: () => removal.mutate(),
    });
  }

  return { unlink, isUnlinking: removal.isBusy(playerId) };
}
