import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { elFullDeParticipacioSEnFaCarrec } from '@/api-client';
import { t } from '@/i18n';
import { errorMessage, type ErrorMessageOptions } from '@/lib/errorMessage';

import { crossAlert } from '../dialogs/alerts';
import type { AppDialogButton } from '../dialogs/appDialog.store';
import { type FlightOptions, useSingleFlightMutation } from './useSingleFlightMutation';

export type Alert = { title: string; message?: string; buttons?: AppDialogButton[] };

/** The title is "Error" unless given; without a `message`, `errorMessage` picks one by the other options. */
type ErrorAlert = Partial<Alert> & ErrorMessageOptions;

/** A value, or a function that works it out from the outcome and what was sent. */
type Derived<Value, Outcome, Variables> =
  | Value
  | ((outcome: Outcome, variables: Variables) => Value);

export type AlertingMutationOptions<Data, Variables> = FlightOptions<Variables> & {
  mutationFn: (variables: Variables) => Promise<Data>;
  /** The cache keys that a success makes stale. */
  invalidates?: Derived<readonly QueryKey[], Data, Variables>;
  successAlert?: Derived<Alert | false, Data, Variables>;
  /** By default "Error" with the server's words, else the generic text. False shows nothing. */
  errorAlert?: Derived<ErrorAlert | false, Error, Variables>;
  /** Shows no alert for a refusal that the participation sheet answers. */
  deferToParticipationSheet?: boolean;
  /** While a promise returned by one of these is pending, so is the mutation. */
  onSuccess?: (data: Data, variables: Variables) => unknown;
  onError?: (error: Error, variables: Variables) => unknown;
  onSettled?: () => unknown;
};

/**
 * A write and its usual consequences: on success it invalidates, alerts and calls `onSuccess`, in
 * that order; on failure it alerts and calls `onError`. A call made while one is in flight is ignored.
 */
export function useAlertingMutation<Data, Variables = void>({
  mutationFn,
  invalidates = [],
  successAlert = false,
  errorAlert = {},
  deferToParticipationSheet = false,
  onSuccess,
  onError,
  onSettled,
  ...flight
}: AlertingMutationOptions<Data, Variables>) {
  const queryClient = useQueryClient();

  return useSingleFlightMutation<Data, Variables>({
    ...flight,
    // The cache passes a context too, which an endpoint would take for its second argument.
    mutationFn: (variables) => mutationFn(variables),
    onSuccess(data, variables) {
      for (const queryKey of derive(invalidates, data, variables))
        void queryClient.invalidateQueries({ queryKey });
      const alert = derive(successAlert, data, variables);
      if (alert) crossAlert(alert.title, alert.message, alert.buttons);
      return onSuccess?.(data, variables);
    },
    onError(error, variables) {
      const answered = deferToParticipationSheet && elFullDeParticipacioSEnFaCarrec(error);
      const alert = !answered && derive(errorAlert, error, variables);
      if (alert)
        crossAlert(
          alert.title ?? t('common.error'),
          alert.message ?? errorMessage(error, alert),
          alert.buttons,
        );
      return onError?.(error, variables);
    },
    onSettled: () => onSettled?.(),
  });
}

export function derive<Value, Outcome, Variables>(
  derived: Derived<Value, Outcome, Variables>,
  outcome: Outcome,
  variables: Variables,
): Value {
  return isFunction(derived) ? derived(outcome, variables) : derived;
}

function isFunction<Value, Outcome, Variables>(
  derived: Derived<Value, Outcome, Variables>,
): derived is (outcome: Outcome, variables: Variables) => Value {
  return typeof derived === 'function';
}
