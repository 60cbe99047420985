/*
 * Lays out a record as texts, an optional delete link and a chevron. The outer touchable covers
 * the whole row for a finger but is hidden from assistive technology; an inner one around the
 * texts repeats `onPress` for screen readers, with the delete link as its sibling. Large text
 * moves that link under the texts.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { joinFilled } from '@/lib/text';

import { Badge } from '../composites/Badge';
import { ChevR } from '../display/glyphs';
import { Icon } from '../primitives/Icon';
import { Row, rowDivider } from '../primitives/layout';
import { useReflows } from '../primitives/reflow';
import { Tappable } from '../primitives/Tappable';
import { Text } from '../primitives/Text';
import { space, touchSlop } from '../theme/metrics';

type CrudRowProps = {
  title: string;
  meta?: string | null;
  /** One by default. */
  metaLines?: number;
  /** A record that must not be deleted: it shows a lock and no delete link. */
  locked?: boolean;
  /**
   * Passed to `rowDivider`, so the caller has to say which row ends the list.
   */
  last?: boolean;
  onPress?: () => void;
  /**
   * Runs as soon as the link is pressed. The row asks for no confirmation, so that is up to the
   * caller.
   */
  onDelete?: () => void;
  /**
   * Also spoken together with the title, so that a screen reader can tell the delete links of
   * several rows apart.
   */
  deleteLabel?: string;
  /** Not shown when it is empty or 0. */
  badge?: string | number | null;
  left?: ReactNode;
  testID?: string;
  titleTestID?: string;
  badgeTestID?: string;
};

/**
 * The height that the delete link is taken to have, from which `touchSlop` works out how far its
 * touch area reaches above and below. It has to follow the size of the link's text.
 */
const LINK_HEIGHT = 18;

export function CrudRow({
  title,
  meta,
  metaLines = 1,
  locked = false,
  last = false,
  onPress,
  onDelete,
  deleteLabel = 'Eliminar',
  badge,
  left,
  testID,
  titleTestID,
  badgeTestID,
}: CrudRowProps) {
  // In a row the texts take `beside`, whose flex fills the width left over and pushes the link to
  // the end. In a column that flex would act on the height, so they take `wide`, which stretches
  // them across despite the column's `flex-start`.
  const stacks = useReflows();

  return (
    // The whole row takes a finger, but a screen reader cannot reach a control inside another:
    // it is given the texts and the delete link side by side.
    <Tappable
      role="none"
      accessible={false}
      tabIndex={-1}
      testID={testID}
      onPress={onPress}
      style={[styles.row, rowDivider(last)]}
    >
      {left}
      <View style={[styles.content, stacks && styles.stacked]}>
        <Tappable onPress={onPress} style={[styles.texts, stacks ? styles.wide : styles.beside]}>
          <Row reflow="early" style={styles.titleLine}>
            <Text
              size={15}
              weight={600}
              numberOfLines={2}
              testID={titleTestID}
              style={styles.title}
            >
              {title}
            </Text>
            {locked ? <Icon name="lock" size={12} tone="tertiary" /> : null}
            {badge ? <Badge testID={badgeTestID}>{badge}</Badge> : null}
          </Row>
          {meta ? (
            <Text variant="caption" numberOfLines={metaLines}>
              {meta}
            </Text>
          ) : null}
        </Tappable>
        {onDelete && !locked ? (
          <Tappable
            role="link"
            label={joinFilled(' ', [deleteLabel, title])}
            hitSlop={{
              top: touchSlop(LINK_HEIGHT),
              bottom: touchSlop(LINK_HEIGHT),
              left: 8,
              right: 8,
            }}
            onPress={onDelete}
            testID={testID && `${testID}-delete`}
          >
            <Text size={13} weight={600} tone="danger">
              {deleteLabel}
            </Text>
          </Tappable>
        ) : null}
      </View>
      {onPress ? <ChevR /> : null}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: 14,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  texts: { gap: space.xxs },
  beside: { flex: 1 },
  wide: { alignSelf: 'stretch' },
  titleLine: { gap: 6 },
  title: { flexShrink: 1 },
});
