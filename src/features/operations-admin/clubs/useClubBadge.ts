import { adminClubsApi, fileForm, type LeagueClub, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateAuthImage, useAlertingMutation } from '@/ui';

import { badgeFile } from './badgeFile';

/** Without an image, the badge is removed. */
type Change = { club: LeagueClub; imageUri: string | null };

async function sendChange({ club, imageUri }: Change): Promise<void> {
  if (imageUri === null) await adminClubsApi.deleteBadge(club.id);
  else await adminClubsApi.uploadBadge(club.id, await fileForm('badge', badgeFile(imageUri)));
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
    onAccepted: (_, sent) => invalidateAuthImage(sent.club.badgePath),
  });

  function send(imageUri: string | null) {
    if (club) change.mutate({ club, imageUri });
  }

  return {
    path: club?.badgePath ?? null,
    error: change.isError ? failure : null,
    isBusy: club !== null && change.isBusy(club.id),
    upload: (imageUri: string) => send(imageUri),
    remove: () => send(null),
  };
}
