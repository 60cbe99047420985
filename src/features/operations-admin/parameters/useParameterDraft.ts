import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { adminConfigParametersApi, type ConfigParameter, type JsonValue } from '@/api-client';
import { t } from '@/i18n';
import { configParametersQuery } from '@/queries/operations';
import { alertError } from '@/ui';

export type ParameterRowProps = {
  parameter: ConfigParameter;
  /** When the list that holds the parameter was fetched. */
  fetchedAt: number;
};

type Copy<Draft> = {
  draft: Draft;
  focused: boolean;
  unsaved: boolean;
  savesInFlight: number;
  /** The list at hand when the last save landed: only a later one can know of that save. */
  outdatedFetch: number;
};

function isInUse(copy: Copy<unknown>, fetchedAt: number): boolean {
  return copy.focused || copy.unsaved || copy.savesInFlight > 0 || fetchedAt <= copy.outdatedFetch;
}

/**
 * What a row shows and saves. It follows the server's value, `fetched`, and keeps a copy of its own
 * only while the administrator is at work on it: a row saves whenever it is touched, so a copy kept
 * any longer would write an old value over a newer one.
 */
export function useParameterDraft<Draft>(
  { parameter, fetchedAt }: ParameterRowProps,
  fetched: Draft,
  /** Null for a draft that cannot be saved. */
  toValue: (draft: Draft) => JsonValue,
) {
  const queryClient = useQueryClient();
  const { queryKey } = configParametersQuery();
  const unused = {
    draft: fetched,
    focused: false,
    unsaved: false,
    savesInFlight: 0,
    outdatedFetch: 0,
  };
  const [copy, setCopy] = useState<Copy<Draft>>(unused);
  const draftOf = (current: Copy<Draft>) => (isInUse(current, fetchedAt) ? current.draft : fetched);
  const draft = draftOf(copy);

  function update(changesTo: (current: Copy<Draft>) => Partial<Copy<Draft>>) {
    setCopy((current) => ({ ...current, ...changesTo(current) }));
  }

  const revert = () => update(() => ({ draft: fetched, unsaved: false, outdatedFetch: 0 }));

  // Not single-flight: every change is sent at once, also while an earlier one is on its way.
  const saving = useMutation({
    mutationFn: (sent: Draft) =>
      adminConfigParametersApi.update(parameter.param_key, toValue(sent)),
    onSuccess(_, sent) {
      const outdatedFetch = queryClient.getQueryState(queryKey)?.dataUpdatedAt ?? 0;
      update((current) => ({ outdatedFetch, unsaved: current.unsaved && current.draft !== sent }));
      void queryClient.invalidateQueries({ queryKey });
    },
    onError: () => alertError(t('adminParams.saveError')),
    onSettled: () => update(({ savesInFlight }) => ({ savesInFlight: savesInFlight - 1 })),
  });

  function send(sent: Draft, onError?: () => void) {
    update(({ savesInFlight }) => ({ draft: sent, savesInFlight: savesInFlight + 1 }));
    saving.mutate(sent, { onError });
  }

  function onBlur() {
    update(() => ({ focused: false }));
    if (toValue(draft) !== null) return send(draft);
    alertError(t('adminParams.invalidNumber'));
    revert();
  }

  // On a phone, a field that goes away with its screen never hears that it lost the focus.
  const saveOnLeaving = useEffectEvent(() => {
    if (copy.focused && copy.unsaved) onBlur();
  });
  useEffect(() => () => saveOnLeaving(), []);

  return {
    draft,
    isSaved: saving.isSuccess,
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
