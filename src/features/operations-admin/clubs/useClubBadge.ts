/*
 * Uploads or removes the badge image of one club and tells the editor which path to show in the
 * meantime. Both actions go through one mutation, and the club travels with the image, so the
 * callbacks work on the club the change was started for, even if another one has been opened
 * since.
 */
import { adminClubsApi, fileForm, type LeagueClub, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateAuthImage, useAlertingMutation } from '@/ui';

import { badgeFile } from './badgeFile';

/** Without an image, the badge is removed. */
type Change = { club: LeagueClub; imageUri: string | null };

/** Gives the new badge's path. */
async function sendChange({ club, imageUri }: Change): Promise<string | null> {
  if (imageUri !== null) {
    const form = await fileForm('badge', badgeFile(imageUri));
    // An answer that holds no path reads as null, the same as after a removal.
    return (await adminClubsApi.uploadBadge(club.id, form)).data?.badgePath ?? null;
  }
  await adminClubsApi.deleteBadge(club.id);
  return null;
}

/** The badge of the club being edited. */
export function useClubBadge(club: LeagueClub | null) {
  const failure = t('admin.clubBadge.uploadError');

  const change = useAlertingMutation({
    mutationFn: sendChange,
    opening: club?.id,
    subject: 'club badge',
    rowOf: (sent) => sent.club.id,
    invalidates: [queryKeys.admin.clubs()],
    errorAlert: false,
    lateErrorAlert: { message: failure },
    // The club was captured when the change was sent, so this is the path from before it.
    onAccepted: (_, sent) => invalidateAuthImage(sent.club.badgePath),
  });

  // With no club open, a press sends nothing.
  function send(imageUri: string | null) {
    if (club) change.mutate({ club, imageUri });
  }

  const isBusy = club !== null && change.isBusy(club.id);
  // Until the list has reloaded, only the answer tells.
  const path = isBusy && change.isSuccess ? change.data : club?.badgePath;

  return {
    path: path ?? null,
    error: change.isError ? failure : null,
    isBusy,
    upload: (imageUri: string) => send(imageUri),
    remove: () => send(null),
  };
}
