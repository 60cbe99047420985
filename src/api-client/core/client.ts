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

type Configuration = {
  baseURL: string;
  getToken: TokenGetter;
  getRefreshToken: TokenGetter;
  setSession: (session: AuthToken) => void;
  clearSession: () => void;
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
};

/** The requests that wait for the refresh in flight, or null when there is none. */
let waiters: Waiter[] | null = null;

/** A refresh in flight survives this call, which the session setter makes in the middle of one. */
export function configureClient(
  baseURL: string,
  getToken: TokenGetter,
  setSession: Configuration['setSession'],
  clearSession: Configuration['clearSession'],
  getRefreshToken: TokenGetter = () => null,
): void {
  configuration = { baseURL, getToken, setSession, clearSession, getRefreshToken };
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
  return sendAndRefresh<Body>({ ...options, method, url });
}

async function sendAndRefresh<Body>(request: ApiRequest): Promise<ApiResponse<Body>> {
  try {
    return await send<Body>(request);
  } catch (error) {
    if (errorStatus(error) !== 401) throw error;
    return waiters ? waitForRefresh<Body>(request, waiters) : refreshAndResend<Body>(request);
  }
}

function waitForRefresh<Body>(request: ApiRequest, queue: Waiter[]): Promise<ApiResponse<Body>> {
  return new Promise((resolve, reject) => {
    queue.push({
      resend: (accessToken) => resolve(sendAndRefresh<Body>(withBearer(request, accessToken))),
      fail: reject,
    });
  });
}

async function refreshAndResend<Body>(request: ApiRequest): Promise<ApiResponse<Body>> {
  const queue: Waiter[] = [];
  waiters = queue;
  let accessToken: string;
  try {
    accessToken = await refreshSession();
  } catch (error) {
    for (const waiter of queue) waiter.fail(error);
    configuration.clearSession();
    throw error;
  } finally {
    // Before any resend: one that meets another 401 must not join a queue that is already served.
    waiters = null;
  }
  for (const waiter of queue) waiter.resend(accessToken);
  // A second 401 is final for the request that began the refresh, so refreshing never loops.
  return send<Body>(withBearer(request, accessToken));
}

/** Bypasses `send`: it carries no bearer token, and its own 401 must not wait for itself. */
async function refreshSession(): Promise<string> {
  const refreshToken = configuration.getRefreshToken();
  if (!refreshToken) throw new Error('No refresh token available');
  const { data: session } = await exchange<AuthToken>(configuration.baseURL, {
    method: 'post',
    url: '/auth/refresh',
    data: { refresh_token: refreshToken },
  });
  configuration.setSession(session);
  return session.access_token;
}

async function send<Body>(request: ApiRequest): Promise<ApiResponse<Body>> {
  try {
    const response = await exchange<Body>(
      configuration.baseURL,
      withBearer(request, getAuthToken()),
    );
    readClockHeaders(response);
    return response;
  } catch (error) {
    if (error instanceof ApiError && error.response) readClockHeaders(error.response);
    throw error;
  }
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
