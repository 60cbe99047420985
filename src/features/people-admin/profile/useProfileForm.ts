import { adminPlayersApi, playersApi, queryKeys } from '@/api-client';
import { changedCustomValues } from '@/features/player-file';
import { useInvalidatePlayer } from '@/queries/invalidation';
import { useAlertingMutation, useFormState } from '@/ui';

import { PROFILE_ERROR_ALERT } from './profileErrorAlert';
import { type AdminProfileForm, formOf, profileBody } from './profileForm';
import type { ProfileSources } from './useProfileSources';

export type ProfileFieldsProps = {
  form: AdminProfileForm;
  change: (changes: Partial<AdminProfileForm>) => void;
  sources: ProfileSources;
};

/** Filled once, so that a refetch of the record never overwrites what is being edited. */
export function useProfileForm(playerId: number, sources: ProfileSources, onSaved: () => void) {
  const [form, change] = useFormState(() => formOf(sources.player));
  const invalidatePlayer = useInvalidatePlayer();

  const update = useAlertingMutation({
    async mutationFn(sent: AdminProfileForm) {
      await adminPlayersApi.update(playerId, profileBody(sent));
      const values = changedCustomValues(sent, sources.customFields);
      if (values.length > 0) await playersApi.saveCustomFields(playerId, values);
    },
    invalidates: [queryKeys.players.detail(playerId), queryKeys.players.customFields(playerId)],
    errorAlert: PROFILE_ERROR_ALERT,
    onSuccess: () => invalidatePlayer(playerId),
  });

  const fields: ProfileFieldsProps = {
    form,
    change,
    sources,
  };

  return {
    fields,
    isSaving: update.isPending,
    // Given to the call, `onSaved` is skipped when the screen has been left meanwhile.
    save: () => update.mutate(form, { onSuccess: onSaved }),
  };
}
