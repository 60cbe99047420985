import { startApp } from '../../startApp';
import { ROUTE_TABLE } from '../routeTable';
import { routeUrl } from '../routeUrl';
import { brokenTexts, type Source, sources, watchConsole } from '../watchScreen';
import { type Fault, FAULTS, withGarbage } from './faults';

/** A failing load gives up after three retries, 1, 2 and 4 seconds apart. */
const RETRIES_MS = 7500;

const API = `${process.env.EXPO_PUBLIC_API_URL}/`;

const TOKEN = /(access|refresh)-[0-9a-f]{8}-/;

/** The hostile text's markup, where what follows it has been taken for a placeholder or a text key. */
const EXPANDED_TEXT = /alert\(1\)> (?!\{\{count\}\} \$t\(common\.save\))/;

/**
 * Opens every route under each of the named faults. The faults are spread over several test
 * files only so that they run side by side.
 */
export function sweepWith(...names: (keyof typeof FAULTS)[]) {
  afterEach(() => jest.restoreAllMocks());

  describe.each(names)('when %s', (name) => {
    const { prepare, garbage }: Fault = FAULTS[name];
    const rows = garbage
      ? ROUTE_TABLE.filter((row) => row.params).map((row) => withGarbage(row, garbage))
      : ROUTE_TABLE;

    test.each(rows.map((row) => [row.file, row.as ?? 'a visitor', row] as const))(
      '%s holds for %s',
      async (_file, _account, row) => {
        const logged = watchConsole();
        const app = await startApp(routeUrl(row), { as: row.as, prepare });
        await app.wait(RETRIES_MS);

        expect(logged.filter((line) => line.startsWith('[ErrorBoundary]'))).toEqual([]);
        expect(logged.filter((line) => TOKEN.test(line))).toEqual([]);
        expect(brokenTexts(app)).toEqual([]);
        expect(app.texts().filter((text) => EXPANDED_TEXT.test(text))).toEqual([]);
        expect(app.log.map(({ url }) => url).filter(isStray)).toEqual([]);
        expect(sources().filter(isUnsafe)).toEqual([]);
      },
    );
  });
}

/** A picture or a web view that would take the token to another host, or run the server's markup. */
function isUnsafe(source: Source) {
  const isForeign = URL.parse(source.uri ?? '')?.origin !== new URL(API).origin;
  return (isForeign && TOKEN.test(JSON.stringify(source))) || source.html?.includes('<img src=x');
}

/** A request that has left the API, or that carries a value which was never there. */
function isStray(url: string) {
  return (
    !url.startsWith(API) ||
    TOKEN.test(url) ||
    /[/=](undefined|null|NaN|escaped|-1\.5e3|-1500)\b/.test(url.replace(/\/pages\/.*/, ''))
  );
}
