import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { type MediaAsset, type MediaFolder, type MediaScope, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { isFirstLoad } from '@/queries/loadState';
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

function topFoldersQuery(scope: MediaScope, targetId: number) {
  if (scope === 'club') return clubFoldersQuery();
  return scope === 'player' ? playerFoldersQuery(targetId) : groupFoldersQuery(targetId);
}

/** Where in a scope's tree the user stands, and what is there. */
export function useFolderContents(scope: MediaScope, targetId: number) {
  const [trail, setTrail] = useState<MediaFolder[]>([]);
  const folderId = trail.at(-1)?.id ?? null;
  const hasTree = scope === 'club' || Number.isFinite(targetId);

  const foldersQuery =
    folderId === null ? topFoldersQuery(scope, targetId) : subfoldersQuery(folderId);
  const assetsQuery = folderAssetsQuery(folderId);
  const folders = useQuery({ ...foldersQuery, enabled: hasTree, select: carpetesMesObertesPrimer });
  const assets = useQuery(assetsQuery);

  return {
    hasTree,
    trail,
    folderId,
    folders: folders.data ?? [],
    assets: assets.data ?? NO_ASSETS,
    foldersKey: foldersQuery.queryKey,
    assetsKey: assetsQuery.queryKey,
    /** What counts the tree's material, and so goes stale when some is added or deleted. */
    countKeys: scope === 'player' ? [queryKeys.media.playerSessionsMedia(targetId)] : [],
    isLoading: isFirstLoad(folders) || isFirstLoad(assets),
    /** Keeps the first `depth` folders of the trail; 0 is the top. */
    cutTrail: (depth: number) => setTrail(trail.slice(0, depth)),
    openFolder(folder: MediaFolder) {
      if (folder.locked) crossAlert(t('media.locked.title'), t('media.locked.body'));
      else setTrail([...trail, folder]);
    },
  };
}
