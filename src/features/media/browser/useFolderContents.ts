import { type QueryKey, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { type MediaAsset, type MediaFolder, type MediaScope, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/lib/loadState';
import {
  clubFoldersQuery,
  folderAssetsQuery,
  groupFoldersQuery,
  playerFoldersQuery,
  subfoldersQuery,
} from '@/queries/media';
import { crossAlert } from '@/ui';

import { carpetesMesObertesPrimer } from '../levels/accessLevels';

const NO_ASSETS: MediaAsset[] = [];

/** Whose folders these are: the club's, a child's or a group's. */
export type TreeOwner =
  | { scope: 'club' }
  | { scope: Exclude<MediaScope, 'club'>; targetId: number };

export type FolderContents = ReturnType<typeof useFolderContents>;

function topFoldersQuery(owner: TreeOwner) {
  if (owner.scope === 'club') return clubFoldersQuery();
  const { scope, targetId } = owner;
  return scope === 'player' ? playerFoldersQuery(targetId) : groupFoldersQuery(targetId);
}

function countKeysOf(owner: TreeOwner): QueryKey[] {
  if (owner.scope === 'player') return [queryKeys.media.playerSessionsMedia(owner.targetId)];
  // Whoever opens a club folder is told how many items that shows.
  return owner.scope === 'club' ? [queryKeys.media.foldersByClub()] : [];
}

/** Where in a tree the user stands, and what is there. */
export function useFolderContents(owner: TreeOwner) {
  const [trail, setTrail] = useState<MediaFolder[]>([]);
  const folderId = trail.at(-1)?.id ?? null;

  const foldersQuery = folderId === null ? topFoldersQuery(owner) : subfoldersQuery(folderId);
  const assetsQuery = folderAssetsQuery(folderId);
  const folders = useQuery({ ...foldersQuery, select: carpetesMesObertesPrimer });
  const assets = useQuery(assetsQuery);

  return {
    trail,
    folderId,
    folders: folders.data ?? [],
    assets: assets.data ?? NO_ASSETS,
    foldersSource: folders,
    assetsSource: assets,
    foldersKey: foldersQuery.queryKey,
    assetsKey: assetsQuery.queryKey,
    /** What counts the tree's material, and so goes stale when some is added or deleted. */
    countKeys: countKeysOf(owner),
    isFirstLoad: isFirstLoad(folders) || isFirstLoad(assets),
    isLoading: folders.isLoading || assets.isLoading,
    /** Keeps the first `depth` folders of the trail; 0 is the top. */
    cutTrail: (depth: number) => setTrail(trail.slice(0, depth)),
    openFolder(folder: MediaFolder) {
      if (folder.locked) crossAlert(t('media.locked.title'), t('media.locked.body'));
      else setTrail([...trail, folder]);
    },
  };
}
