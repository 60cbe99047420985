/*
 * Describes the tabs of a player's file as plain data, from which `PlayerDetailLayout` makes one
 * `Tabs.Screen` each.
 */
import { t } from '@/i18n';
import type { IconName } from '@/ui';

/**
 * `name` must match the tab's route, since expo-router finds the screen by it. `label` stands
 * below the icon; `title` is only a screen option, as the frame's header shows the child's first
 * name.
 */
type FileTab = { name: string; label: string; title: string; icon: IconName; testID: string };

/** In the order of the tab bar. */
export const FILE_TABS: readonly FileTab[] = [
  {
    name: 'sessions',
    label: t('player.activitats'),
    title: t('player.activitats'),
    icon: 'calendar',
    testID: 'tab-profile-sessions',
  },
  {
    name: 'index',
    label: 'Informació',
    title: t('profile.personalInfo'),
    icon: 'user',
    testID: 'tab-profile-personal',
  },
  {
    name: 'salut',
    label: 'Salut',
    title: t('health.title'),
    icon: 'heart',
    testID: 'tab-profile-health',
  },
  {
    name: 'stats',
    label: 'Stats',
    title: t('stats.title'),
    icon: 'bar-chart-2',
    testID: 'tab-profile-stats',
  },
  {
    name: 'galeria',
    label: 'Galeria',
    title: t('media.title'),
    icon: 'image',
    testID: 'tab-profile-galeria',
  },
  {
    name: 'timeline',
    label: 'Recorregut',
    title: t('timeline.title'),
    icon: 'clock',
    testID: 'tab-profile-timeline',
  },
];
