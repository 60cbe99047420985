import { configureClient } from '@/api-client';

import { routeRequestsTo } from './network';

/** For tests of one component: a signed-in client whose every request gets the same file. Returns the requests. */
export function serveFile(content: string | ReadableStream<Uint8Array>, status = 200) {
  const requests: { url: string; authorization: string | null }[] = [];
  configureClient('https://api.example.com/api/v1', () => 'secret', jest.fn(), jest.fn());
  routeRequestsTo(({ url, headers }) => {
    requests.push({ url, authorization: headers.get('Authorization') });
    return new Response(content, { status });
  });
  return requests;
}
