import { t } from '@/i18n';
import { Text, TypedNameSheet } from '@/ui';

import type { LevelChange } from './useFolderActions';

type OpenAccessSheetProps = {
  change: LevelChange | null;
  pending: boolean;
  onConfirm: (change: LevelChange) => void;
  onClose: () => void;
};

/** Tells who is about to see a folder, and has its name typed before they can. */
export function OpenAccessSheet({ change, pending, onConfirm, onClose }: OpenAccessSheetProps) {
  if (!change) return null;
  const { folder, level } = change;
  const summary =
    level === 'public' ? 'biblioteca.nivell.cosPublic' : 'biblioteca.nivell.cosRegistrats';

  return (
    <TypedNameSheet
      open
      onClose={onClose}
      title={t('biblioteca.nivell.confirmaTitol')}
      name={folder.name ?? ''}
      nameTestID="nivell-nom-esperat"
      fieldLabel={t('biblioteca.nivell.escriuNom')}
      inputTestID="input-nivell-nom"
      confirmLabel={t('biblioteca.nivell.confirmaCta')}
      confirming={pending}
      onConfirm={() => onConfirm(change)}
    >
      <Text tone="secondary" testID="nivell-resum">
        {t(summary, { count: folder.items_count ?? 0 })}
      </Text>
    </TypedNameSheet>
  );
}
