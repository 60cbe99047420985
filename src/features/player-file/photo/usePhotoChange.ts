import { fileForm, playersApi, queryKeys, type FileDescriptor } from '@/api-client';
import { t } from '@/i18n';
import { elServidorDiuQueEsMassaGran, LIMIT_PUJADA_MB } from '@/lib/uploadLimits';
import { playerKeys } from '@/queries/invalidation';
import { patchStoredChild } from '@/store/player.store';
import { alertError, invalidateAuthImage, pickImages, useAlertingMutation } from '@/ui';

import { photoFile } from './photoFile';

const DELETION = {
  title: t('profile.deletePhoto'),
  message: t('profile.deletePhotoConfirm'),
  confirmText: t('common.confirm'),
  destructive: true,
};

/** Replaces the photo, or removes it when there is none to send. Gives the child's new photo path. */
async function storePhoto(playerId: number, photo: FileDescriptor | null): Promise<string | null> {
  if (photo === null) {
    await playersApi.deletePhoto(playerId);
    return null;
  }
  const { data } = await playersApi.uploadPhoto(playerId, await fileForm('photo', photo));
  return data?.photo_url ?? null;
}

export function usePhotoChange(playerId: number) {
  const change = useAlertingMutation({
    mutationFn: (photo: FileDescriptor | null) =>
      // The new photo has the old one's address, so every avatar has to be told, answer or none.
      storePhoto(playerId, photo).finally(() =>
        invalidateAuthImage(`/api/v1/players/${playerId}/photo/file`),
      ),
    asks: (photo) => photo === null && DELETION,
    subject: 'player photo',
    rowOf: () => playerId,
    busy: 'untilAnswered',
    // The file's frame selects the child again with the record that it holds.
    invalidates: [...playerKeys(playerId), queryKeys.players.record(String(playerId))],
    deferToParticipationSheet: true,
    errorAlert: (error) =>
      elServidorDiuQueEsMassaGran(error)
        ? {
            title: t('upload.tooBigTitle'),
            message: t('upload.tooBigServer', { limit: LIMIT_PUJADA_MB }),
          }
        : {},
    onAccepted: (photo_url) => patchStoredChild(playerId, { photo_url }),
  });

  function upload(camera: boolean) {
    pickImages({ camera, square: true }).then(
      ([image]) => image && change.mutate(photoFile(image.uri)),
      () => alertError(),
    );
  }

  return {
    takePhoto: () => upload(true),
    chooseFromGallery: () => upload(false),
    deletePhoto: () => change.mutate(null),
    isBusy: change.isBusy(playerId),
  };
}
