import { Image } from 'expo-image';

/** Android can only empty its picture caches whole. A failure leaves copies that their keys no longer reach. */
export async function clearPictureCache(): Promise<void> {
  await Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
