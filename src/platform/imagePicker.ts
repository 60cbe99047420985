import * as ImagePicker from 'expo-image-picker';

import type { PickedFile } from './pickedFile';

export type ImageOptions = {
  /** From 0 to 1. */
  quality?: number;
  /** Lets the user crop the image to a square. */
  square?: boolean;
  multiple?: boolean;
};

function pickerOptions({
  quality = 0.8,
  square,
  multiple,
}: ImageOptions): ImagePicker.ImagePickerOptions {
  return {
    mediaTypes: ['images'],
    quality,
    ...(square && { allowsEditing: true, aspect: [1, 1] }),
    ...(multiple && { allowsMultipleSelection: true }),
  };
}

function pickedFiles({ assets }: ImagePicker.ImagePickerResult): PickedFile[] {
  return (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType,
    size: fileSize,
  }));
}

export async function requestLibraryPermission(): Promise<boolean> {
  return (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted;
}

export async function requestCameraPermission(): Promise<boolean> {
  return (await ImagePicker.requestCameraPermissionsAsync()).granted;
}

/** Empty when the user cancels. */
export async function openImageLibrary(options: ImageOptions = {}): Promise<PickedFile[]> {
  return pickedFiles(await ImagePicker.launchImageLibraryAsync(pickerOptions(options)));
}

/** Empty when the user cancels. */
export async function openCamera(options: ImageOptions = {}): Promise<PickedFile[]> {
  return pickedFiles(await ImagePicker.launchCameraAsync(pickerOptions(options)));
}
