import { type Ref, useEffect, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

import { device } from './device';

// Both keep all their props, so a test can read `source` and fire "load", "error" or "message".

type Source = { uri?: string; headers?: Record<string, string> };

/** Android tells sources apart by address and headers alone, in a view and in its memory cache. */
export function Image(props: ViewProps & { source?: Source | null }) {
  const { uri, headers } = props.source ?? {};
  const identity = JSON.stringify([uri, headers]);

  useEffect(() => {
    if (!uri) return;
    const { picturesInMemory: memory, picturesFetched } = device;
    const countViews = (change: number) =>
      memory.set(identity, (memory.get(identity) ?? 0) + change);
    if (!memory.has(identity)) picturesFetched.push(uri.replace(/#.*/, ''));
    countViews(1);
    return () => void countViews(-1);
  }, [uri, identity]);

  return <View {...props} />;
}

/** A picture on screen stays in memory. */
Image.clearMemoryCache = async () => {
  const memory = device.picturesInMemory;
  memory.forEach((views, identity) => views === 0 && memory.delete(identity));
  device.pictureCachesCleared.push('memory');
};
Image.clearDiskCache = async () => device.pictureCachesCleared.push('disk');

export function WebView({
  ref,
  ...props
}: ViewProps & { ref?: Ref<{ postMessage: (message: string) => void }> }) {
  useImperativeHandle(ref, () => ({
    postMessage: (message) => device.webViewMessages.push(message),
  }));
  return <View {...props} />;
}
