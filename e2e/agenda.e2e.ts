/*
 * Checks that the agenda stays right when taps come faster than it can load or redraw. Bursts of
 * taps are sent from inside the page, so the later ones land while the effect of the first is
 * still under way. The tests then look at where the agenda settled, which sheets stayed closed and
 * whether the arrows kept their place. Waiting for a title or a card between bursts lets the next
 * one start from a settled screen.
 */
import type { Page } from '@playwright/test';

import { SESSION } from '../demo-server/ids';
import { expect, test } from './fixture';

/** Each tap finds what the one before changed at once, and nothing that takes longer. */
function tapQuickly(page: Page, testIDs: string[]) {
  return page.evaluate(async (ids) => {
    for (const id of ids) {
      document.querySelector<HTMLElement>(`[data-testid="${id}"]`)?.click();
      // Lets queued promise callbacks run, but no timer, network reply or repaint.
      await Promise.resolve();
    }
  }, testIDs);
}

test('the agenda keeps up with taps that are faster than its days', async ({ page, open }) => {
  const title = page.getByTestId('month-title');
  await open('/agenda?m=2026-11-18', { as: 'family' });
  await expect(title).toHaveText('Novembre 2026');

  // Both taps must count: if the second still started from November, the title would stop at
  // December.
  await tapQuickly(page, ['month-next', 'month-next']);
  await expect(title).toHaveText('Gener 2027');
  await expect(page).toHaveURL(/m=2027-01-01/);

  await tapQuickly(page, ['month-next', 'day-2027-01-13']);
  // Waiting for a day of February first gives the tap on 13 January, in the month being left, its
  // chance to open a sheet wrongly.
  await expect(page.getByTestId('day-2027-02-10')).toBeVisible();
  await expect(title).toHaveText('Febrer 2027');
  await expect(page.getByTestId('day-sheet')).toHaveCount(0);

  // Both months show this day.
  await tapQuickly(page, ['month-prev', 'day-2027-02-03']);
  // 28 December is the Monday of the week that holds 1 January, so it belongs to January's page.
  await expect(page.getByTestId('day-2026-12-28')).toBeVisible();
  await expect(page.getByTestId('day-sheet')).toHaveCount(0);

  // The month arrow must do nothing once the week view is chosen: the agenda stays on the week of
  // 1 January.
  await tapQuickly(page, ['segmented-week', 'month-next']);
  await expect(page.getByTestId('week-title')).toHaveText('28 Des - 3 Gen 2027');
});

test('the arrows stay under the finger while a month loads', async ({ page, open }) => {
  const next = page.getByTestId('month-next');
  await open('/agenda?m=2026-11-18', { as: 'family' });
  await expect(page.getByTestId('week-list')).toBeVisible();
  const place = await next.boundingBox();

  // The handler never answers, so the request hangs and the loading state lasts while the arrow is
  // measured.
  await page.route('**/sessions?*', () => {});
  await next.click();
  await expect(page.getByTestId('agenda-loading')).toBeVisible();
  expect(await next.boundingBox()).toEqual(place);
});

test('a card that is about to go takes no tap for its child, and every card on show does', async ({
  page,
  open,
}) => {
  const noWill = (sessionId: number) => `session-nowill-${sessionId}`;
  const absence = page.getByTestId('absence-sheet');
  await open('/agenda?m=2026-11-18', { as: 'family' });
  await page.getByTestId('segmented-week').click();
  await expect(page.getByTestId(noWill(SESSION.wednesday))).toBeVisible();

  await tapQuickly(page, ['week-next', noWill(SESSION.wednesday)]);
  await expect(page.getByTestId(noWill(SESSION.nextWednesday))).toBeVisible();
  await expect(absence).toHaveCount(0);

  // Going back a week and forward again ends on the same week, now behind another tab. Its card
  // must still answer on the return.
  await tapQuickly(page, [
    'segmented-month',
    'segmented-week',
    'week-prev',
    'week-next',
    'tab-club',
  ]);
  await page.getByTestId('tab-agenda').click();
  await page.getByTestId(noWill(SESSION.nextWednesday)).click();
  await expect(absence).toBeVisible();
});
