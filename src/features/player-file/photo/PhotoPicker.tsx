/*
 * Offers taking, choosing or deleting a player's photo from a sheet. The component owns only
 * whether the sheet is open; the work and the busy state come from usePhotoChange.
 */
import { useState } from 'react';

import { t } from '@/i18n';
import { Button, Column, DangerButton, PrimaryButton, SafeSpinner, Sheet, T } from '@/ui';

import { usePhotoChange } from './usePhotoChange';

export function PhotoPicker({ playerId, hasPhoto }: { playerId: number; hasPhoto: boolean }) {
  const [isOpen, setIsOpen] = useState(false);
  const { takePhoto, chooseFromGallery, deletePhoto, isBusy } = usePhotoChange(playerId);

  // Builds a press handler that closes the sheet first and then starts the action, so the sheet is
  // not left open behind the picker or the confirmation.
  const closeAnd = (action: () => void) => () => {
    setIsOpen(false);
    action();
  };

  // The spinner replaces the button and the sheet, so no second change can start here meanwhile.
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
        <PrimaryButton onPress={closeAnd(takePhoto)}>{t('profile.takePhoto')}</PrimaryButton>
        <PrimaryButton onPress={closeAnd(chooseFromGallery)}>
          {t('profile.chooseFromGallery')}
        </PrimaryButton>
        {hasPhoto && (
          <DangerButton size="$3" onPress={closeAnd(deletePhoto)}>
            {t('profile.deletePhoto')}
          </DangerButton>
        )}
      </Sheet>
    </>
  );
}
