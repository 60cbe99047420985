import { useState } from 'react';

import { playersApi, type PlayerChanges, type PlayerDetail } from '@/api-client';
import { errorMessage } from '@/lib/errorMessage';
import { patchStoredChild } from '@/store/player.store';
import { useSheetForm } from '@/ui';

import { useFilePlayer } from '../frame/useFilePlayer';
import { changedFields, draftOf, storedValues, type ProfileDraft } from './profileChanges';
import { profileWrite } from './profileWrite';
import { useCustomFields } from './useCustomFields';

export type ProfileEdit = ReturnType<typeof useProfileEdit>;

export function useProfileEdit(playerId: number, player: PlayerDetail) {
  // Undefined for each field that was sent since the form was filled. It may be stored even without
  // an answer, so the next save sends it again, also when put back.
  const [uncertain, setUncertain] = useState<PlayerChanges>({});
  // It stays until the next attempt, also when the form is closed and opened again.
  const [failure, setFailure] = useState<Error | null>(null);

  async function send(draft: ProfileDraft, filledFrom: PlayerDetail): Promise<void> {
    const changes = changedFields(draft, { ...storedValues(filledFrom), ...uncertain });
    if (Object.keys(changes).length > 0) {
      setUncertain({ ...uncertain, ...withoutValues(changes) });
      await playersApi.update(playerId, changes);
      patchStoredChild(playerId, {
        first_name: draft.first_name.trim(),
        last_name: draft.last_name.trim(),
      });
    }
    await custom.save(draft);
  }

  const editor = useSheetForm({
    ...profileWrite(playerId),
    blank: draftOf(player),
    edits: { source: useFilePlayer(), find: (record) => record, toForm: draftOf },
    idOf: () => playerId,
    mutationFn: ({ form, item }) => send(form, item ?? player),
    errorAlert: false,
    onError: setFailure,
  });
  const custom = useCustomFields(playerId, editor.isOpen);

  function startEdit() {
    setUncertain({});
    editor.openFor(player);
  }

  function saveEdit() {
    setFailure(null);
    editor.save();
  }

  return {
    isOpen: editor.isOpen,
    filling: editor.sheet.filling,
    form: editor.form,
    custom,
    startEdit,
    change: editor.change,
    cancel: editor.close,
    saveEdit,
    isSaving: editor.isSaving,
    error: failure && errorMessage(failure, { fallback: 'common.error' }),
  };
}

function withoutValues(changes: PlayerChanges): PlayerChanges {
  return Object.fromEntries(Object.keys(changes).map((field) => [field, undefined]));
}
