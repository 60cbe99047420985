import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { GestEnrereVoraEsquerra } from './GestEnrereVoraEsquerra';

type Point = [x: number, y: number];

function touchEvent([fromX, fromY]: Point, [x, y]: Point, time: number) {
  const touch = {
    touchActive: true,
    currentPageX: x,
    currentPageY: y,
    previousPageX: fromX,
    previousPageY: fromY,
    currentTimeStamp: time,
  };
  return {
    nativeEvent: { touches: [touch] },
    touchHistory: {
      touchBank: [touch],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
    },
  };
}

/** A first move, which the view may claim, and then `drag` more points to the right. */
async function swipe(start: Point, moved: Point, drag: number) {
  const view = screen.getByTestId('content').parent?.props;
  const firstMove = touchEvent(start, moved, 1);
  view?.onMoveShouldSetResponderCapture(firstMove);
  if (!view?.onMoveShouldSetResponder(firstMove)) return;

  const lastMove = touchEvent(moved, [moved[0] + drag, moved[1]], 2);
  await act(async () => {
    view.onResponderGrant(firstMove);
    view.onResponderMove(lastMove);
    view.onResponderRelease(lastMove);
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

test.each<[string, Point, Point, number, number]>([
  ['far enough from the edge goes back', [10, 300], [25, 300], 60, 1],
  ['released too soon springs back', [10, 300], [25, 300], 59, 0],
  ['begun away from the edge is ignored', [50, 300], [65, 300], 200, 0],
  ['mostly upwards is left to the content', [10, 300], [25, 280], 200, 0],
])('a swipe %s', async (_, start, moved, drag, calls) => {
  jest.useFakeTimers();
  const goBack = jest.fn();
  await render(
    <GestEnrereVoraEsquerra onTornarEnrere={goBack}>
      <View testID="content" />
    </GestEnrereVoraEsquerra>,
  );
  await swipe(start, moved, drag);
  expect(goBack).toHaveBeenCalledTimes(calls);
});
