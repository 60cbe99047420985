import type { AuthToken } from '../records/accounts';
import { errorStatus } from './errors';
import type { PathTemplate } from './paths';
import { recordServerTime } from './serverClock';
import {
  ApiError,
  exchange,
  type ApiRequest,
  type ApiResponse,
  type RequestOptions,
} from './transport';

export type { ApiResponse };
export type RequestPath = string | PathTemplate;

type TokenGetter = () => string | null;

/** One for each sign-in, kept through every token refresh. A visitor has none. */
export type SessionIdentity = symbol | null;

type Configuration = {
  baseURL: string;
  getToken: TokenGetter;
  getRefreshToken: TokenGetter;
  setSession: (session: AuthToken) => void;
  clearSession: () => void;
  getIdentity: () => SessionIdentity;
};

type Waiter = { resend: (accessToken: string) => void; fail: (error: unknown) => void };

const NOW_HEADER = 'X-Tavmir-Now';
const CLOCK_OFFSET_HEADER = 'X-Tavmir-Clock-Offset-Days';

let configuration: Configuration = {
  baseURL: '',
  getToken: () => null,
  getRefreshToken: () => null,
  setSession: () => {},
  clearSession: () => {},
  getIdentity: () => null,
};

/** The requests that wait for a refresh in flight, by the session that it is for. */
const refreshes = new Map<SessionIdentity, Waiter[]>();

/** A refresh in flight survives this call, which the session setter makes in the middle of one. */
export function configureClient(
  baseURL: string,
  getToken: TokenGetter,
  setSession: Configuration['setSession'],
  clearSession: Configuration['clearSession'],
  getRefreshToken: TokenGetter = () => null,
  getIdentity: Configuration['getIdentity'] = () => null,
): void {
  configuration = { baseURL, getToken, setSession, clearSession, getRefreshToken, getIdentity };
}

export function currentSession(): SessionIdentity {
  return configuration.getIdentity();
}

export function hasSessionEnded(session: SessionIdentity): boolean {
  return session !== null && session !== currentSession();
}

export const apiClient = {
  get: <Body = unknown>(path: RequestPath, options?: RequestOptions) =>
    dispatch<Body>('get', path, options),
  post: <Body = unknown>(path: RequestPath, data?: unknown, options?: RequestOptions) =>
    dispatch<Body>('post', path, { ...options, data }),
  put: <Body = unknown>(path: RequestPath, data?: unknown, options?: RequestOptions) =>
    dispatch<Body>('put', path, { ...options, data }),
  patch: <Body = unknown>(path: RequestPath, data?: unknown, options?: RequestOptions) =>
    dispatch<Body>('patch', path, { ...options, data }),
  delete: <Body = unknown>(path: RequestPath, options?: RequestOptions & { data?: unknown }) =>
    dispatch<Body>('delete', path, options),
};

export function getAuthToken(): string | null {
  return configuration.getToken();
}

/** The absolute URL of a path that is relative to the base URL. */
export function getApiUrl(path: string): string {
  return configuration.baseURL.replace(/\/$/, '') + path;
}

/** The absolute URL of a media path, which carries its own "/api/v1". */
export function getMediaUrl(path?: string | null): string | null {
  if (!path) return null;
  if (path.startsWith('http')) return path;
  return configuration.baseURL.replace(/\/api\/v\d+\/?$/, '') + path;
}

async function dispatch<Body>(
  method: string,
  path: RequestPath,
  options?: RequestOptions & { data?: unknown },
): Promise<ApiResponse<Body>> {
  const url = typeof path === 'string' ? path : path.build();
  return sendAndRefresh<Body>({ ...options, method, url }, currentSession());
}

async function sendAndRefresh<Body>(
  request: ApiRequest,
  session: SessionIdentity,
): Promise<ApiResponse<Body>> {
  try {
    return await send<Body>(request, session);
  } catch (error) {
    // What a visitor asked for is not asked again in the name of whoever has signed in since.
    if (errorStatus(error) !== 401 || session !== currentSession()) throw error;
    const waiters = refreshes.get(session);
    if (!waiters) return refreshAndResend<Body>(request, session);
    return new Promise((resolve, fail) => {
      waiters.push({
        resend: (token) => resolve(sendAndRefresh<Body>(withBearer(request, token), session)),
        fail,
      });
    });
  }
}

async function refreshAndResend<Body>(
  request: ApiRequest,
  session: SessionIdentity,
): Promise<ApiResponse<Body>> {
  const waiters: Waiter[] = [];
  refreshes.set(session, waiters);
  let accessToken: string;
  try {
    accessToken = await refreshSession(session);
  } catch (error) {
    for (const waiter of waiters) waiter.fail(error);
    if (session === currentSession()) configuration.clearSession();
    throw error;
  } finally {
    // Before any resend: one that meets another 401 must not join a queue that is already served.
    refreshes.delete(session);
  }
  for (const waiter of waiters) waiter.resend(accessToken);
  // A second 401 is final for the request that began the refresh, so refreshing never loops.
  return send<Body>(withBearer(request, accessToken), session);
}

/** Bypasses `send`: it carries no bearer token, and its own 401 must not wait for itself. */
async function refreshSession(session: SessionIdentity): Promise<string> {
  const refreshToken = configuration.getRefreshToken();
  if (!refreshToken) throw new Error('No refresh token available');
  const { data: tokens } = await exchangeFor<AuthToken>(session, {
    method: 'post',
    url: '/auth/refresh',
    data: { refresh_token: refreshToken },
  });
  configuration.setSession(tokens);
  return tokens.access_token;
}

async function send<Body>(
  request: ApiRequest,
  session: SessionIdentity,
): Promise<ApiResponse<Body>> {
  try {
    const response = await exchangeFor<Body>(session, withBearer(request, getAuthToken()));
    readClockHeaders(response);
    return response;
  } catch (error) {
    if (error instanceof ApiError && error.response) readClockHeaders(error.response);
    throw error;
  }
}

/** The request of an ended session counts as cancelled, which also stops a save of several steps. */
function cancelIfEnded(session: SessionIdentity): void {
  if (hasSessionEnded(session)) throw new ApiError('The session has ended', 'ERR_CANCELED');
}

/** Once a session has ended, nothing more is sent for it and no answer to it is delivered, good or bad. */
async function exchangeFor<Body>(
  session: SessionIdentity,
  request: ApiRequest,
): Promise<ApiResponse<Body>> {
  cancelIfEnded(session);
  return exchange<Body>(configuration.baseURL, request).finally(() => cancelIfEnded(session));
}

function withBearer(request: ApiRequest, token: string | null): ApiRequest {
  if (!token) return request;
  return { ...request, headers: { ...request.headers, Authorization: `Bearer ${token}` } };
}

function readClockHeaders({ headers }: ApiResponse<unknown>): void {
  const header = (name: string) => {
    const value: unknown = headers[name] ?? headers[name.toLowerCase()];
    return typeof value === 'string' ? value : undefined;
  };
  recordServerTime(header(NOW_HEADER), header(CLOCK_OFFSET_HEADER));
}
