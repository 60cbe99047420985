import { t } from '@/i18n';
import type { IconName } from '@/ui';

import { routes } from '../routes';
import type { NavTab } from './navTabs';

/** Who a family's tabs are named after; null for staff without children here. */
export type Family = {
  guardianName: string | null | undefined;
  child: { id: number; first_name: string } | null;
} | null;

export function tabAppearance(tab: NavTab, family: Family): { title: string; icon: IconName } {
  if (tab.key === 'jugadors' && family?.child) {
    return { title: family.child.first_name || t(tab.labelKey), icon: 'user' };
  }
  const ownName = tab.key === 'compte' ? family?.guardianName : null;
  return { title: ownName || t(tab.labelKey), icon: tab.icon };
}

const TABS_WITH_HEADER = ['index', 'agenda', 'coach', 'taula'];

/** Only over the first screen of these tabs: every other screen draws a header of its own. */
export function showsTabHeader(key: string, path: string): boolean {
  return TABS_WITH_HEADER.includes(key) && !path.startsWith(`/${key}/`);
}

/** The route that a press opens in place of the ordinary tab switch, if any. */
export function tabPressTarget(key: string, path: string, family: Family): string | null {
  if (key === 'jugadors' && family?.child) return routes.players.file(family.child.id);
  if (key === 'admin' && path.startsWith('/admin/')) return routes.admin.home;
  if (key === 'compte' && path.startsWith('/compte/')) return routes.account.home;
  return null;
}
