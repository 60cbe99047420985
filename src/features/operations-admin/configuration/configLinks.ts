/*
 * Lists the links of the configuration page as plain data: two text keys, an icon and a route for
 * each. AdminConfigScreen translates the keys while rendering and pushes the route on a press, so
 * a new link needs an entry here and no change in that screen. The order of the array is the order
 * handed to the menu.
 */
import type { TextKey } from '@/i18n';
import { routes } from '@/shell/routes';
import type { IconName } from '@/ui';

/**
 * A mistyped text key or icon fails to compile, but route is any string, so take it from routes,
 * where a wrong name is caught. The description is required here, unlike in the items of the
 * dashboard menu, because the screen translates it without checking for a missing one.
 */
type ConfigLink = { labelKey: TextKey; descKey: TextKey; icon: IconName; route: string };

/** The back-office screens that the administrators' menu leaves out. */
export const CONFIG_LINKS: ConfigLink[] = [
  {
    labelKey: 'admin.activityTypes',
    descKey: 'admin.config.activityTypesDesc',
    icon: 'list',
    route: routes.admin.activityTypes,
  },
  {
    labelKey: 'admin.activityAreas',
    descKey: 'admin.config.activityAreasDesc',
    icon: 'grid',
    route: routes.admin.activityAreas,
  },
  {
    labelKey: 'admin.evaluationItems',
    descKey: 'admin.config.evaluationItemsDesc',
    icon: 'bar-chart-2',
    route: routes.admin.evaluationItems,
  },
  {
    labelKey: 'admin.playerCustomFields',
    descKey: 'admin.config.playerCustomFieldsDesc',
    icon: 'edit-3',
    route: routes.admin.playerFields,
  },
  {
    labelKey: 'admin.coachRoles',
    descKey: 'admin.config.coachRolesDesc',
    icon: 'award',
    route: routes.admin.coachRoles,
  },
  {
    labelKey: 'admin.justificationTypes',
    descKey: 'admin.config.justificationTypesDesc',
    icon: 'file-text',
    route: routes.admin.justificationTypes,
  },
  {
    labelKey: 'adminParams.navLabel',
    descKey: 'adminParams.navSub',
    icon: 'sliders',
    route: routes.admin.parameters,
  },
  {
    labelKey: 'adminPayments.navLabel',
    descKey: 'adminPayments.navSub',
    icon: 'credit-card',
    route: routes.admin.payments,
  },
  { labelKey: 'coins.navLabel', descKey: 'coins.navSub', icon: 'award', route: routes.admin.coins },
  {
    labelKey: 'coins.admin.reasonsTitle',
    descKey: 'coins.admin.reasonsSub',
    icon: 'star',
    route: routes.admin.coinReasons,
  },
  {
    labelKey: 'adminCatalog.navLabel',
    descKey: 'adminCatalog.navSub',
    icon: 'tag',
    route: routes.admin.catalog,
  },
  {
    labelKey: 'adminSchools.navLabel',
    descKey: 'adminSchools.navSub',
    icon: 'home',
    route: routes.admin.schools,
  },
  {
    labelKey: 'adminImport.navLabel',
    descKey: 'adminImport.navSub',
    icon: 'upload-cloud',
    route: routes.admin.importPlayers,
  },
];
