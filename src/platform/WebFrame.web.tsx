import { useEffect, useEffectEvent, useRef } from 'react';

import type { WebFrameProps } from './WebFrame';

export function WebFrame({ html, title, baseUrl, onLoadEnd, onMessage, testID }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    const page = frame.current?.contentWindow;
    // A sandboxed page has no origin to address, hence the "*".
    if (page && source === page) onMessage?.(String(data), (reply) => page.postMessage(reply, '*'));
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  // A browser lets no page borrow an origin, so one that needs an origin runs under the app's own.
  return (
    <iframe
      ref={frame}
      title={title}
      data-testid={testID}
      srcDoc={html}
      sandbox={baseUrl ? undefined : 'allow-scripts'}
      allow="autoplay *; encrypted-media *; fullscreen *; picture-in-picture *"
      onLoad={onLoadEnd}
      style={frameStyle}
    />
  );
}

const frameStyle = { flex: 1, width: '100%', height: '100%', border: 0 };
