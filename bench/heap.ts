/*
 * Compares the heap after 50 rounds of the family's tabs with the heap after 5 on the same page,
 * so memory that the rounds leave behind raises the ratio above 1.
 */
import type { Figure } from './figure';
import type { Lab } from './lab';
import { FAMILY_HOME, FAMILY_TABS, openScreen } from './screens';

const FEW_ROUNDS = 5;
const MANY_ROUNDS = 50;
const SETTLE_MS = 1000;

export function heapGrowth(lab: Lab): Promise<Figure> {
  return lab.visit({ as: 'family' }, async (page) => {
    const devTools = await page.context().newCDPSession(page);

    async function megabytesAfter(rounds: number) {
      for (let round = 0; round < rounds; round++) {
        for (const tab of FAMILY_TABS) await page.getByTestId(`tab-${tab}`).tap();
      }
      await page.waitForTimeout(SETTLE_MS);
      // Collected first, so that the size counts what is still reachable and not garbage awaiting
      // collection.
      await devTools.send('HeapProfiler.collectGarbage');
      return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6;
    }

    await openScreen(page, FAMILY_HOME);
    const early = await megabytesAfter(FEW_ROUNDS);
    // The page keeps its history, so 45 more rounds make 50 in all.
    const late = await megabytesAfter(MANY_ROUNDS - FEW_ROUNDS);
    return {
      name: `Heap after ${MANY_ROUNDS} rounds of the tabs, against ${FEW_ROUNDS}`,
      value: late / early,
      target: 1.2,
      unit: 'times',
      details: [`${late.toFixed(1)} MB against ${early.toFixed(1)} MB`],
    };
  });
}
