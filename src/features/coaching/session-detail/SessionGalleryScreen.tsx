/*
 * Shows the media of a session's group, with group, title and date all taken from the route, so no
 * session is loaded here.
 */
import { MediaBrowser } from '@/features/media';
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { useCanAccess } from '@/shell/roles';
import { useIdParam, useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';

/** The group's gallery, opened from a session: what is uploaded takes that session's date. */
export function SessionGalleryScreen() {
  // An empty name falls back to the general title, just as a missing one does.
  const title = useTextParam('name') || t('media.title');
  const groupId = useIdParam('scheduleId');
  const date = useTextParam('date');
  // Families can open the gallery too, but only staff may manage it.
  const isStaff = useCanAccess(['admin', 'coach']);

  return (
    <BackScreen title={title} fallback={routes.sessions.list} scroll={false}>
      <MediaBrowser
        scope="activity"
        targetId={groupId}
        defaultMaterialDate={date}
        canManage={isStaff}
      />
    </BackScreen>
  );
}
