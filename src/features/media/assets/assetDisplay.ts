import type { MediaAsset } from '@/api-client';
import { t } from '@/i18n';

/** Some pickers hand over names with percent escapes, and the server stores them as they come. */
export function displayFileName(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function kindName({ type }: MediaAsset): string {
  if (type === 'photo') return t('media.photo');
  return type === 'video' ? t('media.video') : t('media.document');
}

export function assetName(asset: MediaAsset, fallback = kindName(asset)): string {
  return displayFileName(asset.title || asset.original_filename || fallback);
}

export function assetDate(asset: MediaAsset): string {
  return asset.material_date || asset.created_at || '';
}

export function picturePath(asset: Pick<MediaAsset, 'file_url' | 'file_path'>): string | null {
  return asset.file_url || asset.file_path || null;
}

/** Both lists keep the order of `assets`. */
export function separaMedia(assets: readonly MediaAsset[]) {
  return {
    visuals: assets.filter(({ type }) => type !== 'document'),
    documents: assets.filter(({ type }) => type === 'document'),
  };
}
