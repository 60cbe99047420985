import { adminMatriculaApi, adminPlayersApi, type MatriculaType, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { useAlertingMutation } from '@/ui';

import { PROFILE_ERROR_ALERT } from './profileErrorAlert';

export type ProfileValidation = {
  playerId: number;
  nivellId: number;
  dni?: string | null;
  /** Marked first, so that the family cannot enrol before its fee is on record. */
  matriculaType?: MatriculaType | null;
};

/** Validates a pending profile, which takes it out of the queue and lets its family enrol. */
export function useValidateProfile(onValidated?: (playerId: number) => void) {
  const invalidatePlayer = useInvalidatePlayer();

  return useAlertingMutation({
    async mutationFn({ playerId, nivellId, dni, matriculaType }: ProfileValidation) {
      if (matriculaType) await adminMatriculaApi.mark(playerId, matriculaType);
      await adminPlayersApi.validar(playerId, nivellId, dni);
    },
    invalidates: (_, { playerId }) => [
      queryKeys.admin.pendingPlayers(),
      queryKeys.players.detail(playerId),
    ],
    successAlert: {
      title: t('admin.validarPerfil.fetTitol'),
      message: t('admin.validarPerfil.fetCos'),
    },
    errorAlert: PROFILE_ERROR_ALERT,
    onSuccess(_, { playerId }) {
      invalidatePlayer(playerId);
      onValidated?.(playerId);
    },
  });
}
