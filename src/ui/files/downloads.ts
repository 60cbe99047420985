import {
  currentSession,
  getApiUrl,
  getAuthToken,
  getMediaUrl,
  hasSessionEnded,
  meApi,
  nowMs,
} from '@/api-client';
import { bearerHeaders } from '@/lib/bearerToken';
import { mimePerNom } from '@/lib/mimeTypes';
import { deleteFile, downloadToCache, saveToChosenFolder } from '@/platform/files';

let downloadsStarted = 0;

/** Failing to tidy the cache is no failure of the download. */
export function discardDownload(uri: string): Promise<void> {
  return deleteFile(uri).catch(() => {});
}

/** Downloads into a cache file of its own and gives that file's address. Rejects when the server refuses. */
export async function downloadFile(url: string, isResent = false): Promise<string> {
  const [session, token] = [currentSession(), getAuthToken()];
  downloadsStarted += 1;
  const cacheName = `download-${Math.trunc(nowMs())}-${downloadsStarted}`;
  const { uri, status } = await downloadToCache(
    url,
    cacheName,
    bearerHeaders(url, getMediaUrl('/'), token),
  );
  if (status >= 200 && status < 300) return uri;
  await discardDownload(uri);

  if (status === 401 && token && !isResent) {
    // The token may have expired. The HTTP client renews it, but only for a request of its own.
    await meApi.get().catch(() => {});
    if (getAuthToken() !== token && !hasSessionEnded(session)) return downloadFile(url, true);
  }
  throw new Error(`The download was refused with status ${status}`);
}

async function desaFitxerNatiu(
  uri: string,
  fileName: string,
  mimeType: string,
): Promise<'desat' | 'cancellat'> {
  return (await saveToChosenFolder(uri, fileName, mimeType)) ? 'desat' : 'cancellat';
}

/** Downloads a file and saves it where the user says. Choosing no folder ends it quietly. */
export async function downloadAndSave(url: string, fileName: string): Promise<void> {
  const session = currentSession();
  const uri = await downloadFile(url);
  try {
    // One account's file is not offered to whoever holds the phone next.
    if (!hasSessionEnded(session)) await desaFitxerNatiu(uri, fileName, mimePerNom(fileName));
  } finally {
    await discardDownload(uri);
  }
}

/** `downloadAndSave` for a path that is relative to the API's base URL. */
export function downloadExport(path: string, fileName: string): Promise<void> {
  return downloadAndSave(getApiUrl(path), fileName);
}
