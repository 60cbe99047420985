import { adminMatriculaApi, adminPlayersApi, type MatriculaType, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { playerKeys } from '@/queries/invalidation';
import { useAlertingMutation } from '@/ui';

import { PROFILE_ERROR_ALERT } from './profileErrorAlert';

export type ProfileValidation = {
  playerId: number;
  nivellId: number;
  dni?: string | null;
  /** Marked first, so that the family cannot enrol before its fee is on record. */
  matriculaType?: MatriculaType | null;
};

/** Validating and discarding exclude each other, on the queue and on the edit form alike. */
export const DECISION_SUBJECT = 'pending profile';

/**
 * Validates a pending profile, which takes it out of the queue and lets its family enrol.
 * A queue gives the ids of its profiles in order.
 */
export function useValidateProfile(rowIds?: readonly number[]) {
  return useAlertingMutation({
    async mutationFn({ playerId, nivellId, dni, matriculaType }: ProfileValidation) {
      if (matriculaType) await adminMatriculaApi.mark(playerId, matriculaType);
      await adminPlayersApi.validar(playerId, nivellId, dni);
    },
    subject: DECISION_SUBJECT,
    rowOf: ({ playerId }) => playerId,
    rowIds,
    invalidates: (_, { playerId }) => [queryKeys.admin.pendingPlayers(), ...playerKeys(playerId)],
    successAlert: {
      title: t('admin.validarPerfil.fetTitol'),
      message: t('admin.validarPerfil.fetCos'),
    },
    errorAlert: PROFILE_ERROR_ALERT,
  });
}
