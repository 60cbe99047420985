import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { playersApi, queryKeys, type PlayerChanges, type PlayerDetail } from '@/api-client';
import { errorMessage } from '@/lib/errorMessage';
import { invalidateKeys, useInvalidatePlayer } from '@/queries/invalidation';
import { playerCustomFieldsQuery } from '@/queries/players';
import { patchStoredChild } from '@/store/player.store';
import { useSingleFlightMutation } from '@/ui';

import {
  changedCustomValues,
  changedFields,
  draftOf,
  storedValues,
  type ProfileDraft,
} from './profileChanges';

export type ProfileEdit = ReturnType<typeof useProfileEdit>;

export function useProfileEdit(playerId: number, player: PlayerDetail) {
  const queryClient = useQueryClient();
  const invalidatePlayer = useInvalidatePlayer();
  const [form, setForm] = useState<ProfileDraft | null>(null);
  // What a half-finished save has stored, which the record may not show yet.
  const [justStored, setJustStored] = useState<PlayerChanges>({});
  const { data: customFields = [] } = useQuery({
    ...playerCustomFieldsQuery(playerId),
    enabled: form !== null,
  });

  function refreshRecord() {
    invalidatePlayer(playerId);
    invalidateKeys(queryClient, [
      queryKeys.players.record(String(playerId)),
      queryKeys.players.detail(playerId),
    ]);
  }

  async function saveFields(draft: ProfileDraft) {
    const changes = changedFields(draft, { ...storedValues(player), ...justStored });
    if (Object.keys(changes).length === 0) return;
    await playersApi.update(playerId, changes);
    setJustStored({ ...justStored, ...changes });
    patchStoredChild(playerId, {
      first_name: draft.first_name.trim(),
      last_name: draft.last_name.trim(),
    });
  }

  const save = useSingleFlightMutation({
    async mutationFn(draft: ProfileDraft) {
      await saveFields(draft);
      // These are stored, whatever becomes of the extra fields.
      refreshRecord();
      const values = changedCustomValues(draft, customFields);
      if (values.length === 0) return;
      await playersApi.saveCustomFields(playerId, values);
      refreshRecord();
    },
    onSuccess() {
      invalidateKeys(queryClient, [queryKeys.players.customFields(playerId)]);
      setForm(null);
    },
  });

  function startEdit() {
    setJustStored({});
    setForm(draftOf(player));
  }

  return {
    form,
    customFields,
    startEdit,
    change: (changes: Partial<ProfileDraft>) =>
      setForm((draft) => draft && { ...draft, ...changes }),
    cancel: () => setForm(null),
    saveEdit: save.mutate,
    isSaving: save.isPending,
    error: save.error && errorMessage(save.error, { fallback: 'common.error' }),
  };
}
