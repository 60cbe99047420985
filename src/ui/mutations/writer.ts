import type { QueryClient } from '@tanstack/react-query';
import type { Dispatch, SetStateAction } from 'react';

import { currentSession } from '@/api-client';

import { crossConfirm } from '../dialogs/alerts';
import { flightsOf } from './flights';
import { outdateByWrite } from './invalidateKeys';
import type { Pause } from './usePause';
import { alertFailure, alertSuccess } from './writeAlerts';
import { type AlertingMutationOptions, busyTime, derive } from './writeOptions';

const BROWSER_START_MS = 1000;

/** What the hook was last drawn with. */
type Drawn<Data, Variables> = {
  options: AlertingMutationOptions<Data, Variables>;
  opening: { isOver: boolean; isInView: boolean };
  sender: unknown;
  subject: unknown;
};

/** What an opening has sent last, and what came of it. */
export type Outcome<Data, Variables> = {
  opening: object;
  variables: Variables;
  success?: { data: Data };
  error?: Error;
};

type Hook<Data, Variables> = {
  queryClient: QueryClient;
  drawn: () => Drawn<Data, Variables>;
  pause: Pause;
  setOutcome: Dispatch<SetStateAction<Outcome<Data, Variables> | undefined>>;
};

/** Takes each write of a hook from the call to the last of what follows from its answer. */
export function createWriter<Data, Variables>({
  queryClient,
  drawn,
  pause,
  setOutcome,
}: Hook<Data, Variables>) {
  const flights = flightsOf(queryClient);

  /** What a write is about is settled at the call: the screen may show something else by the answer. */
  function writeOf(variables: Variables) {
    const asDrawn = drawn();
    return { ...asDrawn, variables, row: asDrawn.options.rowOf?.(variables) };
  }
  type Write = ReturnType<typeof writeOf>;

  function isIgnored(write: Write): boolean {
    const setsValue = busyTime(write.options, write.variables) === 'never';
    return setsValue ? flights.isRepeated(write) : flights.isTaken(write);
  }

  const takeOff = (write: Write) =>
    flights.takeOff(write, () => write.options.mutationFn(write.variables));

  function send(write: Write): void {
    const { options, opening, variables } = write;
    setOutcome({ opening, variables });
    const flight = takeOff(write);
    // A visitor's write is over too once somebody has signed in.
    const isWanted = () => flight.session === currentSession();
    /** The form as it is by then, unless the user has left it. */
    const form = () => (opening.isOver ? undefined : drawn().options);

    function report(result: Pick<Outcome<Data, Variables>, 'success' | 'error'>) {
      setOutcome((last) => (last?.opening === opening ? { opening, variables, ...result } : last));
    }

    async function succeed(data: Data) {
      const keys = derive(options.invalidates ?? [], data, variables);
      const stale = outdateByWrite(queryClient, keys, flight.inViewWhenSent);
      const staysBusy = busyTime(options, variables) === 'untilReloaded';
      flights.followUntilReloaded(flight, stale, staysBusy);
      alertSuccess(options, data, variables, opening.isOver);
      await Promise.all([
        options.onAccepted?.(data, variables),
        form()?.onSuccess?.(data, variables),
      ]);
      if (options.opensBrowser) pause.begin(BROWSER_START_MS);
      report({ success: { data } });
    }

    async function fail(error: Error) {
      // It may be stored with just its answer lost, or refused because somebody else was faster.
      const keys = options.invalidatesOnFailure
        ? derive(options.invalidatesOnFailure, error, variables)
        : derive(options.invalidates ?? [], undefined, variables);
      const stale = outdateByWrite(queryClient, keys, flight.inViewWhenSent);
      // A write whose success is followed by a failure holds its row already.
      if (!flight.outdated) flights.followUntilReloaded(flight, stale, false);
      // A form out of view cannot tell of it either.
      alertFailure(options, error, variables, opening.isOver || !opening.isInView);
      await form()?.onError?.(error, variables);
      report({ error });
    }

    void flight.answer
      .then((data) => (isWanted() ? succeed(data) : undefined))
      .catch((error: Error) => (isWanted() ? fail(error) : undefined))
      .finally(() => flights.land(flight));
  }

  return {
    mutate(variables: Variables): void {
      const write = writeOf(variables);
      if (pause.isOn() || isIgnored(write)) return;

      const { asks } = write.options;
      const question = asks instanceof Function ? asks(variables) : asks;
      if (!question) return send(write);
      void crossConfirm(question).then((isConfirmed) => {
        if (isConfirmed && !isIgnored(write)) send(write);
      });
    },

    sendAsStep(variables: Variables): Promise<Data> {
      const flight = takeOff(writeOf(variables));
      return flight.answer.finally(() => flights.land(flight));
    },
  };
}
