/*
 * Checks what counts as proof of payment and what the return screen does with it. The first tests
 * call the rules directly, with hand-made records and a fixed moment. The others start the app,
 * add payments to the demo server's database and move the time on with app.wait, then read the
 * card shown or count the requests made. Several charge only once the waiting card is up, since a
 * payment already there could confirm the visit at once.
 */
import { device } from '@test/fakes';
import { startApp } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';

import { newPayment } from '../../../../demo-server/data/payments';
import type { Db } from '../../../../demo-server/db';
import { PLAYER, USER } from '../../../../demo-server/ids';
import { getCheckoutReturnUrl } from './checkoutLinks';
import { hasFreshRow, isCheckoutConfirmed, shouldOfferLeagueGroup } from './returnRules';

const NOW = Date.parse('2026-11-18T10:00:00Z');
const MINUTE = 60_000;
const createdAgo = (ms: number) => new Date(NOW - ms).toISOString();

/**
 * Stamped by the demo server's clock, so it is fresh at the moment of the call; a test makes it
 * old by waiting afterwards.
 */
function charge(db: Db, status: 'succeeded' | 'failed' = 'succeeded') {
  const fields = { user_id: USER.family, kind: 'one_time', amount_cents: 3500, status } as const;
  db.payments.insert(newPayment(db.clock.timestamp(), fields));
}

// The age is in milliseconds before NOW, so a negative one lies ahead of it: -60000 is a record
// dated a minute after the return, and it still confirms. One minute old passes and three do not,
// which puts the limit somewhere between.
test.each([
  ['payments', 'succeeded', MINUTE, true],
  ['payments', undefined, -MINUTE, true],
  ['payments', 'succeeded', 3 * MINUTE, false],
  ['payments', 'failed', 0, false],
  ['payments', 'pending', 0, false],
  ['subscriptions', 'trialing', 0, true],
  ['subscriptions', 'incomplete', 0, false],
  ['subscriptions', 'incomplete_expired', 0, false],
])('%s with the status %s, %i ms old, confirm: %s', (list, status, age, confirms) => {
  // The computed key replaces the empty list of the same name, so the other list stays empty and
  // cannot confirm.
  const records = {
    payments: [],
    subscriptions: [],
    [list]: [{ status, created_at: createdAgo(age) }],
  };
  expect(isCheckoutConfirmed(records, NOW)).toBe(confirms);
});

test('a record of fifteen minutes ago, or without a readable date, is not fresh', () => {
  expect(
    hasFreshRow([{ created_at: createdAgo(15 * MINUTE) }, { created_at: 'ahir' }, {}], NOW),
  ).toBe(false);
});

// Each row breaks one condition alone: no flag in the link, no right to form a group, a group that
// exists already.
test.each([
  [undefined, { can_form_group: true }],
  ['1', { can_form_group: false }],
  ['1', { can_form_group: true, group: { id: 1 } }],
])('the flag %s with %j offers no league group', (league, info) => {
  expect(shouldOfferLeagueGroup({ league }, info as never)).toBe(false);
});

test("a sibling's renewal does not lead to the league group of that sibling's earlier payment", async () => {
  const app = await startApp('/checkout-retorn?league=1', {
    as: 'family',
    prepare({ db }) {
      const ofLaia = { user_id: USER.family, player_id: PLAYER.laia, amount_cents: 3500 } as const;
      const twoDaysAgo = new Date(Date.now() - 2880 * MINUTE).toISOString();
      // 2880 minutes are two days, so Laia's league payment is too old to be the one just made,
      // while her renewal is of this moment. Taking the renewal for a sign of that payment would
      // ask for Laia's groups instead of Pau's.
      db.payments.insert(newPayment(twoDaysAgo, { ...ofLaia, kind: 'league' }));
      db.payments.insert(
        newPayment(db.clock.timestamp(), { ...ofLaia, kind: 'subscription_cycle' }),
      );
    },
  });
  await app.sees('checkout-confirmed');
  const asked = () =>
    app.requests('GET', '/league/groups/mine').map(({ query }) => query.player_id);
  expect(asked()).toEqual([`${PLAYER.pau}`]);
});

test('a cancelled return asks for nothing, and the next return waits for its own payment', async () => {
  const app = await startApp('/checkout-retorn?cancel=1', { as: 'family' });
  await app.sees('checkout-canceled');
  await app.wait(10_000);
  expect(app.requests('GET', /^\/(payments|subscriptions)$/)).toEqual([]);

  await app.openLink(getCheckoutReturnUrl());
  await app.sees('checkout-processing');
  charge(app.db);
  await app.wait(3000);
  const { parent: announced } = await app.sees('checkout-confirmed');
  // Android leaves out the view of a plain box, and what it would have a screen reader say.
  expect(announced?.props).toMatchObject({ 'aria-live': 'polite', collapsable: false });
});

test('a page that is paid after all, having been cancelled, waits for its own payment', async () => {
  const app = await startApp('/compte/pagaments', {
    as: 'family',
    prepare: ({ db }) => charge(db),
  });
  await app.openLink(`${getCheckoutReturnUrl()}?cancel=1`);
  // After five minutes the first charge is too old for a new visit, though it was fresh for the
  // cancelled one. Keeping that visit's moment would let it confirm here.
  await app.wait(5 * MINUTE);
  await app.openLink(getCheckoutReturnUrl());
  await app.sees('checkout-processing');
  charge(app.db);
  await app.wait(3000);
  await app.sees('checkout-confirmed');
});

test('a declined charge never confirms: the wait turns slow and stops, until the next visit', async () => {
  const app = await startApp('/checkout-retorn', {
    as: 'family',
    prepare: ({ db }) => charge(db, 'failed'),
  });
  const polls = () => app.requests('GET', '/payments').length;
  // This is WAIT_LIMIT_MS, fifteen intervals of three seconds; the ten seconds after it must add
  // no request.
  await app.wait(45_000);
  await app.sees(/Està trigant una mica més/);
  const atLimit = polls();
  await app.wait(10_000);
  expect(polls()).toBe(atLimit);

  await app.go('/compte/notificacions');
  await app.openLink(getCheckoutReturnUrl());
  await app.sees(/Pot trigar uns segons/);
  await app.wait(3000);
  expect(polls()).toBeGreaterThan(atLimit);
});

test('a confirmation stops the polling, refreshes once more, and does not serve a later visit', async () => {
  const app = await startApp('/checkout-retorn', { as: 'family', prepare: ({ db }) => charge(db) });
  await app.sees('checkout-confirmed');
  const atConfirmation = app.requests('GET', '/payments').length;
  await app.wait(20_000);
  // The one extra request is the refresh after confirming; a poll still running would add about
  // six in twenty seconds.
  expect(app.requests('GET', '/payments')).toHaveLength(atConfirmation + 1);

  await app.press('Veure els meus pagaments');
  await app.isAt('/compte/pagaments');
  await app.wait(3 * MINUTE);
  await app.openLink(getCheckoutReturnUrl());
  await app.sees('checkout-processing');
  charge(app.db);
  await app.wait(3000);
  await app.sees('checkout-confirmed');
});

test('a payment that is recorded once the family has gone to its payments shows there', async () => {
  const app = await startApp('/checkout-retorn', { as: 'family' });
  await app.press('Veure els meus pagaments');
  await app.seesNo('35,00 €');
  charge(app.db);
  await app.wait(3000);
  await app.sees('35,00 €');

  const atConfirmation = app.requests('GET', '/payments').length;
  await app.wait(20_000);
  expect(app.requests('GET', '/payments')).toHaveLength(atConfirmation + 1);
});

test('the next account does not wait for the payment of the last', async () => {
  const app = await startApp('/checkout-retorn', { as: 'family' });
  await switchAccount(app, 'singleChildFamily', '/compte/pagaments');
  // Counted after the switch, so that the new account's own loading is not taken for a watch that
  // outlived its session.
  const asked = app.requests('GET', '/payments').length;
  await app.wait(10_000);
  expect(app.requests('GET', '/payments')).toHaveLength(asked);
});

test('a confirmation stands however long the screen is left open', async () => {
  const app = await startApp('/checkout-retorn', { as: 'family', prepare: ({ db }) => charge(db) });
  await app.sees('checkout-confirmed');
  await app.wait(20 * MINUTE);
  // Gives the app something new to find that confirms nothing by itself; the card must not fall
  // back to waiting.
  app.db.payments.insert(
    newPayment(createdAgo(MINUTE), {
      user_id: USER.family,
      kind: 'one_time',
      amount_cents: 100,
      status: 'failed',
    }),
  );
  await device.setAppState('active');
  await app.settle();
  await app.sees('checkout-confirmed');
});
