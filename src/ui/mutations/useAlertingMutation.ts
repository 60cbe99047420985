import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';

import { holdsRow, useBusyFlights } from './useBusyRows';
import { useOpening } from './useOpening';
import { usePause } from './usePause';
import type { AlertingMutationOptions } from './writeOptions';
import { createWriter, type Outcome } from './writer';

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

  const drawn = useLastDrawn({ options, opening, sender, subject });
  const { mutate, sendAsStep } = useMemo(
    () => createWriter({ queryClient, drawn, pause, setOutcome }),
    [queryClient, drawn, pause],
  );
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

/** Reads a value as the screen last showed it, from code that runs between two drawings. */
function useLastDrawn<Value>(value: Value): () => Value {
  const drawn = useRef(value);
  useLayoutEffect(() => {
    drawn.current = value;
  });
  return useCallback(() => drawn.current, []);
}

function withoutResult<Data, Variables>({ opening, variables }: Outcome<Data, Variables>) {
  return { opening, variables };
}
