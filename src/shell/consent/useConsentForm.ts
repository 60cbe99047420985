import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { meApi, queryKeys, type ConsentAnswer, type PendingConsentVersion } from '@/api-client';
import { hasLoadFailed, isFirstLoad } from '@/lib/loadState';
import { consentStatusQuery } from '@/queries/accounts';
import { useAlertingMutation } from '@/ui';

import { refrescaElsMeusJugadors } from '../family/myPlayers';
import { consentProgress, owesConsent } from './consentRules';

export type ChildQuestion = PendingConsentVersion & {
  player_id: number;
  accepted: boolean | undefined;
};

/** Everything the family still has to answer, child by child, and the request that saves it. */
export function useConsentForm() {
  const statusQuery = useQuery(consentStatusQuery());
  const status = statusQuery.data;
  const [answers, setAnswers] = useState<Record<string, boolean>>({});

  const children = (status?.pending_by_player ?? []).map(
    ({ player_id, player_name, versions }) => ({
      id: player_id,
      name: player_name,
      questions: (versions ?? []).map((version): ChildQuestion => ({
        ...version,
        player_id,
        accepted: answers[pairKey(player_id, version)],
      })),
    }),
  );
  const questions = children.flatMap((child) => child.questions);

  const saving = useAlertingMutation({
    // The children reload before the new status lets the family through to the screens that need
    // them, and after a lost answer too: it may have authorised them all the same.
    mutationFn: (given: ConsentAnswer[]) =>
      meApi.acceptTerms(undefined, given).finally(refrescaElsMeusJugadors),
    invalidates: [queryKeys.consent.status()],
    errorAlert: false,
  });

  return {
    isLoading: isFirstLoad(statusQuery),
    hasLoadFailed: hasLoadFailed(statusQuery),
    isOwed: owesConsent(status),
    documents: status?.pending ?? [],
    children,
    progress: consentProgress(questions),
    answer: (question: ChildQuestion, accepted: boolean) =>
      setAnswers((earlier) => ({ ...earlier, [pairKey(question.player_id, question)]: accepted })),
    submit: () => saving.mutate(questions.map(toAnswer)),
    isSubmitting: saving.isPending,
  };
}

function pairKey(playerId: number, version: PendingConsentVersion): string {
  return `${playerId}:${version.consent_version_id}`;
}

function toAnswer({ player_id, consent_version_id, accepted }: ChildQuestion): ConsentAnswer {
  return { player_id, consent_version_id, accepted: accepted === true };
}
