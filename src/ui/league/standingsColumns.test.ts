/*
 * Tries both limits and a width between them: 750 - 470 - 32 = 248.
 */
import { amplaColumnaEquip } from './standingsColumns';

test.each([
  [400, 176],
  [750, 248],
  [1000, 360],
])('on a window %i wide the team column takes %i', (windowWidth, width) => {
  expect(amplaColumnaEquip(windowWidth)).toBe(width);
});
