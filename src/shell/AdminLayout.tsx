import { Stack } from 'expo-router';

import { t } from '@/i18n';

import { Redirect } from './back/Redirect';
import { RoleGuard } from './RoleGuard';
import { useIsAdmin } from './roles';
import { routes } from './routes';
import { StackLayout } from './StackLayout';

const TITLES = {
  index: t('admin.dashboard'),
  'activitats/index': t('admin.activities'),
  'activitats/[id]': t('admin.activities'),
  'activitats/[id]/schedules/new': t('admin.activities'),
  'league/index': t('league.teams.title'),
  'league/[id]': t('league.teams.title'),
  'league/mercat/index': t('league.market.title'),
  'league/mercat/[windowId]': t('league.market.title'),
  'league/jornades': t('league.rounds.title'),
  'league/grups': t('leagueGroup.admin.title'),
  'league/places': t('leaguePlaces.title'),
  'league/canvis-modalitat': t('modeChange.adminTitle'),
  'league/partit/[id]': t('league.result.title'),
  'league/classificacio': t('league.standingsAdmin.title'),
  'league/taula': t('league.tableOfficial.adminTitle'),
};

/** Table officials enter match results, and see no other administrative screen. */
function isTableOfficialPath(path: string): boolean {
  return /^\/admin\/league\/partit\/\d+$/.test(path);
}

function pathOf({ name, params }: { name: string; params?: { id?: unknown } }): string {
  return `/admin/${name.replace('[id]', String(params?.id))}`;
}

export function AdminLayout() {
  const isAdmin = useIsAdmin();

  return (
    <RoleGuard roles={['admin', 'table_official']}>
      <StackLayout
        titles={TITLES}
        // The folder itself stays mounted, and with it a result that is half typed.
        screenLayout={({ route, children }) =>
          isAdmin || isTableOfficialPath(pathOf(route)) ? children : <Redirect href={routes.home} />
        }
      >
        {/* The officials' list leads back to a match that another one covers. */}
        <Stack.Screen name="league/partit/[id]" dangerouslySingular />
      </StackLayout>
    </RoleGuard>
  );
}
