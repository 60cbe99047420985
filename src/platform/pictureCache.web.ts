import type { PictureSource } from './Picture';

const copies = new Map<string, Promise<string>>();

async function fetchCopy({ uri, headers }: PictureSource): Promise<string> {
  // Kept out of the browser's own cache, which the app could not empty at sign-out.
  const response = await fetch(uri, { headers, cache: 'no-store' });
  if (!response.ok) throw new Error(`The picture was refused with status ${response.status}`);
  return URL.createObjectURL(await response.blob());
}

/** One request serves every view of a picture. A failure is not remembered. */
export function localCopy(source: PictureSource): Promise<string> {
  const key = `${source.uri}#${source.revision}`;
  const held = copies.get(key);
  if (held) return held;
  const copy = fetchCopy(source);
  copies.set(key, copy);
  copy.catch(() => copies.delete(key));
  return copy;
}

export async function clearPictureCache(): Promise<void> {
  const dropped = [...copies.values()];
  copies.clear();
  await Promise.allSettled(dropped.map(async (copy) => URL.revokeObjectURL(await copy)));
}
