/*
 * Holds the one list of tabs in the signed-in group and derives from it what each set of roles
 * sees. Roles go through buildNavTabs, whose result serves as it is, as bare keys, or as the input
 * of routesWithoutButton.
 */
import { TAVMIR_ROLES, type TavmirRole } from '@/api-client';
import type { TextKey } from '@/i18n';
import type { IconName } from '@/ui';

import { hasRole } from '../roleRules';

export type NavTab = {
  /** The route of the signed-in group that the tab opens. */
  key: string;
  labelKey: TextKey;
  icon: IconName;
  requiredRoles: readonly TavmirRole[];
};

const NAV_TABS: NavTab[] = [
  { key: 'index', labelKey: 'nav.home', icon: 'home', requiredRoles: TAVMIR_ROLES },
  {
    key: 'agenda',
    labelKey: 'nav.agenda',
    icon: 'calendar',
    requiredRoles: ['guardian', 'coach', 'admin'],
  },
  { key: 'biblioteca', labelKey: 'nav.library', icon: 'image', requiredRoles: ['guardian'] },
  { key: 'club', labelKey: 'nav.club', icon: 'star', requiredRoles: ['guardian'] },
  { key: 'coach', labelKey: 'nav.coach', icon: 'clipboard', requiredRoles: ['coach'] },
  { key: 'jugadors', labelKey: 'nav.myPlayers', icon: 'users', requiredRoles: ['guardian'] },
  { key: 'admin', labelKey: 'nav.admin', icon: 'settings', requiredRoles: ['admin'] },
  {
    key: 'taula',
    labelKey: 'nav.tableOfficial',
    icon: 'edit-3',
    requiredRoles: ['table_official'],
  },
  { key: 'compte', labelKey: 'nav.account', icon: 'user', requiredRoles: TAVMIR_ROLES },
];

/**
 * routesWithoutButton adds these whatever tabs it is given, so a key that is also in NAV_TABS
 * would be listed even for a user who has its tab.
 */
const NEVER_TABS = [
  'sessions',
  'consentiment',
  'inscripcio',
  'checkout-retorn',
  'monedes',
  'league',
];

/**
 * Filtering keeps the order of NAV_TABS, whatever the order of the roles.
 */
export function buildNavTabs(roles: readonly string[] | null | undefined): NavTab[] {
  return NAV_TABS.filter((tab) => hasRole(roles, tab.requiredRoles));
}

export function barTabKeys(roles: readonly string[] | null | undefined): string[] {
  return buildNavTabs(roles).map(({ key }) => key);
}

/** The routes of the signed-in group that are not among these tabs. */
export function routesWithoutButton(tabs: readonly NavTab[]): string[] {
  // Tabs are compared by reference, so the argument must hold the objects that buildNavTabs
  // returns; copies would count as absent.
  const otherTabs = NAV_TABS.filter((tab) => !tabs.includes(tab));
  return [...otherTabs.map(({ key }) => key), ...NEVER_TABS];
}
