import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';

import {
  type FolderCreateBody,
  foldersApi,
  type MediaAccessLevel,
  type MediaFolder,
  type MediaScope,
} from '@/api-client';
import { t } from '@/i18n';
import { confirmaAccioDelicada } from '@/ui';

import { esMesObert, nivellDeCarpeta } from '../levels/accessLevels';
import { useRowChange, useSheetChange } from './mediaChanges';

type Place = { scope: MediaScope; targetId: number; folderId: number | null };

export type LevelChange = { folder: MediaFolder; level: MediaAccessLevel };

function newFolderBody(name: string, { scope, targetId, folderId }: Place): FolderCreateBody {
  if (folderId !== null) return { name, parentId: folderId };
  return scope === 'club' ? { scope, name } : { scope, targetId, name };
}

export function useFolderActions(place: Place, listKey: QueryKey, countKeys: readonly QueryKey[]) {
  const stale = [listKey];
  const [isCreating, setCreating] = useState(false);
  const [levelChange, setLevelChange] = useState<LevelChange | null>(null);
  const change = useRowChange(listKey);
  const creation = useSheetChange(() => setCreating(false));
  const opening = useSheetChange(() => setLevelChange(null));

  return {
    rename: (folder: MediaFolder, name: string) => change(() => foldersApi.rename(folder.id, name)),

    remove: ({ id, name }: MediaFolder) =>
      confirmaAccioDelicada({
        titol: t('media.folders.deleteTitle'),
        cos: t('media.folders.deleteBody', { name }),
        confirmar: t('common.delete'),
        onConfirmar: () => change(() => foldersApi.remove(id), countKeys),
      }),

    /** Closing a folder further is safe; opening it has to be confirmed. */
    demanarCanviDeNivell(folder: MediaFolder, level: MediaAccessLevel) {
      const current = nivellDeCarpeta(folder);
      if (esMesObert(level, current)) setLevelChange({ folder, level });
      else if (level !== current) change(() => foldersApi.setAccessLevel(folder.id, level));
    },

    createSheet: {
      open: isCreating,
      onOpenChange: setCreating,
      pending: creation.isPending,
      onCreate: (name: string) =>
        creation.mutate({ send: () => foldersApi.create(newFolderBody(name, place)), stale }),
    },

    levelSheet: {
      change: levelChange,
      pending: opening.isPending,
      onClose: () => setLevelChange(null),
      onConfirm: ({ folder, level }: LevelChange) =>
        opening.mutate({ send: () => foldersApi.setAccessLevel(folder.id, level), stale }),
    },
  };
}
