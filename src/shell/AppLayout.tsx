/*
 * Shows the signed-in part of the app: behind the session guard it draws the role tabs, the player
 * sheet and the consent pieces, and runs hooks that live as long as they do. The player sheet is
 * driven through the player store, so a request left there before this area mounts is still met.
 */
import { useEffect } from 'react';

import { usePlayerStore } from '@/store/player.store';

import { ConfirmacioParticipacioGlobal } from './consent/ConfirmacioParticipacioGlobal';
import { ConsentGate } from './consent/ConsentGate';
import { PlayerSwitcherSheet } from './family/PlayerSwitcherSheet';
import { useFamilyPlayers } from './family/useFamilyPlayers';
import { usePushNotifications } from './push/usePushNotifications';
import { SessionGuard } from './SessionGuard';
import { RoleTabs } from './tabs/RoleTabs';
import { useSyncRolesDelServidor } from './useSyncRolesDelServidor';

export function AppLayout() {
  return (
    <SessionGuard>
      <SignedInArea />
    </SessionGuard>
  );
}

/** Mounted behind the guard, so that none of its services runs for a visitor or without a token. */
function SignedInArea() {
  usePushNotifications();
  useSyncRolesDelServidor();
  useFamilyPlayers();

  return (
    <>
      <RoleTabs />
      <PlayerSwitcher />
      <ConfirmacioParticipacioGlobal />
      <ConsentGate />
    </>
  );
}

function PlayerSwitcher() {
  const { pendingSwitcher, switcherOpen, setPendingSwitcher, setSwitcherOpen } = usePlayerStore();

  useEffect(() => {
    if (!pendingSwitcher) return;
    setSwitcherOpen(true);
    // Left at true, the request would open the sheet again on the next mount, and a second request
    // would change nothing and so not run this effect.
    setPendingSwitcher(false);
  }, [pendingSwitcher, setPendingSwitcher, setSwitcherOpen]);

  return <PlayerSwitcherSheet open={switcherOpen} onOpenChange={setSwitcherOpen} />;
}
