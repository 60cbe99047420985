import axios, { AxiosError, isAxiosError, type AxiosResponse } from 'axios';

import { serializeQuery, type QueryParams } from './paths';

export type RequestOptions = {
  params?: QueryParams;
  headers?: Record<string, string>;
  /** In milliseconds, in place of `TIMEOUT_MS`. */
  timeout?: number;
};
export type ApiRequest = RequestOptions & { method: string; url: string; data?: unknown };
export type ApiResponse<Body> = Pick<AxiosResponse<Body>, 'status' | 'headers' | 'data'>;

/** How long a request may take. On Android that includes sending its body. */
export const TIMEOUT_MS = 60_000;
const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

/** A failed request. It has a `response` only when the server answered. */
export class ApiError extends Error {
  override readonly name = 'ApiError';
  readonly code: string | undefined;
  readonly response: ApiResponse<unknown> | undefined;

  constructor(message: string, code?: string, response?: ApiResponse<unknown>) {
    super(message);
    this.code = code;
    this.response = response;
  }
}

/**
 * Sends one request. The library's answers and errors hold the request, tokens included, so
 * neither leaves here: whoever logs or reports an outcome cannot give a token away.
 */
export async function exchange<Body>(
  baseURL: string,
  request: ApiRequest,
): Promise<ApiResponse<Body>> {
  const sentAt = Date.now();
  const { timeout = TIMEOUT_MS } = request;
  try {
    const response = await axios.request<Body>({
      ...request,
      baseURL,
      timeout,
      // Android would send and keep cookies, also those of whoever used the app before.
      withCredentials: false,
      headers: { ...JSON_HEADERS, ...request.headers },
      paramsSerializer: { serialize: serializeQuery },
    });
    return answerOf(response);
  } catch (error) {
    throw isAxiosError(error) ? toApiError(error, Date.now() - sentAt, timeout) : error;
  }
}

function answerOf<Body>({ status, headers, data }: AxiosResponse<Body>): ApiResponse<Body> {
  return { status, headers, data };
}

function toApiError(
  { message, code, response }: AxiosError,
  elapsedMs: number,
  timeout: number,
): ApiError {
  // Android ends a request at its limit with a plain network error; only the wait tells them apart.
  if (code === AxiosError.ERR_NETWORK && elapsedMs >= timeout) {
    return new ApiError(`timeout of ${timeout}ms exceeded`, AxiosError.ECONNABORTED);
  }
  return new ApiError(message, code, response && answerOf(response));
}
