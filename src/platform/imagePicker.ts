/*
 * Lets the user choose or take pictures and returns them as `PickedFile` records. Both openers go
 * through `pick`, which turns the options into picker settings, launches the picker and maps its
 * assets. Permissions are requested by separate functions, which the openers do not call.
 */
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';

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
  // Spreading `false` or `undefined` adds no key, so an option left out keeps the picker's own
  // default.
  return {
    mediaTypes: ['images'],
    quality,
    ...(square && { allowsEditing: true, aspect: [1, 1] }),
    ...(multiple && { allowsMultipleSelection: true }),
  };
}

/** Android compresses anything but a PNG into a JPEG, yet reports the original's name and type. */
function asCompressed(file: PickedFile): PickedFile {
  if (!file.type || file.type === 'image/png' || file.type === 'image/jpeg') return file;
  // So "photo.heic" of type image/heic becomes "photo.jpg" of type image/jpeg; a name without an
  // extension stays as it is.
  return { ...file, name: file.name?.replace(/\.\w+$/, '.jpg'), type: 'image/jpeg' };
}

async function pick(
  launch: typeof ImagePicker.launchCameraAsync,
  options: ImageOptions,
): Promise<PickedFile[]> {
  const settings = pickerOptions(options);
  const { assets } = await launch(settings);
  const files = (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType,
    size: fileSize,
  }));
  // Reads the settings, not the options, so that the default quality of 0.8 counts as compressed
  // too.
  return Platform.OS === 'android' && settings.quality !== 1 ? files.map(asCompressed) : files;
}

export async function requestLibraryPermission(): Promise<boolean> {
  return (await ImagePicker.requestMediaLibraryPermissionsAsync()).granted;
}

export async function requestCameraPermission(): Promise<boolean> {
  return (await ImagePicker.requestCameraPermissionsAsync()).granted;
}

/** Empty when the user cancels. */
export function openImageLibrary(options: ImageOptions = {}): Promise<PickedFile[]> {
  return pick(ImagePicker.launchImageLibraryAsync, options);
}

/** Empty when the user cancels. */
export function openCamera(options: ImageOptions = {}): Promise<PickedFile[]> {
  return pick(ImagePicker.launchCameraAsync, options);
}
