import type { MediaFolder } from '@/api-client';
import { t } from '@/i18n';
import { type SheetForm, Text, TypedNameSheet } from '@/ui';

import type { LevelChoice } from './useFolderActions';

/** Tells who is about to see a folder, and has its name typed before they can. */
export function OpenAccessSheet({ widening }: { widening: SheetForm<LevelChoice, MediaFolder> }) {
  const { item: folder, form } = widening;
  if (!folder) return null;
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
