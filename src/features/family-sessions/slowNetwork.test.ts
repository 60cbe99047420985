/*
 * Runs the family's screens with answers held back, dropped or refused, to see what may be pressed
 * or claimed in the meantime. The first tables follow writes: a row stays locked until good data
 * arrives, a late answer does not move the family, and choices are frozen during the send. Then
 * come writes refused because the data has changed, and last, lists that are still loading and
 * must not pass for empty or open the way to a second request.
 */
import { screen } from '@testing-library/react-native';

import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import { GROUP, JUSTIFICATION, PLAYER, RECOVERY_REQUEST, SESSION } from '../../../demo-server/ids';

const PAU = `/jugadors/${PLAYER.pau}/sessions`;
const AVAILABLE = `${PAU}?tab=available`;
const ELIGIBLE = /eligible/;
const REQUEST = `${PAU}/recuperacio/${RECOVERY_REQUEST.pauOptionsProposed}`;
const REQUEST_API = `/recovery-requests/${RECOVERY_REQUEST.pauOptionsProposed}`;
const CANCEL = 'recovery-cancel';
/**
 * The presses that change group, up to the one that sends it. Rows that go on past the answer add
 * "D'acord" themselves.
 */
const MOVE = [
  `avail-change-${GROUP.aleviMonday}`,
  'Aleví dijous',
  'change-group-confirm',
  'Canviar de grup',
];

// held lists the buttons that the write must lock, including others of the same row; free lists
// those of other rows, which must stay usable. The make-up cases have a single request on screen,
// so free is empty there.
test.each([
  {
    write: 'an enrolment',
    path: AVAILABLE,
    reload: ELIGIBLE,
    steps: [`avail-enroll-${GROUP.sportsWeek}`],
    held: [`avail-enroll-${GROUP.sportsWeek}`],
    free: [`avail-enroll-${GROUP.clinic}`],
  },
  {
    write: 'a change of group',
    path: AVAILABLE,
    reload: ELIGIBLE,
    steps: [...MOVE, "D'acord"],
    held: [`avail-change-${GROUP.aleviMonday}`, `avail-unenroll-${GROUP.aleviMonday}`],
    free: [`avail-change-${GROUP.aleviWednesday}`],
  },
  {
    write: 'a cancelled make-up',
    path: REQUEST,
    reload: REQUEST_API,
    steps: [CANCEL, 'Sí, cancel·lar'],
    held: [CANCEL, 'recovery-option-1'],
    free: [],
  },
  {
    write: 'a chosen make-up',
    path: REQUEST,
    reload: REQUEST_API,
    steps: ['recovery-option-1', 'Sí, escollir', "D'acord"],
    held: [CANCEL, 'recovery-option-2'],
    free: [],
  },
])('$write holds its row until a good reload', async ({ path, reload, steps, held, free }) => {
  const app = await startApp(path, { as: 'family' });
  // The write goes through but the reload after it fails, so the old row stays on screen until
  // recover is called.
  const recover = app.drop('GET', reload);
  await app.pressAll(steps);
  await app.wait(8000);
  for (const button of held) expect(await app.sees(button)).toBeDisabled();
  for (const button of free) expect(await app.sees(button)).toBeEnabled();

  recover();
  await app.wait(15_000);
  // Once good data is in, the buttons are gone, not enabled again.
  for (const button of held) await app.seesNo(button);
});

test.each([
  { told: 'Grup canviat', path: AVAILABLE, write: /transfer$/, steps: MOVE },
  {
    told: 'Sol·licitud rebuda',
    path: `${PAU}/recuperar/${SESSION.pauAbsent}?typeId=${JUSTIFICATION.illness}`,
    write: /recovery-requests$/,
    steps: ['recovery-pick-file', /^Accepto que el document/, 'Enviar sol·licitud'],
  },
])('a late "$told" leaves the family where it has gone', async ({ told, path, write, steps }) => {
  const app = await startApp(path, { as: 'family' });
  device.picks = [{ name: 'informe.pdf' }];
  // The answer is held until the family is on the agenda, so that the success alert comes up
  // there.
  const answer = app.hold('POST', write);
  await app.pressAll(steps);
  await app.go('/agenda');
  answer();
  await app.sees(told);
  // For the make-up request this button calls the hand-over to the child's activity, so the path
  // is compared after the press.
  await app.press('app-dialog-btn-0');
  expect(app.path()).toBe('/agenda');
});

test.each([
  { write: 'a change of group', path: AVAILABLE, steps: MOVE, api: /transfer$/ },
  {
    write: 'a make-up request',
    path: `${PAU}/recuperar/${SESSION.pauAbsent}?typeId=${JUSTIFICATION.school}`,
    steps: ['Enviar sol·licitud'],
    api: /recovery-requests$/,
  },
])('$write is of what is chosen on screen, also while it is sent', async ({ path, steps, api }) => {
  const app = await startApp(path, {
    as: 'family',
    prepare: ({ db }) =>
      db.justificationTypes.update(JUSTIFICATION.school, { min_notice_hours: 0 }),
  });
  // Not released, so the write is still pending when the choices are checked.
  app.hold('POST', api);
  await app.pressAll(steps);
  // getAllByRole throws when there is no radio, so the loop cannot pass on a screen without
  // choices.
  for (const choice of screen.getAllByRole('radio')) expect(choice).toBeDisabled();
});

// Each change makes the server refuse what the screen still offers, such as a group left without
// places or a request that has expired.
test.each([
  {
    write: 'an enrolment',
    path: AVAILABLE,
    change: ({ db }: App) => db.schedules.update(GROUP.openDay, { max_players: 0 }),
    steps: [`avail-enroll-${GROUP.openDay}`, "D'acord"],
    gone: `avail-enroll-${GROUP.openDay}`,
  },
  {
    write: 'a change of group',
    path: AVAILABLE,
    change: ({ db }: App) => db.schedules.update(GROUP.aleviThursday, { max_players: 0 }),
    steps: [...MOVE, "D'acord"],
    gone: 'Aleví dijous',
  },
  {
    write: 'a make-up',
    path: REQUEST,
    change: ({ db }: App) =>
      db.recoveryRequests.update(RECOVERY_REQUEST.pauOptionsProposed, { status: 'expired' }),
    steps: ['recovery-option-1', 'Sí, escollir', "D'acord"],
    gone: 'recovery-option-1',
  },
  {
    write: 'a make-up request',
    path: `${PAU}?tab=recoveries`,
    change: ({ db }: App) => db.attendance.removeWhere({ session_id: SESSION.pauAbsent }),
    steps: [
      `recoverable-${SESSION.pauAbsent}`,
      'Malaltia',
      'recovery-pick-file',
      /^Accepto que el document/,
      'Enviar sol·licitud',
      "D'acord",
      'Enrere',
    ],
    gone: `recoverable-${SESSION.pauAbsent}`,
  },
])('$write that is refused because it came too late is no longer offered', async (late) => {
  const app = await startApp(late.path, { as: 'family' });
  device.picks = [{ name: 'informe.pdf' }];
  // The step before "D'acord" is the one that sends. For the make-up request "D'acord" is at index
  // 5, so last is 4: four steps run, the data changes, and "Enviar sol·licitud" meets the refusal.
  // For the enrolment last is 0, so the change comes before the first press.
  const last = late.steps.findIndex((step) => step === "D'acord") - 1;
  await app.pressAll(late.steps.slice(0, last));
  late.change(app);
  await app.pressAll(late.steps.slice(last));
  await app.seesNo(late.gone);
});

test.each([
  ['the sessions', '7', []],
  ["a sibling's sessions", '8', ['Tots els fills']],
  ["the academy's sessions", undefined, ['Tot el club']],
])('the agenda does not say that there are none while %s load', async (_, child, filter) => {
  const app = await startApp('/agenda', {
    as: 'family',
    prepare({ db, intercept }) {
      // With no sessions at all, a premature "none" would show up on the chosen day.
      db.sessions.removeWhere(() => true);
      // Query values are strings, hence '7' and '8'; undefined matches the request without a
      // player_id. The matching request hangs for good and the others are answered.
      intercept('GET', '/sessions', ({ query }, answer) =>
        query.player_id === child ? new Promise(() => {}) : answer(),
      );
    },
  });
  await app.pressAll([...filter, 'day-2026-11-18']);
  await app.sees('day-sheet');
  await app.seesNo(/^Cap sessió/);
});

test.each([
  ['activities', '/sessions', 'upcoming', '0 activitats actives'],
  ['make-ups', /recoverable$/, 'recoveries', 'Cap recuperació.'],
])('a child is not said to have no %s while they load', async (_, api, tab, none) => {
  const app = await startApp(`${PAU}?tab=${tab}`, {
    as: 'family',
    prepare({ db, hold }) {
      db.recoveryRequests.removeWhere(() => true);
      hold('GET', api);
    },
  });
  // Waits for the child's name, so that the absence is checked on a screen that has been drawn.
  await app.sees('Pau Ferrer Puig');
  await app.seesNo(none);
});

test.each([
  ['agenda', '/agenda?m=2026-11-09', `agenda-session-${SESSION.pauAbsent}`, ['Setmana']],
  ['past sessions', `${PAU}?tab=past`, `past-session-${SESSION.pauAbsent}`, []],
])('the %s offer no second make-up while the requests load', async (_, path, card, steps) => {
  // Replaced in prepare by the function that releases the held requests.
  let answer = () => {};
  const app = await startApp(path, {
    as: 'family',
    prepare({ db, hold }) {
      const request = { player_id: PLAYER.pau, session_id: SESSION.pauAbsent };
      // Moves an existing request onto the missed session, so that an offer would be wrong after
      // loading too.
      db.recoveryRequests.update(RECOVERY_REQUEST.pauOptionsProposed, request);
      answer = hold('GET', '/recovery-requests');
    },
  });
  await app.pressAll(steps);
  await app.sees(card);
  // At this point the requests are unknown; after letThrough, the request itself rules the offer
  // out.
  await app.seesNo('Sol·licitar recuperació');
  await app.letThrough(answer);
  await app.seesNo('Sol·licitar recuperació');
});
