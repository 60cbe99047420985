import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import { currentSession, elFullDeParticipacioSEnFaCarrec } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage } from '@/lib/errorMessage';

import { crossAlert, crossConfirm } from '../dialogs/alerts';
import { type Flight, flightsOf, isSameRow } from './flights';
import { outdateByWrite } from './invalidateKeys';
import { holdsRow, useBusyFlights } from './useBusyRows';
import { useOpening } from './useOpening';
import { usePause } from './usePause';
import { type AlertingMutationOptions, busyTime, derive } from './writeOptions';

const BROWSER_START_MS = 1000;

/** What the hook was last drawn with. */
type Drawn<Data, Variables> = {
  options: AlertingMutationOptions<Data, Variables>;
  opening: { isOver: boolean };
  sender: unknown;
  subject: unknown;
};

type Outcome<Data, Variables> = {
  opening: object;
  variables: Variables;
  success?: { data: Data };
  error?: Error;
};

/**
 * Every write of the app. A success invalidates, alerts, and calls `onAccepted` and `onSuccess`, in
 * that order, and is pending while a promise that they return is; a failure invalidates, alerts and
 * calls `onError`. Nothing at all follows once the session that sent it has ended.
 *
 * A call for a busy row is ignored. Disabling the button is not enough: the second tap of a double
 * tap lands before the screen has drawn it so.
 */
export function useAlertingMutation<Data, Variables = void>(
  options: AlertingMutationOptions<Data, Variables>,
) {
  const queryClient = useQueryClient();
  const opening = useOpening(options.opening);
  const pause = usePause(options.rowIds);
  const [lastOutcome, setOutcome] = useState<Outcome<Data, Variables>>();

  // A row stays busy when its sheet is closed, whereas each opening of a form is a new matter.
  const [hook] = useState(() => ({}));
  const sender = options.rowOf ? hook : opening;
  const subject = options.subject ?? sender;

  const drawn = useRef<Drawn<Data, Variables>>({ options, opening, sender, subject });
  useLayoutEffect(() => {
    drawn.current = { options, opening, sender, subject };
  });

  const { mutate, sendAsStep } = useMemo(() => {
    const flights = flightsOf(queryClient);

    function isTaken({ options: write, subject }: Drawn<Data, Variables>, variables: Variables) {
      if (busyTime(write, variables) === 'never') return false;
      const row = write.rowOf?.(variables);
      return flights.busy().some((other) => isSameRow(other, { subject, row }));
    }

    function takeOff(
      { options: write, subject, sender }: Drawn<Data, Variables>,
      variables: Variables,
    ) {
      const row = write.rowOf?.(variables);
      const flight: Flight = { subject, sender, row, session: currentSession(), isSending: true };
      // A visitor's write is over too once somebody has signed in.
      const isWanted = () => flight.session === currentSession();
      const answer = flights.send(flight, async () => {
        if (!isWanted()) throw new Error('The session has ended.');
        return throughCache(queryClient, () => write.mutationFn(variables));
      });
      return { flight, isWanted, answer };
    }

    function send(asDrawn: Drawn<Data, Variables>, variables: Variables) {
      const { options: write, opening: sentFrom } = asDrawn;
      const sent = { opening: sentFrom, variables };
      const report = (outcome: Outcome<Data, Variables>) =>
        setOutcome((last) => (last?.opening === sentFrom ? outcome : last));

      async function succeed(data: Data) {
        const stale = outdateByWrite(queryClient, derive(write.invalidates ?? [], data, variables));
        const staysBusy = busyTime(write, variables) === 'untilReloaded';
        flights.followUntilReloaded(flight, stale, staysBusy);

        const told = (sentFrom.isOver && write.lateSuccessAlert) || write.successAlert;
        const alert = derive(told ?? false, data, variables);
        if (alert) crossAlert(alert.title, alert.message, alert.buttons);
        await Promise.all([
          write.onAccepted?.(data, variables),
          sentFrom.isOver || drawn.current.options.onSuccess?.(data, variables),
        ]);
        if (write.opensBrowser) pause.begin(BROWSER_START_MS);
        report({ ...sent, success: { data } });
      }

      async function fail(error: Error) {
        // It may be stored with just its answer lost, or refused because somebody else was faster.
        const keys = write.invalidatesOnFailure
          ? derive(write.invalidatesOnFailure, error, variables)
          : derive(write.invalidates ?? [], undefined, variables);
        const stale = outdateByWrite(queryClient, keys);
        // A write whose success is followed by a failure holds its row already.
        if (!flight.outdated) flights.followUntilReloaded(flight, stale, false);
        alertFailure(write, error, variables, sentFrom.isOver);
        if (!sentFrom.isOver) await drawn.current.options.onError?.(error, variables);
        report({ ...sent, error });
      }

      setOutcome(sent);
      const { flight, isWanted, answer } = takeOff(asDrawn, variables);
      void answer
        .then((data) => (isWanted() ? succeed(data) : undefined))
        .catch((error: Error) => (isWanted() ? fail(error) : undefined))
        .finally(() => flights.land(flight));
    }

    return {
      mutate(variables: Variables): void {
        // What the write is about is settled now: the screen may show something else by the answer.
        const asDrawn = drawn.current;
        if (pause.isOn() || isTaken(asDrawn, variables)) return;

        const { asks } = asDrawn.options;
        const question = asks instanceof Function ? asks(variables) : asks;
        if (!question) return send(asDrawn, variables);
        void crossConfirm(question).then((isConfirmed) => {
          if (isConfirmed && !isTaken(asDrawn, variables)) send(asDrawn, variables);
        });
      },

      sendAsStep(variables: Variables): Promise<Data> {
        const { flight, answer } = takeOff(drawn.current, variables);
        return answer.finally(() => flights.land(flight));
      },
    };
  }, [queryClient, pause]);

  const reset = useCallback(() => setOutcome((last) => last && withoutResult(last)), []);

  const busy = useBusyFlights(subject);
  const own = busy.filter((flight) => flight.sender === sender);
  const outcome = lastOutcome?.opening === opening ? lastOutcome : undefined;

  return {
    mutate,
    /** For a write that is one step of another's, which asks nothing and tells of the outcome itself. */
    sendAsStep,
    /** Forgets the last answer or error. */
    reset,
    /** A write of this hook is on its way, or waits for its reload. */
    isPending: own.length > 0,
    isPendingFor: holdsRow(own),
    /** As `isPending`, but only until the answer. */
    isSending: own.some((flight) => flight.isSending),
    /** Some write of the subject has the row, or without one any row. Its controls are to be disabled. */
    isBusy: holdsRow(busy),
    variables: outcome?.variables,
    data: outcome?.success?.data,
    error: outcome?.error ?? null,
    isSuccess: outcome?.success !== undefined,
    isError: outcome?.error !== undefined,
  };
}

function withoutResult<Data, Variables>({ opening, variables }: Outcome<Data, Variables>) {
  return { opening, variables };
}

/** The cache hears of every failure, and opens the participation sheet for a missing consent. */
function throughCache<Data>(queryClient: QueryClient, mutationFn: () => Promise<Data>) {
  return queryClient.getMutationCache().build(queryClient, { mutationFn }).execute(undefined);
}

function alertFailure<Data, Variables>(
  write: AlertingMutationOptions<Data, Variables>,
  error: Error,
  variables: Variables,
  isLate: boolean,
): void {
  const { errorAlert = {}, lateErrorAlert = {}, deferToParticipationSheet } = write;
  if (deferToParticipationSheet && elFullDeParticipacioSEnFaCarrec(error)) return;
  const alert =
    derive(errorAlert, error, variables) || (isLate && derive(lateErrorAlert, error, variables));
  if (!alert) return;
  crossAlert(
    alert.title ?? t('common.error'),
    alert.message ?? errorMessage(error, alert),
    alert.buttons,
  );
}
