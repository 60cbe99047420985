import { startApp } from '@test/startApp';

import { ACTIVITY, GROUP, PLAN } from '../../demo-server/ids';

const ACTIVITY_PAGE = `/admin/activitats/${ACTIVITY.training}`;
const GROUP_PAGE = `${ACTIVITY_PAGE}/schedules/${GROUP.aleviMonday}`;

test.each([
  ['/admin/activitats', 'Sense dades', '/admin/activities'],
  [ACTIVITY_PAGE, 'No trobada.', /activities\/\d+$/],
  [ACTIVITY_PAGE, 'Cap grup creat encara.', /activities\/\d+\/schedules$/],
  [GROUP_PAGE, 'Sense dades', /schedules\/\d+$/],
  [GROUP_PAGE, 'Cap coach assignat.', /coaches$/],
  [GROUP_PAGE, 'Cap jugador inscrit.', /enrollments$/],
  [`/admin/cataleg/${PLAN.clinic}`, 'Aquest pla encara no té tarifes', /plans\/\d+$/],
  ['/admin/schedules-global', 'Cap grup amb aquests filtres.', '/admin/schedules'],
  ['/admin/seus', 'Sense dades', '/admin/locations'],
  ['/admin/festius', /^Encara no hi ha cap dia festiu/, '/admin/holidays'],
  ['/admin/pagaments', 'No hi ha pagaments.', '/admin/payments'],
  ['/admin/monedes', /^Encara no hi ha cap directiu/, /monthly-bonus$/],
  ['/admin/recuperacions', 'Cap recuperació en aquesta vista.', /recovery-requests$/],
  ['/admin/avui', 'Cap sessió en aquest rang.', '/sessions'],
])('%s does not say "%s" while a failed load is tried again', async (path, nothing, list) => {
  const app = await startApp(path, {
    as: 'admin',
    prepare: ({ fail }) => fail('GET', list, 404),
  });
  await app.sees(nothing);
  app.hold('GET', list);
  await app.go('/admin/configuracio');
  await app.goBack();
  await app.seesNo(nothing);
});
