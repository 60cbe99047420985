import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { adminPlayersApi, type MatriculaType, type PendingPlayer, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { pendingPlayersQuery } from '@/queries/adminPeople';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { isFirstLoad } from '@/queries/loadState';
import { nivellsQuery } from '@/queries/reference';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

import { PROFILE_ERROR_ALERT } from '../profile/profileErrorAlert';
import { useValidateProfile } from '../profile/useValidateProfile';

export type ValidationQueue = ReturnType<typeof useValidationQueue>;

type Review = {
  nivellId?: number;
  matriculaType?: MatriculaType | null;
  /** Only once it has been edited: a stored document is not sent again. */
  dni?: string;
};

export function useValidationQueue() {
  const queryClient = useQueryClient();
  const invalidatePlayer = useInvalidatePlayer();
  const queue = useQuery(pendingPlayersQuery());
  const { data: nivells = [] } = useQuery(nivellsQuery());
  const [reviews, setReviews] = useState<Partial<Record<number, Review>>>({});

  // The edit form is filled once from this entry, and a stale one would save the old level back.
  function forgetDetail(playerId: number) {
    void queryClient.resetQueries({ queryKey: queryKeys.players.detail(playerId) });
  }

  const validation = useValidateProfile(forgetDetail);

  const discarding = useAlertingMutation({
    mutationFn: adminPlayersApi.delete,
    invalidates: [queryKeys.admin.pendingPlayers()],
    errorAlert: PROFILE_ERROR_ALERT,
    onSuccess(_, playerId) {
      invalidatePlayer(playerId);
      forgetDetail(playerId);
    },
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
    isValidating: validation.isPending,
    discard,
    isDiscarding: discarding.isPending,
  };
}
