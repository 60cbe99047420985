import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { playersApi, queryKeys, type ConsentBody } from '@/api-client';
import { consentStatusQuery } from '@/queries/accounts';
import { hasLoadFailed, isFirstLoad } from '@/queries/loadState';
import { playerQuery } from '@/queries/players';
import { useSingleFlightMutation } from '@/ui';

import { refrescaElsMeusJugadors } from '../family/myPlayers';
import { consentProgress, versionsOwedBy } from './consentRules';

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
  const status = useQuery({ ...consentStatusQuery(), staleTime: 0, refetchOnMount: 'always' });
  // A cached status may predate the refusal that opened the sheet, so only a fresh one counts.
  const isReady = status.isSuccess && !status.isFetching;

  const questions = versionsOwedBy(status.data, playerId).map((version) => ({
    ...version,
    accepted: answers[version.consent_version_id],
  }));

  // A save also leaves nothing to ask, which must not be reported as a second outcome.
  const isHandled = useRef(false);
  const reportNothingToAsk = useEffectEvent(() => {
    if (isHandled.current || !onNothingToAsk) return;
    isHandled.current = true;
    onNothingToAsk();
  });
  useEffect(() => {
    if (isReady && questions.length === 0) reportNothingToAsk();
  }, [isReady, questions.length]);

  const saving = useSingleFlightMutation({
    mutationFn: async (given: ConsentBody[]) => {
      for (const answer of given) await playersApi.postConsent(playerId, answer);
      await queryClient.invalidateQueries({ queryKey: queryKeys.consent.status() });
      await refrescaElsMeusJugadors();
      await queryClient.invalidateQueries({ queryKey: playerQuery(playerId).queryKey });
    },
  });

  function confirm() {
    isHandled.current = true;
    const given = questions.map(({ consent_version_id, accepted }) => ({
      consent_version_id,
      accepted: accepted === true,
    }));
    // Passed to this call only, so that it is dropped if the sheet closes while saving.
    saving.mutate(given, { onSuccess: onSaved });
  }

  return {
    questions,
    progress: isReady ? consentProgress(questions) : 'unanswered',
    isLoading: isFirstLoad(status),
    hasLoadFailed: status.isError || hasLoadFailed(status),
    confirm,
    isSaving: saving.isPending,
    hasSaveFailed: saving.isError,
  };
}
