import { useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebFrameProps = {
  html: string;
  /** What a screen reader calls the frame. */
  title: string;
  /** The origin that the page runs under. Without one it has no origin, no storage and cannot navigate. */
  baseUrl?: string;
  /** Called when the page has loaded or failed to. */
  onLoadEnd?: () => void;
  onError?: () => void;
  /** A text that the page posted to its host, and the way to post texts back. */
  onMessage?: (message: string, reply: (message: string) => void) => void;
  testID?: string;
};

/** A page of the app's own making that fills its parent. */
export function WebFrame({
  html,
  title,
  baseUrl,
  onLoadEnd,
  onError,
  onMessage,
  testID,
}: WebFrameProps) {
  const view = useRef<WebView<object>>(null);
  const source = useMemo(() => ({ html, baseUrl }), [html, baseUrl]);

  return (
    <WebView<object>
      ref={view}
      testID={testID}
      accessibilityLabel={title}
      source={source}
      style={styles.frame}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={baseUrl ? undefined : ({ url }) => url === 'about:blank'}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      scalesPageToFit
      onLoadEnd={onLoadEnd}
      onError={onError}
      onRenderProcessGone={onError}
      onMessage={
        onMessage &&
        (({ nativeEvent }) =>
          onMessage(nativeEvent.data, (reply) => view.current?.postMessage(reply)))
      }
    />
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'transparent' },
});
