/*
 * Lists the players a coach can see, with a search field and a link to publish. The query's data
 * is sorted once with the accessible players first, then filtered by the search text, and each
 * match becomes a row. Whether a player is locked is decided by `hasFullAccess`, both for the row
 * and for the notice above the list.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { memo, useState } from 'react';

import type { Player } from '@/api-client';
import { t } from '@/i18n';
import { calculateAge } from '@/lib/ages';
import { fullName } from '@/lib/text';
import { coachPlayersQuery } from '@/queries/players';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import {
  Icon,
  IconButton,
  ListCard,
  ListRow,
  Notice,
  PlayerAvatar,
  ScreenList,
  SearchField,
} from '@/ui';

import { hasFullAccess, searchPlayers, sortPlayers } from './playerSearch';

export function CoachPlayersScreen() {
  // `sortPlayers` is the same function on each render, so the query does not sort again on every
  // key typed in the search.
  const query = useQuery({ ...coachPlayersQuery(), select: sortPlayers });
  const [search, setSearch] = useState('');
  const players = query.data ?? [];
  const matches = searchPlayers(players, search);
  // Access is looked for among all the players, not just the matches, so a search that leaves only
  // locked rows does not tell a coach with groups that there are none. With no matches the notice
  // gives way to the empty text.
  const hasNoGroup = matches.length > 0 && !players.some(hasFullAccess);

  return (
    <BackScreen
      title={t('coach.myPlayers')}
      fallback={routes.coach.home}
      rightSlot={
        <IconButton
          icon="message-square"
          tone="accent"
          label={t('publicar.title')}
          testID="coach-publicar-diversos"
          onPress={() => router.push(routes.coach.publish())}
        />
      }
      toolbar={
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder={t('common.search')}
          testID="coach-players-search"
        />
      }
      loading={query.isLoading}
      scroll={false}
    >
      <ScreenList
        testID="coach-players-list"
        data={matches}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <CoachedPlayerRow player={item} />}
        ListHeaderComponent={
          hasNoGroup ? (
            <Notice text={t('coach.noGroupsAssigned')} testID="coach-players-no-groups" />
          ) : undefined
        }
        ListEmptyComponent={<ListCard emptyText={t('coach.noPlayers')} />}
      />
    </BackScreen>
  );
}

/**
 * Typing renders the whole screen again; `memo` spares the rows whose player object is unchanged,
 * which holds because sorting and filtering pass the same objects on.
 */
const CoachedPlayerRow = memo(function CoachedPlayerRow({ player }: { player: Player }) {
  const { id, first_name, last_name, photo_url } = player;
  const age = calculateAge(player.birth_date);
  // One flag drives the padlock, the missing chevron and the disabled press, so they cannot
  // disagree.
  const isLocked = !hasFullAccess(player);

  return (
    <ListRow
      card
      testID={`coach-player-${id}`}
      title={fullName(player)}
      sub={age === null ? null : `${age} ${t('profile.years')}`}
      left={
        <PlayerAvatar size={40} photoUrl={photo_url} firstName={first_name} lastName={last_name} />
      }
      right={isLocked && <Icon name="lock" tone="tertiary" testID={`coach-player-locked-${id}`} />}
      chevron={!isLocked}
      disabled={isLocked}
      onPress={() => router.push(routes.players.timeline(id, { from: routes.coach.players }))}
    />
  );
});
