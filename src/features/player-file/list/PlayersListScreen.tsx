/*
 * Lists players and opens a player's file on a press. The role picks the query, and it also picks
 * what an empty list offers: a guardian may add a child, while others only read that there is no
 * data. The back button appears only if there is an earlier screen to return to.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import type { Player } from '@/api-client';
import { AddChildCard } from '@/features/home';
import { t } from '@/i18n';
import { calculateAge } from '@/lib/ages';
import { hasLoadFailed } from '@/lib/loadState';
import { fullName } from '@/lib/text';
import { playersQuery } from '@/queries/players';
import { useHasEarlierScreen, useTornarEnrere } from '@/shell/back';
import { useIsGuardian } from '@/shell/roles';
import { routes } from '@/shell/routes';
import { useAuthStore } from '@/store/auth.store';
import {
  Card,
  ChevR,
  Column,
  EmptyCard,
  EmptyState,
  PlayerAvatar,
  Screen,
  ScreenList,
  Text,
} from '@/ui';

/** A family's own children; for anyone else, every active player. */
export function PlayersListScreen() {
  const userId = useAuthStore((state) => state.user?.user_id);
  const isGuardian = useIsGuardian();
  const hasEarlierScreen = useHasEarlierScreen();
  const goBack = useTornarEnrere();
  // The 0 merely satisfies the parameter while no user is known; enabled keeps that query from
  // running.
  const players = useQuery({
    ...playersQuery(userId ?? 0, isGuardian ? 'family' : 'staff'),
    enabled: userId !== undefined,
  });

  return (
    <Screen
      title={t('player.players')}
      onBack={hasEarlierScreen ? goBack : undefined}
      loading={players.isLoading}
      scroll={false}
    >
      <ScreenList
        testID="players-list"
        refreshable
        data={players.data}
        keyExtractor={(player) => String(player.id)}
        renderItem={({ item }) => <PlayerListRow player={item} />}
        ListEmptyComponent={
          <NoPlayers isGuardian={isGuardian} loadFailed={hasLoadFailed(players)} />
        }
      />
    </Screen>
  );
}

/**
 * Only an explicit full_access of false blocks the press, so a player without the field can be
 * opened. The opacity of 1 keeps a blocked row looking like the others.
 */
function PlayerListRow({ player }: { player: Player }) {
  // Without a computable age the line is left out.
  const age = calculateAge(player.birth_date);

  return (
    <Card
      row
      gap="md"
      pad={14}
      testID={`player-item-${player.id}`}
      disabled={player.full_access === false}
      disabledOpacity={1}
      onPress={() => router.push(routes.players.file(player.id))}
    >
      <PlayerAvatar
        photoUrl={player.photo_url}
        firstName={player.first_name}
        lastName={player.last_name}
      />
      <Column flex gap="xxs">
        <Text variant="heading" numberOfLines={1}>
          {fullName(player)}
        </Text>
        {age === null ? null : <Text variant="small">{`${age} ${t('profile.years')}`}</Text>}
      </Column>
      <ChevR />
    </Card>
  );
}

function NoPlayers({ isGuardian, loadFailed }: { isGuardian: boolean; loadFailed: boolean }) {
  // A family whose children did not load would add them a second time.
  if (isGuardian && loadFailed) return <EmptyCard loadFailed />;
  // Reached only when the load did not fail, so an empty list here really means no children yet.
  if (isGuardian) return <AddChildCard buttonTestID="players-add-first" />;
  // Staff get this same neutral text after a failed load, as loadFailed is weighed for guardians
  // alone.
  return (
    <Card>
      <EmptyState compact icon="users" text={t('common.noData')} />
    </Card>
  );
}
