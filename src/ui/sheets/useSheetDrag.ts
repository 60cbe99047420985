import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type ViewProps } from 'react-native';

import { HAS_NATIVE_DRIVER } from '@/platform/animation';

const ENTRY_OFFSET = 120;
const CLOSE_DISTANCE = 110;
const FLICK_DISTANCE = 32;
const FLICK_MS = 200;

function settle(offset: Animated.Value) {
  Animated.spring(offset, {
    toValue: 0,
    bounciness: 0,
    speed: 16,
    // Until it ends, Android measures the buttons where they began, and a quick tap counts as outside.
    restDisplacementThreshold: 0.5,
    restSpeedThreshold: 10,
    useNativeDriver: HAS_NATIVE_DRIVER,
  }).start();
}

/** Slides a sheet in, makes it follow the finger, and closes it on a long drag or a flick down. */
export function useSheetDrag(onClose: () => void) {
  const [offset] = useState(() => new Animated.Value(ENTRY_OFFSET));
  const start = useRef({ pageY: 0, timestamp: 0 });

  useEffect(() => {
    settle(offset);
    return () => offset.stopAnimation();
  }, [offset]);

  function distanceOf({ nativeEvent }: GestureResponderEvent) {
    return Math.max(0, nativeEvent.pageY - start.current.pageY);
  }

  function release(event: GestureResponderEvent) {
    const isFlick = event.nativeEvent.timestamp - start.current.timestamp < FLICK_MS;
    // Also when closing: an owner that is busy may keep the sheet open.
    settle(offset);
    if (distanceOf(event) > (isFlick ? FLICK_DISTANCE : CLOSE_DISTANCE)) onClose();
  }

  const dragHandlers: ViewProps = {
    // Inside a modal, a touch that nobody claims at its start is never offered again.
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent: { pageY, timestamp } }) => {
      start.current = { pageY, timestamp };
    },
    onResponderMove: (event) => offset.setValue(distanceOf(event)),
    onResponderRelease: release,
    onResponderTerminate: () => settle(offset),
  };

  return { offset, dragHandlers };
}
