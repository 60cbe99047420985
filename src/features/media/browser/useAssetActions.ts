/*
 * Gathers the changes that can be made to the assets of the open folder. The result keeps editing
 * apart from publishing, so that a caller can pass on each group by the rights of the user. A
 * change to one asset reloads the list it was read from, a deletion the counts too, and publishing
 * a whole folder the assets of any folder.
 */
import {
  assetsApi,
  foldersApi,
  type MediaAccessLevel,
  type MediaAsset,
  queryKeys,
} from '@/api-client';
import { t } from '@/i18n';
import { withSameId } from '@/lib/collections';
import { useAlertingMutation, useBusyRows, useSheetForm } from '@/ui';

import { nivellDAsset } from '../levels/accessLevels';
import { changeFailureAlert, useRowSetting } from './mediaChanges';
import type { FolderContents } from './useFolderContents';

export type AssetTexts = { title: string; caption: string };

/**
 * Shared by the setter and useBusyRows below. If the two differed, isBeingSet would no longer
 * notice a level on its way.
 */
const ASSET_LEVEL = 'asset level';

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
  // Both settings use the same call but separate subjects, so a publication on its way does not
  // mark the level as being set.
  const setPublished = useRowSetting('asset publication', assetsKey, assetsApi.publicacio);
  const setLevel = useRowSetting(ASSET_LEVEL, assetsKey, assetsApi.publicacio);
  const isBeingSet = useBusyRows(ASSET_LEVEL);
  // After a failed reload the rows may lag behind the server, just as they may during one.
  const mayBeOld = assetsSource.isFetching || assetsSource.isError;

  const editor = useSheetForm({
    blank: NO_TEXTS,
    edits: {
      source: assetsSource,
      find: withSameId<MediaAsset>,
      // A null becomes '' for the input, and the mutation below turns blank text back into null: '
      // Acta ' is sent as 'Acta' and ' ' as null.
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
    // A missing count is taken as 0, which gives the message that there was nothing to publish.
    successAlert: ({ data }) => publicationAlert(data?.data?.published ?? 0),
    errorAlert: changeFailureAlert,
  });

  return {
    publishAll,
    editor,

    editing: {
      onEditPress: (asset: MediaAsset) => editor.openFor(asset),
      /** For the list, which knows in what order the rows stand. */
      deletion: {
        mutationFn: ({ id }: MediaAsset) => assetsApi.remove(id),
        asks: {
          title: t('media.deleteTitle'),
          message: t('media.deleteBody'),
          confirmText: t('common.delete'),
          destructive: true,
        },
        subject: 'asset deletion',
        rowOf: ({ id }: MediaAsset) => id,
        invalidates: [assetsKey, ...countKeys],
        errorAlert: changeFailureAlert,
      },
    },

    publishing: {
      onPublicar: ({ id }: MediaAsset, published: boolean) => setPublished(id, { published }),
      onCanviaNivell(asset: MediaAsset, level: MediaAccessLevel | null) {
        // On a row that does not show its last change yet, the level shown is the way to undo it.
        if (level === nivellDAsset(asset) && !mayBeOld && !isBeingSet(asset.id)) return;
        // If a row shows 'public' and the user picks 'club' and then 'public' before the reload,
        // the second pick gets here too, since dropping it would leave 'club' in force.
        setLevel(asset.id, { access_level: level });
      },
    },
  };
}
