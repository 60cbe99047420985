import type { QueryKey } from '@tanstack/react-query';

import type { ErrorMessageOptions } from '@/lib/errorMessage';

import type { Question } from '../dialogs/alerts';
import type { AppDialogButton } from '../dialogs/appDialog.store';

type Alert = { title: string; message?: string; buttons?: AppDialogButton[] };

/** The title is "Error" unless given; without a `message`, `errorMessage` picks one by the other options. */
export type ErrorAlert = Partial<Alert> & ErrorMessageOptions;

/** A value, or a function that works it out from the outcome and what was sent. */
type Derived<Value, Outcome, Variables> =
  | Value
  | ((outcome: Outcome, variables: Variables) => Value);

type Busy = 'untilReloaded' | 'untilAnswered' | 'never';

type Keys = readonly QueryKey[];

export type AlertingMutationOptions<Data, Variables> = {
  mutationFn: (variables: Variables) => Promise<Data>;
  /** What the user must say yes to first. */
  asks?: Question | ((variables: Variables) => Question | false);

  /** The cache keys that show what is written. They reload after a failure too, which leaves no data to go by. */
  invalidates?: Derived<Keys, Data | undefined, Variables>;
  /** For a failure that calls for other keys. */
  invalidatesOnFailure?: Derived<Keys, Error, Variables>;
  successAlert?: Derived<Alert | false, Data, Variables>;
  /** For a success that only its own screen shows, once that has gone. */
  lateSuccessAlert?: Derived<Alert | false, Data, Variables>;
  /** By default "Error" with the server's words, else the generic text. False when the form shows `error`. */
  errorAlert?: Derived<ErrorAlert | false, Error, Variables>;
  /** Stands in for a false `errorAlert` once the form has gone. False when nothing was at stake. */
  lateErrorAlert?: Derived<ErrorAlert | false, Error, Variables>;
  /** Shows no alert for a refusal that the participation sheet answers. */
  deferToParticipationSheet?: boolean;

  /** What must follow a success wherever the user is by then, such as a change to a store. */
  onAccepted?: (data: Data, variables: Variables) => unknown;
  /** Only for the opening that sent the write: the place to close a sheet or to navigate. */
  onSuccess?: (data: Data, variables: Variables) => unknown;
  /** Only for the opening that sent the write. */
  onError?: (error: Error, variables: Variables) => unknown;
  /**
   * For a hook that outlives its sheet: anything that changes when the sheet opens or closes.
   * Otherwise an opening lasts as long as the component.
   */
  opening?: unknown;

  /**
   * For how long a second call is ignored. By default until what the write made stale has reloaded;
   * `untilAnswered` suits a write that may rightly be repeated. `never` suits one that only sets a
   * value: every correction is sent, after the earlier calls for its row.
   */
  busy?: Busy | ((variables: Variables) => Busy);
  /** For a write that serves a list: only a call for the same row is ignored, never another row's. */
  rowOf?: (variables: Variables) => unknown;
  /** Names what is acted on. Writes of one subject share their busy rows, on any screen and visit. */
  subject?: string;
  /** The ids of a list in order. A call just after they have shifted is ignored: it may mean another row. */
  rowIds?: readonly unknown[];
  /** The browser takes a moment to cover the button, so calls are ignored until then as well. */
  opensBrowser?: boolean;
};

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

export function busyTime<Data, Variables>(
  { busy = 'untilReloaded' }: AlertingMutationOptions<Data, Variables>,
  variables: Variables,
): Busy {
  return busy instanceof Function ? busy(variables) : busy;
}
