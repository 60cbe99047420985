/*
 * Opens the app at each row's URL and waits for its expected content before checking for broken
 * texts and console output.
 */
import { startApp } from '../startApp';
import { ROUTE_TABLE } from './routeTable';
import { routeUrl } from './routeUrl';
import { brokenTexts, watchConsole } from './watchScreen';

afterEach(() => jest.restoreAllMocks());

test.each(ROUTE_TABLE.map((row) => [row.file, row.as ?? 'a visitor', row] as const))(
  '%s opens cleanly for %s',
  async (_file, _account, row) => {
    // Spying starts before the app, so startup output counts too.
    const logged = watchConsole();
    const app = await startApp(routeUrl(row), { as: row.as });

    await app.sees(row.shows);
    expect(brokenTexts(app)).toEqual([]);
    expect(logged).toEqual([]);
  },
);
