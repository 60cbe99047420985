import type { FileDescriptor } from '@/api-client';

/** Named after its local path: the picker's own name and type may be those from before the crop. */
export function photoFile(uri: string): FileDescriptor {
  const name = uri.split('/').pop() || 'photo.jpg';
  const extension = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? 'jpg';
  return { uri, name, type: `image/${extension === 'jpg' ? 'jpeg' : extension}` };
}
