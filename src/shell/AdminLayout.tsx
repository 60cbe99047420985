import { useIsFocused, usePathname } from 'expo-router';
import { useState } from 'react';

import { t } from '@/i18n';

import { RoleGuard } from './RoleGuard';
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

/** The folder stays mounted while another tab is in view, and so must a result that is half typed. */
function usePathLastInView(): string {
  const path = usePathname();
  const isInView = useIsFocused();
  const [lastPath, setLastPath] = useState(path);

  if (isInView && path !== lastPath) setLastPath(path);
  return lastPath;
}

export function AdminLayout() {
  const admitsOfficials = isTableOfficialPath(usePathLastInView());

  return (
    <RoleGuard roles={admitsOfficials ? ['admin', 'table_official'] : 'admin'}>
      <StackLayout titles={TITLES} />
    </RoleGuard>
  );
}
