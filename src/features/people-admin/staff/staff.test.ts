/*
 * Drives the staff screen through the started app and checks what is shown and which requests are
 * sent. Each screen test starts its own app as an admin, then presses and types by visible text or
 * test id. Several tests hold or fail a request on purpose, to see the screen while an answer is
 * pending or after an error.
 */
import { startApp } from '@test/startApp';

import { COACH_ROLE, GROUP, STAFF } from '../../../../demo-server/ids';
import { assignmentLine } from './staffRules';

const SEARCH = 'Cerca per nom, cognom o email';
const start = () => startApp('/admin/staff', { as: 'admin' });

// The second group has no name and a day number that yields no abbreviation. Its line must be the
// hours alone, with no stray space or dot in front.
test.each([
  [
    { name: 'Aleví', day_of_week: 2, start_time: '17:30:00', end_time: '18:45:00' },
    'Aleví · Dt 17:30:00–18:45:00',
  ],
  [{ day_of_week: 9, start_time: '9:00', end_time: '10:00' }, '9:00–10:00'],
])('the group %j reads %s', (group, line) => {
  expect(assignmentLine({ id: 1, ...group })).toBe(line);
});

test('the search box and the rows stay while a search is on its way', async () => {
  const app = await start();
  const release = app.hold('GET', '/admin/staff');
  await app.type(SEARCH, ' clara ');
  // Waits as long as the search debounce, so the request for the typed text has gone out before
  // the requests are counted.
  await app.wait(300);
  expect(app.requests('GET', '/admin/staff').map(({ query }) => query)).toEqual([
    {},
    { search: 'clara' },
  ]);
  // The request carries the trimmed text, but the box must keep the spaces just as they were
  // typed.
  expect(await app.sees(SEARCH)).toHaveDisplayValue(' clara ');
  // The answer is still held, so this row can only come from the previous, unfiltered result.
  await app.sees('Marc Soler Vives');

  release();
  await app.sees('1 membre');
  await app.sees(`staff-global-${STAFF.otherCoach}`);
});

test('a new coach is put on a group and taken off it', async () => {
  const app = await start();
  await app.press('Crear staff');
  // The first two saves must send nothing: one has an e-mail of a single space, the next an empty
  // last name. Only the third is complete, which is why exactly one POST is expected below.
  await app.type('Email', ' ');
  await app.type('Nom', 'Roc');
  await app.type('Cognoms', 'Pla');
  await app.press('Desar');
  await app.type('Email', 'roc.pla@example.com ');
  await app.type('Cognoms', '');
  await app.press('Desar');
  await app.type('Cognoms', 'Pla');
  await app.press('Desar');
  expect(app.sent('POST', '/admin/staff')).toEqual([
    { email: 'roc.pla@example.com', first_name: 'Roc', last_name: 'Pla', staff_type: 'entrenador' },
  ]);

  await app.press('Roc Pla');
  await app.sees('Encara no en porta cap.');
  await app.press('staff-grup');
  await app.press(`staff-grup-option-${GROUP.aleviMonday}`);
  await app.press('Assignar-li el grup');
  // No role is picked in this test, so the role id sent is the default, the first role that was
  // loaded.
  expect(app.sent('POST', `/admin/schedules/${GROUP.aleviMonday}/coaches`)).toEqual([
    { staff_id: app.db.staff.all().at(-1)?.id, coach_role_id: COACH_ROLE.head },
  ]);
  // The add button goes away because a successful assignment clears the chosen group.
  await app.seesNo('Assignar-li el grup');

  // A group the member now leads must no longer be offered, while the other one still is.
  await app.press('staff-grup');
  await app.sees(`staff-grup-option-${GROUP.aleviWednesday}`);
  await app.seesNo(`staff-grup-option-${GROUP.aleviMonday}`);
  await app.press('staff-grup-backdrop');

  await app.press(`staff-grup-treure-${GROUP.aleviMonday}`);
  await app.sees('Encara no en porta cap.');
});

test('a save clears what was emptied, and a failed one keeps the sheet with a generic message', async () => {
  const app = await start();
  const member = `/admin/staff/${STAFF.coach}`;
  await app.press('Marc Soler Vives');
  await app.type('Bio (opcional)', '');
  await app.toggle('staff-global-toggle', true);

  const recover = app.fail('PATCH', member, 422, { message: 'Detall intern' });
  await app.press('Desar');
  // The alert must be the generic text and not the message in the server's answer.
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  recover();
  await app.press('Desar');
  // The emptied bio travels as null, and the speciality is sent although it was not touched. The
  // same body is expected twice because the failed save leaves the form as it was for the second
  // try.
  const body = { speciality: 'Tècnica individual', bio: null, global_player_access: true };
  expect(app.sent('PATCH', member)).toEqual([body, body]);
  await app.seesNo('staff-grups');
  await app.sees(`staff-global-${STAFF.coach}`);
});

test('changing a member’s state closes the sheet at once, and does not hold up the next member’s', async () => {
  const app = await start();
  // No answer arrives for either change, so the sheet has to close, and the second request has to
  // leave, while the first is still pending.
  app.hold('PATCH', /staff/);
  await app.press('Marc Soler Vives');
  await app.press('Desactivar membre');
  await app.sees('Segur que vols desactivar Marc Soler Vives?');
  await app.press('Desactivar');
  await app.seesNo('staff-grups');

  await app.press('Eloi Farràs Munt');
  await app.press('Activar membre');
  await app.press('Activar');
  expect(app.sent('PATCH', /staff/)).toEqual([{ is_active: false }, { is_active: true }]);
});

test('an access revoked while the sheet is open is not granted again by a save', async () => {
  const app = await start();
  await app.press('Clara Domènech Ros');
  await app.type('Bio (opcional)', 'Porters');
  // The access is withdrawn on the server after the sheet has opened with it switched on. The save
  // must keep the typed bio and yet send the new value of the switch, which nobody touched.
  app.db.staff.update(STAFF.otherCoach, { global_player_access: false });
  await app.comeBackLater();
  await app.press('Desar');
  expect(app.sent('PATCH', /^\/admin\/staff/)).toMatchObject([
    { bio: 'Porters', global_player_access: false },
  ]);
});
