import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import {
  type AssetChanges,
  assetsApi,
  foldersApi,
  type MediaAccessLevel,
  type MediaAsset,
  queryKeys,
} from '@/api-client';
import { t } from '@/i18n';
import { confirmaAccioDelicada, useAlertingMutation } from '@/ui';

import { nivellDAsset } from '../levels/accessLevels';
import { changeFailureAlert, useRowChange, useSheetChange } from './mediaChanges';

function publicationAlert(count: number) {
  return count > 0
    ? {
        title: t('biblioteca.publicacio.fetTitol'),
        message: t('biblioteca.publicacio.fet', { count }),
      }
    : { title: t('biblioteca.publicacio.capTitol'), message: t('biblioteca.publicacio.capCos') };
}

export function useAssetActions(listKey: QueryKey, countKeys: readonly QueryKey[]) {
  const [edited, setEdited] = useState<MediaAsset | null>(null);
  const change = useRowChange(listKey);
  const edition = useSheetChange(() => setEdited(null));

  const publishAll = useAlertingMutation({
    mutationFn: foldersApi.publicar,
    // It reaches the folders inside too.
    invalidates: [queryKeys.media.assetsInAnyFolder()],
    successAlert: ({ data }) => publicationAlert(data?.data?.published ?? 0),
    errorAlert: changeFailureAlert,
  });

  return {
    publishAll,

    editing: {
      onEditPress: (asset: MediaAsset) => setEdited(asset),
      onDeletePress: ({ id }: MediaAsset) =>
        confirmaAccioDelicada({
          titol: t('media.deleteTitle'),
          cos: t('media.deleteBody'),
          confirmar: t('common.delete'),
          onConfirmar: () => change(() => assetsApi.remove(id), countKeys),
        }),
    },

    publishing: {
      onPublicar: ({ id }: MediaAsset, published: boolean) =>
        change(() => assetsApi.publicacio(id, { published })),
      onCanviaNivell(asset: MediaAsset, level: MediaAccessLevel | null) {
        if (level === nivellDAsset(asset)) return;
        change(() => assetsApi.publicacio(asset.id, { access_level: level }));
      },
    },

    editSheet: edited && {
      asset: edited,
      pending: edition.isPending,
      onClose: () => setEdited(null),
      onSave: (changes: AssetChanges) =>
        edition.mutate({ send: () => assetsApi.update(edited.id, changes), stale: [listKey] }),
    },
  };
}
