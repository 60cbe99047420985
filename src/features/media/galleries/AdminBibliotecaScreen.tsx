/*
 * Shows the media browser for the club's own material, with managing switched on whatever the
 * role.
 */
import { t } from '@/i18n';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';

import { MediaBrowser } from '../browser/MediaBrowser';

export function AdminBibliotecaScreen() {
  return (
    <BackScreen title={t('biblioteca.title')} fallback={routes.admin.home} scroll={false}>
      <MediaBrowser scope="club" canManage />
    </BackScreen>
  );
}
