/*
 * Keeps the new child's form and consent answers, and turns one submission into a chain of
 * requests. The profile is created first, because the consents are posted under its id, and the
 * list of children is loaded last. The consents shown are worked out on each render by joining the
 * fetched versions with the answers kept by version id. Once the creation is accepted, the player
 * store takes in the child before the user is sent home.
 */
import { useQuery } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useState } from 'react';

import { currentSession, hasSessionEnded, playersApi, queryKeys, type Player } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { isFirstLoad } from '@/lib/loadState';
import { consentVersionsQuery } from '@/queries/accounts';
import { useHandOver } from '@/shell/back';
import { esPerfilPendent } from '@/shell/consent/childStatus';
import { inDisplayOrder } from '@/shell/consent/consentRules';
import { loadMyPlayers, refrescaElsMeusJugadors } from '@/shell/family/myPlayers';
import { switchChild } from '@/shell/family/screenChild';
import { routes } from '@/shell/routes';
import { usePlayerStore } from '@/store/player.store';
import { crossAlert, useAlertingMutation, useFormState } from '@/ui';

import {
  canCreateChild,
  childBody,
  EMPTY_CHILD_FORM,
  type AnsweredVersion,
  type ChildForm,
} from './childFormRules';

/** The new child's form, its consents, and the requests that create the profile. */
export function useCreateChild() {
  const handOver = useHandOver();
  const isInView = useNavigation().isFocused;
  const [form, change] = useFormState(EMPTY_CHILD_FORM);
  const [answers, setAnswers] = useState<Record<number, boolean>>({});

  const versions = useQuery({ ...consentVersionsQuery(), select: inDisplayOrder });
  // An unanswered version has `accepted` undefined, which is distinct from a refusal's false. The
  // list is empty until the versions have arrived.
  const consents = (versions.data ?? []).map((version) => ({
    ...version,
    accepted: answers[version.id],
  }));

  const creation = useAlertingMutation({
    async mutationFn() {
      const child = await createProfile(form);
      // The profile now exists: nothing below may fail the creation, or a retry would duplicate it.
      const areConsentsSaved = await saveConsents(child.id, consents);
      // `children` may come back empty-handed, and `onAccepted` then falls back on the child that
      // the creation returned.
      return { child, areConsentsSaved, children: await loadMyPlayers() };
    },
    invalidates: [queryKeys.players.list()],
    busy: 'untilAnswered',
    successAlert: ({ areConsentsSaved }) =>
      !areConsentsSaved && {
        title: t('consent.saveFailed.title'),
        message: t('consent.saveFailed.body'),
      },
    errorAlert: false,
    lateErrorAlert: { byStatus: PERHAPS_DONE },
    onAccepted({ child, children }) {
      const { selectedPlayer, players, havePlayersLoaded, setPlayers } = usePlayerStore.getState();
      // A fresh list replaces the store's. Without one, the child joins only a list that has been
      // loaded: [A, B] becomes [A, B, child]. Added to a list not yet loaded, it would pass for
      // the whole family.
      if (children) setPlayers(children);
      else if (havePlayersLoaded) setPlayers([...players, child]);
      // Whoever has gone on to something else meanwhile is busy with another child.
      if (isInView() || !selectedPlayer) switchChild(child);
      leaveOnceTold(child, () => handOver(routes.home));
    },
  });

  return {
    form,
    change,
    consents,
    areConsentsLoading: isFirstLoad(versions),
    // Built from the earlier answers, so that two quick taps on different versions are both kept.
    answer: (versionId: number, accepted: boolean) =>
      setAnswers((earlier) => ({ ...earlier, [versionId]: accepted })),
    canCreate: canCreateChild(form, consents) && !creation.isSuccess,
    create: () => creation.mutate(),
    isCreating: creation.isPending,
    error: creation.error,
  };
}

async function createProfile(form: ChildForm): Promise<Player> {
  try {
    return (await playersApi.create(childBody(form))).data;
  } catch (error) {
    // The child may exist although the answer was lost, and whoever looks must find it.
    void refrescaElsMeusJugadors();
    // Rethrown so that the creation still counts as failed. The refresh is not awaited, so it does
    // not hold the error back.
    throw error;
  }
}

/** Whether all were saved. A refusal does not stop the rest, but the end of the session does. */
async function saveConsents(playerId: number, consents: AnsweredVersion[]): Promise<boolean> {
  // Taken before the first request, so that a failure is judged against the session in which the
  // saving began.
  const session = currentSession();
  let areAllSaved = true;
  // One request at a time. If the second of three is refused, the third is still sent and the
  // result is false. An unanswered version is sent as not accepted.
  for (const { id, accepted } of consents) {
    try {
      await playersApi.postConsent(playerId, {
        consent_version_id: id,
        accepted: accepted === true,
      });
    } catch (error) {
      if (hasSessionEnded(session)) throw error;
      areAllSaved = false;
    }
  }
  return areAllSaved;
}

/**
 * For a pending profile, going home waits for the alert's button; otherwise it happens at once.
 */
function leaveOnceTold(child: Player, goHome: () => void): void {
  if (esPerfilPendent(child)) {
    crossAlert(t('players.pendingValidation.title'), t('players.pendingValidation.body'), [
      { text: t('common.ok'), onPress: goHome },
    ]);
  } else {
    goHome();
  }
}
