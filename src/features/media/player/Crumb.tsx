/*
 * Draws a bar with a back arrow, a label and an optional second line, used as the header of a
 * nested view. The bar's press and the registered back action share one callback, so both leave
 * the view in the same way.
 */
import { StyleSheet } from 'react-native';

import { Column, Icon, rowDivider, space, Tappable, Text, TOUCH_TARGET, useBackAction } from '@/ui';

type CrumbProps = { label: string; sub?: string; onBack: () => void };

export function Crumb({ label, sub, onBack }: CrumbProps) {
  // Registered for as long as the bar is mounted, so a view should show it only while there is
  // something to go back to.
  useBackAction(onBack);

  return (
    <Tappable onPress={onBack} testID="media-crumb" style={[styles.bar, rowDivider(false)]}>
      <Icon name="chevron-left" size={20} tone="accent" />
      <Column flex gap="none">
        <Text variant="strong" numberOfLines={1}>
          {label}
        </Text>
        {sub ? <Text variant="caption">{sub}</Text> : null}
      </Column>
    </Tappable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: TOUCH_TARGET,
    marginBottom: space.xs,
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
  },
});
