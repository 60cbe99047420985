import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { space, type Space } from '../theme/metrics';
import { T } from '../theme/palette';
import { useFlexStyle, useReflowingBox, type Reflow } from './reflow';

const ALIGN = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  stretch: 'stretch',
  baseline: 'baseline',
} as const;

const JUSTIFY = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  between: 'space-between',
} as const;

type LayoutProps = ViewProps & {
  gap?: Space;
  align?: keyof typeof ALIGN;
  justify?: keyof typeof JUSTIFY;
  /** Takes the free space of its parent. */
  flex?: boolean;
  wrap?: boolean;
  reflow?: Reflow;
  pad?: Space;
  padX?: Space;
  padY?: Space;
};

function Flex({
  direction,
  gap,
  align,
  justify,
  flex,
  wrap,
  reflow,
  pad,
  padX,
  padY,
  style,
  children,
  ...viewProps
}: LayoutProps & { direction: 'row' | 'column' }) {
  const flexStyle = useFlexStyle();
  const box = useReflowingBox(children, reflow);
  const layout: ViewStyle = {
    flexDirection: direction,
    gap: gap && space[gap],
    alignItems: align && ALIGN[align],
    justifyContent: justify && JUSTIFY[justify],
    flexWrap: wrap ? 'wrap' : undefined,
    padding: pad && space[pad],
    paddingHorizontal: padX && space[padX],
    paddingVertical: padY && space[padY],
  };
  return (
    <View {...viewProps} style={[layout, flex && flexStyle, box.style, style]}>
      {box.children}
    </View>
  );
}

/** Children side by side, centred on one line and 8 apart unless told otherwise. */
export function Row({ gap = 'sm', align = 'center', ...props }: LayoutProps) {
  return <Flex direction="row" gap={gap} align={align} {...props} />;
}

/** Children one under the other, full width and 8 apart unless told otherwise. */
export function Column({ gap = 'sm', ...props }: LayoutProps) {
  return <Flex direction="column" gap={gap} {...props} />;
}

/** Pushes its neighbours to the two ends. */
export function Spacer() {
  return <View style={styles.spacer} />;
}

export function Divider({ vertical = false }: { vertical?: boolean }) {
  return <View style={vertical ? styles.verticalDivider : styles.divider} />;
}

/** The style of the line under a row of a list, which the last row goes without. */
export function rowDivider(last: boolean | undefined): ViewStyle | undefined {
  return last ? undefined : styles.rowDivider;
}

const styles = StyleSheet.create({
  spacer: { flex: 1 },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: T.borderSubtle },
  verticalDivider: { alignSelf: 'stretch', width: 1, backgroundColor: T.borderSubtle },
  rowDivider: { borderBottomWidth: 1, borderBottomColor: T.borderSubtle },
});
