/*
 * Checks what a screen shows while a load that failed is on its way again. Each case makes one GET
 * answer 403 from the start, waits for the text the screen then shows, holds the next answer and
 * brings the app back from the background. During that wait the screen must say it is loading and
 * must not claim that there is nothing. The second test makes the same round trip on screens with
 * input fields, which have to stay in place with what was typed.
 */
import { t } from '@/i18n';

import type { DemoAccount } from '../../demo-server/accounts';
import {
  ACTIVITY,
  CATEGORY,
  GROUP,
  MARKET_WINDOW,
  PLAN,
  PLAYER,
  TEAM,
} from '../../demo-server/ids';
import { device } from '../fakes';
import { type App, startApp } from '../startApp';

const ACTIVITY_PAGE = `/admin/activitats/${ACTIVITY.training}`;
const GROUP_PAGE = `${ACTIVITY_PAGE}/schedules/${GROUP.aleviMonday}`;
const HUB = `/admin/jugadors/${PLAYER.pau}`;
const FILE = `/(app)/jugadors/${PLAYER.pau}`;
/**
 * Test id of the category picker; its options append `-option-` and the category's id.
 */
const STANDINGS_OF = 'league-standings-category';
const WINDOW_PAGE = `/admin/league/mercat/${MARKET_WINDOW.open}`;

/**
 * What selects the load to fail. Patterns end in `$` where a page makes nested loads:
 * `/activities\/\d+$/` must not also catch the `/schedules` below the same activity.
 */
type Path = string | RegExp;

/** Everything on screen that could not load is sent for again. */
async function comeBack(app: App) {
  // One second away is far less than the minute `comeBackLater` takes to have everything loaded
  // anew. The step to the background is needed, as it is the return to `active` that counts as
  // coming back.
  await device.setAppState('background');
  await app.wait(1000);
  await device.setAppState('active');
  await app.settle();
}

// Columns are the account, the page, the load that fails, the text or test id that stands for
// "nothing here", and presses needed to reach it. A page appears once for each of its loads, so
// that one fails while the others answer: the activity page has a row for the activity and another
// for its groups. The title has four placeholders, so the presses don't show in it.
test.each<[DemoAccount, string, Path, Path, string[]?]>([
  ['admin', '/admin/activitats', '/admin/activities', t('common.noData')],
  ['admin', ACTIVITY_PAGE, /activities\/\d+$/, 'No trobada.'],
  ['admin', ACTIVITY_PAGE, /activities\/\d+\/schedules$/, 'Cap grup creat encara.'],
  ['admin', GROUP_PAGE, /coaches$/, 'Cap coach assignat.'],
  ['admin', GROUP_PAGE, /enrollments$/, 'Cap jugador inscrit.'],
  ['admin', `/admin/cataleg/${PLAN.clinic}`, /plans\/\d+$/, 'Aquest pla encara no té tarifes'],
  ['admin', '/admin/schedules-global', '/admin/schedules', 'Cap grup amb aquests filtres.'],
  ['admin', '/admin/seus', '/admin/locations', t('common.noData')],
  ['admin', '/admin/festius', '/admin/holidays', /^Encara no hi ha cap dia festiu/],
  ['admin', '/admin/pagaments', '/admin/payments', 'No hi ha pagaments.'],
  ['admin', '/admin/monedes', /monthly-bonus$/, /^Encara no hi ha cap directiu/],
  ['admin', '/admin/recuperacions', /recovery-requests$/, 'Cap recuperació en aquesta vista.'],
  ['admin', '/admin/avui', '/sessions', 'Cap sessió en aquest rang.'],
  ['admin', '/admin/jugadors', '/admin/players', t('common.noData')],
  ['admin', HUB, /players\/\d+$/, t('common.noData')],
  ['admin', HUB, /evaluations$/, t('admin.noEvaluationsYet')],
  ['admin', `${HUB}/editar`, /positions$/, t('common.noData')],
  ['admin', `${HUB}/comentaris`, /observations$/, t('playerComments.empty')],
  ['admin', `${HUB}/avaluacions`, /evaluations$/, t('stats.noEvaluations')],
  ['admin', '/admin/validacions', /pendents$/, t('admin.validacions.buit')],
  ['admin', '/admin/staff', '/admin/staff', t('common.noData')],
  ['admin', '/admin/staff', '/admin/schedules', /^Encara no en porta/, ['Marc Soler Vives']],
  ['admin', '/admin/importar', /schools$/, t('adminImport.noSchools')],
  ['admin', '/admin/club/activitats', '/club/activities', t('club.admin.noActivitiesYet')],
  ['admin', '/admin/biblioteca', '/club/folders', t('media.noFolders')],
  ['admin', '/admin/league', '/admin/teams', t('league.teams.empty')],
  ['admin', '/admin/league/jornades', '/admin/league/matches', 'league-rounds-list-error'],
  [
    'admin',
    '/admin/league/classificacio',
    '/admin/league/standings',
    'league-standings-error',
    [STANDINGS_OF, `${STANDINGS_OF}-option-${CATEGORY.alevi}`],
  ],
  ['admin', '/admin/league/mercat', /market-windows$/, 'market-windows-empty'],
  ['admin', WINDOW_PAGE, /market-windows$/, 'market-window-missing'],
  ['admin', WINDOW_PAGE, '/admin/league/transfers', 'market-transfers-empty'],
  ['admin', `/admin/league/${TEAM.pau}`, /staff$/, t('league.staff.empty')],
  ['coach', '/(app)/jugadors', '/players', t('common.noData')],
  ['coach', '/coach', '/sessions', 'Sense sessions properes'],
  ['family', FILE, /players\/\d+$/, t('common.noData')],
  ['family', `${FILE}/timeline`, /timeline$/, 'timeline-empty'],
  ['family', `${FILE}/stats`, /evaluations$/, 'stats-no-evaluations'],
  ['family', '/league', '/league/standings', 'league-standings-empty'],
  ['family', '/club', '/club/activities', t('club.noActivities')],
])('as %s, on %s, a failed load of %s that is sent again hides "%s"', async (...row) => {
  const [as, page, load, nothing, steps = []] = row;
  // The failure is set up before the first request, so the cache never holds data for this load
  // that the screen could fall back on.
  const app = await startApp(page, { as, prepare: ({ fail }) => fail('GET', load, 403) });
  await app.pressAll(steps);
  // This must pass first: it proves that the text can appear, without which its absence at the end
  // would mean nothing.
  await app.sees(nothing);

  // Set before the app comes back, so that it is the repeated request that is caught and the
  // screen stays in its loading state for the checks.
  app.hold('GET', load);
  await comeBack(app);
  await app.sees(t('common.loading'));
  // Checked after the loading text has shown, so the absence isn't merely that of a screen not yet
  // drawn.
  await app.seesNo(nothing);
});

// Columns are the page, the load that fails and the field to type in. A screen that swaps its
// whole content for a loading notice would unmount the field and lose the text.
test.each<[string, Path, string]>([
  ['/admin/monedes', /monthly-bonus$/, 'league-note'],
  ['/admin/pagaments', '/admin/payments', 'admin-payments-search'],
  ['/admin/staff', '/admin/staff', t('admin.common.searchByNameEmail')],
  [`${HUB}/regalar`, '/plans', 'grant-reason'],
])(
  '%s keeps its fields in view while a failed load of %s is sent again',
  async (page, load, field) => {
    const app = await startApp(page, {
      as: 'admin',
      prepare: ({ fail }) => fail('GET', load, 403),
    });
    // Typed after the failure and before the repeat, so the value exists only in the mounted field
    // or its screen's state.
    await app.type(field, 'Pau');
    app.hold('GET', load);
    await comeBack(app);
    // Finding the field isn't enough: one mounted anew would be found too, but empty.
    expect(await app.sees(field)).toHaveDisplayValue('Pau');
  },
);
