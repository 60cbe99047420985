import { useEffect, useEffectEvent, useState } from 'react';

import {
  adminConfigParametersApi,
  type ConfigParameter,
  currentSession,
  hasSessionEnded,
  type JsonValue,
} from '@/api-client';
import { t } from '@/i18n';
import { configParametersQuery } from '@/queries/operations';
import { alertError, type RecordSource, useAlertingMutation, useFreshRecord } from '@/ui';

export type ParameterRowProps = {
  parameter: ConfigParameter;
  /** What the parameter comes from. */
  list: RecordSource;
};

export const PARAMETER_SAVES = 'parameter';

type Copy<Draft> = {
  /** What the administrator is at work on: in a field that has the focus, or typed and not saved yet. */
  draft: Draft;
  focused: boolean;
  unsaved: boolean;
  /** What was sent last, while that is on its way. */
  sent?: Draft;
  /** What the server took last, until the list knows of it. */
  accepted?: Draft;
};

/**
 * What a row shows and saves. It follows the server's value, `fetched`, and keeps a copy of its own
 * only while the administrator is at work on it: a row saves whenever it is touched, so a copy kept
 * any longer would write an old value over a newer one.
 */
export function useParameterDraft<Draft>(
  { parameter, list }: ParameterRowProps,
  fetched: Draft,
  /** Null for a draft that cannot be saved. */
  toValue: (draft: Draft) => JsonValue,
) {
  const [session] = useState(currentSession);
  const [copy, setCopy] = useState<Copy<Draft>>({ draft: fetched, focused: false, unsaved: false });
  const update = (changes: Partial<Copy<Draft>>) =>
    setCopy((current) => ({ ...current, ...changes }));

  const saving = useAlertingMutation({
    mutationFn: (sent: Draft) =>
      adminConfigParametersApi.update(parameter.param_key, toValue(sent)),
    subject: PARAMETER_SAVES,
    rowOf: () => parameter.param_key,
    busy: 'never',
    invalidates: [configParametersQuery().queryKey],
    errorAlert: { message: t('adminParams.saveError') },
    onSuccess: (_, sent) =>
      setCopy(({ unsaved, ...current }) => ({
        ...current,
        accepted: sent,
        // What was typed since the last send is still to be saved, though it may equal an earlier one.
        unsaved: unsaved && !(current.draft === sent && current.sent === sent),
      })),
  });

  const { isSending } = saving;
  const reloaded = useFreshRecord(list, {
    opening: copy.accepted !== undefined,
    isBeingSaved: isSending,
  });
  if (reloaded.record) update({ accepted: undefined });

  const atRest = (isSending ? copy.sent : copy.accepted) ?? fetched;
  const draft = copy.focused || copy.unsaved ? copy.draft : atRest;

  function send(sent: Draft) {
    update({ sent });
    saving.mutate(sent);
  }

  function onBlur() {
    update({ focused: false });
    // Whoever only passes through a field has an old value in it, perhaps, and nothing to save.
    if (!copy.unsaved) return;
    if (toValue(draft) !== null) return send(draft);
    alertError(t('adminParams.invalidNumber'));
    update({ unsaved: false });
  }

  // On a phone, a field that goes away with its screen never hears that it lost the focus.
  const leaveField = useEffectEvent(() => {
    if (!copy.focused || hasSessionEnded(session)) return;
    if (copy.unsaved) onBlur();
    else update({ focused: false });
  });
  useEffect(() => () => leaveField(), []);

  return {
    draft,
    isSaved: saving.isSuccess && !isSending,
    /** For a switch or a chip: saved at once, and taken back when the server refuses it. */
    choose: send,
    /** For typed text: saved on leaving the field, and kept for another try when that fails. */
    type: (typed: Draft) => update({ draft: typed, unsaved: true }),
    fieldProps: { onFocus: () => update({ draft, focused: true }), onBlur },
  };
}
