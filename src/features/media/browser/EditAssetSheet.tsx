import { useState } from 'react';

import type { AssetChanges, MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { CrudSheet, Input, SheetField } from '@/ui';

type EditAssetSheetProps = {
  asset: MediaAsset;
  pending: boolean;
  onSave: (changes: AssetChanges) => void;
  onClose: () => void;
};

export function EditAssetSheet({ asset, pending, onSave, onClose }: EditAssetSheetProps) {
  const [title, setTitle] = useState(asset.title ?? '');
  const [caption, setCaption] = useState(asset.caption ?? '');

  return (
    <CrudSheet
      open
      onOpenChange={onClose}
      title={t('biblioteca.edita.titol')}
      saveLabel={t('common.save')}
      saving={pending}
      onSave={() => onSave({ title: title.trim() || null, caption: caption.trim() || null })}
    >
      <SheetField label={t('biblioteca.camps.titol')}>
        <Input
          placeholder={t('biblioteca.camps.titol')}
          testID="input-edita-titol"
          value={title}
          onChangeText={setTitle}
        />
      </SheetField>
      <SheetField label={t('biblioteca.camps.text')}>
        <Input
          multiline
          maxHeight={160}
          placeholder={t('biblioteca.camps.text')}
          testID="input-edita-text"
          value={caption}
          onChangeText={setCaption}
        />
      </SheetField>
    </CrudSheet>
  );
}
