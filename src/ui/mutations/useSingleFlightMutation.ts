import { type MutateOptions, useMutation, type UseMutationOptions } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';

/**
 * A mutation that ignores calls while one is in flight. Disabling the button is not enough: the
 * second tap of a double tap lands before the screen has drawn `isPending`.
 */
export function useSingleFlightMutation<Data, Variables = void>(
  options: UseMutationOptions<Data, Error, Variables>,
) {
  const mutation = useMutation(options);
  const { mutateAsync, reset: resetMutation } = mutation;
  const flight = useRef<symbol | null>(null);

  const mutate = useCallback(
    (variables: Variables, callbacks?: MutateOptions<Data, Error, Variables>) => {
      if (flight.current) return;
      const thisFlight = Symbol();
      flight.current = thisFlight;
      const land = () => {
        if (flight.current === thisFlight) flight.current = null;
      };
      // A failure reaches the caller through `onError` and `error`.
      mutateAsync(variables, callbacks).then(land, land);
    },
    [mutateAsync],
  );

  const reset = useCallback(() => {
    flight.current = null;
    resetMutation();
  }, [resetMutation]);

  const { data, error, variables, isPending, isSuccess, isError } = mutation;
  return { mutate, reset, data, error, variables, isPending, isSuccess, isError };
}
