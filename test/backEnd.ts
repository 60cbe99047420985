import { createDemoServer } from '../demo-server/server';
import { routeRequestsTo } from './network';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** A path below /api/v1, without its query: whole, or as a pattern. */
type Path = string | RegExp;

export type SentRequest = {
  method: string;
  url: string;
  path: string;
  query: Record<string, string>;
  headers: Headers;
  /** Parsed JSON; for a multipart form its fields, with each file as `{ name, type }`. */
  body: unknown;
};

type Handler = (request: SentRequest, demoAnswer: () => Promise<Response>) => Promise<Response>;
type Override = { method: Method; path: Path; handler: Handler };

export type BackEnd = ReturnType<typeof startBackEnd>;

/**
 * The demo back end, with a log of what it was sent and ways to change single answers. Each
 * override returns a function that lifts it; the newest one wins.
 */
export function startBackEnd(options: { dayOffset?: number } = {}) {
  const server = createDemoServer({ now: () => new Date(Date.now()), ...options });
  const log: SentRequest[] = [];
  const unknownRoutes: string[] = [];
  let overrides: Override[] = [];
  let working = 0;

  async function whileWorking<Result>(work: () => Promise<Result>) {
    working += 1;
    try {
      return await work();
    } finally {
      working -= 1;
    }
  }

  routeRequestsTo(async (request) => {
    const sent = await whileWorking(() => describe(request.clone()));
    log.push(sent);
    const demoAnswer = () =>
      whileWorking(async () => {
        const response = await server.fetch(request);
        if (response.headers.has('X-Demo-Unknown-Route')) {
          unknownRoutes.push(`${sent.method} ${sent.path}`);
        }
        return response;
      });
    const override = overrides.find(({ method, path }) => matches(sent, method, path));
    return override ? override.handler(sent, demoAnswer) : demoAnswer();
  });

  function intercept(method: Method, path: Path, handler: Handler) {
    const override = { method, path, handler };
    overrides.unshift(override);
    return () => {
      overrides = overrides.filter((other) => other !== override);
    };
  }

  /** Lets the demo back end answer, and swaps its JSON body for what `swap` makes of it. */
  function rewrite(method: Method, path: Path, swap: (body: unknown) => unknown) {
    return intercept(method, path, async (_, demoAnswer) => {
      const response = await demoAnswer();
      if (!response.headers.get('Content-Type')?.includes('json')) return response;
      return json(swap(await whileWorking(() => response.json())), response.status);
    });
  }

  const requests = (method: Method, path: Path) =>
    log.filter((request) => matches(request, method, path));

  return {
    server,
    db: server.db,
    log,
    unknownRoutes,
    isWorking: () => working > 0,
    intercept,
    rewrite,
    requests,

    /** The bodies sent to a path, oldest first. */
    sent: (method: Method, path: Path) => requests(method, path).map(({ body }) => body),

    /** Answers with `body` in place of the demo back end. */
    answer: (method: Method, path: Path, body: unknown, status = 200) =>
      intercept(method, path, async () => json(body, status)),

    /** Refuses with `status`. A terminal status (403, 404, 409, 422…) spares the retries' waits. */
    fail: (method: Method, path: Path, status: number, error?: string | object) =>
      intercept(method, path, async () => json({ error }, status)),

    /** Lets the demo back end answer, and changes its body in place on the way. */
    edit: <Body>(method: Method, path: Path, change: (body: Body) => unknown) =>
      rewrite(method, path, (body) => {
        change(body as Body);
        return body;
      }),

    /** Drops the connection. */
    drop: (method: Method, path: Path) =>
      intercept(method, path, () => Promise.reject(new TypeError('Failed to fetch'))),

    /** Lets the demo back end do what it is asked, and drops the connection before its answer. */
    loseAnswer: (method: Method, path: Path) =>
      intercept(method, path, async (_, demoAnswer) => {
        await demoAnswer();
        throw new TypeError('Failed to fetch');
      }),

    /** As `hold`, but the answers tell of the moment at which they were asked for. */
    holdAnswers(method: Method, path: Path) {
      const { promise, resolve } = Promise.withResolvers<void>();
      const lift = intercept(method, path, async (_, demoAnswer) => {
        const answer = await demoAnswer();
        return promise.then(() => answer);
      });
      return () => {
        lift();
        resolve();
      };
    },

    /** Keeps the answers waiting until the override is lifted. */
    hold(method: Method, path: Path) {
      const { promise, resolve } = Promise.withResolvers<void>();
      const lift = intercept(method, path, (_, demoAnswer) => promise.then(demoAnswer));
      return () => {
        lift();
        resolve();
      };
    },
  };
}

export function json(body: unknown, status = 200) {
  const headers = { 'Content-Type': 'application/json' };
  return new Response(JSON.stringify(body), { status, headers });
}

function matches(request: SentRequest, method: Method, path: Path) {
  if (request.method !== method) return false;
  return typeof path === 'string' ? request.path === path : path.test(request.path);
}

async function describe(request: Request): Promise<SentRequest> {
  const { pathname, searchParams } = new URL(request.url);
  return {
    method: request.method,
    url: request.url,
    path: pathname.replace(/^\/api\/v1/, ''),
    query: Object.fromEntries(searchParams),
    headers: request.headers,
    body: await sentBody(request),
  };
}

async function sentBody(request: Request): Promise<unknown> {
  if (request.headers.get('Content-Type')?.startsWith('multipart/form-data')) {
    const form = (await request.formData()) as unknown as Iterable<[string, string | File]>;
    const fields: Record<string, unknown> = {};
    for (const [name, value] of form) {
      const entry = typeof value === 'string' ? value : { name: value.name, type: value.type };
      fields[name] = name in fields ? [fields[name], entry].flat() : entry;
    }
    return fields;
  }
  const text = await request.text();
  return text === '' ? undefined : JSON.parse(text);
}
