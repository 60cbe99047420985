import { useQuery, useQueryClient } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';

import { playersApi, queryKeys, type Player } from '@/api-client';
import { t } from '@/i18n';
import { consentVersionsQuery } from '@/queries/accounts';
import { isFirstLoad } from '@/queries/loadState';
import { esPerfilPendent } from '@/shell/consent/childStatus';
import { inDisplayOrder } from '@/shell/consent/consentRules';
import { loadMyPlayers } from '@/shell/family/myPlayers';
import { routes } from '@/shell/routes';
import { sessionUserId } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { crossAlert, useFormState, useSingleFlightMutation } from '@/ui';

import {
  canCreateChild,
  childBody,
  EMPTY_CHILD_FORM,
  type AnsweredVersion,
} from './childFormRules';

/** The new child's form, its consents, and the requests that create the profile. */
export function useCreateChild() {
  const queryClient = useQueryClient();
  const [form, change] = useFormState(EMPTY_CHILD_FORM);
  const [answers, setAnswers] = useState<Record<number, boolean>>({});

  const versions = useQuery({ ...consentVersionsQuery(), select: inDisplayOrder });
  const consents = (versions.data ?? []).map((version) => ({
    ...version,
    accepted: answers[version.id],
  }));

  const creation = useSingleFlightMutation({
    mutationFn: async () => {
      const child = (await playersApi.create(childBody(form))).data;
      // The profile now exists: nothing below may fail the creation, or a retry would duplicate it.
      await saveConsents(child.id, consents);
      await selectNewChild(child);
      void queryClient.invalidateQueries({ queryKey: queryKeys.players.list() });
      return child;
    },
    onSuccess: leaveForHome,
  });

  return {
    form,
    change,
    consents,
    areConsentsLoading: isFirstLoad(versions),
    answer: (versionId: number, accepted: boolean) =>
      setAnswers((earlier) => ({ ...earlier, [versionId]: accepted })),
    canCreate: canCreateChild(form, consents) && !creation.isSuccess,
    create: () => creation.mutate(),
    isCreating: creation.isPending,
    error: creation.error,
  };
}

async function saveConsents(playerId: number, consents: AnsweredVersion[]): Promise<void> {
  let hasFailed = false;
  for (const { id, accepted } of consents) {
    try {
      await playersApi.postConsent(playerId, {
        consent_version_id: id,
        accepted: accepted === true,
      });
    } catch {
      hasFailed = true;
    }
  }
  if (hasFailed) crossAlert(t('consent.saveFailed.title'), t('consent.saveFailed.body'));
}

async function selectNewChild(child: Player): Promise<void> {
  const children = await loadMyPlayers();
  if (sessionUserId() === null) return;

  const { setPlayers, setSelectedPlayer } = usePlayerStore.getState();
  if (children) setPlayers(children);
  setSelectedPlayer(child);
}

function leaveForHome(child: Player): void {
  const goHome = () => router.replace(routes.home);

  if (esPerfilPendent(child)) {
    crossAlert(t('players.pendingValidation.title'), t('players.pendingValidation.body'), [
      { text: t('common.ok'), onPress: goHome },
    ]);
  } else {
    goHome();
  }
}
