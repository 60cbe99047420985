import { useState } from 'react';

import { t } from '@/i18n';
import { Button, Input, Sheet, TextLink } from '@/ui';

type CreateFolderSheetProps = {
  open: boolean;
  onOpenChange: (open: boolean) => void;
  onCreate: (name: string) => void;
  pending: boolean;
};

export function CreateFolderSheet({ open, onOpenChange, ...form }: CreateFolderSheetProps) {
  const close = () => onOpenChange(false);

  return (
    <Sheet open={open} onClose={close} title={t('media.folders.create')}>
      <NameForm {...form} />
      <TextLink center tone="secondary" onPress={close}>
        {t('common.cancel')}
      </TextLink>
    </Sheet>
  );
}

function NameForm({ onCreate, pending }: Pick<CreateFolderSheetProps, 'onCreate' | 'pending'>) {
  const [name, setName] = useState('');
  const canSubmit = name.trim() !== '' && !pending;

  function submit() {
    if (!canSubmit) return;
    onCreate(name.trim());
    setName('');
  }

  return (
    <>
      <Input
        autoFocus
        aria-label={t('media.folders.newPlaceholder')}
        placeholder={t('media.folders.newPlaceholder')}
        returnKeyType="done"
        value={name}
        onChangeText={setName}
        onSubmitEditing={submit}
      />
      <Button full size="lg" disabled={!canSubmit} loading={pending} onPress={submit}>
        {t('media.folders.createCta')}
      </Button>
    </>
  );
}
