/*
 * Compares how long the family home takes to open from scratch with how long the not-found screen
 * takes. Both open in the same kind of slowed page, so the ratio shows the home's extra work more
 * than the machine's speed.
 */
import type { Figure } from './figure';
import type { Lab } from './lab';
import { against, byTurns, undisturbed } from './samples';
import { FAMILY_HOME, NOT_FOUND, openScreen, type Screen } from './screens';

/** Each start has an empty cache, and the session and selected child that the last use stored. */
export async function coldStart(lab: Lab): Promise<Figure> {
  const stored = await lab.visit({ as: 'family' }, async (page) => {
    await openScreen(page, FAMILY_HOME);
    return page.evaluate(() => ({ ...sessionStorage }));
  });
  const startAt = (screen: Screen) => () =>
    lab.visit({ slow: true }, async (page) => {
      // An init script runs before the page's own code, so the app finds these entries at its
      // first read.
      await page.addInitScript((entries) => void Object.assign(sessionStorage, entries), stored);
      return openScreen(page, screen);
    });

  const [homes, notFounds] = await byTurns(startAt(FAMILY_HOME), startAt(NOT_FOUND));
  const [homeMs, notFoundMs] = [undisturbed(homes), undisturbed(notFounds)];
  return {
    name: 'Cold start to the family home, against not-found',
    value: homeMs / notFoundMs,
    target: 1.4,
    unit: 'times',
    details: [against(homeMs, notFoundMs)],
  };
}
