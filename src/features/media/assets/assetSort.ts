import type { MediaAsset } from '@/api-client';
import { compareNames } from '@/lib/intl';

import { assetDate, assetName } from './assetDisplay';

export type AssetSort = { key: 'name' | 'date'; dir: 'asc' | 'desc' };

export const NEWEST_FIRST: AssetSort = { key: 'date', dir: 'desc' };

/** The active key turns round; the other one starts from A, or from the newest. */
export function nextSort(sort: AssetSort, key: AssetSort['key']): AssetSort {
  if (key === sort.key) return { key, dir: sort.dir === 'asc' ? 'desc' : 'asc' };
  return key === 'date' ? NEWEST_FIRST : { key, dir: 'asc' };
}

/** Ties keep the order of `assets` in both directions. */
export function sortAssets(assets: readonly MediaAsset[], { key, dir }: AssetSort): MediaAsset[] {
  const textOf = (asset: MediaAsset) => (key === 'name' ? assetName(asset, '') : assetDate(asset));
  const sign = dir === 'asc' ? 1 : -1;
  return [...assets].sort((a, b) => sign * compareNames(textOf(a), textOf(b)));
}
