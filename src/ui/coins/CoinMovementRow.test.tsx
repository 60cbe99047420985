/*
 * Renders a coin movement and compares its texts in reading order.
 */
import { renderKit } from '@test/renderKit';

import { CoinMovementRow } from '..';

const MOVEMENT = {
  id: 1,
  amount: 12,
  balance_after: 140,
  origin: 'reward',
  created_at: '2026-03-03',
} as const;

// Each case overrides a few fields: the first relies on the origin's name, the second fills the
// optional lines, and the third has an origin that reads as its bare code.
test.each<[object, string[]]>([
  [{}, ['Recompensa', '03/03/2026', '+12', '140']],
  [
    { label: 'MVP', amount: 0, created_by: 'Núria', observations: 'Final' },
    ['MVP', '03/03/2026 · Núria', 'Final', '0', '140'],
  ],
  [{ origin: 'raffle', amount: -5 }, ['raffle', '03/03/2026', '-5', '140']],
])('a movement with %p reads %p', async (fields, texts) => {
  const user = await renderKit(<CoinMovementRow movement={{ ...MOVEMENT, ...fields }} />);
  expect(user.texts()).toEqual(texts);
});
