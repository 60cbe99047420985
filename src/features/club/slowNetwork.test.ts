import { startApp } from '@test/startApp';

import { ACTIVITY, GROUP, sessionId } from '../../../demo-server/ids';

const UNTIL_RETRIES_END_MS = 8000;

const MATCHES = `/(app)/club/activitats/${ACTIVITY.clubMatches}`;
const BOOKINGS = '/(app)/club/reserves';
const ADMIN = '/admin/club/activitats';
const CLUB_DATA = /^\/club\/(activities|reservations)$/;

const [FULL, FREE] = [sessionId(GROUP.clubMatches, 0), sessionId(GROUP.clubMatches, 1)];

describe.each(['hold', 'drop'] as const)('when the reload does not come (%s)', (how) => {
  test.each([
    ['a booking', 'family', MATCHES, [`book-${FREE}`], `book-${FREE}`],
    ['an accepted offer', 'family', BOOKINGS, ['accept-1'], 'leave-1'],
    ['a declined offer', 'family', BOOKINGS, ['leave-1', 'Rebutjar'], 'accept-1'],
    ['a cancellation', 'family', BOOKINGS, [/^cancel-/, /^Sí, cancel·la/], /^cancel-/],
    [
      'a cancelled session',
      'admin',
      ADMIN,
      [`cancel-session-${FREE}`, 'Cancel·lar sessió'],
      `cancel-session-${FREE}`,
    ],
  ] as const)('%s is not offered again on the old row', async (_, as, path, presses, again) => {
    const app = await startApp(path, { as });
    app[how]('GET', CLUB_DATA);
    await app.pressAll(presses);
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees(again)).toBeDisabled();
  });

  test('an offer accepted on one screen is not declined on the other; a good load frees it', async () => {
    const app = await startApp(BOOKINGS, { as: 'family' });
    await app.go(MATCHES);
    const recover = app[how]('GET', CLUB_DATA);
    await app.press(/^accept-/);
    await app.goBack();
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees('leave-1')).toBeDisabled();

    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees(/^cancel-/)).toBeEnabled();
  });

  test('a cancelled session leaves the others free', async () => {
    const app = await startApp(ADMIN, { as: 'admin' });
    app[how]('GET', CLUB_DATA);
    await app.pressAll([`cancel-session-${FREE}`, 'Cancel·lar sessió']);
    expect(await app.sees(`cancel-session-${FULL}`)).toBeEnabled();
  });

  test('the prices sheet does not open on the old prices', async () => {
    const app = await startApp(ADMIN, { as: 'admin' });
    await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
    await app.type('sheet-nonmember-price', '9');
    const recover = app[how]('GET', CLUB_DATA);
    await app.pressAll(['save-prices', "D'acord", `edit-prices-${ACTIVITY.clubMatches}`]);
    await app.seesNo('save-prices');

    recover();
    await app.wait(UNTIL_RETRIES_END_MS);
    expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('9');
  });
});

test("one activity's late answer leaves another's prices open as typed", async () => {
  const app = await startApp(ADMIN, { as: 'admin' });
  const answer = app.hold('PATCH', /^\/admin\/club\/activities\//);
  await app.pressAll([`edit-prices-${ACTIVITY.clubFitness}`, 'save-prices', 'Tancar']);
  await app.press(`edit-prices-${ACTIVITY.clubMatches}`);
  await app.type('sheet-nonmember-price', '11');

  answer();
  await app.press("D'acord");
  expect(await app.sees('sheet-nonmember-price')).toHaveDisplayValue('11');
});
