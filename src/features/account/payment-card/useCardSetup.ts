/*
 * Starts the hosted page for saving a card and watches the user's profile until the new card shows
 * up. `useCardWait` turns return links, foreground events and a timer into reducer events, and
 * `useCardSetup` polls the profile for as long as the resulting wait asks for it. The card held
 * when the page opens is stored in the wait, so that the old card is not mistaken for the new one.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useCallback, useEffect, useReducer } from 'react';

import { meApi, queryKeys } from '@/api-client';
import { openCheckout } from '@/features/enrolment';
import { onForeground } from '@/platform/appState';
import { deepLinkTo } from '@/platform/links';
import { myProfileQuery } from '@/queries/accounts';
import { useTextParam } from '@/shell/routeParams';
import { alertError, useAlertingMutation } from '@/ui';

import { cardIdentity } from './cardRules';
import { cardWaitReducer, isWaiting, shouldPoll, type CardWait } from './cardWait';

const POLL_INTERVAL_MS = 3000;
const WAIT_LIMIT_MS = 60_000;

function methodReturnUrl(): string {
  return deepLinkTo('compte/metode-pagament');
}

/**
 * The query of each address tells the screen on return how the page ended.
 */
function requestSetupPage() {
  const link = methodReturnUrl();
  return meApi.setupIntent({ success_url: `${link}?setup=1`, cancel_url: `${link}?cancel=1` });
}

type ReturnParams = { setup: undefined; cancel: undefined };

/** Feeds the wait with what happens outside the screen: returns, the foreground and the time limit. */
function useCardWait() {
  const queryClient = useQueryClient();
  const navigation = useNavigation<{ setParams: (params: ReturnParams) => void }>();
  const wasCompleted = useTextParam('setup') === '1';
  const wasAbandoned = Boolean(useTextParam('cancel'));
  // Opening the screen already starts a wait, even without a return link.
  const [wait, dispatch] = useReducer(cardWaitReducer, null, (): CardWait => ({
    phase: wasCompleted ? 'confirming' : 'watching',
    since: performance.now(),
  }));

  useEffect(() => {
    if (!wasCompleted && !wasAbandoned) return;
    // A cancellation wins if both parameters are present.
    dispatch(wasAbandoned ? { type: 'abandoned' } : { type: 'completed', at: performance.now() });
    // A return counts once, and the next may bring the same link.
    navigation.setParams({ setup: undefined, cancel: undefined });
  }, [wasCompleted, wasAbandoned, navigation]);

  const askAgain = useCallback(
    (type: 'foregrounded' | 'rechecked') => {
      // A request that died in the background would hold up every poll, so this one replaces it.
      void queryClient.refetchQueries({ queryKey: queryKeys.me.profile() });
      dispatch({ type, at: performance.now() });
    },
    [queryClient],
  );
  useEffect(() => onForeground(() => askAgain('foregrounded')), [askAgain]);

  // Null stops the timer. Each new wait has another `since`, so the effect clears the old timer
  // and grants a full minute again.
  const runningSince = isWaiting(wait) ? wait.since : null;
  useEffect(() => {
    if (runningSince === null) return;
    const limit = setTimeout(
      () => dispatch({ type: 'timedOut', since: runningSince }),
      WAIT_LIMIT_MS,
    );
    return () => clearTimeout(limit);
  }, [runningSince]);

  return { wait, dispatch, askAgain };
}

export function useCardSetup() {
  const { wait, dispatch, askAgain } = useCardWait();
  const { data: me } = useQuery({
    ...myProfileQuery(),
    // Judged on the newest profile in the cache; `false` ends the polling.
    refetchInterval: ({ state }) => shouldPoll(wait, cardIdentity(state.data)) && POLL_INTERVAL_MS,
  });

  // Undefined while the profile is unknown, null once it is known to hold no card. The wait relies
  // on the difference.
  const card = me && cardIdentity(me);
  const isProcessing = wait.phase === 'confirming';
  useEffect(() => {
    if (isProcessing && card !== undefined) dispatch({ type: 'seenOnReturn', card });
  }, [isProcessing, card, dispatch]);

  const setup = useAlertingMutation({
    mutationFn: requestSetupPage,
    subject: 'own-card',
    opensBrowser: true,
    errorAlert: { serverMessage: false },
    async onAccepted({ data: body }) {
      try {
        // The wait starts only after the page has opened, so the time taken to get its address
        // does not count towards the limit.
        await openCheckout(body?.data?.checkout_url);
        dispatch({ type: 'pageOpened', at: performance.now(), card });
      } catch {
        // Ends any wait already running, which would otherwise go on polling and time out with a
        // warning.
        dispatch({ type: 'abandoned' });
        alertError();
      }
    },
  });

  return {
    me,
    isPolling: isWaiting(wait),
    isProcessing,
    isUnconfirmed: wait.phase === 'timedOut',
    recheck: () => askAgain('rechecked'),
    startSetup: () => setup.mutate(),
    isStarting: setup.isBusy(),
  };
}
