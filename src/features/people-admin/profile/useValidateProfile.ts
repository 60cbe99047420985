import { adminMatriculaApi, adminPlayersApi, type MatriculaType, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { joinFilled } from '@/lib/text';
import { playerKeys } from '@/queries/invalidation';
import { recordOf } from '@/queries/payload';
import { useAlertingMutation } from '@/ui';

import { markOutcome } from '../fee/feeRules';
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
      const fee = matriculaType
        ? await recordOf(adminMatriculaApi.mark(playerId, matriculaType))
        : null;
      await adminPlayersApi.validar(playerId, nivellId, dni);
      // An earlier mark is frozen, and the family would be charged for it without a word here.
      const isOtherFee = fee?.created === false && fee.applied_matricula_type !== matriculaType;
      return { otherFee: isOtherFee ? markOutcome(fee).message : null };
    },
    subject: DECISION_SUBJECT,
    rowOf: ({ playerId }) => playerId,
    rowIds,
    invalidates: (_, { playerId }) => [queryKeys.admin.pendingPlayers(), ...playerKeys(playerId)],
    successAlert: ({ otherFee }) => ({
      title: t('admin.validarPerfil.fetTitol'),
      message: joinFilled('\n\n', [t('admin.validarPerfil.fetCos'), otherFee]),
    }),
    errorAlert: PROFILE_ERROR_ALERT,
  });
}
