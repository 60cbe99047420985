/*
 * Keeps the state behind the list of waiting profiles: the players and levels from the server, the
 * administrator's unsaved choices, and the two mutations that end a wait. Choices gather in
 * `reviews` by player id, and `validate` picks up the fee and document from there, so its caller
 * passes only the level.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { adminPlayersApi, type MatriculaType, type PendingPlayer, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { pendingPlayersQuery } from '@/queries/adminPeople';
import { playerKeys } from '@/queries/invalidation';
import { nivellsQuery } from '@/queries/reference';
import { useAlertingMutation } from '@/ui';

import { PROFILE_ERROR_ALERT } from '../profile/profileErrorAlert';
import { DECISION_SUBJECT, useValidateProfile } from '../profile/useValidateProfile';

export type ValidationQueue = ReturnType<typeof useValidationQueue>;

type Review = {
  nivellId?: number;
  /**
   * Undefined when never chosen, null when chosen and then cleared.
   */
  matriculaType?: MatriculaType | null;
  /** Only once it has been edited: a stored document is not sent again. */
  dni?: string;
};

export function useValidationQueue() {
  const queue = useQuery(pendingPlayersQuery());
  const { data: nivells = [] } = useQuery(nivellsQuery());
  const [reviews, setReviews] = useState<Partial<Record<number, Review>>>({});

  const players = queue.data ?? [];
  const validation = useValidateProfile(players.map(({ id }) => id));

  const discarding = useAlertingMutation({
    mutationFn: ({ id }: PendingPlayer) => adminPlayersApi.delete(id),
    asks: (player) => ({
      title: t('admin.validacions.descartarTitol'),
      message: t('admin.validacions.descartarCos', { nom: fullName(player) }),
      confirmText: t('admin.validacions.descartar'),
      destructive: true,
    }),
    subject: DECISION_SUBJECT,
    // The same id that `canDiscard` asks `isBusy` about.
    rowOf: ({ id }) => id,
    invalidates: (_, { id }) => [queryKeys.admin.pendingPlayers(), ...playerKeys(id)],
    errorAlert: PROFILE_ERROR_ALERT,
  });

  /** Not once a decision is on its way, which a later choice would not reach. */
  const canReview = (playerId: number) => !validation.isBusy(playerId);

  function review(playerId: number, change: Review) {
    // Checked here as well because the card locks only the document field; its level and fee chips
    // stay pressable.
    if (!canReview(playerId)) return;
    // Merges into the earlier choices, so picking a fee after a level keeps both.
    setReviews((all) => ({ ...all, [playerId]: { ...all[playerId], ...change } }));
  }

  function validate(playerId: number, nivellId: number) {
    // An untouched document stays undefined, while ' 12345678Z ' goes out as '12345678Z'.
    const { matriculaType, dni } = reviews[playerId] ?? {};
    validation.mutate({ playerId, nivellId, matriculaType, dni: dni?.trim() });
  }

  return {
    players,
    isLoading: queue.isLoading,
    nivells,
    reviews,
    canReview,
    review,
    validate,
    canValidate: (playerId: number) => !validation.isSending && !validation.isBusy(playerId),
    discard: discarding.mutate,
    canDiscard: (playerId: number) => !discarding.isSending && !discarding.isBusy(playerId),
  };
}
