import { foldersApi, type MediaAccessLevel, type MediaFolder } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { useAlertingMutation, useSheetForm } from '@/ui';

import { esMesObert, nivellDeCarpeta } from '../levels/accessLevels';
import { changeFailureAlert, useRowSetting } from './mediaChanges';
import type { FolderContents, TreeOwner } from './useFolderContents';

export const FOLDER_NAME = 'folder name';

export type LevelChoice = { level: MediaAccessLevel };

const CLOSED_LEVEL: LevelChoice = { level: 'club' };

export function useFolderActions(owner: TreeOwner, contents: FolderContents) {
  const { folderId, foldersKey, foldersSource, countKeys } = contents;
  const ofList = { invalidates: [foldersKey], errorAlert: changeFailureAlert };
  // Whether a level opens or closes access is judged by the row, so both wait for it to reload.
  const ofLevel = { ...ofList, subject: 'folder level', busy: 'untilReloaded' } as const;

  const setName = useRowSetting(FOLDER_NAME, foldersKey, foldersApi.rename);
  const deletion = useAlertingMutation({
    ...ofList,
    mutationFn: ({ id }: MediaFolder) => foldersApi.remove(id),
    asks: ({ name }) => ({
      title: t('media.folders.deleteTitle'),
      message: t('media.folders.deleteBody', { name }),
      confirmText: t('common.delete'),
      destructive: true,
    }),
    subject: 'folder deletion',
    rowOf: ({ id }) => id,
    invalidates: [foldersKey, ...countKeys],
  });

  const creation = useSheetForm({
    ...ofList,
    blank: { name: '' },
    mutationFn: ({ form }) =>
      foldersApi.create({
        ...(folderId === null ? owner : { parentId: folderId }),
        name: form.name.trim(),
      }),
    errorAlert: (error) => ({ ...changeFailureAlert(error), byStatus: PERHAPS_DONE }),
  });

  const widening = useSheetForm<LevelChoice, MediaFolder>({
    ...ofLevel,
    blank: CLOSED_LEVEL,
    mutationFn: async ({ item, form }) => item && foldersApi.setAccessLevel(item.id, form.level),
  });

  const narrowing = useAlertingMutation({
    ...ofLevel,
    mutationFn: ({ id, level }: LevelChoice & { id: number }) =>
      foldersApi.setAccessLevel(id, level),
    rowOf: ({ id }) => id,
    // The most open folders stand first, so each change of level may move the rows.
    rowIds: contents.folders.map(({ id }) => id),
  });

  return {
    creation,
    widening,
    isBeingDeleted: ({ id }: MediaFolder) => deletion.isBusy(id),
    isLevelChanging: ({ id }: MediaFolder) => narrowing.isBusy(id),

    rename: ({ id }: MediaFolder, name: string) => setName(id, name),

    remove: deletion.mutate,

    /** Closing a folder further is safe; opening it has to be confirmed. */
    demanarCanviDeNivell(folder: MediaFolder, level: MediaAccessLevel) {
      const shown = nivellDeCarpeta(folder);
      // A change whose answer was lost may not show yet, and then the level shown is the way to undo it.
      const mayBeOld = foldersSource.isFetching || foldersSource.isError;
      if (level === shown && !mayBeOld) return;
      const current = level === shown ? 'club' : shown;
      if (esMesObert(level, current)) widening.openFor(folder, { level });
      else narrowing.mutate({ id: folder.id, level });
    },
  };
}
