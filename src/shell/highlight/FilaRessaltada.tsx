import {
  useCallback,
  useEffect,
  useRef,
  useState,
  type ComponentRef,
  type ReactNode,
  type RefObject,
} from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { HAS_NATIVE_DRIVER } from '@/platform/animation';
import { T, type ScreenScrollRef } from '@/ui';

const FLASH_OPACITIES = [1, 0, 1, 0];
const FLASH_STEP_MS = 260;
const ROOM_ABOVE_ROW = 16;

type ViewRef = ComponentRef<typeof View>;

type ScrollRefs = {
  /** With both references the row also scrolls itself into view. */
  scrollRef?: RefObject<ScreenScrollRef | null>;
  /** The view that holds the rows inside the scroll view. It needs `collapsable={false}`. */
  interiorRef?: RefObject<ViewRef | null>;
};

type Props = ScrollRefs & {
  /** This is the row that `useObjectiuDeLaRuta` names. */
  actiu: boolean;
  children: ReactNode;
  testID?: string;
};

/** Wraps a row that a link can point at: while active it is outlined, and it flashes twice. */
export function FilaRessaltada({ actiu, scrollRef, interiorRef, children, testID }: Props) {
  const rowRef = useRef<ViewRef>(null);

  return (
    <View ref={rowRef} collapsable={false} testID={testID}>
      {children}
      {actiu && <Highlight rowRef={rowRef} scrollRef={scrollRef} interiorRef={interiorRef} />}
    </View>
  );
}

/** Mounted once for each activation, so other rows pay for no animation or measuring. */
function Highlight({
  rowRef,
  scrollRef,
  interiorRef,
}: ScrollRefs & { rowRef: RefObject<ViewRef | null> }) {
  const opacity = useFlash();
  const hasScrolled = useRef(false);

  const scrollIntoView = useCallback(() => {
    const row = rowRef.current;
    const interior = interiorRef?.current;
    const scroller = scrollRef?.current;
    if (hasScrolled.current || !row || !interior || !scroller) return;

    hasScrolled.current = true;
    row.measureLayout(interior, (_left, top) =>
      scroller.scrollTo({ y: Math.max(0, top - ROOM_ABOVE_ROW), animated: true }),
    );
  }, [rowRef, scrollRef, interiorRef]);

  useEffect(() => {
    const timer = setTimeout(scrollIntoView, 0);
    return () => clearTimeout(timer);
  }, [scrollIntoView]);

  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.layer, styles.fill, { opacity }]} />
      <View
        style={[StyleSheet.absoluteFill, styles.layer, styles.outline]}
        onLayout={scrollIntoView}
        testID="row-highlight"
      />
    </>
  );
}

function useFlash(): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const flash = Animated.sequence(
      FLASH_OPACITIES.map((toValue) =>
        Animated.timing(opacity, {
          toValue,
          duration: FLASH_STEP_MS,
          easing: Easing.out(Easing.quad),
          useNativeDriver: HAS_NATIVE_DRIVER,
        }),
      ),
    );
    flash.start();
    return () => flash.stop();
  }, [opacity]);

  return opacity;
}

const styles = StyleSheet.create({
  layer: { borderRadius: 14, pointerEvents: 'none' },
  fill: { backgroundColor: T.tealSoftStrong },
  outline: { borderWidth: 2, borderColor: T.borderTeal },
});
