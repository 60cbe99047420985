import type { TavmirRole } from '@/api-client';

import type { UserRow } from '../data/users';
import type { Db } from '../db';
import type { Fields } from './fields';
import type { Tokens } from './tokens';

/** What a route is given. */
export type Call = {
  db: Db;
  /** The signed-in user. Reading it on an open route answers 401 to a visitor. */
  user: UserRow;
  /** The numeric path parameter `:id`, or a named one such as `:playerId`. */
  id: (name?: string) => number;
  param: (name: string) => string;
  query: Fields;
  body: Fields;
  /** The API's address as the caller reached it, for links that lead back here. */
  baseUrl: string;
  accessToken: string;
  tokens: Tokens;
  signInCode: string;
};

/** Gives the JSON body, or a whole `Response`, or nothing for a 204. */
type Handler = (call: Call) => unknown;

type Access = 'open' | 'signedIn' | TavmirRole[];
type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type Verbs = Record<Lowercase<Method>, (path: string, handler: Handler) => void>;

export type Route = {
  method: Method;
  path: string;
  access: Access;
  handler: Handler;
  /** Served from the host's root, and not below the API's prefix. */
  atRoot?: boolean;
};

/** By default `/admin/…` needs an administrator, `/public/…` nobody, and the rest any user. */
export type Api = Verbs & {
  /** Routes that need no token. */
  open: Verbs;
  /** Files that anyone may fetch from the host's root, such as club badges. */
  files: (path: string, handler: Handler) => void;
  /** Routes for these roles only. */
  as: (...roles: TavmirRole[]) => Verbs;
};

export type RouteModule = (api: Api) => void;

function defaultAccess(path: string): Access {
  if (path.startsWith('/admin/')) return ['admin'];
  return path.startsWith('/public/') ? 'open' : 'signedIn';
}

export function collectRoutes(modules: RouteModule[]): Route[] {
  const routes: Route[] = [];

  function verbs(access?: Access): Verbs {
    const on = (method: Method) => (path: string, handler: Handler) => {
      routes.push({ method, path, access: access ?? defaultAccess(path), handler });
    };
    return {
      get: on('GET'),
      post: on('POST'),
      put: on('PUT'),
      patch: on('PATCH'),
      delete: on('DELETE'),
    };
  }

  const api: Api = {
    ...verbs(),
    open: verbs('open'),
    files(path, handler) {
      routes.push({ method: 'GET', path, access: 'open', handler, atRoot: true });
    },
    as: (...roles) => verbs(roles),
  };
  for (const register of modules) register(api);
  return routes;
}
