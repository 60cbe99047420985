import { device } from '@test/fakes';
import { startApp } from '@test/startApp';

import { GROUP, JUSTIFICATION, PLAYER, RECOVERY_REQUEST, SESSION } from '../../../demo-server/ids';

const PAU = `/jugadors/${PLAYER.pau}/sessions`;
const AVAILABLE = `${PAU}?tab=available`;
const ELIGIBLE = /eligible/;
const REQUEST = `${PAU}/recuperacio/${RECOVERY_REQUEST.pauOptionsProposed}`;
const REQUEST_API = `/recovery-requests/${RECOVERY_REQUEST.pauOptionsProposed}`;
const CANCEL = 'recovery-cancel';
const MOVE = [
  `avail-change-${GROUP.aleviMonday}`,
  'Aleví dijous',
  'change-group-confirm',
  'Canviar de grup',
];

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
  const recover = app.drop('GET', reload);
  await app.pressAll(steps);
  await app.wait(8000);
  for (const button of held) expect(await app.sees(button)).toBeDisabled();
  for (const button of free) expect(await app.sees(button)).toBeEnabled();

  recover();
  await app.wait(15_000);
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
  const answer = app.hold('POST', write);
  await app.pressAll(steps);
  await app.go('/agenda');
  answer();
  await app.sees(told);
  await app.press('app-dialog-btn-0');
  expect(app.path()).toBe('/agenda');
});
