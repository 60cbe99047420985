/*
 * These browser tests check what a test of text alone would miss: whether a box is in view, where
 * it lies, whether a label is cut and where the caret stands. Each one opens a page of the demo
 * server under some account, and some intercept requests first, to force a refusal or hold an
 * answer back.
 */
import type { Locator } from '@playwright/test';

import { MARKET_WINDOW, PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { press, shownText } from './steps';

const MARKET = `/admin/league/mercat/${MARKET_WINDOW.open}`;
const WHEEL_STEP = 60;

/** Unlike `toBeInViewport`, it does not wait for a yes. */
function isInView(locator: Locator) {
  // An observer reports once as soon as it starts, in view or not, so the promise settles with the
  // present state.
  return locator.evaluate(
    (element) =>
      new Promise<boolean>((resolve) => {
        new IntersectionObserver(([entry]) => resolve(Boolean(entry?.isIntersecting))).observe(
          element,
        );
      }),
  );
}

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test('a transfer cannot be approved without its warning in view, and a refusal shows', async ({
    page,
    open,
    server,
  }) => {
    // Passes on the demo server's own answer with the first payer's amount raised by 1, for which
    // the page has to show its warning.
    await page.route('**/admin/league/transfers/1', async (route) => {
      const request = route.request();
      const answer = await server.fetch(new Request(request.url(), { headers: request.headers() }));
      const json = await answer.json();
      json.data.preview.settlement.payers[0].amount += 1;
      await route.fulfill({ json });
    });
    await page.route('**/approve', (route) =>
      route.fulfill({ status: 422, json: { error: { message: 'No hi ha prou saldo.' } } }),
    );
    await open(MARKET, { as: 'admin' });
    await page.getByTestId('market-transfer-row-1').click();
    const warning = page.getByTestId('market-detail-sum-bad');
    const approve = page.getByTestId('market-detail-approve');
    await expect(warning).toBeAttached();
    await expect(warning).not.toBeInViewport();

    await page.getByTestId('market-detail-status').hover();
    // Small steps stop near the first position where the button shows at all. One long scroll
    // could jump past a place where it shows without the warning.
    while (!(await isInView(approve))) await page.mouse.wheel(0, WHEEL_STEP);
    await expect(warning).toBeInViewport({ ratio: 1 });
    await page.mouse.wheel(0, 100 * WHEEL_STEP);
    await expect(approve).toBeInViewport({ ratio: 1 });
    await expect(warning).toBeInViewport({ ratio: 1 });

    await approve.click();
    await expect(page.getByTestId('market-detail-error')).toBeInViewport({ ratio: 1 });
    await expect(approve).toBeInViewport({ ratio: 1 });
  });

  test('four sessions of a day stand in one row', async ({ page, open }) => {
    await open('/agenda?m=2026-11-18', { as: 'admin' });
    await shownText(page, 'Setmana').click();
    const topOf = async (testId: string) => (await page.getByTestId(testId).boundingBox())?.y;
    // Index 3 is the fourth dot and index 0 the first; a wrapped row would give them different
    // heights.
    expect(await topOf('week-dot-2026-11-19-3')).toBe(await topOf('week-dot-2026-11-19-0'));
  });

  test('the longest of six tab labels shows whole', async ({ page, open }) => {
    await open('/compte', { as: 'newFamily' });
    const label = page.getByTestId('tab-jugadors').getByText('Els meus fills');
    await expect.poll(() => label.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
  });
});

test('the next session comes into the room that was kept for it', async ({ page, open }) => {
  for (const [as, textBelow] of [
    ['family', 'Aquest mes'],
    ['coach', 'Veure totes les meves sessions'],
    ['admin', "Pendent d'acció"],
  ] as const) {
    // Holds the sessions back until `answer()` is called, so the loading state lasts long enough
    // to be measured. In later rounds `fallback` reaches the earlier handlers, whose promises are
    // already settled.
    const { promise: answered, resolve: answer } = Promise.withResolvers<void>();
    await page.route('**/sessions?*', (route) => answered.then(() => route.fallback()));
    await open('/', { as });
    const below = shownText(page, textBelow);
    await expect(page.getByTestId('next-session-loading')).toBeVisible();
    const place = await below.boundingBox();

    answer();
    await expect(page.getByTestId('next-session')).toBeVisible();
    expect(await below.boundingBox()).toEqual(place);
  }
});

test('a refused character neither shows nor moves the caret', async ({ page, open }) => {
  await open(`/coach/avaluar/${PLAYER.pau}`, { as: 'coach' });
  const mark = page.getByTestId('evaluate-skill-speed');
  await mark.fill('10');
  await mark.press('ArrowLeft');
  // The caret stands between 1 and 0, so 2 gives 120. Had the refused letter sent the caret to the
  // end, the result would be 102.
  await page.keyboard.type('a2');
  await expect(mark).toHaveValue('120');
});

test.describe('in a wide window', () => {
  test.use({ viewport: { width: 1400, height: 800 }, isMobile: false });

  test("the app and its sheets are a centred column of a phone's width", async ({ page, open }) => {
    await open(MARKET, { as: 'admin' });
    await press(page, 'Nova proposta');
    for (const testId of ['market-window-detail', 'market-transfer-sheet']) {
      // Centred means (1400 - 420) / 2 = 490 on the left.
      expect(await page.getByTestId(testId).boundingBox()).toMatchObject({ x: 490, width: 420 });
    }
  });
});
