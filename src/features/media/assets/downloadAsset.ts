import { assetsApi, getMediaUrl, type MediaAsset } from '@/api-client';
import { downloadAndSave } from '@/ui';

type Downloadable = Pick<MediaAsset, 'id' | 'original_filename'>;

/** The server's name is outside input: it must not reach another folder, as ".." would. */
export function savedFileName({ id, original_filename }: Downloadable): string {
  const cleaned = (original_filename ?? '').replace(/[^\w.-]/g, '_');
  return /^\.*$/.test(cleaned) ? `tavmir-${id}` : cleaned;
}

/** Resolves once the file is saved, or the user has declined to choose a folder. */
export async function downloadAsset(asset: Downloadable): Promise<void> {
  const url = getMediaUrl(assetsApi.fileUrl(asset.id));
  if (url) await downloadAndSave(url, savedFileName(asset));
}
