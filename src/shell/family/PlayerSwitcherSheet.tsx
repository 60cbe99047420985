/*
 * Lists the family's children in a sheet and makes the pressed one the selected child. The
 * children, the current selection and an optional activity come from the player store, while the
 * parent decides whether the sheet is open. A choice closes the sheet, navigates and then switches
 * the child. The button under the list leaves the selection alone and opens the form for adding a
 * child.
 */
import { router } from 'expo-router';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { Player } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { usePlayerStore } from '@/store/player.store';
import {
  Avatar,
  Button,
  Column,
  Eyebrow,
  Icon,
  radius,
  Sheet,
  space,
  T,
  Tappable,
  Text,
} from '@/ui';

import { useHandOver } from '../back';
import { routes } from '../routes';
import { switchChild } from './screenChild';

/**
 * Caps the list, not the sheet: in a window 800 points high the rows scroll within 440, which
 * leaves room for the title and the button.
 */
const LIST_SHARE_OF_HEIGHT = 0.55;
/**
 * Up to this many children the list does not bounce; the fifth turns the bounce on.
 */
const ROWS_IN_VIEW = 4;

type Props = { open: boolean; onOpenChange: (open: boolean) => void };

export function PlayerSwitcherSheet({ open, onOpenChange }: Props) {
  const players = usePlayerStore((state) => state.players);
  // Undefined while no child is selected, and then no row is marked as active.
  const selectedId = usePlayerStore((state) => state.selectedPlayer?.id);
  const activityId = usePlayerStore((state) => state.switcherActivityId);
  const handOver = useHandOver();
  const maxHeight = Math.round(useWindowDimensions().height * LIST_SHARE_OF_HEIGHT);

  function choose(child: Player) {
    onOpenChange(false);
    // An activity in the store means that the child is being chosen for an enrolment, so the
    // choice leads there. The comparison is with null, so an id of 0 would still count. Without an
    // activity the child's file replaces the current screen, and back does not return to it.
    if (activityId !== null) handOver(routes.enroll(child.id, { activity_id: activityId }));
    else router.replace(routes.players.file(child.id));
    // Runs after either navigation, and also when the row pressed is the child already selected.
    switchChild(child);
  }

  function addChild() {
    onOpenChange(false);
    // Pushed, not replaced, so that back returns to the screen from which the sheet was opened.
    router.push(routes.createPlayer({ mode: 'add' }));
  }

  return (
    <Sheet open={open} onClose={() => onOpenChange(false)} scroll={false} testID="player-switcher">
      <Column gap="xs">
        <Eyebrow>El teu espai</Eyebrow>
        <Text variant="title" role="heading">
          {t('player.select')}
        </Text>
      </Column>
      <ScrollView
        style={{ maxHeight }}
        contentContainerStyle={styles.list}
        bounces={players.length > ROWS_IN_VIEW}
        showsVerticalScrollIndicator={false}
      >
        {players.map((child) => (
          <ChildRow
            key={child.id}
            child={child}
            isActive={child.id === selectedId}
            onPress={() => choose(child)}
          />
        ))}
      </ScrollView>
      <Button variant="outline" icon="plus" full testID="btn-add-player" onPress={addChild}>
        {t('onboarding.addPlayer')}
      </Button>
    </Sheet>
  );
}

type ChildRowProps = { child: Player; isActive: boolean; onPress: () => void };

/**
 * The active child is marked by more than colour: the caption, the check and aria-selected change
 * along with the border and the ring. An active row can still be pressed.
 */
function ChildRow({ child, isActive, onPress }: ChildRowProps) {
  const name = fullName(child);

  return (
    <Tappable
      testID={`switcher-player-${child.id}`}
      aria-selected={isActive}
      pressedOpacity={0.85}
      style={[styles.row, isActive && styles.activeRow]}
      onPress={onPress}
    >
      <Avatar
        src={child.photo_url}
        name={name}
        size={42}
        ringColor={isActive ? T.teal : undefined}
      />
      <Column flex gap="xxs">
        <Text variant="strong" numberOfLines={1}>
          {name}
        </Text>
        <Text variant="caption" tone={isActive ? 'accent' : 'secondary'}>
          {isActive ? 'Espai actiu ara' : 'Toca per canviar'}
        </Text>
      </Column>
      {isActive ? (
        <View style={styles.checkDisc}>
          <Icon name="check" size={14} tone="onAccent" />
        </View>
      ) : (
        <Icon name="chevron-right" size={18} tone="tertiary" />
      )}
    </Tappable>
  );
}

/**
 * activeRow is applied after row and overrides only its two colours, so a row keeps its size when
 * it becomes active.
 */
const styles = StyleSheet.create({
  list: { gap: space.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: T.borderSubtle,
    backgroundColor: T.bg,
  },
  activeRow: { borderColor: T.teal, backgroundColor: T.tealSoft },
  checkDisc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: radius.pill,
    backgroundColor: T.teal,
  },
});
