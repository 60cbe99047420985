import { useState } from 'react';

import { adminClubsApi, fileForm, type LeagueClub, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateAuthImage, useAlertingMutation } from '@/ui';

import { badgeFile } from './badgeFile';

type ShownBadge = { clubId: number; path: string | null };

/** Without an image, the badge is removed. */
type Change = { from: ShownBadge; imageUri: string | null };

async function sendChange({ from, imageUri }: Change): Promise<string | null> {
  if (imageUri === null) {
    await adminClubsApi.deleteBadge(from.clubId);
    return null;
  }
  const form = await fileForm('badge', badgeFile(imageUri));
  const { data } = await adminClubsApi.uploadBadge(from.clubId, form);
  return data?.badgePath ?? null;
}

/** The badge of the club being edited. */
export function useClubBadge(club: LeagueClub | null) {
  // The sheet keeps the club as it opened, so the paths stored since then are kept here.
  const [stored, setStored] = useState<ReadonlyMap<number, string | null>>(new Map());
  const failure = t('admin.clubBadge.uploadError');

  const change = useAlertingMutation({
    mutationFn: sendChange,
    opening: club?.id,
    subject: 'club badge',
    rowOf: ({ from }) => from.clubId,
    busy: 'untilAnswered',
    invalidates: [queryKeys.admin.clubs()],
    errorAlert: false,
    lateErrorAlert: { message: failure },
    onAccepted(path, { from }) {
      invalidateAuthImage(from.path);
      setStored((paths) => new Map(paths).set(from.clubId, path));
    },
  });

  const path = (club && stored.has(club.id) ? stored.get(club.id) : club?.badgePath) ?? null;

  function send(imageUri: string | null) {
    if (club) change.mutate({ from: { clubId: club.id, path }, imageUri });
  }

  return {
    path,
    error: change.isError ? failure : null,
    isBusy: club !== null && change.isBusy(club.id),
    /** For each opening, whose fresh record knows better. */
    forget: () => setStored(new Map()),
    upload: (imageUri: string) => send(imageUri),
    remove: () => send(null),
  };
}
