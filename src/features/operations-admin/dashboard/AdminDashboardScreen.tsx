/*
 * Draws the administration menu from ADMIN_MENU, one LinkMenu for each section and in the order of
 * the data. toLink gives each item its translated texts and the push to its route.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { LinkMenu, Screen, T, type MenuLink } from '@/ui';

import { ADMIN_MENU, type AdminMenuItem } from './adminMenu';

export function AdminDashboardScreen() {
  return (
    <Screen
      title={t('admin.menu.title')}
      largeTitle={t('admin.dashboard')}
      gap="xl"
      testID="admin-title"
    >
      {ADMIN_MENU.map(({ titleKey, items }) => (
        <LinkMenu key={titleKey} title={t(titleKey)} links={items.map(toLink)} />
      ))}
    </Screen>
  );
}

/**
 * An item without a descKey gets an undefined sub, since t is then not called.
 */
function toLink({ id, labelKey, descKey, icon, route, badge }: AdminMenuItem): MenuLink {
  return {
    label: t(labelKey),
    sub: descKey && t(descKey),
    featherIcon: icon,
    iconFill: T.tealSoft,
    badge,
    testID: `admin-card-${id}`,
    onPress: () => router.push(route),
  };
}
