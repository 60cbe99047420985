/*
 * Lays the user's edits over the latest stored player and saves the result. `save` hands the
 * merged form to a mutation that writes the profile, then the academy's own fields, and reports
 * back only if nothing was edited meanwhile.
 */
import { adminPlayersApi } from '@/api-client';
import { profileWrite } from '@/features/player-file';
import { isAsSent } from '@/lib/isAsSent';
import { useAlertingMutation, useFormState } from '@/ui';

import { PROFILE_ERROR_ALERT } from './profileErrorAlert';
import { type AdminProfileForm, formOf, profileBody } from './profileForm';
import type { ProfileSources } from './useProfileSources';

export type ProfileFieldsProps = {
  form: AdminProfileForm;
  change: (changes: Partial<AdminProfileForm>) => void;
  sources: ProfileSources;
};

/** Keeps only what was touched. The rest is sent too, and the family may change it meanwhile. */
export function useProfileForm(playerId: number, sources: ProfileSources, onSaved: () => void) {
  const [edits, change] = useFormState<Partial<AdminProfileForm>>({});
  const form = { ...formOf(sources.player), ...edits };

  const update = useAlertingMutation({
    ...profileWrite(playerId),
    rowOf: () => playerId,
    async mutationFn(sent: AdminProfileForm) {
      // A refusal throws here, so the own fields are not sent after it.
      await adminPlayersApi.update(playerId, profileBody(sent));
      await sources.custom.save(sent);
    },
    errorAlert: PROFILE_ERROR_ALERT,
    onSuccess(_, sent) {
      // With 'Cacauets' sent and 'Cacauets i ou' typed since, the two differ and the form stays
      // open for another save.
      if (isAsSent({ ...sent, ...edits }, sent)) onSaved();
    },
  });

  const fields: ProfileFieldsProps = { form, change, sources };

  return {
    fields,
    isSaving: update.isPending,
    save: () => update.mutate(form),
  };
}
