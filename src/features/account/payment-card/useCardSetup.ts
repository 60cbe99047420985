import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { meApi, queryKeys } from '@/api-client';
import { openCheckout, useTimedPoll } from '@/features/enrolment';
import { onForeground } from '@/platform/appState';
import { deepLinkTo } from '@/platform/links';
import { myProfileQuery } from '@/queries/accounts';
import { useTextParam } from '@/shell/routeParams';
import { alertError, useAlertingMutation } from '@/ui';

import { hasSavedCard } from './cardRules';

const WAIT_LIMIT_MS = 60_000;

function methodReturnUrl(): string {
  return deepLinkTo('compte/metode-pagament');
}

function requestSetupPage() {
  const link = methodReturnUrl();
  return meApi.setupIntent({ success_url: `${link}?setup=1`, cancel_url: `${link}?cancel=1` });
}

/** The provider tells the back end about a new card, never the app, so the app watches the record. */
function useWaitForCard() {
  const queryClient = useQueryClient();
  const wasCompleted = useTextParam('setup') === '1';
  const wasAbandoned = Boolean(useTextParam('cancel'));
  const { start, stop, ...poll } = useTimedPoll(WAIT_LIMIT_MS);
  // The wait of a plain visit is a quiet one: nothing says yet that a card is on its way.
  const [wasRestarted, setRestarted] = useState(false);

  const { data: me } = useQuery({
    ...myProfileQuery(),
    refetchInterval: ({ state }) => !hasSavedCard(state.data) && poll.refetchInterval,
  });

  function restart() {
    setRestarted(true);
    start();
  }

  const onReturnToApp = useEffectEvent(() => {
    void queryClient.invalidateQueries({ queryKey: queryKeys.me.profile() });
    if (!wasAbandoned) restart();
  });

  useEffect(() => {
    start();
    return onForeground(() => onReturnToApp());
  }, [start]);

  useEffect(() => {
    if (wasAbandoned) stop();
    else if (wasCompleted) start();
  }, [wasAbandoned, wasCompleted, start, stop]);

  return {
    me,
    isPolling: poll.isPolling,
    isProcessing: poll.isPolling && (wasCompleted || wasRestarted),
    isUnconfirmed: poll.hasTimedOut,
    restart,
    stop,
  };
}

export function useCardSetup() {
  const navigation = useNavigation<{ setParams: (params: { cancel: undefined }) => void }>();
  const { restart, stop, ...wait } = useWaitForCard();

  const setup = useAlertingMutation({
    mutationFn: requestSetupPage,
    opensBrowser: true,
    errorAlert: { serverMessage: false },
    async onSuccess({ data: body }) {
      try {
        await openCheckout(body?.data?.checkout_url);
      } catch {
        stop();
        return alertError();
      }
      // An earlier cancellation says nothing about this page, and would hide the next one.
      navigation.setParams({ cancel: undefined });
      restart();
    },
  });

  return {
    ...wait,
    recheck: restart,
    startSetup: () => setup.mutate(),
    isStarting: setup.isPending,
  };
}
