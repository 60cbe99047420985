/*
 * Runs the family's unenrolment from the rule functions up to the whole app. The first three
 * tables call the rules directly; the later tests start the app against the demo back end, press
 * its buttons and then read the request log, the database or the path. `open`, `removedIds` and
 * the path patterns are shared by these app tests. Where a test holds or fails a request, it does
 * so before the press that sends it, since the outcome depends on that order.
 */
import { Slot } from 'expo-router';

import type { BackEnd } from '@test/backEnd';
import { startApp, type App } from '@test/startApp';

import { GROUP, PLAN, PLAYER } from '../../../../demo-server/ids';
import { joinGroup } from '../../../../demo-server/rules/enrollments';
import { confirmsName, explainBlock, scheduleIdsToLeave } from './unenrollRules';

const PAU = `/jugadors/${PLAYER.pau}/sessions`;
/**
 * Five groups with consecutive ids, which one removal leaves in this order.
 */
const WEEK = [0, 1, 2, 3, 4].map((day) => GROUP.sportsWeek + day);
const REMOVAL = /^\/schedules\/\d+\/enrollments\/\d+$/;
const CHECK = /unenroll-check$/;

/**
 * `prepare` gets the back end, so a test can add memberships or failures of its own.
 */
function open(path: string, prepare?: (backEnd: BackEnd) => void) {
  return startApp(`/(app)${path}`, { as: 'family', prepare });
}

/**
 * The group's id is the third piece of the path: "/schedules/12/enrollments/3" splits into "",
 * "schedules", "12", "enrollments", "3".
 */
const removedIds = (app: App) =>
  app.requests('DELETE', REMOVAL).map(({ path }) => Number(path.split('/')[2]));

// Pieces that are no id and repeats are dropped; only an undefined list falls back to group 5.
test.each([
  ['12,abc,0,13', [12, 13]],
  ['12,1.5,12', [12]],
  ['', []],
  [undefined, [5]],
])('the ids %j name the groups %j', (ids, expected) => {
  expect(scheduleIdsToLeave(ids, 5)).toEqual(expected);
});

test.each([
  ['  FUTBOL BASE ', 'Futbol base', true],
  ['Futbol  base', 'Futbol base', false],
  ['tecnificacio', 'Tecnificació', false],
  ['', '', false],
])('typing "%s" for "%s" confirms: %s', (typed, name, expected) => {
  expect(confirmsName(typed, name)).toBe(expected);
});

// The check carries subscription 4 in these rows, yet the result must not pass it on: only a
// subscription that is still billing does.
test.each([
  [{ reason: 'school_managed' }, "Això ho gestiona l'acadèmia", /^Aquesta extraescolar/],
  [{ reason: 'other', message: 'És tard.' }, 'Així no deixaràs de pagar', /^És tard/],
  [{ reason: 'other' }, 'Així no deixaràs de pagar', /^No s'ha pogut/],
])('the block %j leads to no subscription', (check, title, body) => {
  expect(explainBlock({ ...check, subscription_id: 4 })).toEqual({
    title,
    body: expect.stringMatching(body),
  });
});

test('a group that is still billed cannot be left, and leads to its subscription', async () => {
  const ids = `${GROUP.aleviMonday},${GROUP.techniqueFriday}`;
  const app = await open(`${PAU}/baixa/${GROUP.aleviMonday}?ids=${ids}&name=Futbol`);
  await app.sees('Així no deixaràs de pagar');
  await app.seesNo('unenroll-confirm');

  await app.press('unenroll-go-cancel-subscription');
  const subscription = app.db.subscriptions.first({
    player_id: PLAYER.pau,
    plan_id: PLAN.technique,
  });
  // Going back must show the block again, still with the name from the link.
  await app.isAt(`/compte/subscripcio/${subscription?.id}`);
  await app.press('Enrere');
  await app.sees('unenroll-blocked');
  expect(app.texts('unenroll-blocked')).toContain('Futbol');
});

test('a week that fails midway refreshes what was left, and the next try goes on from there', async () => {
  const app = await open(`${PAU}?tab=available`, ({ db }) => {
    for (const id of WEEK) joinGroup(db, id, PLAYER.pau);
  });
  await app.press(`avail-unenroll-${GROUP.sportsWeek}`);
  await app.press('unenroll-confirm');
  // No name has been typed yet, so the first press sends nothing.
  expect(removedIds(app)).toEqual([]);

  const mend = app.fail(
    'DELETE',
    `/schedules/${WEEK[2]}/enrollments/${PLAYER.pau}`,
    409,
    'Ara no.',
  );
  await app.type('unenroll-name', "setmana de l'esport · setmana 1");
  // Later assertions look only at requests made from here on; `loaded` reads the log afresh at
  // each call.
  const before = app.log.length;
  const loaded = () => app.log.slice(before).map(({ path }) => path);
  await app.press('unenroll-confirm');
  await app.sees('Ara no.');
  // A failed removal must not ask for the check again.
  expect(loaded().filter((path) => CHECK.test(path))).toEqual([]);

  mend();
  await app.press('app-dialog-btn-0');
  await app.press('unenroll-confirm');
  // The first try sends days 0, 1 and 2 and fails on 2; the second sends 2, 3 and 4. Day 2 thus
  // appears twice, and days 0 and 1 are not repeated.
  expect(removedIds(app)).toEqual([...WEEK.slice(0, 3), ...WEEK.slice(2)]);
  await app.sees('Ha sortit del grup de "Setmana de l\'esport · Setmana 1".');
  await app.isAt(PAU);
  await app.sees(`avail-enroll-${GROUP.sportsWeek}`);
  expect(loaded()).toEqual(expect.arrayContaining(['/schedules/eligible', '/sessions']));
});

test('when the check fails, the form shows, stays while it is tried again, and the removal decides', async () => {
  const app = await open(`${PAU}/baixa/${GROUP.techniqueFriday}?name=Futbol`, ({ fail }) =>
    fail('GET', CHECK, 500),
  );
  await app.type('unenroll-name', 'Futbol');
  app.hold('GET', CHECK);
  await app.wait(6000);
  // One request that failed and one that is still held: the form has to stay usable meanwhile.
  expect(app.requests('GET', CHECK)).toHaveLength(2);
  await app.press('unenroll-confirm');
  await app.sees('La subscripció es continuaria cobrant.');
});

test('a slow removal does not go back again for a family that has already left', async () => {
  const app = await open('/agenda');
  await app.go(`${PAU}?tab=available`);
  await app.press(`avail-unenroll-${GROUP.aleviMonday}`);
  await app.type('unenroll-name', 'Escola de futbol');
  const release = app.hold('DELETE', REMOVAL);
  await app.press('unenroll-confirm');
  await app.press('Tornar enrere');

  release();
  await app.sees('Inscripció cancel·lada');
  await app.settle();
  // The button has already led back to the sessions. A second step back on success would end at
  // the agenda.
  expect(app.path()).toBe(PAU);
});

test('a link without a valid group asks nothing and cannot be confirmed', async () => {
  const app = await open(`${PAU}/baixa/${GROUP.aleviMonday}?ids=abc,0&name=Futbol`);
  await app.type('unenroll-name', 'Futbol');
  // The name matches, so it is the empty list of groups that keeps the button disabled.
  expect(await app.sees('unenroll-confirm')).toBeDisabled();
  expect(app.requests('GET', CHECK)).toEqual([]);
});

test.each(['baixa', 'canviar-grup'])(
  '%s requests nothing for an id that is no id',
  async (screen) => {
    // The file's own frame would move on to one of the family's children.
    const app = await startApp(`/(app)/jugadors/7x/sessions/${screen}/1?name=Futbol`, {
      as: 'family',
      screens: { '(app)/jugadors/[id]/_layout': () => <Slot /> },
    });
    // The name comes from the link, so the screen shows it even with no valid child.
    await app.sees('Futbol');
    expect(app.requests('GET', /^\/(schedules|sessions|players\/)/)).toEqual([]);
  },
);
