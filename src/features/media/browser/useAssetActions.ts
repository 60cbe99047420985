import {
  assetsApi,
  foldersApi,
  type MediaAccessLevel,
  type MediaAsset,
  queryKeys,
} from '@/api-client';
import { t } from '@/i18n';
import { confirmaAccioDelicada, useAlertingMutation, useSheetForm } from '@/ui';

import { nivellDAsset } from '../levels/accessLevels';
import { changeFailureAlert, useRowDeletion, useRowSetting } from './mediaChanges';
import type { FolderContents } from './useFolderContents';

export type AssetTexts = { title: string; caption: string };

const NO_TEXTS: AssetTexts = { title: '', caption: '' };

function publicationAlert(count: number) {
  return count > 0
    ? {
        title: t('biblioteca.publicacio.fetTitol'),
        message: t('biblioteca.publicacio.fet', { count }),
      }
    : { title: t('biblioteca.publicacio.capTitol'), message: t('biblioteca.publicacio.capCos') };
}

export function useAssetActions({ assetsSource, assetsKey, countKeys }: FolderContents) {
  const set = useRowSetting('asset publication', assetsKey);
  const deletion = useRowDeletion('asset deletion', assetsApi.remove, assetsKey, countKeys);

  const editor = useSheetForm({
    blank: NO_TEXTS,
    edits: {
      source: assetsSource,
      find: (assets, opened: MediaAsset) => assets.find(({ id }) => id === opened.id),
      toForm: ({ title, caption }) => ({ title: title ?? '', caption: caption ?? '' }),
    },
    mutationFn: async ({ item, form: { title, caption } }) =>
      item &&
      assetsApi.update(item.id, { title: title.trim() || null, caption: caption.trim() || null }),
    subject: 'asset texts',
    invalidates: [assetsKey],
    errorAlert: changeFailureAlert,
  });

  const publishAll = useAlertingMutation({
    mutationFn: foldersApi.publicar,
    subject: 'folder publication',
    rowOf: (folderId) => folderId,
    // It reaches the folders inside too.
    invalidates: [queryKeys.media.assetsInAnyFolder()],
    successAlert: ({ data }) => publicationAlert(data?.data?.published ?? 0),
    errorAlert: changeFailureAlert,
  });

  return {
    publishAll,
    editor,

    editing: {
      onEditPress: (asset: MediaAsset) => editor.openFor(asset),
      isBeingDeleted: ({ id }: MediaAsset) => deletion.isBusy(id),
      onDeletePress: ({ id }: MediaAsset) =>
        confirmaAccioDelicada({
          titol: t('media.deleteTitle'),
          cos: t('media.deleteBody'),
          confirmar: t('common.delete'),
          onConfirmar: () => deletion.mutate(id),
        }),
    },

    publishing: {
      onPublicar: ({ id }: MediaAsset, published: boolean) =>
        set(id, () => assetsApi.publicacio(id, { published })),
      onCanviaNivell(asset: MediaAsset, level: MediaAccessLevel | null) {
        if (level === nivellDAsset(asset)) return;
        set(asset.id, () => assetsApi.publicacio(asset.id, { access_level: level }));
      },
    },
  };
}
