import type { FileDescriptor } from '@/api-client';

const TYPES = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['webp', 'image/webp'],
]);

export function badgeFile(uri: string): FileDescriptor {
  const name = uri.slice(uri.lastIndexOf('/') + 1);
  const extension = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '';
  return { uri, name, type: TYPES.get(extension) ?? 'image/png' };
}

/** Any other badge comes with the platform: it can be replaced, but not removed. */
export function isUploadedBadge(path: string | null): boolean {
  return path?.startsWith('/clubs/pujats/') ?? false;
}
