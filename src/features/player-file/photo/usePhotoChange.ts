import { fileForm, playersApi, queryKeys, type FileDescriptor } from '@/api-client';
import { t } from '@/i18n';
import { elServidorDiuQueEsMassaGran, LIMIT_PUJADA_MB } from '@/lib/uploadLimits';
import { playerKeys } from '@/queries/invalidation';
import { patchStoredChild } from '@/store/player.store';
import {
  alertError,
  confirmaAccioDelicada,
  invalidateAuthImage,
  pickImages,
  useAlertingMutation,
} from '@/ui';

import { photoFile } from './photoFile';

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
    mutationFn: (photo: FileDescriptor | null) => storePhoto(playerId, photo),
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
    onAccepted(photo_url) {
      // The new photo has the old one's address, so every avatar has to be told.
      invalidateAuthImage(`/api/v1/players/${playerId}/photo/file`);
      patchStoredChild(playerId, { photo_url });
    },
  });

  function upload(camera: boolean) {
    pickImages({ camera, square: true }).then(
      ([image]) => image && change.mutate(photoFile(image.uri)),
      () => alertError(),
    );
  }

  function deletePhoto() {
    confirmaAccioDelicada({
      titol: t('profile.deletePhoto'),
      cos: t('profile.deletePhotoConfirm'),
      confirmar: t('common.confirm'),
      onConfirmar: () => change.mutate(null),
    });
  }

  return {
    takePhoto: () => upload(true),
    chooseFromGallery: () => upload(false),
    deletePhoto,
    isBusy: change.isBusy(playerId),
  };
}
