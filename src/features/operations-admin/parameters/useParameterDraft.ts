import { useEffect, useEffectEvent, useRef, useState } from 'react';

import {
  adminConfigParametersApi,
  type ConfigParameter,
  currentSession,
  hasSessionEnded,
  type JsonValue,
} from '@/api-client';
import { t } from '@/i18n';
import { configParametersQuery } from '@/queries/operations';
import { alertError, useAlertingMutation } from '@/ui';

export type ParameterRowProps = {
  parameter: ConfigParameter;
  /** The list that holds the parameter is not being reloaded, and has not failed to be. */
  isListFresh: boolean;
};

export const PARAMETER_SAVES = 'parameter';

type Copy<Draft> = {
  draft: Draft;
  focused: boolean;
  unsaved: boolean;
  /** What the server took last, until the list knows of it. */
  accepted?: Draft;
};

/**
 * What a row shows and saves. It follows the server's value, `fetched`, and keeps a copy of its own
 * only while the administrator is at work on it: a row saves whenever it is touched, so a copy kept
 * any longer would write an old value over a newer one.
 */
export function useParameterDraft<Draft>(
  { parameter, isListFresh }: ParameterRowProps,
  fetched: Draft,
  /** Null for a draft that cannot be saved. */
  toValue: (draft: Draft) => JsonValue,
) {
  const [session] = useState(currentSession);
  const [copy, setCopy] = useState<Copy<Draft>>({ draft: fetched, focused: false, unsaved: false });
  const turns = useRef({ sent: 0, accepted: 0 });

  function update(changesTo: (current: Copy<Draft>) => Partial<Copy<Draft>>) {
    setCopy((current) => ({ ...current, ...changesTo(current) }));
  }

  const revert = () => update(({ accepted }) => ({ draft: accepted ?? fetched, unsaved: false }));

  const saving = useAlertingMutation({
    mutationFn: ({ sent }: { sent: Draft; turn: number; onRefused?: () => void }) =>
      adminConfigParametersApi.update(parameter.param_key, toValue(sent)),
    subject: PARAMETER_SAVES,
    rowOf: () => parameter.param_key,
    busy: 'never',
    invalidates: [configParametersQuery().queryKey],
    errorAlert: { message: t('adminParams.saveError') },
    onSuccess(_, { sent, turn }) {
      // Answers can overtake each other, and a later choice builds on the earlier ones.
      if (turn < turns.current.accepted) return;
      turns.current.accepted = turn;
      update((current) => ({ accepted: sent, unsaved: current.unsaved && current.draft !== sent }));
    },
    onError: (_, { turn, onRefused }) => turn === turns.current.sent && onRefused?.(),
  });

  const { isSending } = saving;
  if (copy.accepted !== undefined && isListFresh && !isSending)
    update(() => ({ accepted: undefined }));

  const draftOf = (current: Copy<Draft>) =>
    current.focused || current.unsaved || isSending ? current.draft : (current.accepted ?? fetched);
  const draft = draftOf(copy);

  function send(sent: Draft, onRefused?: () => void) {
    update(() => ({ draft: sent }));
    turns.current.sent += 1;
    saving.mutate({ sent, turn: turns.current.sent, onRefused });
  }

  function onBlur() {
    update(() => ({ focused: false }));
    if (toValue(draft) !== null) return send(draft);
    alertError(t('adminParams.invalidNumber'));
    revert();
  }

  // On a phone, a field that goes away with its screen never hears that it lost the focus.
  const saveOnLeaving = useEffectEvent(() => {
    if (copy.focused && copy.unsaved && !hasSessionEnded(session)) onBlur();
  });
  useEffect(() => () => saveOnLeaving(), []);

  return {
    draft,
    isSaved: saving.isSuccess && !isSending,
    /** For a switch or a chip: saved at once, and taken back when the server refuses it. */
    choose: (choice: Draft) => send(choice, revert),
    /** For typed text: saved on leaving the field, and kept for another try when that fails. */
    type: (typed: Draft) => update(() => ({ draft: typed, unsaved: true })),
    fieldProps: {
      onFocus: () => update((current) => ({ draft: draftOf(current), focused: true })),
      onBlur,
    },
  };
}
