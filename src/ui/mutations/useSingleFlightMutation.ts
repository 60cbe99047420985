import { type MutateOptions, useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

const BROWSER_START_MS = 1000;

export type FlightOptions<Variables> = {
  /** For a write that serves a list: only a call for the same row is ignored, never another row's. */
  rowOf?: (variables: Variables) => unknown;
  /** The browser takes a moment to cover the button, so calls are ignored until then as well. */
  opensBrowser?: boolean;
};

/**
 * A mutation that ignores calls while one is in flight. Disabling the button is not enough: the
 * second tap of a double tap lands before the screen has drawn `isPending`.
 */
export function useSingleFlightMutation<Data, Variables = void>({
  rowOf,
  opensBrowser = false,
  ...options
}: UseMutationOptions<Data, Error, Variables> & FlightOptions<Variables>) {
  const mutation = useMutation(options);
  const { mutateAsync, reset: resetMutation } = mutation;
  const flights = useRef(new Set<unknown>());

  const mutate = useCallback(
    (variables: Variables, callbacks?: MutateOptions<Data, Error, Variables>) => {
      const inFlight = flights.current;
      const row = rowOf?.(variables);
      if (inFlight.has(row)) return;
      inFlight.add(row);
      const land = () => void inFlight.delete(row);
      const succeed = opensBrowser ? () => void setTimeout(land, BROWSER_START_MS) : land;
      // A failure reaches the caller through `onError` and `error`.
      mutateAsync(variables, callbacks).then(succeed, land);
    },
    [mutateAsync, rowOf, opensBrowser],
  );

  const reset = useCallback(() => {
    // A new set, so that an abandoned call cannot release a later one when it lands.
    flights.current = new Set();
    resetMutation();
  }, [resetMutation]);

  const { data, error, variables, isPending, isSuccess, isError } = mutation;
  return { mutate, reset, data, error, variables, isPending, isSuccess, isError };
}
