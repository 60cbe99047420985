import { Image, type ImageProps } from 'expo-image';

export type PictureSource = {
  uri: string;
  headers?: Record<string, string>;
  /** What the caches file the picture under, in place of its address. */
  cacheKey?: string;
};

export type PictureProps = Pick<
  ImageProps,
  | 'style'
  | 'contentFit'
  | 'transition'
  | 'accessibilityLabel'
  | 'recyclingKey'
  | 'cachePolicy'
  | 'testID'
> & {
  /** A remote or local address, or a picture bundled with the app. */
  source: PictureSource | number | null | undefined;
  onLoad?: () => void;
  onError?: () => void;
};

export function Picture(props: PictureProps) {
  return <Image cachePolicy="memory-disk" {...props} />;
}
