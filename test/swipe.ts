/*
 * Plays a drag by calling a view's responder props directly with hand-built touch events, then
 * runs the timers it started.
 */
import { act, screen } from '@testing-library/react-native';

type Element = ReturnType<typeof screen.getByTestId>;
export type Point = [x: number, y: number];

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
export async function swipe(testID: string, start: Point, moved: Point, drag: number) {
  const view = gestureViewAround(screen.getByTestId(testID))?.props;
  const firstMove = touchEvent(start, moved, 1);
  // PanResponder updates its gesture state here, so this must run before the view is asked to
  // claim the move.
  view?.onMoveShouldSetResponderCapture(firstMove);
  // An unclaimed move, or no gesture view, ends the swipe without an error.
  if (!view?.onMoveShouldSetResponder(firstMove)) return;

  // The later time matters: PanResponder skips a move whose timestamp it has already handled.
  const lastMove = touchEvent(moved, [moved[0] + drag, moved[1]], 2);
  await act(async () => {
    view.onResponderGrant(firstMove);
    view.onResponderMove(lastMove);
    view.onResponderRelease(lastMove);
  });
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

/** The back swipe from the left edge, on the screen that shows `testID`. */
export function swipeBack(testID: string) {
  // Moves from x 10 to 25, then on to 145, with y fixed at 300.
  return swipe(testID, [10, 300], [25, 300], 120);
}

/**
 * Climbs from the element itself to the nearest responder, or null past the root.
 */
function gestureViewAround(element: Element | null): Element | null {
  return !element || element.props.onMoveShouldSetResponder
    ? element
    : gestureViewAround(element.parent);
}
