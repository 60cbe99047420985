import { StyleSheet } from 'react-native';

import { radius, space, type Space } from '../theme/metrics';
import { T } from '../theme/palette';
import { useFlexStyle, useReflowingBox, type Reflow } from './reflow';
import { Tappable, type TappableProps } from './Tappable';

type CardProps = TappableProps & {
  /** 0 for a card whose rows draw their own padding. */
  pad?: number;
  tint?: string;
  borderColor?: string;
  /** The space between the children; none by default. */
  gap?: Space;
  /** Lays the children side by side, centred on one line. */
  row?: boolean;
  reflow?: Reflow;
  /** Takes an equal share of its row. */
  flex?: boolean;
};

/** The frame around content. With `onPress` the whole card is a button. */
export function Card({
  pad = space.lg,
  tint = T.surface,
  borderColor = T.borderSubtle,
  gap = 'none',
  row,
  reflow,
  flex,
  style,
  children,
  ...tappableProps
}: CardProps) {
  const flexStyle = useFlexStyle();
  const box = useReflowingBox(children, reflow);
  return (
    <Tappable
      pressedOpacity={0.85}
      {...tappableProps}
      style={[
        styles.card,
        { padding: pad, backgroundColor: tint, borderColor, gap: space[gap] },
        pad === 0 && styles.clipped,
        row && styles.row,
        flex && flexStyle,
        box.style,
        style,
      ]}
    >
      {box.children}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, borderWidth: 1 },
  clipped: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
