/*
 * Checks how a new group is made, at two levels. The first tests call the pure rules with
 * hand-made forms and look at the request body, including the cases in which there is none. The
 * later ones drive the whole app against a fake server and compare what was posted with the
 * server's own records.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { ACTIVITY, COACH_ROLE, GROUP, LOCATION, SEASON, STAFF } from '../../../../demo-server/ids';
import { BLANK_GROUP, buildCreateBody, copyOf, type NewGroupForm } from './newGroupRules';

const GROUPS = `/admin/activitats/${ACTIVITY.training}/schedules`;
const CREATE_API = `/admin/activities/${ACTIVITY.training}/schedules`;

describe('the request', () => {
  // Complete enough to give a body, so each case below fails because of its own change alone.
  const weekly = {
    ...BLANK_GROUP,
    seasonId: 2,
    locationId: 1,
    dayOfWeek: 3,
    startDate: '2026-11-18',
  };

  // The last two are texts that are not whole numbers: an unreadable limit blocks the request
  // instead of being dropped. The dates-only case fails because the list of dates is still empty.
  test.each<Partial<NewGroupForm>>([
    { seasonId: null },
    { locationId: null },
    { dayOfWeek: null },
    { kind: 'event', startDate: '' },
    { kind: 'specific_dates' },
    { maxPlayers: 'dotze' },
    { birthTo: '2016,5' },
  ])('cannot be built with %j', (changes) => {
    expect(buildCreateBody({ ...weekly, ...changes })).toBeNull();
  });

  // The missing end passes through the form as an empty text and must come out as null again.
  test('of a copy of a group without an end carries null, not an empty date', () => {
    const copy = copyOf({ id: 1, season_id: 2, start_date: '2026-09-01', end_date: null });
    const form = { ...BLANK_GROUP, ...copy, locationId: 1, dayOfWeek: 3 };
    expect(buildCreateBody(form)).toHaveProperty('end_date', null);
  });

  // The end date of June is ignored, because an event ends on the day it starts. The text 0 must
  // become the number 0, which a plain truthiness check would lose. Undefined fields do not count
  // in this comparison, so the name and birth years may be absent from the expected body.
  test('of a one-day event leaves out the weekday and what is empty, but not a 0', () => {
    expect(
      buildCreateBody({ ...weekly, kind: 'event', endDate: '2027-06-30', maxPlayers: '0' }),
    ).toEqual({
      start_date: '2026-11-18',
      end_date: '2026-11-18',
      day_of_week: null,
      start_time: '17:30',
      end_time: '19:00',
      season_id: 2,
      location_id: 1,
      max_players: 0,
      gender_id: null,
      allows_recovery: true,
      nivell_ids: [],
      coaches: [],
    });
  });
});

// The role id is undefined in the copy, which this comparison treats as absent.
test('a copy keeps a coach who has no role', () => {
  const coaches = [{ id: 1, staff: { id: 7, full_name: 'Anna Roig' }, coach_role: null }];
  expect(copyOf({ id: 1, coaches }).coaches).toEqual([{ staff_id: 7 }]);
});

// The encoded slash makes the id read as 1/coaches, which is no number, so the form must open
// blank and no original may be fetched.
test('a new group runs from today to the end of the active season, whatever a bad link asks to copy', async () => {
  const app = await startApp(`${GROUPS}/new?duplicateFrom=1%2Fcoaches`, { as: 'admin' });
  await app.press(`loc-${LOCATION.pavilion}`);
  await app.press('DV');
  await app.press('Crear grup');
  await app.sees('Grup creat. Sessions generades automàticament.');

  const { end_date } = app.db.seasons.get(SEASON.current);
  expect(app.sent('POST', CREATE_API)).toMatchObject([
    { season_id: SEASON.current, start_date: '2026-11-18', end_date, day_of_week: 5 },
  ]);
  // The pattern needs something after the last slash, so it matches reads of a single group and
  // not of the list.
  expect(app.requests('GET', /activities\/\d+\/schedules\/./)).toEqual([]);
});

test('a slow creation does not close the screen that has been opened since', async () => {
  const activity = `/admin/activitats/${ACTIVITY.training}`;
  const app = await startApp(activity, { as: 'admin' });
  await app.press('Nou');
  await app.press(`loc-${LOCATION.pavilion}`);
  await app.press('DV');
  // Holds the answer back until the returned function is called, which leaves time to go back
  // first.
  const answer = app.hold('POST', CREATE_API);
  await app.press('Crear grup');
  await app.goBack();
  answer();
  await app.press("D'acord");
  // Going back a second time would have left the activity, so staying here shows that the late
  // success did not navigate.
  await app.isAt(activity);
});

test('chosen dates are kept once and in order, and stay in the form after a refusal', async () => {
  const app = await startApp(`${GROUPS}/new`, { as: 'admin' });
  app.fail('POST', CREATE_API, 409, { message: 'El camp és ocupat.' });
  await app.press(`loc-${LOCATION.municipal}`);
  await app.press('DL');
  await app.press('Mensual flexible');
  // Out of order and with one date repeated: four picks leave three dates.
  for (const day of ['2027-02-20', '2026-12-02', '2027-02-20', '2027-03-01']) {
    await app.press('date-draft');
    await device.pickDate(day);
    await app.press('Afegir data');
  }
  // Pressing a chip takes its date out, so two of the three remain. The expected start and end are
  // the first and last of those.
  await app.press('specific-date-2027-03-01');
  await app.press('Crear grup');
  await app.sees('El camp és ocupat.');
  await app.press("D'acord");

  expect(app.all(/^specific-date-/)).toHaveLength(2);
  expect(app.sent('POST', CREATE_API)).toMatchObject([
    {
      recurrence_type_id: 2,
      dates: ['2026-12-02', '2027-02-20'],
      start_date: '2026-12-02',
      end_date: '2027-02-20',
      day_of_week: null,
    },
  ]);
});

test('a duplicate brings the calendar and the coaches, takes each new coach once, and returns to the original', async () => {
  const app = await startApp(`${GROUPS}/${GROUP.aleviMonday}`, { as: 'admin' });
  await app.press('Duplicar');
  await app.sees('Duplica grup');
  // The first coach already came with the copy as head, so adding them again as assistant must
  // change nothing. Only the second is new.
  for (const staffId of [STAFF.coach, STAFF.otherCoach]) {
    await app.press('select-staff');
    await app.press(`select-staff-option-${staffId}`);
    await app.press('select-role');
    await app.press(`select-role-option-${COACH_ROLE.assistant}`);
    await app.press('Afegir entrenador');
  }
  await app.press('Crear duplicat');
  await app.isAt(`${GROUPS}/${GROUP.aleviMonday}`);

  // Read from the server's record, so the copied values are compared with the original itself.
  const { start_date, end_date, max_players, birth_year_from } = app.db.schedules.get(
    GROUP.aleviMonday,
  );
  expect(app.sent('POST', CREATE_API)).toMatchObject([
    {
      name: 'Aleví dilluns (còpia)',
      day_of_week: 1,
      start_date,
      end_date,
      max_players,
      birth_year_from,
      coaches: [
        { staff_id: STAFF.coach, coach_role_id: COACH_ROLE.head },
        { staff_id: STAFF.otherCoach, coach_role_id: COACH_ROLE.assistant },
      ],
    },
  ]);
});
