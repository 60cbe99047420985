import { Image, type ImageProps } from 'expo-image';

export type PictureSource = {
  uri: string;
  headers?: Record<string, string>;
  /** Changes when the picture behind the address does. The server never sees it. */
  revision?: string;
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

/**
 * Android's views and memory cache compare address and headers, and ignore a `cacheKey`. So the
 * revision goes into the address, as a fragment, which is no part of a request.
 */
function withRevision({ uri, headers, revision }: PictureSource) {
  return { uri: revision ? `${uri}#${revision}` : uri, headers };
}

export function Picture({ source, ...props }: PictureProps) {
  const shown = source && typeof source === 'object' ? withRevision(source) : source;
  return <Image cachePolicy="memory-disk" {...props} source={shown} />;
}
