import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  Animated,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { HAS_NATIVE_DRIVER } from '@/platform/animation';
import { appLeftEdge, useAppWidth } from '@/platform/appWindow';
import { isModalShown } from '@/ui';

/** How close to the left edge the swipe must start. */
const VORA = 40;
/** How far it must have gone at release to count. */
const MINIM = 60;
const SORTIDA_MS = 180;
const CLAIM_DISTANCE = 12;

type Props = {
  onTornarEnrere: () => void;
  /** While false, a swipe is left to the content. */
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};
type Gesture = Pick<PanResponderGestureState, 'moveX' | 'dx' | 'dy'>;

function esGestDEnrere({ moveX, dx, dy }: Gesture): boolean {
  return moveX - dx - appLeftEdge() <= VORA && dx > CLAIM_DISTANCE && dx > 2 * Math.abs(dy);
}

function createSwipeResponder(offset: Animated.Value, onSwiped: () => void) {
  const springBack = () =>
    Animated.spring(offset, {
      toValue: 0,
      bounciness: 0,
      useNativeDriver: HAS_NATIVE_DRIVER,
    }).start();

  return PanResponder.create({
    onMoveShouldSetPanResponder: (_event, gesture) => !isModalShown() && esGestDEnrere(gesture),
    onPanResponderMove: (_event, { dx }) => offset.setValue(Math.max(0, dx)),
    onPanResponderRelease: (_event, { dx }) => (dx < MINIM ? springBack() : onSwiped()),
    onPanResponderTerminate: springBack,
  });
}

/** Lets a swipe from the left edge slide the screen away and go back. */
export function GestEnrereVoraEsquerra({ onTornarEnrere, enabled = true, style, children }: Props) {
  const width = useAppWidth();
  const [offset] = useState(() => new Animated.Value(0));
  const [isLeaving, setLeaving] = useState(false);
  // Created once: a new responder in the middle of a swipe would forget the distance covered.
  const [responder] = useState(() => createSwipeResponder(offset, () => setLeaving(true)));
  const goBack = useEffectEvent(() => onTornarEnrere());

  useEffect(() => {
    if (!isLeaving) return;
    const slideOut = Animated.timing(offset, {
      toValue: width,
      duration: SORTIDA_MS,
      useNativeDriver: HAS_NATIVE_DRIVER,
    });
    slideOut.start(({ finished }) => {
      if (finished) goBack();
      offset.setValue(0);
      setLeaving(false);
    });
    return () => slideOut.stop();
  }, [isLeaving, offset, width]);

  return (
    <Animated.View
      style={[{ flex: 1 }, style, { transform: [{ translateX: offset }] }]}
      {...(enabled && responder.panHandlers)}
    >
      {children}
    </Animated.View>
  );
}
