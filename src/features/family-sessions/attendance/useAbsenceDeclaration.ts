/*
 * Loads the reasons a family may give for an absence and sends the declaration. `declare` passes
 * both ids and the optional reason to the mutation as variables, and those same variables decide
 * the question asked beforehand and the offer made on success. Where `allowsRecovery` is true, a
 * missing reason leads to the warning and a given one to the make-up offer.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useId } from 'react';

import { sessionAttendanceApi } from '@/api-client';
import { t } from '@/i18n';
import { absenceReasonsQuery } from '@/queries/sessions';
import { routes } from '@/shell/routes';
import { useAlertingMutation, type AppDialogButton } from '@/ui';

import { type ChildSession, DECLARATION } from './useDeclareWillCome';

export type AbsenceTarget = {
  sessionId: number | null | undefined;
  playerId: number | null | undefined;
  /** True when not given. */
  allowsRecovery?: boolean;
};

type Absence = ChildSession & { typeId?: number };

const LOSING_MAKE_UP = {
  title: t('sessions.justify.noReasonConfirmTitle'),
  message: t('sessions.justify.noReasonConfirmBody'),
  confirmText: t('sessions.justify.noReasonConfirmYes'),
  cancelText: t('sessions.justify.noReasonConfirmBack'),
  destructive: true,
};

/** The reasons on offer for one opening of the absence sheet, and the declaration itself. */
export function useAbsenceDeclaration(
  { sessionId, playerId, allowsRecovery }: Required<AbsenceTarget>,
  onDeclared: () => void,
) {
  // `useId` is stable across renders but differs between mounted instances, so each opening can
  // have its own query instead of sharing an earlier answer.
  const opening = useId();
  // The 0 merely satisfies the type: without a session id the query is disabled.
  const reasons = useQuery({
    ...absenceReasonsQuery(sessionId ?? 0, opening),
    enabled: Boolean(sessionId),
  });

  const declaration = useAlertingMutation({
    mutationFn: (absence: Absence) =>
      sessionAttendanceApi.declareIntent(absence.sessionId, {
        player_id: absence.playerId,
        will_attend: false,
        justification_type_id: absence.typeId,
      }),
    ...DECLARATION,
    // With `allowsRecovery` true, an undefined `typeId` asks first and a `typeId` of 3 does not;
    // with it false, nothing is asked.
    asks: ({ typeId }) => allowsRecovery && typeId === undefined && LOSING_MAKE_UP,
    successAlert: (_, absence) =>
      allowsRecovery && absence.typeId !== undefined && makeUpOffer(absence),
    errorAlert: { fallback: 'common.saveError' },
    onSuccess: onDeclared,
  });

  function declare(typeId?: number) {
    // A null, undefined or zero id makes this a silent no-op.
    if (sessionId && playerId) declaration.mutate({ sessionId, playerId, typeId });
  }

  const canAct = Boolean(sessionId && playerId) && !declaration.isPending;
  return { reasons, canAct, declare };
}

function makeUpOffer({ sessionId, playerId, typeId }: Absence) {
  const buttons: AppDialogButton[] = [
    { text: t('sessions.justify.recoveryOfferLater'), style: 'cancel' },
    {
      text: t('sessions.justify.recoveryOfferNow'),
      onPress: () => router.push(routes.players.newRecovery(playerId, sessionId, { typeId })),
    },
  ];
  return {
    title: t('sessions.justify.recoveryOfferTitle'),
    message: t('sessions.justify.recoveryOfferBody'),
    buttons,
  };
}
