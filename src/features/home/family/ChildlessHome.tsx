import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { AuthUser } from '@/api-client';
import { t } from '@/i18n';
import { hasLoadFailed } from '@/lib/loadState';
import { fullName } from '@/lib/text';
import { playersQuery } from '@/queries/players';
import { useIsGuardian } from '@/shell/roles';
import { usePlayerStore } from '@/store/player.store';
import { EmptyCard, LoadingState } from '@/ui';

import { Greeting } from '../Greeting';
import { AddChildCard } from './AddChildCard';

export function ChildlessHome({ user }: { user: AuthUser }) {
  return (
    <>
      <Greeting name={fullName(user)} testID="home-welcome" />
      <FirstChild userId={user.user_id} />
    </>
  );
}

/** Asks for the first child only once the server says that there is none: the children may be late. */
function FirstChild({ userId }: { userId: number }) {
  const children = useQuery({ ...playersQuery(userId, 'family'), enabled: useIsGuardian() });
  const { data, isStale } = children;
  const firstChild = data?.[0];

  useEffect(() => {
    // A stale list may still hold a child whom the family has just left.
    if (data && firstChild && !isStale) usePlayerStore.getState().setPlayers(data);
  }, [data, firstChild, isStale]);

  if (children.isLoading || firstChild) return <LoadingState compact />;
  if (hasLoadFailed(children)) return <EmptyCard loadFailed />;
  return <AddChildCard eyebrow={t('home.noPlayersEyebrow')} buttonTestID="home-add-first-player" />;
}
