/*
 * Shows a picture in the browser by one of two paths: a source with headers is first fetched
 * through `localCopy`, any other goes straight to the image.
 */
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';

import type { PictureProps, PictureSource } from './Picture';
import { localCopy } from './pictureCache.web';

/** An `img` cannot send headers, so a protected picture is fetched and shown from a local copy. */
function ProtectedPicture({ source, ...props }: PictureProps & { source: PictureSource }) {
  const { uri, headers, revision } = source;
  const [copy, setCopy] = useState<{ of: string; uri: string }>();
  const fail = useEffectEvent(() => props.onError?.());

  useEffect(() => {
    let isCurrent = true;
    localCopy({ uri, headers, revision }).then(
      (copyUri) => isCurrent && setCopy({ of: uri, uri: copyUri }),
      () => isCurrent && fail(),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri, headers, revision]);

  // The copy is tagged with its address, so a new `uri` blanks the old picture at once, while a
  // new revision alone keeps it up until the replacement arrives.
  return <Image {...props} source={copy?.of === uri ? copy.uri : null} />;
}

export function Picture({ source, ...props }: PictureProps) {
  if (typeof source === 'object' && source?.headers)
    return <ProtectedPicture {...props} source={source} />;
  return <Image {...props} source={source} />;
}
