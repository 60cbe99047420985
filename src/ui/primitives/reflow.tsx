import { createContext, use, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useIsNarrow, useTextScale } from './textScale';

/**
 * With large system text the row wraps, and its `flex` children are as wide as their content, so
 * that what no longer fits beside the rest takes a line of its own. "early" is for a row that is
 * already full at the normal size, and so wraps in a narrow window too.
 */
export type Reflow = boolean | 'early';

const LARGE_SCALE = 1.4;

const InWrappedRow = createContext(false);

/** Whether there is too little room for what stands side by side at the normal size. */
export function useReflows(reflow: Reflow = true): boolean {
  const scale = useTextScale();
  const isNarrow = useIsNarrow();
  return reflow === 'early' ? scale > 1 || isNarrow : reflow && scale >= LARGE_SCALE;
}

/** The style behind the kit's `flex` props. */
export function useFlexStyle() {
  return use(InWrappedRow) ? styles.byContent : styles.equal;
}

/** The style and the children of a box that may reflow. Only its own children learn that it does. */
export function useReflowingBox(children: ReactNode, reflow: Reflow = false) {
  const wraps = useReflows(reflow);
  const isInherited = use(InWrappedRow) === wraps;
  return {
    style: wraps && styles.wrapped,
    children: isInherited ? children : <InWrappedRow value={wraps}>{children}</InWrappedRow>,
  };
}

const styles = StyleSheet.create({
  equal: { flex: 1 },
  // No `flexShrink`: Yoga does not measure a row's only child that both grows and shrinks.
  byContent: { flexGrow: 1, maxWidth: '100%' },
  wrapped: { flexWrap: 'wrap' },
});
