/*
 * Draws the selected child's avatar and first name as a pill, and on a press sets the player
 * store's flag that opens the switcher.
 */
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { selectedChild, usePlayerStore } from '@/store/player.store';
import { Avatar, FIXED_ROOM_SCALE, Icon, radius, space, T, Tappable, Text, touchSlop } from '@/ui';

/**
 * Serves both as the pill's minimum height and as the measure from which its extra touch area is
 * worked out, so the two stay in step.
 */
const PILL_HEIGHT = 36;

/** The header's pill with the selected child, which opens the switcher. */
export function PlayerSwitcherTrigger() {
  const child = usePlayerStore(selectedChild);
  const setSwitcherOpen = usePlayerStore((state) => state.setSwitcherOpen);
  // Without a selected child there is no pill. The return comes after the hooks, which must run on
  // every render.
  if (!child) return null;

  return (
    <Tappable
      testID="header-player-select"
      accessibilityHint={t('player.select')}
      hitSlop={touchSlop(PILL_HEIGHT)}
      pressedOpacity={0.65}
      style={styles.pill}
      onPress={() => setSwitcherOpen(true)}
    >
      <Avatar src={child.photo_url} name={fullName(child)} size={26} />
      <Text variant="strong" numberOfLines={1} maxScale={FIXED_ROOM_SCALE} style={styles.name}>
        {child.first_name}
      </Text>
      <Icon name="chevron-down" size={14} />
    </Tappable>
  );
}

/**
 * The name is limited to 110 points and one line, so a long one is cut short instead of widening
 * the pill.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: PILL_HEIGHT,
    paddingLeft: space.xs,
    paddingRight: space.md,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.surface,
  },
  name: { maxWidth: 110 },
});
