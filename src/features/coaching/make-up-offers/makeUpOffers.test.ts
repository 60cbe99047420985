/*
 * Plays out the offer of make-up days from a cancelled session's screen, as an administrator: tick
 * children, pick days, send. The first test starts by cancelling the session itself, while the
 * other two open one that is already cancelled. Children and days are read off the screen by their
 * test ids, and the ids at the end of those are compared with the bodies posted to the recovery
 * address. Together the tests cover a normal send, a refused one and a refresh that changes what
 * is on offer.
 */
import { fireEvent } from '@testing-library/react-native';

import { startApp, type App } from '@test/startApp';

import { GROUP, PLAYER, SESSION, sessionId } from '../../../../demo-server/ids';

const CHILDREN = /^cancelled-recovery-player-/;
const DAYS = /^cancelled-recovery-day-/;
const PAU = `cancelled-recovery-player-${PLAYER.pau}`;

const testIds = (app: App, pattern: RegExp): string[] =>
  app.all(pattern).map((element) => element.props.testID);
/**
 * The id is what follows the last dash, so `cancelled-recovery-day-12` gives 12.
 */
const idOf = (testID: string) => Number(testID.split('-').at(-1));

test("an administrator cancels a session, offers days and opens a child's request", async () => {
  const id = SESSION.nextWednesday;
  const offers = `/admin/sessions/${id}/recovery`;
  const app = await startApp(`/(app)/sessions/${id}`, { as: 'admin' });
  await app.press('Editar');
  await app.press('Cancel·lar aquesta sessió');
  await app.type('Pluja, indisponibilitat seu, ...', 'Pluja');
  await app.press('Desar canvis');
  await app.press('Només aquest dia');
  await app.press('app-dialog-btn-0');
  expect(app.sent('PATCH', `/sessions/${id}`)).toEqual([
    { scope: 'only_this', changes: { status: 'cancelled', cancellation_reason: 'Pluja' } },
  ]);

  // Pau is set aside because his row is pressed at the end to open his request; he stays ticked
  // until then.
  const [leftOut = '', ...others] = testIds(app, CHILDREN).filter((child) => child !== PAU);
  await app.press(leftOut);
  // The days are fetched only once the picking step opens, so ticking children asks for none.
  expect(app.requests('GET', `${offers}/candidates`)).toEqual([]);
  // The one added is Pau: the count is everyone but the child just unticked.
  await app.press(`Triar els dies per a ${others.length + 1} nens`);
  expect(await app.sees('cancelled-recovery-send')).toBeDisabled();

  const thursday = sessionId(GROUP.aleviThursday);
  await app.press(`cancelled-recovery-day-${thursday}`);
  await app.seesNo(`cancelled-recovery-other-${thursday}`);
  await app.sees('ALTRE SERVEI');
  // Holding the answer back makes the second press fall while the first request is still under
  // way. The single body expected below shows that it sends nothing more.
  const answer = app.hold('POST', offers);
  await fireEvent.press(await app.sees('cancelled-recovery-send-top'));
  await app.press('cancelled-recovery-send');
  answer();

  await app.sees(/ja poden triar el dia de recuperació/);
  const everyone = testIds(app, CHILDREN);
  expect(app.sent('POST', offers)).toEqual([
    {
      player_ids: everyone.filter((child) => child !== leftOut).map(idOf),
      session_ids: [thursday],
    },
  ]);
  await app.press('app-dialog-btn-0');
  // A successful send forgets the ticks made by hand, so the child left out is ticked again by
  // default.
  expect(await app.sees(leftOut)).toBeChecked();

  await app.press(PAU);
  const request = app.db.recoveryRequests.first({ player_id: PLAYER.pau, session_id: id });
  await app.isAt(`/admin/recuperacions/${request?.id}`);
  await app.sees('Pau Ferrer Puig');
});

test('at most eight days go, in the order picked; a refusal loses none, cancelling all', async () => {
  const offers = `/admin/sessions/${SESSION.cancelled}/recovery`;
  const app = await startApp(`/(app)/sessions/${SESSION.cancelled}`, { as: 'admin' });
  await app.press('cancelled-recovery-pick-days');
  // Nine days, pressed from the last to the first: the ninth press goes over the cap of eight, and
  // the reversed order shows that the ids are sent as picked, not by date.
  const days = testIds(app, DAYS).slice(0, 9).reverse();
  for (const day of days) await app.press(day);
  app.fail('POST', offers, 409, 'conflict');

  await app.press('cancelled-recovery-send');
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');
  await app.press('app-dialog-btn-0');
  expect(app.sent('POST', offers)).toMatchObject([{ session_ids: days.slice(0, 8).map(idOf) }]);
  // The refusal leaves the chosen days in place, so the same offer can be sent again.
  expect(await app.sees('cancelled-recovery-send')).toBeEnabled();

  // Closing the days clears them, so nothing is chosen on reopening.
  await app.press('Cancel·lar');
  await app.press('cancelled-recovery-pick-days');
  expect(await app.sees('cancelled-recovery-send')).toBeDisabled();

  await app.press('Cancel·lar');
  // An emptied selection stays empty; it does not fall back to the default of all sendable
  // children.
  for (const child of testIds(app, CHILDREN)) await app.press(child);
  expect(await app.sees('cancelled-recovery-pick-days')).toBeDisabled();
});

test('a chosen day or child that a refresh takes away is not sent', async () => {
  const offers = `/admin/sessions/${SESSION.cancelled}/recovery`;
  const app = await startApp(`/(app)/sessions/${SESSION.cancelled}`, { as: 'admin' });
  await app.press('cancelled-recovery-pick-days');
  const [gone = '', kept = ''] = testIds(app, DAYS);
  await app.press(gone);
  app.edit<{ data: { id: number }[] }>('GET', `${offers}/candidates`, (body) => {
    body.data = body.data.filter(({ id }) => id !== idOf(gone));
  });
  // Unticking one child turns the selection into a list of its own, which could keep a child that
  // the refresh removes. Otherwise it would just follow the sendable children.
  const [unticked = '', ...ticked] = testIds(app, CHILDREN);
  await app.press(unticked);
  // Of children 1, 2, 3 and 4, the first is unticked and the second, still ticked, goes with the
  // refresh, which leaves 3 and 4.
  const left = ticked.slice(1).map(idOf);
  app.edit<{ data: { players: { player_id: number }[] } }>('GET', offers, ({ data }) => {
    data.players = data.players.filter(({ player_id }) => left.includes(player_id));
  });

  await app.pullToRefresh();
  // The only day picked is gone, so there is nothing to send although children remain ticked.
  expect(await app.sees('cancelled-recovery-send')).toBeDisabled();

  await app.press(kept);
  await app.press('cancelled-recovery-send');
  expect(app.sent('POST', offers)).toEqual([{ player_ids: left, session_ids: [idOf(kept)] }]);
});
