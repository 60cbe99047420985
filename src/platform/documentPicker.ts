import { getDocumentAsync } from 'expo-document-picker';

import type { PickedFile } from './pickedFile';

/** Copies the chosen files into the app's cache. Empty when the user cancels. */
export async function openDocumentPicker(
  mimeTypes: string[],
  multiple = false,
): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({
    type: mimeTypes,
    multiple,
    copyToCacheDirectory: true,
    base64: false,
  });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    type: mimeType,
    size,
  }));
}
