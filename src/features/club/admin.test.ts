/*
 * Drives the administrator's club screens through a whole running app against the demo server,
 * from presses and typed text to the requests sent. Answers can be failed, dropped or held back,
 * and the function that each of these returns restores or releases them, so a test can act while a
 * request is open and then try again. The tests check both what is shown and the body of the last
 * request, since a form may look right and still send the wrong values.
 */
import { t } from '@/i18n';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import {
  ACTIVITY,
  ACTIVITY_TYPE,
  GROUP,
  LOCATION,
  PLAYER,
  SEASON,
  sessionId,
} from '../../../demo-server/ids';

const ACTIVITIES = '/admin/club/activitats';

test('a dated activity is created, and its sessions are listed', async () => {
  const app = await startApp(ACTIVITIES, { as: 'admin' });
  await app.press('new-club-activity');
  await app.type('input-name', 'Torneig de Nadal');
  await app.seesNo(`club-type-${ACTIVITY_TYPE.training}`);
  await app.press(`club-type-${ACTIVITY_TYPE.club}`);
  await app.press(`loc-${LOCATION.pavilion}`);
  // This weekday is chosen while the form is still weekly. After the switch to single dates it
  // must not be sent, which the null day_of_week below checks.
  await app.press('day-3');
  expect(await app.sees('create-club-activity')).toBeEnabled();

  await app.press('Puntual');
  // The later date is picked first, so the body shows that the dates are sorted and that
  // start_date and end_date are the first and last of them.
  for (const day of ['2026-12-29', '2026-12-22']) {
    await app.press('date-draft');
    await device.pickDate(day);
    await app.press('Afegir data');
  }
  // A capacity has to be a whole number, so 12,5 blocks the button and 12 frees it again.
  await app.type('Sense límit', '12,5');
  expect(await app.sees('create-club-activity')).toBeDisabled();
  await app.type('Sense límit', '12');
  await app.type('input-member-price', '4,5');
  await app.press('members-only-switch');

  // A refusal shows the server's own text here, and the form stays open with its values.
  const lift = app.fail('POST', '/admin/club/activities', 422, 'Seu ocupada');
  await app.press('create-club-activity');
  await app.sees('Seu ocupada');
  await app.press("D'acord");
  lift();
  // A request without an answer gets a different message from a refusal. The next press sends the
  // form again with nothing retyped, so the input has survived both failures.
  const reconnect = app.drop('POST', '/admin/club/activities');
  await app.press('create-club-activity');
  await app.sees(t('common.errorUnanswered'));
  await app.press("D'acord");
  reconnect();
  await app.press('create-club-activity');
  await app.press("D'acord");

  await app.isAt(ACTIVITIES);
  await app.sees('22/12/2026 · 18:00');
  // Earlier attempts may be in the log too, so the last one is taken. A price of 4,5 becomes 450
  // cents, and the members-only switch turns the other price into null rather than 0.
  expect(app.sent('POST', '/admin/club/activities').at(-1)).toMatchObject({
    schedule: {
      season_id: SEASON.current,
      recurrence_type_id: 2,
      day_of_week: null,
      dates: ['2026-12-22', '2026-12-29'],
      start_date: '2026-12-22',
      end_date: '2026-12-29',
      max_players: 12,
      member_price_cents: 450,
      non_member_price_cents: null,
    },
  });
});

// The answer arrives when the form is no longer on top, either because it was left or because
// another screen covers it. Dismissing the success message must not move the user in either case.
test.each<[string, (app: App) => Promise<void>]>([
  ['left', (app) => app.goBack()],
  ['covered', (app) => app.go('/compte/notificacions')],
])('a weekly activity created after its form was %s closes only that form', async (how, leave) => {
  const app = await startApp(ACTIVITIES, { as: 'admin' });
  await app.press('new-club-activity');
  await app.type('input-name', 'Gimnàs');
  for (const chip of [`club-type-${ACTIVITY_TYPE.club}`, `loc-${LOCATION.pavilion}`, 'day-3'])
    await app.press(chip);
  // The answer is held so that leaving happens while the request is still open.
  const answer = app.hold('POST', '/admin/club/activities');
  await app.press('create-club-activity');
  await leave(app);
  const path = app.path();
  answer();
  await app.press("D'acord");
  expect(app.path()).toBe(path);

  // One step back from the covering screen has to reach the list, which shows that the covered
  // form was removed from under it.
  if (how === 'covered') await app.goBack();
  await app.isAt(ACTIVITIES);
});

test('a mistyped price cannot be saved, and a failed save keeps what was typed', async () => {
  const path = `/admin/club/activities/${ACTIVITY.clubMatches}`;
  const app = await startApp(ACTIVITIES, { as: 'admin' });
  await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
  expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('8');
  // A dot for thousands is not accepted, so this text disables saving until the subscription
  // switch makes the field irrelevant.
  await app.type('sheet-member-price', '1.200,50');
  expect(await app.sees('save-prices')).toBeDisabled();
  await app.press('sheet-member-via-sub');
  await app.type('sheet-nonmember-price', '7,5');

  // Unlike the creation form, this sheet hides the server's text behind a general message.
  const lift = app.fail('PATCH', path, 422, 'Detall intern');
  await app.press('Desar');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  await app.press("D'acord");
  lift();
  await app.press('Desar');
  await app.sees('Preus actualitzats.');
  // The text left in the member field is not sent: the switch makes that price null, while 7,5
  // becomes 750 cents.
  expect(app.sent('PATCH', path).at(-1)).toEqual({
    schedule: { member_price_cents: null, non_member_price_cents: 750 },
  });

  await app.press("D'acord");
  await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
  // The saved 750 cents come back as 7,5, without a trailing zero.
  expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('7,5');
});

test('the queues load when first opened, and a cancelled session leaves the list', async () => {
  const offered = sessionId(GROUP.clubMatches, 3);
  const app = await startApp(ACTIVITIES, { as: 'admin' });
  await app.press("Amb llista d'espera");
  expect(app.all(/^cancel-session-/)).toHaveLength(2);
  expect(app.requests('GET', /waitlist|seat-watches/)).toEqual([]);

  // Open, close and open again: the list ends up open after a single request, because the second
  // opening reuses the data.
  for (let presses = 0; presses < 3; presses += 1) await app.press(`waitlist-toggle-${offered}`);
  expect(app.requests('GET', /waitlist/)).toHaveLength(1);
  expect(app.texts('wl-entry-1')).toEqual([
    '1. Pau Ferrer Puig',
    'Oferta enviada',
    'A la llista des del 15/11/2026 a les 17:40 · Avisada el 18/11/2026 a les 07:30',
  ]);
  await app.press('Veure la cua');
  // Waiting families are numbered in their turn, and the notified one follows without a number.
  expect(app.texts(`seat-watches-${ACTIVITY.clubFitness}`)).toEqual([
    '1. Lluc Ribas Olivé',
    'Apuntada el 06/11/2026',
    '2. Mariona Tomàs Escolà',
    'Apuntada el 14/11/2026',
    'Iu Fabra Nadal',
    'Avisada el 12/11/2026 a les 08:15',
  ]);

  const answer = app.hold('POST', /cancel$/);
  await app.press(`cancel-session-${offered}`);
  await app.press('Cancel·lar sessió');
  // One cancellation in progress disables the cancel button of each session shown, not just the
  // one pressed.
  for (const button of app.all(/^cancel-session-/)) expect(button).toBeDisabled();
  answer();
  await app.seesNo(`cancel-session-${offered}`);
  expect(app.sent('POST', `/admin/club/sessions/${offered}/cancel`)).toEqual([{}]);
});

test('a member is found by name and opened', async () => {
  const app = await startApp('/admin/club/socis', { as: 'admin' });
  await app.type('admin-socis-search', 'casals');
  await app.sees('1 socis');
  // The row may hold further texts, so only these are required, in any order.
  expect(app.texts(`member-${PLAYER.nil}`)).toEqual(
    expect.arrayContaining(['Nil Casals Homs', 'Des de 20/09/2026', 'Soci actiu', 'Plaça Fixa']),
  );
  await app.press(`member-${PLAYER.nil}`);
  await app.isAt(`/admin/jugadors/${PLAYER.nil}`);
});
