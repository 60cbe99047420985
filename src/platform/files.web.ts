import type * as Android from './files';

// A browser has no cache folder: a local file is a blob behind an object URL.

async function readBlob(uri: string): Promise<Blob> {
  return (await fetch(uri)).blob();
}

export const downloadToCache: typeof Android.downloadToCache = async (url, _fileName, headers) => {
  const response = await fetch(url, { headers, cache: 'no-store' });
  return { uri: URL.createObjectURL(await response.blob()), status: response.status };
};

export const deleteFile: typeof Android.deleteFile = async (uri) => URL.revokeObjectURL(uri);

export const fileSize: typeof Android.fileSize = async (uri) => (await readBlob(uri)).size;

export const readBase64: typeof Android.readBase64 = async (uri) => {
  const blob = await readBlob(uri);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.addEventListener('load', () =>
      resolve(String(reader.result).replace(/^.*;base64,/, '')),
    );
    reader.addEventListener('error', () => reject(reader.error));
    reader.readAsDataURL(blob);
  });
};

/** The browser saves into its own downloads folder, without asking. */
export const saveToChosenFolder: typeof Android.saveToChosenFolder = async (uri, fileName) => {
  const link = document.createElement('a');
  link.href = uri;
  link.download = fileName;
  link.click();
  return true;
};
