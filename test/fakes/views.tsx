import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

import { device } from './device';

// Both keep all their props, so a test can read `source` and fire "load", "error" or "message".

export function Image(props: ViewProps) {
  return <View {...props} />;
}
Image.clearMemoryCache = async () => device.pictureCachesCleared.push('memory');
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
