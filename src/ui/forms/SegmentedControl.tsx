/*
 * Draws a row of tabs of which the caller holds the chosen one. The number of options, `wrap` and
 * the text size decide between three layouts: equal cells in one row, cells that wrap, or a row
 * that scrolls sideways. The cells are built once, and then placed in either a `ScrollView` or a
 * plain `View`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useReflows } from '../primitives/reflow';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { radius, space, touchSlop } from '../theme/metrics';
import { T } from '../theme/palette';

const CELL_HEIGHT = 32;
const MOST_EQUAL_CELLS = 3;
const CELL_SLOP = { top: touchSlop(CELL_HEIGHT), bottom: touchSlop(CELL_HEIGHT) };

type SegmentedControlProps<Value extends string | number> = {
  options: readonly { value: Value; label: string }[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  /** More than three options take a second row where they would scroll out of sight. */
  wrap?: boolean;
};

export function SegmentedControl<Value extends string | number>({
  options,
  value,
  onChange,
  wrap = false,
}: SegmentedControlProps<Value>) {
  // Three options are not long and share the row; a fourth makes the control scroll, unless `wrap`
  // is set.
  const isLong = options.length > MOST_EQUAL_CELLS;
  const scrolls = isLong && !wrap;
  // Equal cells would cut the longest label of an enlarged text.
  const isEnlarged = useReflows('early');
  // Two cases wrap: a long control with `wrap`, and a short one in enlarged text. Four options
  // without `wrap` still scroll when the text is enlarged, so `wraps` stays false there.
  const wraps = !scrolls && (isLong || isEnlarged);

  const cells = options.map((option) => {
    // With a null or undefined `value` no cell is selected. A press on the selected cell still
    // calls `onChange`, so callers must accept a repeated value.
    const selected = option.value === value;
    return (
      <Tappable
        key={option.value}
        role="tab"
        aria-selected={selected}
        testID={`segmented-${option.value}`}
        pressedOpacity={0.85}
        hitSlop={CELL_SLOP}
        onPress={() => onChange(option.value)}
        style={[
          styles.cell,
          isLong ? styles.labelSized : styles.snug,
          !scrolls && (wraps ? styles.wrapped : styles.equal),
          wraps && !isEnlarged && styles.third,
          selected && styles.selected,
        ]}
      >
        <Text size={13} weight={600} tone={selected ? 'onAccent' : 'secondary'} numberOfLines={1}>
          {option.label}
        </Text>
      </Tappable>
    );
  });

  return (
    <View role="tablist" style={styles.track}>
      {scrolls ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.cells}
        >
          {cells}
        </ScrollView>
      ) : (
        <View style={[styles.cells, wraps && styles.rows]}>{cells}</View>
      )}
    </View>
  );
}

/**
 * `third` caps a wrapped row at three cells, since four would need at least 120% of the width.
 * Four options therefore stand as three and one, and `flexGrow` stretches the last over its row.
 */
const styles = StyleSheet.create({
  track: {
    overflow: 'hidden',
    borderRadius: radius.field,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface,
  },
  cells: { flexDirection: 'row', gap: 3, padding: 3 },
  cell: {
    minHeight: CELL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
  },
  equal: { flex: 1 },
  snug: { paddingHorizontal: space.xs },
  labelSized: { paddingHorizontal: space.md },
  rows: { flexWrap: 'wrap' },
  wrapped: { flexGrow: 1, maxWidth: '100%' },
  third: { minWidth: '30%' },
  selected: { backgroundColor: T.teal },
});
