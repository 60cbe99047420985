/*
 * Runs the app as an administrator against a demo server and checks the coaches and players on a
 * group page. The tests press and type by visible text or test id, then look at the screen, the
 * database in `app.db` or the requests sent. Some hold or fail a request, or change the database
 * behind the page, to play out slow answers, refusals and edits by somebody else.
 */
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, COACH_ROLE, GROUP, PLAYER, STAFF } from '../../../../demo-server/ids';
import { joinGroup, leaveGroup } from '../../../../demo-server/rules/enrollments';

const groupPath = (group: number) => `/admin/activitats/${ACTIVITY.training}/schedules/${group}`;
const openMonday = () => startApp(groupPath(GROUP.aleviMonday), { as: 'admin' });

/**
 * Read from the database because a new enrollment has no id until the server creates it. Undefined
 * if the player has no enrollment in the Monday group.
 */
function enrollmentId(app: App, player_id: number) {
  return app.db.enrollments.first({ schedule_id: GROUP.aleviMonday, player_id })?.id;
}

async function search(app: App, text: string) {
  await app.type('Cerca per nom...', text);
  // Leaves time for the search to react before the results are looked at.
  await app.wait(300);
}

test('enrolling, moving and removing keep both counts right and leave unsaved edits alone', async () => {
  // Wednesday is opened first, so its count of 8 has been read before the move and has to be
  // refreshed by it.
  const app = await startApp(groupPath(GROUP.aleviWednesday), { as: 'admin' });
  await app.sees(/^8\/14 jugadors inscrits/);
  await app.go(groupPath(GROUP.aleviMonday));
  await app.type('input-group-name', 'Sense desar');

  await app.press('+ Inscriure jugador');
  await search(app, 'Nil Casals');
  await app.press(/^Nil Casals Homs · \d\d\//);
  await app.press('Inscriure');
  await app.sees(/^9\/14 jugadors inscrits/);

  const nil = enrollmentId(app, PLAYER.nil);
  // The new row has just moved the others.
  await app.wait(1000);
  await app.press(`enroll-move-${nil}`);
  await app.seesNo(`enroll-move-${nil}-to-${GROUP.aleviMonday}`);
  await app.press(`enroll-move-${nil}-to-${GROUP.aleviWednesday}`);
  // 9 with Nil, less the one just moved.
  await app.sees(/^8\/14 jugadors inscrits/);

  await app.press(`enroll-remove-${enrollmentId(app, PLAYER.pau)}`);
  await app.sees(/^Pau Ferrer Puig deixarà de constar/);
  await app.press('treure');
  await app.sees(/^7\/14 jugadors inscrits/);
  // The count has changed three times by now, yet the name typed at the start must still be there.
  await app.sees('Sense desar');

  // Nil joined and left on the same day, so the period starts and ends on one date. A past row has
  // no remove link.
  await app.press('▢ Veure història completa');
  expect(app.texts(`enroll-pay-toggle-${nil}`)).toContain('Des de 18/11/2026 fins a 18/11/2026');
  await app.seesNo(`enroll-remove-${nil}`);

  // Back on Wednesday, which had 8 and has gained Nil.
  await app.goBack();
  await app.sees(/^9\/14 jugadors inscrits/);
});

test('only a player who is on screen and not yet in the group can be enrolled', async () => {
  const app = await openMonday();
  await app.press('+ Inscriure jugador');
  // The surname finds Pau, who is already in the group, and Laia, who is not.
  await search(app, 'Ferrer Puig');
  await app.sees('1 dels trobats ja és en aquest grup i no surt a la llista.');
  await app.seesNo(`enroll-candidate-${PLAYER.pau}`);
  await app.press(`enroll-candidate-${PLAYER.laia}`);

  // Laia was chosen, but the new search takes her off the screen, so the press on the button must
  // send nothing.
  await search(app, 'zzz');
  await app.sees('Cap jugador troba "zzz".');
  await app.press('Inscriure');
  expect(app.sent('POST', /enrollments$/)).toEqual([]);
});

test('the panel stays open for whoever is chosen while the last one is being added', async () => {
  const app = await openMonday();
  // Held answers keep both adds under way while the next person is typed or chosen. When they
  // arrive, the panels must not close over that new input.
  const release = app.hold('POST', /(enrollments|coaches)$/);
  await app.press('+ Inscriure jugador');
  await search(app, 'Nil Casals');
  await app.pressAll([`enroll-candidate-${PLAYER.nil}`, 'Inscriure']);
  await app.type('Cerca per nom...', 'Laia');
  await app.press('+ Afegir coach');
  await app.pressAll([`coach-staff-${STAFF.otherCoach}`, `coach-role-${COACH_ROLE.assistant}`]);
  await app.press('Afegir');
  await app.press(`coach-staff-${STAFF.coach}`);
  await app.letThrough(release);
  expect(await app.sees('Cerca per nom...')).toHaveDisplayValue('Laia');
  await app.sees(`coach-staff-${STAFF.coach}`);
});

test('a refused coach leaves the panel as it was; an accepted one joins the list', async () => {
  const app = await openMonday();
  const lift = app.fail('POST', /coaches$/, 422);
  await app.press('+ Afegir coach');
  await app.press(`coach-staff-${STAFF.otherCoach}`);
  await app.press(`coach-role-${COACH_ROLE.assistant}`);
  await app.press('Afegir');
  await app.sees("No s'ha pogut afegir.");
  await app.press("D'acord");

  // Nothing is chosen again before the second press, so the first choice must have survived the
  // refusal.
  lift();
  await app.press('Afegir');
  await app.sees('+ Afegir coach');
  expect(app.all(/^coach-remove-/)).toHaveLength(2);
});

// A reason sent by the server is shown as it is; without one, a general message stands in.
test.each([
  [/^coach-remove-/, 'Té sessions avui.', 'Té sessions avui.'],
  [/^enroll-remove-/, undefined, 'Hi ha hagut un error. Torna-ho a provar.'],
])('a failed removal through %s says so', async (link, serverText, shown) => {
  const app = await openMonday();
  app.fail('DELETE', /^\/admin\/schedule-/, 409, serverText);
  await app.press(link);
  await app.press('treure');
  await app.sees(shown);
});

test('a refusal shows whom somebody else has enrolled or removed meanwhile', async () => {
  const app = await openMonday();
  const pau = enrollmentId(app, PLAYER.pau);
  // Pau leaves in the database only, so the page still shows the row whose removal is then
  // refused.
  leaveGroup(app.db, GROUP.aleviMonday, PLAYER.pau);
  app.fail('DELETE', /^\/admin\/schedule-/, 404);
  await app.press(`enroll-remove-${pau}`);
  await app.pressAll(['treure', "D'acord"]);
  await app.seesNo(`enroll-remove-${pau}`);

  await app.press('+ Inscriure jugador');
  await search(app, 'Nil Casals');
  await app.press(`enroll-candidate-${PLAYER.nil}`);
  // Nil joins behind the page, after being picked in the panel but before the button is pressed.
  const nil = joinGroup(app.db, GROUP.aleviMonday, PLAYER.nil);
  await app.press('Inscriure');
  await app.sees('Ja és en aquest grup.');
  await app.press("D'acord");
  await app.sees(`enroll-remove-${nil.id}`);

  app.db.scheduleCoaches.removeWhere({ schedule_id: GROUP.aleviMonday });
  await app.press(/^coach-remove-/);
  await app.pressAll(['treure', "D'acord"]);
  await app.seesNo(/^coach-remove-/);
});

test("a press on a player opens and closes the child's payments", async () => {
  const app = await openMonday();
  const pau = enrollmentId(app, PLAYER.pau);
  await app.press(`enroll-pay-toggle-${pau}`);
  expect(app.texts(`enroll-pay-detail-${pau}`)).toContain('Escola de futbol');
  await app.press(`enroll-pay-toggle-${pau}`);
  await app.seesNo(`enroll-pay-detail-${pau}`);
});

test('a group that has just slid under the finger takes no player', async () => {
  const page = `/admin/activitats/${ACTIVITY.training}/schedules/${GROUP.aleviMonday}`;
  const app = await startApp(page, { as: 'admin' });
  const enrolled = app.db.enrollments.where({
    schedule_id: GROUP.aleviMonday,
    unenrolled_at: null,
  });
  const pau = enrolled.find(({ player_id }) => player_id === PLAYER.pau)?.id;
  const other = enrolled.findLast(({ id }) => id !== pau)?.id;
  // Holding the reload keeps Pau's row in place until the other player's picker is open. Letting
  // it through then takes that row away and shifts the picker.
  const reload = app.hold('GET', /enrollments$/);
  await app.pressAll([`enroll-remove-${pau}`, 'treure', `enroll-move-${other}`]);
  await app.letThrough(reload);
  await app.seesNo(`enroll-remove-${pau}`);

  const destination = `enroll-move-${other}-to-${GROUP.aleviWednesday}`;
  await app.press(destination);
  // The press right after the shift sends nothing; after a pause the same press sends one move.
  expect(app.requests('POST', /move$/)).toEqual([]);
  await app.wait(1000);
  await app.press(destination);
  expect(app.requests('POST', /move$/)).toHaveLength(1);
});
