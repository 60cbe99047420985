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

/** The route that a press opens in place of the ordinary tab switch, if any. */
export function tabPressTarget(key: string, path: string, family: Family): string | null {
  if (key === 'jugadors' && family?.child) return routes.players.file(family.child.id);
  if (key === 'admin' && path.startsWith('/admin/')) return routes.admin.home;
  if (key === 'compte' && path.startsWith('/compte/')) return routes.account.home;
  return null;
}
