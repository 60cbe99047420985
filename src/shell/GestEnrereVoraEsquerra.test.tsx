/*
 * Checks which drags count as a swipe back, by where they start, their direction and how far they
 * have gone at release, and that an open sheet keeps them from the page behind it.
 */
import { render } from '@testing-library/react-native';
import { View } from 'react-native';

import { Sheet } from '@/ui';
import { swipe, swipeBack, type Point } from '@test/swipe';

import { GestEnrereVoraEsquerra } from './GestEnrereVoraEsquerra';

// Starts at 10 and 50 lie on either side of the 40 allowed. In the last row, 15 across is not more
// than twice the 20 upwards.
test.each<[string, Point, Point, number, number]>([
  ['far enough from the edge goes back', [10, 300], [25, 300], 60, 1],
  ['released too soon springs back', [10, 300], [25, 300], 59, 0],
  ['begun away from the edge is ignored', [50, 300], [65, 300], 200, 0],
  ['mostly upwards is left to the content', [10, 300], [25, 280], 200, 0],
])('a swipe %s', async (_, start, moved, drag, calls) => {
  // The callback waits for the end of a 180 ms slide, so the clock is faked before rendering.
  jest.useFakeTimers();
  const goBack = jest.fn();
  await render(
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <View testID="content" />
    </GestEnrereVoraEsquerra>,
  );
  await swipe('content', start, moved, drag);
  expect(goBack).toHaveBeenCalledTimes(calls);
});

test('a swipe in an open sheet leaves the page behind it', async () => {
  const goBack = jest.fn();
  await render(
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <Sheet onClose={jest.fn()}>
        <View testID="in-sheet" />
      </Sheet>
    </GestEnrereVoraEsquerra>,
  );
  await swipeBack('in-sheet');
  expect(goBack).not.toHaveBeenCalled();
});
