/*
 * Drives the payments screen inside the running app, with answers from a demo database. Tests
 * change that database in prepare, before the first load, or later through app.db followed by a
 * pull to refresh, since the screen would otherwise still show the old answer. Together they cover
 * the grouping of subscriptions, paying an overdue one, the detail sheet with its links, the
 * refresh ring and a load that fails in part.
 */
import { RefreshControl } from 'react-native';

import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { startApp } from '@test/startApp';

import { PLAYER, SUBSCRIPTION, USER } from '../../../../demo-server/ids';

const SCREEN = '/(app)/compte/pagaments';
const { pauTraining, pauTechnique, laiaTechnique } = SUBSCRIPTION;

test('running subscriptions stand under their child, and those of no known child last', async () => {
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare({ db }) {
      // This one has ended and must vanish, while pauTraining keeps Pau's section from being
      // dropped as empty.
      db.subscriptions.update(pauTechnique, { ended_at: '2026-11-01T00:00:00Z' });
      db.subscriptions.update(pauTraining, { pending_price_id: 11, end_reason: 'switched' });
      // Nil is not one of this family's children, so the subscription falls to the account's
      // group, which comes last.
      db.subscriptions.update(laiaTechnique, { player_id: PLAYER.nil });
    },
  });
  expect(app.all(/^subs-group-/).map(({ props }) => props.testID)).toEqual([
    `subs-group-${PLAYER.pau}`,
    `subs-group-${PLAYER.laia}`,
    'subs-group-compte',
  ]);
  await app.sees('62,00 €/mes · canvi pendent · Baixa a final de mes');
  await app.seesNo(`sub-row-${pauTechnique}`);
});

test('an overdue invoice is paid on its page, and a page that does not open says so', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  // Two presses in a row must open the payment page just once.
  await app.press(`pay-now-${laiaTechnique}`);
  await app.press(`pay-now-${laiaTechnique}`);
  expect(device.openedUrls).toHaveLength(1);

  // A second later the button has to take a press again. This time the device refuses to open the
  // page, and the user must be told.
  await app.wait(1000);
  device.opensUrls = false;
  await app.press(`pay-now-${laiaTechnique}`);
  await app.sees('Hi ha hagut un error. Torna-ho a provar.');

  await finishHostedPage(app, 'pay');
  await app.wait(3000);
  await app.pullToRefresh();
  await app.seesNo(`overdue-${laiaTechnique}`);
});

test('only a full discount reads as a gift, and a payment leads to its subscription', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  const [gift, half] = app.db.payments.where({
    user_id: USER.family,
    subscription_id: pauTraining,
  });
  // Besides narrowing the types, this stops with a clear message if the demo data no longer holds
  // two payments for this subscription.
  if (!gift || !half) throw new Error('The subscription has not been charged twice.');
  // PaymentRow compares with 100 exactly, so the payment at 50 must stay without the note.
  gift.discount_percent = 100;
  half.discount_percent = 50;
  await app.pullToRefresh();
  await app.sees(`payment-granted-${gift.id}`);
  await app.seesNo(`payment-granted-${half.id}`);

  await app.press(`payment-row-${half.id}`);
  // The payment belongs to a subscription and has no session, so only one of the two links may
  // show. After following it, the sheet itself must be gone.
  await app.seesNo('payment-detail-session');
  await app.press('payment-detail-subscription');
  await app.isAt(`/compte/subscripcio/${pauTraining}`);
  await app.seesNo('payment-detail');
});

test('a club booking leads to its session, and back to the payments', async () => {
  const app = await startApp(SCREEN, { as: 'family' });
  const booking = app.db.payments.first({ user_id: USER.family, kind: 'club_activity' });
  await app.press(`payment-row-${booking?.id}`);
  await app.press('payment-detail-session');
  await app.isAt(`/sessions/${booking?.session_id}`);
  // Going back must end on the payments, the path that the sheet hands over as `from`.
  await app.press('Enrere');
  await app.isAt('/compte/pagaments');
});

test('only a pull turns the refresh ring, and not the wait for a payment that was just made', async () => {
  // The stand-in draws none of its props, but keeps the last control.
  const isTurning = () => Reflect.get(RefreshControl, 'latestRef').props.refreshing;
  const app = await startApp('/checkout-retorn', { as: 'family' });
  await app.press('Veure els meus pagaments');
  await app.sees('my-payments');
  // Both held requests go to the same endpoint. The first is awaited after the checkout and must
  // leave the ring still; the second follows a pull and must turn it. Only the cause differs.
  const answer = app.hold('GET', '/payments');
  await app.wait(3000);
  expect(isTurning()).toBe(false);

  await app.letThrough(answer);
  app.hold('GET', '/payments');
  await app.pullToRefresh();
  expect(isTurning()).toBe(true);
});

// A failed section must not claim to be empty, and the other one must still show its rows. Once
// the same endpoint answers with an empty list, the empty text is right and has to appear.
test.each([
  ['/subscriptions', 'Encara no tens cap subscripció.', /^payment-row-/],
  ['/payments', 'Encara no hi ha cap pagament.', /^sub-row-/],
])('when %s fails, its section never says %p', async (path, emptyText, otherSection) => {
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare: ({ fail }) => fail('GET', path, 404),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.sees(otherSection);
  await app.seesNo(emptyText);

  app.answer('GET', path, { data: [] });
  await app.pullToRefresh();
  await app.sees(emptyText);
});
