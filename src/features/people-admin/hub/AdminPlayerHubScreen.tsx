/*
 * Shows what an admin can see and change about one player, for the id found in the route. The
 * outer component settles the id and the inner one loads the record, so the blocks render only
 * once there is a player; each gets the id or just the fields it needs.
 */
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Screen } from '@/ui';

import { PlayerWallet } from '../coins/PlayerWallet';
import { MissingPlayer } from '../players/MissingPlayer';
import { isActivePlayer } from '../players/playerSummary';
import { DangerZone } from './DangerZone';
import { HubGuardians } from './HubGuardians';
import { HubHeaderCard } from './HubHeaderCard';
import { ManagementCard } from './ManagementCard';
import { usePlayerHub } from './usePlayerHub';

const TITLE = 'Detall jugador';

export function AdminPlayerHubScreen() {
  const playerId = useIdParam();
  if (playerId === null) return <MissingPlayer title={TITLE} />;
  // The key remounts the hub when the id changes, so state held for one player cannot carry over
  // to another.
  return <PlayerHub key={playerId} playerId={playerId} />;
}

function PlayerHub({ playerId }: { playerId: number }) {
  const { player, isLoading, evaluations } = usePlayerHub(playerId);
  if (isLoading) return <Screen loading />;
  // Tested after loading, since a player who has not arrived yet would otherwise be reported as
  // missing.
  if (!player) return <MissingPlayer title={TITLE} />;

  return (
    <BackScreen title={TITLE} fallback={routes.admin.players} refreshable gap="xl">
      <HubHeaderCard player={player} />
      <HubGuardians guardians={player.guardians} />
      <ManagementCard playerId={playerId} firstName={player.first_name} evaluations={evaluations} />
      <PlayerWallet playerId={playerId} />
      <DangerZone playerId={playerId} isActive={isActivePlayer(player)} />
    </BackScreen>
  );
}
