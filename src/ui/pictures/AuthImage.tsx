import type { ReactNode } from 'react';

import { Picture, type PictureProps } from '@/platform/Picture';

import { useAuthImageSource } from './authImageSource';

type AuthImageProps = Omit<PictureProps, 'source'> & {
  /** A path on the back end, or a full address. */
  path: string | null | undefined;
  /** Drawn in place of the picture when there is no path. */
  placeholder?: ReactNode;
};

export function AuthImage({ path, placeholder = null, ...props }: AuthImageProps) {
  const source = useAuthImageSource(path);
  return source ? <Picture recyclingKey={source.uri} {...props} source={source} /> : placeholder;
}
