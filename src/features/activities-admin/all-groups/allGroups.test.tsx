/*
 * Runs the screen of all groups inside the whole app. The first test follows the query sent to the
 * server as chips are pressed, and the second feeds in sparse records to see what the rows and
 * filters make of them.
 */
import type { Schedule } from '@/api-client';
import { startApp } from '@test/startApp';

import { ACTIVITY, GROUP } from '../../../../demo-server/ids';

const VIEW = '/admin/schedules-global';

test('each chip sets one parameter, and lifts it when pressed again', async () => {
  const app = await startApp(VIEW, { as: 'admin' });
  // Reads the latest request at the time of the call, so it must be called again after each press.
  const lastQuery = () => app.requests('GET', '/admin/schedules').at(-1)?.query;
  expect(lastQuery()).toEqual({ is_active: 'true' });

  // The second weekday replaces the first, and "Inactiu" replaces the initial true; neither adds a
  // second value.
  await app.press('DC');
  await app.press('DV');
  await app.press('Inactiu');
  expect(lastQuery()).toEqual({ is_active: 'false', day_of_week: '5' });

  // Pressing the chosen status again removes is_active from the query instead of going back to
  // true.
  await app.press('Inactiu');
  await app.press('Vigents avui');
  expect(lastQuery()).toEqual({ day_of_week: '5', active_on: '2026-11-18' });

  await app.press(`schedule-row-${GROUP.techniqueFriday}`);
  await app.isAt(`/admin/activitats/${ACTIVITY.technique}/schedules/${GROUP.techniqueFriday}`);
});

test('a row names its group once, and copes with what is missing', async () => {
  const activity = { id: 1, name: 'Campus' };
  // The first group bears its activity's name, the second lacks the active flag, an end time and a
  // capacity, and the third has no activity at all.
  const groups: Schedule[] = [
    { id: 1, activity, name: 'Campus', is_active: true, active_coach_names: ['Ot', 'Pol', 'Mar'] },
    { id: 2, activity, name: 'Matins', start_time: '09:00:00', enrollments_active_count: 4 },
    { id: 3, is_active: true },
  ];
  const app = await startApp(VIEW, {
    as: 'admin',
    // The empty list of seasons must hide that filter's label, and the inactive member of staff
    // must not be offered as a coach.
    prepare({ answer }) {
      answer('GET', '/admin/schedules', { data: groups });
      answer('GET', '/admin/seasons', []);
      answer('GET', '/admin/staff', [
        { id: 1, full_name: 'Anna Roig' },
        { id: 2, full_name: 'Biel Mas', is_active: false },
      ]);
    },
  });

  expect(app.texts('schedule-row-1')).toEqual(expect.arrayContaining(['Campus', 'Ot +2']));
  expect(app.texts('schedule-row-2')).toEqual(
    expect.arrayContaining(['Campus · Matins ⏸', '09:00', '4/∞']),
  );
  expect(app.texts('schedule-row-3')).toContain('— (sense nom)');
  expect(app.texts()).toEqual(expect.arrayContaining(['3 resultats', 'Anna Roig']));
  expect(app.texts()).not.toContain('Biel Mas');
  expect(app.texts()).not.toContain('Temporada');
});
