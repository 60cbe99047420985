/*
 * Tests the shell's frames by starting the app against a fake back end and a fake device: the
 * outage page, the forced-date bar, the unknown path, a reopened window and the safe area. The
 * last test draws the error boundary on its own with a child that throws.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { device } from '@test/fakes';
import { startApp } from '@test/startApp';
import { backOutOfOverlay } from '@test/systemBack';

import { ErrorBoundary } from './ErrorBoundary';

const screens = { '(app)/index': () => <View /> };
/**
 * `screens` is spread last, so each start here gets the empty home, whatever the options say.
 */
const start: typeof startApp = (path, options) => startApp(path, { ...options, screens });

test.each([
  ['fail', 'Servidor no disponible'],
  ['drop', 'Sense connexió a Internet'],
] as const)('three probes that %s cover the app until a retry', async (how, title) => {
  let recover = () => {};
  const app = await start('/', {
    prepare(backEnd) {
      recover = backEnd[how]('GET', '/health', 503);
    },
  });
  // Probes go out at 0, 60 and 120 seconds. After this wait two have failed, which is not enough
  // to show the page; the next wait brings the third.
  await app.wait(60_000);
  await app.seesNo(title);
  await app.wait(60_000);
  await app.sees(title);
  await backOutOfOverlay();
  expect(device.hasLeftApp).toBe(true);

  recover();
  await app.press('connectivity-retry');
  await app.seesNo(title);
  // The retry sent the fourth probe, which succeeded and ended the probing, so three more minutes
  // add none.
  await app.wait(180_000);
  expect(app.requests('GET', '/health')).toHaveLength(4);
});

// Both rows count from 18/11/2026: three days on is the 21st, and one day back is the 17th.
test.each([
  [3, '21/11/2026', '3 dies endavant'],
  [-1, '17/11/2026', '1 dia enrere'],
])(
  'a clock offset of %i shows the bar, and leaves the screens mounted',
  async (dayOffset, date, distance) => {
    const app = await start('/(app)', { as: 'coach', dayOffset });
    expect(app.texts('forced-date-banner')[0]).toBe(
      `⚠ DATA FORÇADA A ${date} — entorn de proves  ·  ${distance}`,
    );
    // The token is sent once per mount, so a second request would mean that the bar's arrival had
    // remounted the tree.
    expect(app.sent('POST', '/push/token')).toHaveLength(1);
  },
);

test.each(['/enlloc', '/_sitemap'])('the unknown path %s offers the way home', async (path) => {
  const app = await start(path, { as: 'coach' });
  await app.press('not-found-home');
  await app.sees('tab-index');
  await app.seesNo('forced-date-banner');
});

test('a load that fails in a window that Android has opened again is repeated', async () => {
  await start('/pagines');
  // The background state marks the query library as unfocused, and that outlives the unmount.
  // Retries pause without focus, so the failed load below is repeated only because `RootLayout`
  // resets it.
  await device.setAppState('background');
  await screen.unmount();
  // The new window is active before the app listens.
  device.appState = 'active';

  let recover = () => {};
  const app = await start('/pagines', {
    prepare(backEnd) {
      recover = backEnd.fail('GET', '/public/pages', 503);
    },
  });
  recover();
  await app.wait(10_000);
  await app.sees('public-page-preus');
});

test("a visitor's screen, which has no tab bar, keeps clear of the system's navigation bar", async () => {
  const app = await start('/pagines');
  const [safeArea] = screen.container.queryAll(({ type }) => type === 'RNCSafeAreaProvider');
  await fireEvent(safeArea ?? screen.container, 'insetsChange', {
    nativeEvent: { insets: { top: 32, bottom: 48, left: 0, right: 0 } },
  });

  const paddings: unknown[] = [];
  // Any box around the page may carry the padding, so the walk goes up through all its ancestors.
  for (let box = (await app.sees('public-page-preus')).parent; box; box = box.parent) {
    paddings.push(StyleSheet.flatten(box.props.style)?.paddingBottom);
  }
  expect(paddings).toContain(48);
});

test('a screen that throws is replaced by the error page', async () => {
  // React and the boundary both log the error, which would clutter the test output.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  function Broken(): never {
    throw new RangeError('too far');
  }

  await render(
    <ErrorBoundary>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByText('App crash')).toBeTruthy();
  expect(screen.getByText('RangeError: too far')).toBeTruthy();
  log.mockRestore();
});
