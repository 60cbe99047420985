/*
 * Builds one Hono app out of route modules. A request passes the CORS and clock middleware, then
 * its route's access check, the reading of its body and the handler, which runs in a transaction.
 * Refusals are thrown and become answers in one error handler. The database, tokens and sign-in
 * code arrive as bindings with each request.
 */
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';

import { transaction } from '../db';
import { hasRole } from '../rules/access';
import { type Call, collectRoutes, type Route, type RouteModule } from './api';
import { forbidden, Refusal, unauthorized } from './errors';
import { Fields, readBody } from './fields';

export const API_PREFIX = '/api/v1';

const NOW_HEADER = 'X-Tavmir-Now';
const OFFSET_HEADER = 'X-Tavmir-Clock-Offset-Days';
const UNKNOWN_ROUTE_HEADER = 'X-Demo-Unknown-Route';

type Env = { Bindings: Pick<Call, 'db' | 'tokens' | 'signInCode'> };

function json(body: unknown, status: number, headers: Record<string, string> = {}): Response {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'Content-Type': 'application/json', ...headers },
  });
}

/** Ids match digits only, so `/players/pendents` never meets `/players/:id`, in any order. */
function patternOf({ path, atRoot }: Route): string {
  // `/players/:id` becomes `/api/v1/players/:id{[0-9]+}`. The lookahead makes the whole name
  // count, so `:idea` stays as it is.
  return (atRoot ? '' : API_PREFIX) + path.replace(/:(id|\w+Id)(?=\/|$)/g, ':$1{[0-9]+}');
}

async function answer({ access, handler }: Route, c: Context<Env>): Promise<Response> {
  const { db, tokens, signInCode } = c.env;
  const accessToken = c.req.header('Authorization')?.replace(/^Bearer /, '') ?? '';
  const viewer = tokens.userOf(accessToken);
  if (access !== 'open') {
    if (!viewer) throw unauthorized();
    if (access !== 'signedIn' && !hasRole(viewer, ...access)) throw forbidden();
  }

  const body = await readBody(c.req.raw);
  const call: Call = {
    db,
    tokens,
    signInCode,
    // It has to be a getter: a plain property would be worked out here and refuse visitors on open
    // routes too.
    get user() {
      if (!viewer) throw unauthorized();
      return viewer;
    },
    accessToken,
    id: (name = 'id') => Number(c.req.param(name)),
    param: (name) => c.req.param(name) ?? '',
    query: new Fields(c.req.query()),
    body,
    baseUrl: new URL(c.req.url).origin + API_PREFIX,
  };
  const result = await transaction(db, () => {
    const answered = handler(call);
    // Reading a field crosses it off, so this check must follow the handler. It runs as soon as
    // the handler returns, even with a promise.
    body.refuseUnread();
    return answered;
  });

  if (result instanceof Response) return result;
  // Only `undefined` gives a 204; null is sent as JSON with a 200.
  return result === undefined ? new Response(null, { status: 204 }) : json(result, 200);
}

export function createApp(modules: RouteModule[]): Hono<Env> {
  const app = new Hono<Env>();

  app.use(cors({ origin: '*', exposeHeaders: [NOW_HEADER, OFFSET_HEADER, UNKNOWN_ROUTE_HEADER] }));
  app.use(async (c, next) => {
    // Set after the route has run, the headers also reach refusals and unknown routes.
    await next();
    const { clock } = c.env.db;
    c.res.headers.set(NOW_HEADER, clock.timestamp());
    c.res.headers.set(OFFSET_HEADER, String(clock.dayOffset));
  });

  for (const route of collectRoutes(modules)) {
    app.on(route.method, patternOf(route), (c) => answer(route, c));
  }

  app.notFound((c) => {
    const message = `The demo back end has no route ${c.req.method} ${c.req.path}.`;
    return json({ error: { message } }, 404, { [UNKNOWN_ROUTE_HEADER]: '1' });
  });

  app.onError((error) => {
    if (error instanceof Refusal) {
      return json({ error: { message: error.message, ...error.extras } }, error.status);
    }
    console.error(error);
    return json({ error: { message: 'Error intern del servidor.' } }, 500);
  });

  return app;
}
