import type { FileDescriptor } from './filePart';

/** A browser's form takes only files held in memory. */
export async function toFilePart({ uri, name, type }: FileDescriptor): Promise<Blob> {
  const blob = await (await fetch(uri)).blob();
  return new File([blob], name, { type: type || blob.type });
}
