import type { Page } from '@playwright/test';

export type Screen = {
  path: string;
  /** How the test id begins of something that shows once the screen has its data. */
  shows: string;
};

export const LANDING: Screen = { path: '/', shows: 'landing-title' };
export const FAMILY_HOME: Screen = { path: '/', shows: 'see-upcoming' };
export const NOT_FOUND: Screen = { path: '/enlloc', shows: 'not-found-home' };

/** In an order that ends where it began, at the home. */
export const FAMILY_TABS = ['agenda', 'biblioteca', 'club', 'jugadors', 'compte', 'index'];

/** Chromium can leave a page that has nothing to do without an idle moment, hence the limit. */
const LONGEST_IDLE_WAIT_MS = 1000;

export function idle(page: Page) {
  return page.evaluate(
    (timeout) => new Promise((resolve) => requestIdleCallback(resolve, { timeout })),
    LONGEST_IDLE_WAIT_MS,
  );
}

const PAINTED = 'painted';

/**
 * Loads a screen, and gives the milliseconds from the start of the navigation to its paint. The
 * page takes the time itself: polling from outside would slow it down and answer late.
 */
export async function openScreen(page: Page, { path, shows }: Screen): Promise<number> {
  await page.addInitScript(
    ({ selector, label }) => {
      new MutationObserver((_changes, observer) => {
        if (!document.querySelector(selector)) return;
        observer.disconnect();
        requestAnimationFrame(() => {
          // The first task after the frame's paint. At a lower priority it could wait behind a
          // timer that fell due meanwhile, such as a list's next batch of rows.
          void scheduler.postTask(() => console.debug(label, performance.now()), {
            priority: 'user-blocking',
          });
        });
      }).observe(document, { childList: true, subtree: true });
    },
    { selector: `[data-testid^="${shows}"]`, label: PAINTED },
  );
  const [message] = await Promise.all([
    page.waitForEvent('console', (line) => line.text().startsWith(PAINTED)),
    page.goto(path, { waitUntil: 'commit' }),
  ]);
  return Number(message.text().slice(PAINTED.length));
}
