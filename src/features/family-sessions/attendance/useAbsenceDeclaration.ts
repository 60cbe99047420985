import { useQuery, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useId } from 'react';

import { sessionAttendanceApi } from '@/api-client';
import { t } from '@/i18n';
import { absenceReasonsQuery } from '@/queries/sessions';
import { routes } from '@/shell/routes';
import { crossAlert, crossConfirm, useAlertingMutation } from '@/ui';

import { invalidateAttendance } from './invalidateAttendance';
import type { ChildSession } from './useDeclareWillCome';

export type AbsenceTarget = {
  sessionId: number | null | undefined;
  playerId: number | null | undefined;
  /** True when not given. */
  allowsRecovery?: boolean;
};

type Absence = ChildSession & { typeId?: number };

/** The reasons on offer for one opening of the absence sheet, and the two ways to declare. */
export function useAbsenceDeclaration(
  { sessionId, playerId, allowsRecovery }: Required<AbsenceTarget>,
  onDeclared: () => void,
) {
  const queryClient = useQueryClient();
  const opening = useId();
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
    errorAlert: { fallback: 'common.saveError' },
    onSuccess(_response, absence) {
      invalidateAttendance(queryClient);
      onDeclared();
      if (allowsRecovery && absence.typeId !== undefined) offerMakeUp(absence);
    },
  });

  function declare(typeId?: number) {
    if (sessionId && playerId) declaration.mutate({ sessionId, playerId, typeId });
  }

  async function declareWithoutReason() {
    if (!allowsRecovery || (await confirmLosingMakeUp())) declare();
  }

  const canAct = Boolean(sessionId && playerId) && !declaration.isPending;
  return { reasons, canAct, declare, declareWithoutReason };
}

function confirmLosingMakeUp(): Promise<boolean> {
  return crossConfirm({
    title: t('sessions.justify.noReasonConfirmTitle'),
    message: t('sessions.justify.noReasonConfirmBody'),
    confirmText: t('sessions.justify.noReasonConfirmYes'),
    cancelText: t('sessions.justify.noReasonConfirmBack'),
    destructive: true,
  });
}

function offerMakeUp({ sessionId, playerId, typeId }: Absence): void {
  crossAlert(t('sessions.justify.recoveryOfferTitle'), t('sessions.justify.recoveryOfferBody'), [
    { text: t('sessions.justify.recoveryOfferLater'), style: 'cancel' },
    {
      text: t('sessions.justify.recoveryOfferNow'),
      onPress: () => router.push(routes.players.newRecovery(playerId, sessionId, { typeId })),
    },
  ]);
}
