import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { playersApi, queryKeys, type ConsentBody } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { sendInOrder } from '@/lib/sendInOrder';
import { consentStatusQuery } from '@/queries/accounts';
import { playerQuery } from '@/queries/players';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { reloadKeys, useAlertingMutation } from '@/ui';

import { refrescaElsMeusJugadors } from '../family/myPlayers';
import { consentProgress, versionsOwedBy } from './consentRules';

const RETRY_MS = 6000;

type Options = {
  playerId: number;
  /** Yes or no, by version id. */
  answers: Record<number, boolean>;
  onSaved: () => void;
  onNothingToAsk?: () => void;
};

/** One opening of the confirmation sheet: what the child owes right now, and saving the answers. */
export function useParticipationForm({ playerId, answers, onSaved, onNothingToAsk }: Options) {
  const queryClient = useQueryClient();
  useEffect(() => {
    useConfirmacioParticipacio.setState({ confirmingId: playerId });
    return () => useConfirmacioParticipacio.setState({ confirmingId: null });
  }, [playerId]);

  const status = useQuery({
    ...consentStatusQuery(),
    staleTime: 0,
    refetchOnMount: 'always',
    // The cache tries again only for an entry without data, and an old status does not count here.
    refetchInterval: ({ state }) => state.status === 'error' && RETRY_MS,
  });
  // A cached status may predate the refusal that opened the sheet, so only a fresh one counts.
  const isReady = status.isSuccess && !status.isFetching;

  const questions = versionsOwedBy(status.data, playerId).map((version) => ({
    ...version,
    accepted: answers[version.consent_version_id],
  }));

  async function reloadChild() {
    await refrescaElsMeusJugadors();
    await reloadKeys(queryClient, [playerQuery(playerId).queryKey]);
  }

  const saving = useAlertingMutation({
    async mutationFn(given: ConsentBody[]) {
      await sendInOrder(
        given,
        (answer) => playersApi.postConsent(playerId, answer),
        // Stopped midway, the child may be authorised already. The questions stay for the retry.
        (saved) => saved.length < given.length && void reloadChild(),
      );
      await reloadKeys(queryClient, [queryKeys.consent.status()]);
      await reloadChild();
    },
    subject: 'participation',
    rowOf: () => playerId,
    errorAlert: false,
    lateErrorAlert: { message: t('confirmDades.errorDesant') },
    onSuccess: onSaved,
  });
  const isSaving = saving.isBusy(playerId);

  // A save, even an earlier opening's, also leaves nothing to ask: that is no second outcome.
  const isHandled = useRef(isSaving);
  const reportNothingToAsk = useEffectEvent(() => {
    if (isHandled.current || !onNothingToAsk) return;
    isHandled.current = true;
    // Given elsewhere, or with its answer lost: the screens still say that it is missing.
    void reloadChild();
    onNothingToAsk();
  });
  useEffect(() => {
    if (isReady && questions.length === 0) reportNothingToAsk();
  }, [isReady, questions.length]);

  function confirm() {
    isHandled.current = true;
    const given = questions.map(({ consent_version_id, accepted }) => ({
      consent_version_id,
      accepted: accepted === true,
    }));
    saving.mutate(given);
  }

  return {
    questions,
    progress: isReady ? consentProgress(questions) : 'unanswered',
    isLoading: isFirstLoad(status),
    hasLoadFailed: status.isError || hasLoadFailed(status),
    confirm,
    isSaving,
    hasSaveFailed: saving.isError,
  };
}
