import { router } from 'expo-router';

import { playerGuardiansApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { forgetCurrentRoute } from '@/shell/routeHistory';
import { routes } from '@/shell/routes';
import { removeStoredChild } from '@/store/player.store';
import { alertError, confirmaAccioDelicada, crossAlert, useAlertingMutation } from '@/ui';

/** Ends the user's own link to a child, who must be left with another guardian. */
export function useUnlink(playerId: number, guardianCount: number) {
  const invalidatePlayer = useInvalidatePlayer();
  const removal = useAlertingMutation({
    mutationFn: () => playerGuardiansApi.removeMe(playerId),
    invalidates: [queryKeys.players.guardians(playerId)],
    onSuccess() {
      invalidatePlayer(playerId);
      removeStoredChild(playerId);
      forgetCurrentRoute();
      // The list as a rule lies under the file, and replacing would leave two of it.
      router.dismissTo(routes.players.list);
      crossAlert(t('playerGuardians.unlinkedTitle'), t('playerGuardians.unlinkedBody'));
    },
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

  return { unlink, isUnlinking: removal.isPending };
}
