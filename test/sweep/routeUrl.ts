/*
 * Builds a row's URL: params named in brackets fill the path, the rest become the query string.
 */
import type { RouteRow } from './routeTable';

/** The group-qualified address that opens a row's route. */
export function routeUrl({ file, params = {} }: Pick<RouteRow, 'file' | 'params'>) {
  if (file === '+not-found') return '/enlloc';
  const query = new URLSearchParams();
  // `(tabs)/index` becomes `/(tabs)`, and a bare `index` becomes `/`.
  let path = `/${file}`.replace(/\/index$/, '') || '/';
  for (const [name, value] of Object.entries(params)) {
    if (path.includes(`[${name}]`)) path = path.replace(`[${name}]`, encodeURIComponent(value));
    else query.set(name, String(value));
  }
  return query.size > 0 ? `${path}?${query}` : path;
}
