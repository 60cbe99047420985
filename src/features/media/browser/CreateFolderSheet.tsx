import { useState } from 'react';

import { t } from '@/i18n';
import { Button, Column, Input, Sheet, TextLink } from '@/ui';

type CreateFolderSheetProps = {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  onCreate: (name: string) => void;
  pending: boolean;
};

/** Starts with an empty name at each opening. */
export function CreateFolderSheet({ open, ...props }: CreateFolderSheetProps) {
  return open ? <NameSheet {...props} /> : null;
}

function NameSheet({ onOpenChange, onCreate, pending }: Omit<CreateFolderSheetProps, 'open'>) {
  const [name, setName] = useState('');
  const canSubmit = name.trim() !== '' && !pending;
  const close = () => onOpenChange(false);

  function submit() {
    if (!canSubmit) return;
    onCreate(name.trim());
    setName('');
  }

  const footer = (
    <Column gap="lg">
      <Button full size="lg" disabled={!canSubmit} loading={pending} onPress={submit}>
        {t('media.folders.createCta')}
      </Button>
      <TextLink center tone="secondary" onPress={close}>
        {t('common.cancel')}
      </TextLink>
    </Column>
  );

  return (
    <Sheet onClose={close} title={t('media.folders.create')} footer={footer}>
      <Input
        autoFocus
        aria-label={t('media.folders.newPlaceholder')}
        placeholder={t('media.folders.newPlaceholder')}
        returnKeyType="done"
        value={name}
        onChangeText={setName}
        onSubmitEditing={submit}
      />
    </Sheet>
  );
}
