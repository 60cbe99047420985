/*
 * Shapes media folders and assets for different readers. postView holds what a visitor may see;
 * assetView spreads it and adds the file and access details, so a field added to postView reaches
 * both. Fields are picked by name, so a new column stays out of the responses until it is listed
 * here.
 */
import type { FeedPost, MediaAsset, MediaCounts, MediaFolder } from '@/api-client';

import type { AssetRow, FolderRow } from '../data/media';
import type { UserRow } from '../data/users';
import type { Db } from '../db';
import { assetsIn, isLocked, treeOf } from '../rules/media';

export function folderView(db: Db, user: UserRow, folder: FolderRow): MediaFolder {
  const { id, name, scope, parent_id, access_level, is_default } = folder;
  const locked = isLocked(db, user, folder);
  // Counted whether or not the folder is locked, so a locked folder still tells how many items it
  // holds.
  const items_count = assetsIn(db, treeOf(db, folder)).length;
  return { id, name, scope, parent_id, access_level, is_default, locked, items_count };
}

/** All that a visitor is told: no way to the file. */
export function postView(asset: AssetRow): FeedPost {
  const { id, type, title, caption, created_at } = asset;
  const { video_provider, video_id, video_url } = asset;
  return { id, type, title, caption, created_at, video_provider, video_url, video_id };
}

export function assetView(asset: AssetRow): MediaAsset {
  // The file's address is built from the asset's id; the stored file only decides whether there is
  // one.
  const { file, doc_type, material_date, published_at, access_level } = asset;
  return {
    ...postView(asset),
    original_filename: file?.name ?? null,
    file_url: file && `/api/v1/assets/${asset.id}/file`,
    doc_type,
    material_date,
    published_at,
    access_level,
  };
}

export function countsOf(assets: AssetRow[]) {
  const count = (type: AssetRow['type']) => assets.filter((asset) => asset.type === type).length;
  return {
    photos: count('photo'),
    videos: count('video'),
    documents: count('document'),
  } satisfies MediaCounts;
}
