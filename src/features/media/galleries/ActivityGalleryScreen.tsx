/*
 * Shows the media of one activity, with the schedule id and the title taken from the route. An
 * empty name gives way to the general media title, and managing depends on the admin or coach
 * role.
 */
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { useCanAccess } from '@/shell/roles';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';

import { MediaBrowser } from '../browser/MediaBrowser';

export function ActivityGalleryScreen() {
  const scheduleId = useIdParam('scheduleId');
  const name = useTextParam('name');
  const canManage = useCanAccess(['admin', 'coach']);

  return (
    <BackScreen title={name || t('media.title')} fallback={routes.admin.activities} scroll={false}>
      <MediaBrowser scope="activity" targetId={scheduleId} canManage={canManage} />
    </BackScreen>
  );
}
