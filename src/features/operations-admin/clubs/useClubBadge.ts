import { useState } from 'react';

import { adminClubsApi, fileForm, type LeagueClub, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateAuthImage, useAlertingMutation } from '@/ui';

import { badgeFile } from './badgeFile';

type ShownBadge = { clubId: number; path: string | null; error: string | null };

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

/** The badge of the club that was opened last. */
export function useClubBadge() {
  const [shown, setShown] = useState<ShownBadge | null>(null);

  // A slow upload may end when another club's sheet is open.
  function report({ clubId }: ShownBadge, outcome: Partial<ShownBadge>) {
    setShown((current) => (current?.clubId === clubId ? { ...current, ...outcome } : current));
  }

  const change = useAlertingMutation({
    mutationFn: sendChange,
    invalidates: [queryKeys.admin.clubs()],
    errorAlert: false,
    onSuccess(path, { from }) {
      invalidateAuthImage(from.path);
      report(from, { path, error: null });
    },
    onError: (_, { from }) => report(from, { error: t('admin.clubBadge.uploadError') }),
  });

  function send(imageUri: string | null) {
    if (shown) change.mutate({ from: shown, imageUri });
  }

  return {
    path: shown?.path ?? null,
    error: shown?.error ?? null,
    isBusy: change.isPending,
    open: ({ id, badgePath }: LeagueClub) =>
      setShown({ clubId: id, path: badgePath ?? null, error: null }),
    upload: (imageUri: string) => send(imageUri),
    remove: () => send(null),
  };
}
