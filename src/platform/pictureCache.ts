import { Image } from 'expo-image';

/** Android can only empty its picture caches whole. A failure leaves copies under revisions no longer in use. */
export async function clearPictureCache(): Promise<void> {
  await Promise.allSettled([Image.clearMemoryCache(), Image.clearDiskCache()]);
}
