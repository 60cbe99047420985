/*
 * Shows one player's media inside the file's frame, where an admin may manage it, and so may a
 * user whose loaded player record has can_manage_media set to true.
 */
import { PlayerMediaGallery } from '@/features/media';
import { useCanAccess } from '@/shell/roles';
import { Screen } from '@/ui';

import { useFilePlayer, useFilePlayerId } from '../frame/useFilePlayer';

export function GaleriaScreen() {
  const { playerId, enabled } = useFilePlayerId();
  const { data: player } = useFilePlayer();
  const isAdmin = useCanAccess(['admin']);

  return (
    <Screen embedded scroll={false}>
      <PlayerMediaGallery
        playerId={enabled ? playerId : null}
        canManage={isAdmin || player?.can_manage_media === true}
      />
    </Screen>
  );
}
