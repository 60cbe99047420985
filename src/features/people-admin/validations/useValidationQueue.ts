import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminPlayersApi, type MatriculaType, type PendingPlayer, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import { fullName } from '@/lib/text';
import { pendingPlayersQuery } from '@/queries/adminPeople';
import { playerKeys } from '@/queries/invalidation';
import { nivellsQuery } from '@/queries/reference';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

import { PROFILE_ERROR_ALERT } from '../profile/profileErrorAlert';
import { DECISION_SUBJECT, useValidateProfile } from '../profile/useValidateProfile';

export type ValidationQueue = ReturnType<typeof useValidationQueue>;

type Review = {
  nivellId?: number;
  matriculaType?: MatriculaType | null;
  /** Only once it has been edited: a stored document is not sent again. */
  dni?: string;
};

export function useValidationQueue() {
  const queue = useQuery(pendingPlayersQuery());
  const { data: nivells = [] } = useQuery(nivellsQuery());
  const [reviews, setReviews] = useState<Partial<Record<number, Review>>>({});

  const validation = useValidateProfile();

  const discarding = useAlertingMutation({
    mutationFn: adminPlayersApi.delete,
    subject: DECISION_SUBJECT,
    rowOf: (playerId) => playerId,
    invalidates: (_, playerId) => [queryKeys.admin.pendingPlayers(), ...playerKeys(playerId)],
    errorAlert: PROFILE_ERROR_ALERT,
  });

  function validate(playerId: number, nivellId: number) {
    const { matriculaType, dni } = reviews[playerId] ?? {};
    validation.mutate({ playerId, nivellId, matriculaType, dni: dni?.trim() });
  }

  function discard(player: PendingPlayer) {
    confirmaAccioDelicada({
      titol: t('admin.validacions.descartarTitol'),
      cos: t('admin.validacions.descartarCos', { nom: fullName(player) }),
      confirmar: t('admin.validacions.descartar'),
      onConfirmar: () => discarding.mutate(player.id),
    });
  }

  return {
    players: queue.data ?? [],
    isLoading: isFirstLoad(queue),
    nivells,
    reviews,
    review: (playerId: number, change: Review) =>
      setReviews((all) => ({ ...all, [playerId]: { ...all[playerId], ...change } })),
    validate,
    canValidate: (playerId: number) => !validation.isSending && !validation.isBusy(playerId),
    discard,
    canDiscard: (playerId: number) => !discarding.isSending && !discarding.isBusy(playerId),
  };
}
