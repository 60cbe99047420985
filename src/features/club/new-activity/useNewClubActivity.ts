/*
 * Runs the creation of a club activity, from what is typed to the request. The body is derived
 * from the form on each render, and its presence alone enables the creation.
 */
import { useQuery } from '@tanstack/react-query';

import { clubAdminApi, queryKeys } from '@/api-client';
import { defaultSeason, withSeasonDefaults } from '@/features/activities-admin';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { adminSeasonsQuery } from '@/queries/adminReference';
import { useAlertingMutation, useFormState } from '@/ui';

import { BLANK_ACTIVITY, creationBodyOf, type ClubActivityForm } from './newActivityRules';

export type FormProps = {
  form: ClubActivityForm;
  edit: (changes: Partial<ClubActivityForm>) => void;
};

export function useNewClubActivity(onCreated: () => void) {
  const [entered, edit] = useFormState(BLANK_ACTIVITY);
  const { data: seasons = [] } = useQuery(adminSeasonsQuery());
  const season = defaultSeason(seasons);
  // The season's defaults are laid over the entered values at each render rather than stored, so
  // they appear once the seasons load without an effect.
  const form = season ? withSeasonDefaults(entered, season) : entered;
  const body = creationBodyOf(form);

  const { mutate, isPending } = useAlertingMutation({
    mutationFn: clubAdminApi.createActivity,
    invalidates: [queryKeys.club.activities()],
    successAlert: { title: t('admin.common.created'), message: t('clubAdminNew.createdBody') },
    errorAlert: { byStatus: PERHAPS_DONE, fallback: 'admin.common.errorUnknown' },
    onSuccess: onCreated,
  });

  return {
    form,
    edit,
    canCreate: body !== null,
    isCreating: isPending,
    // Without a complete body this does nothing, even if called while the button should be
    // disabled.
    create: () => body && mutate(body),
  };
}
