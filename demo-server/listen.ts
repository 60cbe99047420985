import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { getRequestListener } from '@hono/node-server';

import type { DemoServer } from './server';

export type Listener = { port: number; close: () => Promise<void> };

/** Serves the demo over HTTP. Port 0 takes a free one; a busy port rejects with EADDRINUSE. */
export async function listen(
  server: Pick<DemoServer, 'fetch'>,
  { port, host = '127.0.0.1' }: { port: number; host?: string },
): Promise<Listener> {
  const http = createServer(getRequestListener((request) => server.fetch(request)));
  await once(http.listen(port, host), 'listening');

  return {
    port: (http.address() as AddressInfo).port,
    async close() {
      const closed = once(http.close(), 'close');
      // A browser keeps its connections open, and they would hold the port.
      http.closeAllConnections();
      await closed;
    },
  };
}
