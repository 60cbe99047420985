/*
 * Offers access levels as a row of radio cells, each with an icon and a label. It keeps no state:
 * the caller passes the current value, gets each pick through the callback, and must pass the new
 * value back for the selection to move. The number of levels and the enlarged text setting
 * together decide how wide the cells are and so how they wrap.
 */
import { StyleSheet } from 'react-native';

import type { MediaAccessLevel } from '@/api-client';
import { t } from '@/i18n';
import { Icon, radius, Row, space, T, Tappable, Text, touchSlop, useReflows } from '@/ui';

import { ICONA_HERETA, levelLabel, NIVELL_ICONA } from './accessLevels';

/**
 * Used both as the cell's minimum height and to work out its touch slop, so the two must change
 * together.
 */
const CELL_HEIGHT = 36;
/**
 * Up to three cells start at a 25% basis and grow to fill one line. A fourth switches them to 40%,
 * so two fit on a line (80%) and a third would not (120%), which gives two lines of two.
 */
const MOST_CELLS_IN_ONE_LINE = 3;

/**
 * Being generic ties the callback to the list: a caller that offers no null can never be handed
 * one.
 */
type LevelSelectorProps<Level> = {
  /** Null among them offers to follow the folder. */
  levels: readonly Level[];
  /**
   * Matched by strict equality, so null checks the cell that follows the folder, and a value that
   * is not among `levels` leaves every cell unchecked.
   */
  value: Level;
  /**
   * Also called when the cell already checked is pressed, so the caller decides what picking the
   * same level means.
   */
  onPick: (level: Level) => void;
  disabled?: boolean;
  owner: 'folder' | 'asset';
  ownerId: number;
};

export function LevelSelector<Level extends MediaAccessLevel | null>({
  levels,
  value,
  onPick,
  disabled,
  owner,
  ownerId,
}: LevelSelectorProps<Level>) {
  const isEnlarged = useReflows('early');
  const share = levels.length > MOST_CELLS_IN_ONE_LINE && styles.half;
  // Enlarged text overrides the count, and each cell then takes the width of its label. False
  // leaves the 25% basis of the cell style in place.
  const width = isEnlarged ? styles.labelSized : share;

  return (
    <Row wrap role="radiogroup" testID={`${owner}-nivell-selector-${ownerId}`}>
      {levels.map((level) => {
        const selected = level === value;
        const tone = selected ? 'onAccent' : 'secondary';
        return (
          <Tappable
            key={level}
            role="radio"
            aria-checked={selected}
            label={t('biblioteca.nivell.dona', { nivell: levelLabel(level) })}
            testID={`${owner}-nivell-${ownerId}-${level ?? 'hereta'}`}
            hitSlop={touchSlop(CELL_HEIGHT)}
            disabled={disabled}
            onPress={() => onPick(level)}
            style={[styles.cell, width, selected && styles.selected]}
          >
            <Icon name={level ? NIVELL_ICONA[level] : ICONA_HERETA} size={13} tone={tone} />
            <Text size={12.5} weight={600} tone={tone} numberOfLines={1} style={styles.label}>
              {levelLabel(level)}
            </Text>
          </Tappable>
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    flexGrow: 1,
    flexBasis: '25%',
    minHeight: CELL_HEIGHT,
    paddingHorizontal: space.xs,
    borderRadius: radius.sm,
    borderWidth: 1,
    borderColor: T.borderStrong,
  },
  labelSized: { flexBasis: 'auto' },
  half: { flexBasis: '40%' },
  selected: { borderColor: T.teal, backgroundColor: T.teal },
  label: { flexShrink: 1 },
});
