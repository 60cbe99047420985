/*
 * Shows one user's account: the card, the associated players and the button that activates or
 * deactivates the account. The id comes from the route and feeds the query, and the parts below
 * render only once a user has arrived. Pressing a player opens that player's own admin screen.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import type { AdminUserPlayer } from '@/api-client';
import { t, tCode } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { adminUserQuery } from '@/queries/adminPeople';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Avatar, ListCard, ListRow, Section } from '@/ui';

import { InactiveBadge } from './PersonCard';
import { UserActivationButton } from './UserActivationButton';
import { UserCard } from './UserCard';

export function AdminUserDetailScreen() {
  const id = useIdParam();
  // The 0 only satisfies the parameter type: without an id the query is disabled, so no user 0 is
  // ever requested.
  const { data: user } = useQuery({ ...adminUserQuery(id ?? 0), enabled: id !== null });

  // Past this check `user` and its id are known to exist, which the card and the activation button
  // rely on.
  if (!user?.id) {
    return <BackScreen title={t('admin.usuaris.user')} fallback={routes.admin.users} loading />;
  }
  // An account with the admin role gets no activation button, whatever its other roles are.
  // Without players the whole section is left out, title included.
  return (
    <BackScreen title={t('admin.usuaris.userDetail')} fallback={routes.admin.users}>
      <UserCard user={user} />
      {user.players?.length ? <AssociatedPlayers players={user.players} /> : null}
      {user.roles?.includes('admin') ? null : <UserActivationButton user={user} />}
    </BackScreen>
  );
}

/**
 * Inactive players stay in the list and are marked with a badge, and they can still be opened.
 */
function AssociatedPlayers({ players }: { players: AdminUserPlayer[] }) {
  return (
    <Section title={t('admin.usuaris.associatedPlayers')}>
      <ListCard>
        {players.map((player) => (
          <ListRow
            key={player.id}
            left={<Avatar name={player.full_name} size={36} />}
            title={player.full_name}
            badge={player.is_active ? null : <InactiveBadge />}
            sub={joinWithDots(tCode('relationship', player.relationship_type), player.birth_date)}
            onPress={() => router.push(routes.admin.player(player.id))}
            testID={`user-player-${player.id}`}
          />
        ))}
      </ListCard>
    </Section>
  );
}
