/*
 * Walks through the group screen as an admin against a demo server and checks which requests
 * leave, in what order and with which fields. Much of it concerns what must not be sent: a save
 * before the name is typed, a preview when no date has changed, or date lists on a weekly group.
 * Each test starts its own app, so changes to the records do not carry over.
 */
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, GROUP } from '../../../../demo-server/ids';

/**
 * Takes strings as well, so that the last test can build paths with ids that are not valid.
 */
const groupPath = (activity: number | string, group: number | string) =>
  `/admin/activitats/${activity}/schedules/${group}`;
const MONDAY = groupPath(ACTIVITY.training, GROUP.aleviMonday);
/**
 * The closing `\d+$` keeps longer paths out, so a preview request is not counted as a call on the
 * group itself.
 */
const GROUP_API = /^\/admin\/activities\/\d+\/schedules\/\d+$/;
const PREVIEW_API = /end-date-preview$/;

/**
 * The press opens the picker, and the faked device then answers it with the given day.
 */
async function pickDate(app: App, field: string, day: string) {
  await app.press(field);
  await device.pickDate(day);
}

test('a shorter calendar is previewed, confirmed by name and reported; then the group is retired', async () => {
  const app = await startApp(`/admin/activitats/${ACTIVITY.training}`, { as: 'admin' });
  await app.press('Aleví dilluns');
  await pickDate(app, 'date-end', '2027-03-21');
  // This save only fetches the preview and opens the sheet.
  await app.press('save-schedule');
  expect(app.requests('GET', PREVIEW_API).map(({ query }) => query)).toEqual([
    { end_date: '2027-03-21' },
  ]);
  expect(await app.sees('impact-summary')).toHaveTextContent(/3 sessions que queden fora/);

  // Pressed while the name is still empty, so no PATCH may go out.
  await app.press('Desar els canvis');
  expect(app.sent('PATCH', GROUP_API)).toEqual([]);
  // The activity is called "Escola de futbol": case, accents and extra spaces must not stand in
  // the way of the match.
  await app.type('input-confirm-name', ' escola  de fútbol');
  await app.press('Desar els canvis');
  await app.sees(/^3 sessions esborrades perquè.*Només s'esborren/);
  await app.press("D'acord");

  await app.press('Desactivar');
  await app.sees(/S'esborraran 17 sessions futures/);
  await app.press('Desactiva');
  await app.sees(/^17 sessions futures s'han tret/);
  await app.isAt(`/admin/activitats/${ACTIVITY.training}`);
  await app.press("D'acord");
  await app.sees(`retired-schedule-${GROUP.aleviMonday}`);

  await app.go('/admin/schedules-global');
  await app.press('Inactiu');
  await app.sees('Escola de futbol · Aleví dilluns ⏸');
});

test('a failed preview does not stop the save, and a conflict is resent once accepted', async () => {
  const app = await startApp(MONDAY, { as: 'admin' });
  // The preview is only a help, so its failure has to let the save go on.
  app.fail('GET', PREVIEW_API, 500);
  await pickDate(app, 'date-start', '2026-10-05');
  // Text that is not a plain number must block the save.
  await app.type('input-max-players', '2 places');
  expect(await app.sees('save-schedule')).toBeDisabled();
  await app.type('input-max-players', '2');
  await app.press('save-schedule');
  await app.sees(/més que les 2 places noves/);
  // The name changes on the server while the conflict is still waiting for an answer. As the user
  // has not touched that field, the resent body must carry the new name, along with the user's own
  // edits and `confirm`. The preview is not asked for a second time.
  app.db.schedules.update(GROUP.aleviMonday, { name: 'Aleví nou' });
  await app.comeBackLater();
  await app.press('Aplicar igualment');
  await app.sees('Guardat');

  const [first, second] = app.sent('PATCH', GROUP_API);
  expect(first).toMatchObject({ start_date: '2026-10-05', max_players: 2 });
  expect(first).not.toHaveProperty('confirm');
  expect(second).toEqual({ ...(first as object), name: 'Aleví nou', confirm: true });
  expect(app.requests('GET', PREVIEW_API).map(({ query }) => query.start_date)).toEqual([
    '2026-10-05',
  ]);
});

// Two saves in a row: the first carries the touched field, and the second must leave it out, which
// shows that a successful save clears the mark. No date was touched, so no preview is fetched.
test('accepting make-ups travels only in the save that follows a touch', async () => {
  const app = await startApp(MONDAY, { as: 'admin' });
  await app.press('schedule-accepts-recoveries');
  for (let saves = 0; saves < 2; saves += 1) {
    await app.press('save-schedule');
    await app.press("D'acord");
  }
  const [touched, untouched] = app.sent('PATCH', GROUP_API);
  expect(touched).toHaveProperty('accepts_recoveries', false);
  expect(untouched).not.toHaveProperty('accepts_recoveries');
  expect(app.requests('GET', PREVIEW_API)).toEqual([]);
});

test('date changes travel only on chosen dates, and wait in the form meanwhile', async () => {
  const app = await startApp(groupPath(ACTIVITY.campus, GROUP.campus), { as: 'admin' });
  await pickDate(app, 'date-draft', '2026-12-22');
  expect(await app.sees('date-add-btn')).toBeDisabled();
  await pickDate(app, 'date-draft', '2026-12-28');
  await app.press('date-add-btn');
  await app.press('date-existing-2026-12-25');

  // The weekly save is made to fail, so the group stays as it was and the pending date changes
  // must survive in the form. They are left out of the weekly body and turn up in the next one,
  // once single dates are chosen again.
  const lift = app.fail('PATCH', GROUP_API, 422);
  await app.press('recurrence-weekly');
  await app.press('save-schedule');
  await app.sees('Error desconegut');
  await app.press("D'acord");
  lift();
  await app.press('recurrence-specific');
  await app.press('save-schedule');

  const [weekly, chosen] = app.sent('PATCH', GROUP_API);
  expect(weekly).not.toHaveProperty('dates');
  expect(weekly).not.toHaveProperty('dates_to_remove');
  expect(chosen).toMatchObject({
    recurrence_type_id: 2,
    dates: ['2026-12-28'],
    dates_to_remove: ['2026-12-25'],
  });
  await app.press("D'acord");
  // Once saved, the date moves from the new chips to the stored ones, which the change of testID
  // prefix shows.
  await app.sees('date-existing-2026-12-28');
  await app.seesNo('date-new-2026-12-28');
});

test('a weekly club group hides its end date until asked, and warns before leaving the weekly mode', async () => {
  const app = await startApp(groupPath(ACTIVITY.clubMatches, GROUP.clubMatches), { as: 'admin' });
  await app.seesNo('date-end');
  await app.press('end-date-open');
  await app.sees('date-end');
  await app.press('recurrence-specific');
  await app.sees('recurrence-switch-warning');
});

// "galeria" sits in the path where an activity id would be, so the route must not read it as one.
test('the gallery opens, and its path is not taken for an activity', async () => {
  const app = await startApp(MONDAY, { as: 'admin' });
  await app.press('Galeria');
  await app.isAt('/admin/activitats/galeria');
  await app.sees(/Aleví dilluns/);
});

// The last column is the number of schedule requests expected. An unknown but well-formed id is
// asked for exactly once, while "abc" and "0" are turned away before any request.
test.each([
  ['does not exist', groupPath(1, 9999), 1],
  ['has no id', groupPath(1, 'abc'), 0],
  ['has no activity', groupPath('0', 1), 0],
])('a group that %s shows a header and no data', async (_, path, requests) => {
  const app = await startApp(path, { as: 'admin' });
  await app.sees('Editar grup');
  await app.sees('Sense dades');
  expect(app.requests('GET', /schedules/)).toHaveLength(requests);
});
