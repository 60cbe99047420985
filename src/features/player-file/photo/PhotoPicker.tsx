import { useState } from 'react';

import { t } from '@/i18n';
import { Button, Column, SafeSpinner, Sheet, T } from '@/ui';

import { usePhotoChange } from './usePhotoChange';

export function PhotoPicker({ playerId, hasPhoto }: { playerId: number; hasPhoto: boolean }) {
  const [isOpen, setIsOpen] = useState(false);
  const { takePhoto, chooseFromGallery, deletePhoto, isBusy } = usePhotoChange(playerId);

  const closeAnd = (action: () => void) => () => {
    setIsOpen(false);
    action();
  };

  if (isBusy) {
    return (
      <Column padY="sm">
        <SafeSpinner size="small" color={T.teal} testID="photo-busy" />
      </Column>
    );
  }

  return (
    <>
      <Button variant="outline" size="sm" icon="camera" onPress={() => setIsOpen(true)}>
        {t(hasPhoto ? 'profile.changePhoto' : 'profile.addPhoto')}
      </Button>
      <Sheet open={isOpen} onClose={() => setIsOpen(false)} gap="sm" testID="photo-sheet">
        <Button full icon="camera" onPress={closeAnd(takePhoto)}>
          {t('profile.takePhoto')}
        </Button>
        <Button full icon="image" onPress={closeAnd(chooseFromGallery)}>
          {t('profile.chooseFromGallery')}
        </Button>
        {hasPhoto && (
          <Button full variant="danger" icon="trash-2" onPress={closeAnd(deletePhoto)}>
            {t('profile.deletePhoto')}
          </Button>
        )}
      </Sheet>
    </>
  );
}
