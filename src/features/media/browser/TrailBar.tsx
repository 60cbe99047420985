/*
 * Shows the way from the top of the tree to the open folder as a row of pressable names. It keeps
 * no state: onCut gets the number of folders to keep, so 0 leads to the top and pressing the
 * second of three names passes 2.
 */
import { StyleSheet } from 'react-native';

import type { MediaFolder } from '@/api-client';
import { Icon, IconButton, Row, space, Tappable, Text, useBackAction } from '@/ui';

type TrailBarProps = { trail: readonly MediaFolder[]; onCut: (depth: number) => void };

export function TrailBar({ trail, onCut }: TrailBarProps) {
  // Going back drops the last folder: a trail of three is cut to 2.
  useBackAction(() => onCut(trail.length - 1));

  return (
    <Row wrap gap="xs" padX="lg" padY="xs" testID="media-trail">
      <IconButton icon="home" label="Totes les carpetes" onPress={() => onCut(0)} />
      {trail.map(({ id, name }, index) => (
        <Tappable key={id} hitSlop={space.xs} onPress={() => onCut(index + 1)} style={styles.step}>
          <Icon name="chevron-right" size={14} tone="tertiary" />
          <Text
            variant="strong"
            tone={index === trail.length - 1 ? 'accent' : 'secondary'}
            numberOfLines={1}
            style={styles.name}
          >
            {name}
          </Text>
        </Tappable>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 36,
    maxWidth: '85%',
  },
  name: { flexShrink: 1 },
});
