/*
 * Shows the media gallery of the player whose id is in the route. The admin or coach role decides
 * whether it can be managed; the gallery itself is the same either way.
 */
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { useCanAccess } from '@/shell/roles';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';

import { PlayerMediaGallery } from '../player/PlayerMediaGallery';

export function AdminPlayerGalleryScreen() {
  const playerId = useIdParam();
  const canManage = useCanAccess(['admin', 'coach']);

  return (
    <BackScreen title={t('media.title')} fallback={routes.admin.players} scroll={false}>
      <PlayerMediaGallery playerId={playerId} canManage={canManage} />
    </BackScreen>
  );
}
