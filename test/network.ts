import axios from 'axios';

type Fetch = (request: Request) => Response | Promise<Response>;

let target: Fetch = (request) => {
  throw new Error(`No back end in this test, but it requested ${request.url}`);
};

async function routedFetch(input: RequestInfo | URL, init?: RequestInit) {
  return target(input instanceof Request ? input : new Request(input, init));
}

// Jest has no XMLHttpRequest. Clients made later copy these defaults, the token refresh's too.
axios.defaults.adapter = 'fetch';
axios.defaults.env = { ...axios.defaults.env, fetch: routedFetch };

/** Sends every request of the app, through axios or `fetch`, to `backEnd` in this process. */
export function routeRequestsTo(backEnd: Fetch) {
  target = backEnd;
  globalThis.fetch = routedFetch;
}
