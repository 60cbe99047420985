import type { GestureResponderEvent } from 'react-native';

const DOUBLE_TAP_MS = 400;
const SAME_PLACE = 24;

let lastChange = -Infinity;
let last = { pageX: 0, pageY: 0 };

/** Call it when a dialog or a sheet has come or gone, which puts another control under the finger. */
export function noteOverlayChange(): void {
  lastChange = performance.now();
}

/**
 * Leaves out a second tap on what a dialog or a sheet has just brought under the finger. A press
 * without a place always counts: it is a screen reader's or a keyboard's.
 */
export function unlessDoubleTap(onPress?: () => void) {
  // Except on buttons, the browser hands over the key's own event, which has no `nativeEvent`.
  return ({ nativeEvent }: Partial<GestureResponderEvent>): void => {
    const { pageX = 0, pageY = 0 } = nativeEvent ?? {};
    const hasPlace = pageX > 0 || pageY > 0;
    const isRepeated = Math.hypot(pageX - last.pageX, pageY - last.pageY) < SAME_PLACE;
    last = { pageX, pageY };
    if (hasPlace && isRepeated && performance.now() - lastChange < DOUBLE_TAP_MS) return;
    onPress?.();
  };
}
