import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';

export const WEB_BUILD = 'dist/web';

/** Serves the browser build. It is a single page, so every other path answers with the index. */
export function webBuildServer(root = WEB_BUILD) {
  return new Hono()
    .use(compress())
    .use(serveStatic({ root }))
    .get('*', serveStatic({ root, path: 'index.html' }));
}
