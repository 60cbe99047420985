/*
 * Walks the app's routes on a phone-sized page and checks on each screen that controls have names
 * and roles and that content fits the width. Routes are grouped by the account they need, then cut
 * into walks, one test each. A walk loads its first route in full and reaches the others inside
 * the running app, so they share one page and one session. Both checks return lines of text, which
 * are joined and expected to be empty.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { ROUTE_TABLE, type RouteRow } from '../test/sweep/routeTable';
import { routeUrl } from '../test/sweep/routeUrl';
import { expect, test } from './fixture';

/**
 * A group of 50 routes gives three tests, of 24, 24 and 2.
 */
const ROUTES_PER_WALK = 24;

const NAME_AND_ROLE_RULES = [
  'aria-command-name',
  'aria-input-field-name',
  'aria-progressbar-name',
  'aria-required-attr',
  'aria-roles',
  'aria-tab-name',
  'aria-toggle-field-name',
  'button-name',
  'focus-order-semantics',
  'input-button-name',
  'label',
  'link-name',
  'nested-interactive',
  'role-img-alt',
  'select-name',
];

test.use({ viewport: { width: 360, height: 740 } });

/**
 * Gives one line for each failing element and not for each rule, so two nameless buttons give two
 * lines.
 */
async function unnamedControls(page: Page) {
  // The other mode opens a second page for each run, to gather frames that the app does not have.
  const axe = new AxeBuilder({ page }).setLegacyMode().withRules(NAME_AND_ROLE_RULES);
  const { violations } = await axe.analyze();
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

/** Screens clip what overflows them, so the page never scrolls sideways: each box is measured. */
function contentOffScreen(page: Page) {
  return page.locator('div[dir], [role], input, textarea').evaluateAll((elements) => {
    // Climbs to the root, where the parent is null and the answer false. Boxes inside a sideways
    // scroller are let through, since scrolling brings them into view.
    const scrollsSideways = (element: Element | null): boolean =>
      element !== null &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) ||
        scrollsSideways(element.parentElement));

    return elements
      .filter((element) => {
        const { left, right } = element.getBoundingClientRect();
        // Allows one pixel on either side: at a width of 360, a right edge of 361 passes and 361.5
        // fails.
        return left < -1 || right > window.innerWidth + 1;
      })
      .filter((element) => element.checkVisibility({ opacityProperty: true }))
      .filter((element) => !scrollsSideways(element.parentElement))
      .map((element) => `off the screen: ${element.textContent || element.outerHTML}`);
  });
}

/** Moves inside the running app, which is many times quicker than loading it again. */
function goTo(page: Page, url: string) {
  return page.evaluate((address) => {
    history.pushState(null, '', address);
    // pushState fires no popstate of its own, so the app would not hear of the new address without
    // this.
    dispatchEvent(new PopStateEvent('popstate'));
  }, url);
}

async function waitForData(page: Page, { shows }: RouteRow) {
  const landmark = page.getByTestId(shows).or(page.getByText(shows));
  await expect(landmark.filter({ visible: true }).first()).toBeVisible();
}

for (const [account, rows] of Map.groupBy(ROUTE_TABLE, (row) => row.as)) {
  for (let first = 0; first < rows.length; first += ROUTES_PER_WALK) {
    const walk = rows.slice(first, first + ROUTES_PER_WALK);

    const title = `${account ?? 'visitor'}, from ${walk[0]?.file}`;

    test(`controls are named and content fits: ${title}`, async ({ page, open }) => {
      test.slow();
      for (const row of walk) {
        const url = routeUrl(row);
        await test.step(url, async () => {
          await (row === walk[0] ? open(url, { as: account }) : goTo(page, url));
          await waitForData(page, row);
          const faults = [...(await unnamedControls(page)), ...(await contentOffScreen(page))];
          // A soft check records the fault and lets the walk go on to its other screens.
          expect.soft(faults, url).toEqual([]);
        });
      }
    });
  }
}
