/*
 * Edits the title and text of one asset. Both fields are controlled by the form passed in, and
 * typing in one passes just its own key to change, while what the sheet itself needs comes from
 * editor.sheet.
 */
import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';
import { CrudSheet, Input, SheetField, type SheetForm } from '@/ui';

import type { AssetTexts } from './useAssetActions';

export function EditAssetSheet({ editor }: { editor: SheetForm<AssetTexts, MediaAsset> }) {
  const { form, change } = editor;

  // The title and save label stand after the spread, so they win over keys of the same name in it.
  return (
    <CrudSheet {...editor.sheet} title={t('biblioteca.edita.titol')} saveLabel={t('common.save')}>
      <SheetField label={t('biblioteca.camps.titol')}>
        <Input
          placeholder={t('biblioteca.camps.titol')}
          testID="input-edita-titol"
          value={form.title}
          onChangeText={(title) => change({ title })}
        />
      </SheetField>
      <SheetField label={t('biblioteca.camps.text')}>
        <Input
          multiline
          maxHeight={160}
          placeholder={t('biblioteca.camps.text')}
          testID="input-edita-text"
          value={form.caption}
          onChangeText={(caption) => change({ caption })}
        />
      </SheetField>
    </CrudSheet>
  );
}
