import { Directory } from 'expo-file-system';
import * as FileSystem from 'expo-file-system/legacy';

import { untilForeground } from './appState';

const { StorageAccessFramework } = FileSystem;
const BASE64 = { encoding: 'base64' } as const;

let lastFolderChoice: Promise<unknown> = Promise.resolve();

/**
 * Stores the body of the answer whatever its status, so the caller must look at it. Rejects, and
 * leaves no file, when the connection is cut or has been silent for a minute.
 */
export async function downloadToCache(
  url: string,
  fileName: string,
  headers?: Record<string, string>,
): Promise<{ uri: string; status: number }> {
  const target = `${FileSystem.cacheDirectory}${fileName}`;
  // Nothing is resumed: the plain `downloadAsync` never settles when the body is cut short.
  const task = FileSystem.createDownloadResumable(url, target, { headers });
  try {
    const result = await task.downloadAsync();
    if (!result) throw new Error('The download was cancelled');
    return { uri: result.uri, status: result.status };
  } catch (error) {
    await deleteFile(target).catch(() => {});
    throw error;
  } finally {
    // A finished task keeps listening for progress until it is cancelled.
    task.cancelAsync().catch(() => {});
  }
}

export async function deleteFile(uri: string): Promise<void> {
  await FileSystem.deleteAsync(uri, { idempotent: true });
}

export async function fileSize(uri: string): Promise<number | undefined> {
  const info = await FileSystem.getInfoAsync(uri);
  return info.exists ? info.size : undefined;
}

export async function readBase64(uri: string): Promise<string> {
  return FileSystem.readAsStringAsync(uri, BASE64);
}

/** The system rejects a second request while its folder picker is open, so each waits for the one before. */
function chooseFolder() {
  const choice = lastFolderChoice
    .then(untilForeground)
    .then(() => StorageAccessFramework.requestDirectoryPermissionsAsync());
  lastFolderChoice = choice.catch(() => {});
  return choice;
}

/** Copies a local file into a folder of the user's choice. False when they choose none. */
export async function saveToChosenFolder(
  uri: string,
  fileName: string,
  mimeType: string,
): Promise<boolean> {
  const folder = await chooseFolder();
  if (!folder.granted) return false;
  const content = await readBase64(uri);
  // The legacy module writes only to the phone's own storage, which "Downloads" may be no part of.
  const copy = new Directory(folder.directoryUri).createFile(fileName, mimeType);
  await copy.write(content, BASE64);
  return true;
}
