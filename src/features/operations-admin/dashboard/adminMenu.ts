/*
 * Holds the administration menu as data: titled sections, and in them the items with their text
 * keys, icon and route. AdminDashboardScreen turns a section into a LinkMenu and an item into a
 * link, and it is there that keys are translated and routes pushed, so a new entry needs no change
 * in the screen. Further areas have their links in CONFIG_LINKS instead, on the configuration
 * page.
 */
import type { TextKey } from '@/i18n';
import { routes } from '@/shell/routes';
import type { IconName } from '@/ui';

/**
 * One card of the menu. Its test id is admin-card- followed by the id, as in admin-card-Avui, so
 * two items must not share an id if a test is to press one of them. The id is not translated and
 * need not match what the card says, so a new label text leaves the tests' way of finding the card
 * intact.
 */
export type AdminMenuItem = {
  /** Used only in the card's test id. */
  id: string;
  /**
   * A key rather than the text: the list is built on import, and t is called later, when the
   * screen renders.
   */
  labelKey: TextKey;
  /**
   * Without it the card shows its label alone, as 'Enviar notificació' does.
   */
  descKey?: TextKey;
  /**
   * A mistyped icon fails to compile. Icons may repeat, as 'calendar' and 'users' do, so one does
   * not identify an item.
   */
  icon: IconName;
  /**
   * Goes unchanged to router.push. The type takes any string, so writing it as a member of routes
   * is what lets the compiler catch a wrong name.
   */
  route: string;
  badge?: string | number;
};

/**
 * titleKey is the heading and also the React key of the section, so no two sections may share one:
 * React needs distinct keys to tell siblings apart.
 */
type AdminMenuSection = { titleKey: TextKey; items: AdminMenuItem[] };

/**
 * The order here is the order on screen, for the sections and for the items within them. The
 * dashboard test depends on this content: it expects 27 cards in all, 'Operativa' with 'Avui' at
 * the top, and a card with the id "Grups d'inscripció" that opens the groups screen. Adding,
 * removing or moving such entries means changing that test as well.
 */
export const ADMIN_MENU: AdminMenuSection[] = [
  {
    titleKey: 'admin.menu.operativa',
    items: [
      {
        id: 'Avui',
        labelKey: 'admin.today',
        descKey: 'admin.menu.avuiDesc',
        icon: 'sun',
        route: routes.admin.today,
      },
      {
        id: 'Vista global',
        labelKey: 'admin.schedulesGlobal',
        descKey: 'admin.menu.vistaGlobalDesc',
        icon: 'grid',
        route: routes.admin.allSchedules,
      },
      {
        id: 'Assistència',
        labelKey: 'admin.attendance',
        descKey: 'admin.menu.assistenciaDesc',
        icon: 'check-square',
        route: routes.admin.attendance,
      },
      {
        id: 'Recuperacions',
        labelKey: 'admin.recoveries',
        descKey: 'admin.menu.recuperacionsDesc',
        icon: 'rotate-ccw',
        route: routes.admin.recoveries,
      },
    ],
  },
  {
    titleKey: 'admin.menu.persones',
    items: [
      {
        id: 'Jugadors',
        labelKey: 'admin.players',
        descKey: 'admin.menu.jugadorsDesc',
        icon: 'users',
        route: routes.admin.players,
      },
      {
        id: 'Usuaris',
        labelKey: 'admin.users',
        descKey: 'admin.menu.usuarisDesc',
        icon: 'user',
        route: routes.admin.users,
      },
      {
        id: 'Staff',
        labelKey: 'admin.staff',
        descKey: 'admin.menu.staffDesc',
        icon: 'briefcase',
        route: routes.admin.staff,
      },
    ],
  },
  {
    titleKey: 'admin.menu.league',
    items: [
      {
        id: 'Competició League',
        labelKey: 'league.admin.navCompetition',
        descKey: 'league.admin.navCompetitionSub',
        icon: 'award',
        route: routes.admin.league.rounds,
      },
      {
        id: 'Mercat League',
        labelKey: 'league.admin.navMarket',
        descKey: 'league.admin.navMarketSub',
        icon: 'repeat',
        route: routes.admin.league.market,
      },
      {
        id: 'Responsables de taula',
        labelKey: 'league.tableOfficial.adminTitle',
        descKey: 'league.tableOfficial.adminSub',
        icon: 'edit-3',
        route: routes.admin.league.tableOfficials,
      },
      {
        id: 'Clubs',
        labelKey: 'admin.clubs',
        descKey: 'admin.menu.clubsDesc',
        icon: 'shield',
        route: routes.admin.clubs,
      },
      {
        id: 'Tavmir League',
        labelKey: 'league.navLabel',
        descKey: 'league.navSub',
        icon: 'flag',
        route: routes.admin.league.teams,
      },
      {
        id: "Grups d'inscripció",
        labelKey: 'leagueGroup.admin.navLabel',
        descKey: 'leagueGroup.admin.navSub',
        icon: 'users',
        route: routes.admin.league.groups,
      },
      {
        id: 'Places de la League',
        labelKey: 'leaguePlaces.navLabel',
        descKey: 'leaguePlaces.navSub',
        icon: 'users',
        route: routes.admin.league.places,
      },
      {
        id: 'Canvis de modalitat',
        labelKey: 'modeChange.navLabel',
        descKey: 'modeChange.navSub',
        icon: 'refresh-cw',
        route: routes.admin.league.modeChanges,
      },
    ],
  },
  {
    titleKey: 'admin.menu.tavmirclub',
    items: [
      {
        id: 'Activitats del club',
        labelKey: 'club.admin.activities',
        descKey: 'club.admin.activitiesDesc',
        icon: 'calendar',
        route: routes.admin.clubActivities,
      },
      {
        id: 'Socis del club',
        labelKey: 'club.admin.members',
        descKey: 'club.admin.membersDesc',
        icon: 'star',
        route: routes.admin.clubMembers,
      },
      {
        id: 'Biblioteca de Tavmir Club',
        labelKey: 'admin.menu.biblioteca',
        descKey: 'admin.menu.bibliotecaDesc',
        icon: 'image',
        route: routes.admin.library,
      },
    ],
  },
  {
    titleKey: 'admin.menu.estructura',
    items: [
      {
        id: 'Activitats',
        labelKey: 'admin.activities',
        descKey: 'admin.menu.activitatsDesc',
        icon: 'activity',
        route: routes.admin.activities,
      },
      {
        id: 'Seus',
        labelKey: 'admin.locations',
        descKey: 'admin.menu.seusDesc',
        icon: 'map-pin',
        route: routes.admin.locations,
      },
      {
        id: 'Festius',
        labelKey: 'adminHolidays.title',
        descKey: 'adminHolidays.navSub',
        icon: 'calendar',
        route: routes.admin.holidays,
      },
      {
        id: 'Temporades',
        labelKey: 'admin.seasons',
        descKey: 'admin.menu.temporadesDesc',
        icon: 'calendar',
        route: routes.admin.seasons,
      },
      {
        id: 'Categories',
        labelKey: 'admin.categories',
        descKey: 'admin.menu.categoriesDesc',
        icon: 'tag',
        route: routes.admin.categories,
      },
      {
        id: 'Posicions',
        labelKey: 'admin.positions',
        descKey: 'admin.menu.posicionsDesc',
        icon: 'target',
        route: routes.admin.positions,
      },
    ],
  },
  {
    titleKey: 'admin.menu.sistema',
    items: [
      {
        id: 'Configuració',
        labelKey: 'admin.config.title',
        descKey: 'admin.menu.configuracioDesc',
        icon: 'sliders',
        route: routes.admin.config,
      },
      {
        id: 'Pàgines',
        labelKey: 'admin.pages',
        descKey: 'admin.menu.paginesDesc',
        icon: 'file-text',
        route: routes.admin.pages,
      },
      {
        id: 'Enviar notificació',
        labelKey: 'admin.notifications.title',
        icon: 'bell',
        route: routes.admin.notifications,
      },
    ],
  },
];
