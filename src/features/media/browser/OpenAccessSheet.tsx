import type { MediaFolder } from '@/api-client';
import { t } from '@/i18n';
import { withSameId } from '@/lib/collections';
import { type SheetForm, Text, TypedNameSheet } from '@/ui';

import type { LevelChoice } from './useFolderActions';

type OpenAccessSheetProps = {
  widening: SheetForm<LevelChoice, MediaFolder>;
  /** As they are loaded: a folder's count may change while the sheet is open. */
  folders: readonly MediaFolder[];
};

/** Tells who is about to see a folder, and has its name typed before they can. */
export function OpenAccessSheet({ widening, folders }: OpenAccessSheetProps) {
  const { item, form } = widening;
  if (!item) return null;
  const folder = withSameId(folders, item) ?? item;
  const summary =
    form.level === 'public' ? 'biblioteca.nivell.cosPublic' : 'biblioteca.nivell.cosRegistrats';

  return (
    <TypedNameSheet
      open
      onClose={widening.close}
      title={t('biblioteca.nivell.confirmaTitol')}
      name={folder.name ?? ''}
      nameTestID="nivell-nom-esperat"
      fieldLabel={t('biblioteca.nivell.escriuNom')}
      inputTestID="input-nivell-nom"
      confirmLabel={t('biblioteca.nivell.confirmaCta')}
      confirming={widening.isSaving}
      onConfirm={widening.save}
    >
      <Text tone="secondary" testID="nivell-resum">
        {t(summary, { count: folder.items_count ?? 0 })}
      </Text>
    </TypedNameSheet>
  );
}
