/*
 * Plays out payments that the app must notice by itself, above all when the family returns without
 * the page's link. The tests open a screen that sells something, press through to the hosted page,
 * pay or cancel it, and move the app state and the clock by hand. Then they look at what a later
 * screen shows, or count the requests for payments. The app has to become active for a watch to
 * begin without the link, and waits of a minute outlast the 45 seconds that one watch polls.
 */
import { Linking } from 'react-native';

import type { BackEnd } from '@test/backEnd';
import { makePauMember } from '@test/clubMember';
import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { startApp, type App } from '@test/startApp';

import { newPayment } from '../../../../demo-server/data/payments';
import {
  ACTIVITY,
  GROUP,
  PLAN,
  PLAYER,
  priceId,
  sessionId,
  USER,
} from '../../../../demo-server/ids';

const FITNESS = `/(app)/club/activitats/${ACTIVITY.clubFitness}`;
const MATCHES = `/(app)/club/activitats/${ACTIVITY.clubMatches}`;
const KEEPERS = `?plan_id=${PLAN.goalkeeping}&price_id=${priceId(PLAN.goalkeeping, 2)}`;
const WIZARD = `/inscripcio/${PLAYER.laia}${KEEPERS}`;
const MINUTE = 60_000;
const NEXT_MATCH = sessionId(GROUP.clubMatches, 1);

const open = (path: string) => startApp(path, { as: 'family', prepare: makePauMember });

/** Sets the back end's clock apart from the phone's. */
function tellTime(intercept: BackEnd['intercept'], serverMs: () => number) {
  for (const method of ['GET', 'POST'] as const) {
    // The answer is rebuilt around its own body and status, with the time header set anew.
    // serverMs runs for each answer, so a test can move the server's clock halfway through.
    intercept(method, /./, async (_, demoAnswer) => {
      const answer = await demoAnswer();
      const headers = new Headers(answer.headers);
      headers.set('x-tavmir-now', new Date(serverMs()).toISOString());
      return new Response(await answer.arrayBuffer(), { status: answer.status, headers });
    });
  }
}

/**
 * Pays on the server without following any link back. The default is worked out at each call, so
 * it means the page opened last; to pay an older page, a test has to pass its address.
 */
const pay = (app: App, page = device.openedUrls.at(-1) ?? '') =>
  app.server.fetch(new Request(page, { method: 'POST', body: '{"outcome":"pay"}' }));

/** The family pays, and comes back with the phone's app switcher instead of the page's link. */
async function payAndSwitchBack(app: App, { after = 0 } = {}) {
  await device.setAppState('background');
  await pay(app);
  await app.wait(after);
  await device.setAppState('active');
  await app.settle();
}

describe('a payment whose page was left without its link is noticed', () => {
  test('by the club, which does not sell the same fixed seat twice', async () => {
    const app = await open(FITNESS);
    await app.pressAll(['plus-day-6', 'buy-plus']);
    await payAndSwitchBack(app);
    await app.wait(MINUTE);
    await app.sees('plus-active');
    await app.seesNo('buy-plus');
  });

  test('by the club, which offers no session of a month that was bought', async () => {
    const app = await open(MATCHES);
    await app.press('buy-seat-2026-11');
    await payAndSwitchBack(app);
    await app.wait(MINUTE);
    expect(app.texts(`session-${NEXT_MATCH}`)).toContain('Reservat');
  });

  test("by the payments, opened from the wizard's own card", async () => {
    const app = await open(WIZARD);
    await app.pressAll([/Porters dilluns/, 'Anar a pagar', 'confirmacio-confirmar']);
    await payAndSwitchBack(app);
    await app.press('Veure els meus pagaments');
    await app.wait(MINUTE);
    await app.sees('Escola de porters');
  });
});

test('a family that returns by the link, and goes on before the confirmation, is not sold the seat again', async () => {
  const app = await open(FITNESS);
  await app.pressAll(['plus-day-6', 'buy-plus']);
  await finishHostedPage(app, 'pay');
  await app.sees('checkout-processing');
  await app.go(FITNESS);
  await app.wait(MINUTE);
  await app.sees('plus-active');
});

test('the second of two children enrolled in a row shows among the payments too', async () => {
  const app = await startApp(WIZARD, { as: 'family' });
  await app.pressAll([/Porters dilluns/, 'Anar a pagar', 'confirmacio-confirmar']);
  await finishHostedPage(app, 'pay');
  await app.wait(6000);
  await app.press('Veure els meus pagaments');
  expect(app.texts(`subs-group-${PLAYER.laia}`)).toContain('Escola de porters');

  await app.wait(MINUTE);
  await app.go(`/inscripcio/${PLAYER.pau}${KEEPERS}`);
  await app.pressAll([/Porters dilluns/, 'Anar a pagar', 'confirmacio-confirmar']);
  await finishHostedPage(app, 'pay');
  // The first child's subscription is there already, little more than a minute old. The waiting
  // card shows that it does not count for this page, which was asked for later.
  await app.sees('checkout-processing');
  await app.press('Veure els meus pagaments');
  await app.wait(MINUTE);
  expect(app.texts(`subs-group-${PLAYER.pau}`)).toContain('Escola de porters');
});

// The minutes in the second column are the phone's lead over the server. Ahead by 5, a payment of
// this moment looks five minutes old to the phone, yet must confirm. Behind by 10, a payment of 8
// minutes ago bears a time two minutes ahead of the phone's and would pass for new, yet must not
// confirm.
test.each([
  ['ahead', 5 * MINUTE, 0, 'checkout-confirmed'],
  ['behind', -10 * MINUTE, 8 * MINUTE, 'checkout-processing'],
])(
  'a phone whose clock is %s tells of the right payment when the link opens the app',
  async (_, ahead, age, card) => {
    const app = await startApp('/checkout-retorn', {
      as: 'family',
      prepare({ db, intercept }) {
        const serverMs = () => Date.now() - ahead;
        tellTime(intercept, serverMs);
        const charge = {
          user_id: USER.family,
          kind: 'one_time',
          amount_cents: 3500,
          status: 'succeeded',
        } as const;
        db.payments.insert(newPayment(new Date(serverMs() - age).toISOString(), charge));
      },
    });
    await app.wait(6000);
    await app.sees(card);
  },
);

const openMatches = (path = MATCHES) =>
  startApp(path, {
    as: 'family',
    // Clears the bookings that already wait for payment, so that the pending labels the tests look
    // for belong to bookings they made.
    prepare: ({ db }) => db.clubBookings.removeWhere({ status: 'pending_payment' }),
  });

/** A booking that waits for its payment is paid, and shows so although the page was left without its link. */
async function expectPaymentNoticed(app: App) {
  await app.sees('Pagament pendent');
  await payAndSwitchBack(app);
  await app.wait(MINUTE);
  await app.seesNo('Pagament pendent');
}

const askedIn = async (app: App, ms: number) => {
  const asked = app.requests('GET', '/payments').length;
  await app.wait(ms);
  return app.requests('GET', '/payments').length - asked;
};

/** The family pays for one session, and ten seconds later is on the page of the next. */
async function bookTwoInARow() {
  const app = await openMatches();
  await app.press(`book-${NEXT_MATCH}`);
  await finishHostedPage(app, 'pay');
  await app.wait(10_000);
  await app.sees('checkout-confirmed');
  await app.go(MATCHES);
  // Leaves the second page open and unpaid, with the first payment only seconds old: fresh enough
  // to be mistaken for the second.
  await app.press(`book-${sessionId(GROUP.clubMatches, 2)}`);
  return app;
}

test('the payment of a second session is not confirmed by that of the first', async () => {
  const app = await bookTwoInARow();
  await finishHostedPage(app, 'pay');
  await app.sees('checkout-processing');
  await app.wait(6000);
  await app.sees('checkout-confirmed');
});

test('a second session, paid and left without the link, does not stay unpaid in the bookings', async () => {
  const app = await bookTwoInARow();
  await app.go('/club/reserves');
  await expectPaymentNoticed(app);
});

test('a session that is paid after another look at the app does not stay unpaid in the bookings', async () => {
  const app = await openMatches();
  await app.press(`book-${NEXT_MATCH}`);
  await device.setAppState('background');
  await device.setAppState('active');
  await app.go('/club/reserves');
  // Outlasts the watch that the early look began. It ends without a payment, but the page is
  // younger than half an hour, so the listener stays and the next return starts another.
  await app.wait(MINUTE);
  await expectPaymentNoticed(app);
});

test('however often the family looks at the app before it pays, one watch does the asking', async () => {
  const app = await openMatches();
  await app.press(`book-${NEXT_MATCH}`);
  for (let look = 0; look < 5; look += 1) {
    await device.setAppState('background');
    await device.setAppState('active');
    await app.wait(1000);
  }
  // One watch polls about ten times in 30 seconds, and five asking separately would reach about
  // fifty. Sharing any answer younger than half an interval, 1500 ms, keeps the number down.
  expect(await askedIn(app, 30_000)).toBeLessThanOrEqual(20);
});

test('a cancelled page is not looked for until the next return, when it may be paid after all', async () => {
  const app = await openMatches();
  await app.press(`book-${sessionId(GROUP.clubMatches, 2)}`);
  await app.comeBackLater();
  await app.wait(MINUTE);
  await app.press(`book-${NEXT_MATCH}`);
  await device.setAppState('background');
  await finishHostedPage(app, 'cancel');
  await device.setAppState('active');
  await app.sees('checkout-canceled');
  expect(await askedIn(app, MINUTE)).toBeLessThanOrEqual(1);

  await app.go('/club/reserves');
  expect(app.all('Pagament pendent')).toHaveLength(2);
  // Pays the page opened last, the one just cancelled, so the other booking stays pending and the
  // count goes from two to one.
  await payAndSwitchBack(app);
  await app.wait(MINUTE);
  expect(app.all('Pagament pendent')).toHaveLength(1);
});

test('a page is looked for although the cancel link of another has started the app', async () => {
  const app = await openMatches('/checkout-retorn?cancel=1');
  await app.go(MATCHES);
  // The browser covers the app before that listens.
  const { openURL } = Linking;
  // Goes to the background before openURL has resolved, so the app state changes before
  // watchOnReturn subscribes. The mark that endLooking leaves must therefore be cleared when the
  // page opens, or the watch would give up at its first poll.
  jest.spyOn(Linking, 'openURL').mockImplementationOnce(async (url) => {
    await openURL(url);
    await device.setAppState('background');
  });
  await app.press(`book-${NEXT_MATCH}`);
  await device.setAppState('active');
  await app.go('/club/reserves');
  await app.sees('Pagament pendent');
  await app.wait(10_000);
  await pay(app);
  await app.wait(MINUTE);
  await app.seesNo('Pagament pendent');
});

test('a payment that is told late is found although the next page is cancelled meanwhile', async () => {
  const app = await openMatches();
  await app.press(`book-${sessionId(GROUP.clubMatches, 2)}`);
  const page = device.openedUrls.at(-1);
  await app.comeBackLater();
  await app.press(`book-${NEXT_MATCH}`);
  await device.setAppState('background');
  await finishHostedPage(app, 'cancel');
  await device.setAppState('active');
  await app.go('/club/reserves');
  expect(app.all('Pagament pendent')).toHaveLength(2);
  await app.wait(10_000);
  // The kept address pays the first page, not the cancelled one. An earlier watch holds its own
  // return object, which a later cancel does not mark.
  await pay(app, page);
  await app.wait(MINUTE);
  expect(app.all('Pagament pendent')).toHaveLength(1);
});

// A renewal is left out while the search counts from the opening of the page, so it is not taken
// for the payment. A payment seen already makes the search count from the return instead, where
// that older one no longer matches.
test.each([
  ['a subscription was renewed', 'subscription_cycle', '/club/reserves'],
  ['another payment was made, and seen', 'one_time', '/compte/pagaments'],
] as const)('a payment is found although %s while its page was open', async (_, kind, screen) => {
  const app = await openMatches();
  await app.press(`book-${NEXT_MATCH}`);
  const other = { user_id: USER.family, kind, amount_cents: 4500 };
  app.db.payments.insert(newPayment(app.db.clock.timestamp(), other));
  await app.go(screen);
  await app.comeBackLater(3 * MINUTE);
  await app.go('/club/reserves');
  await app.wait(3 * MINUTE);
  await expectPaymentNoticed(app);
});

test('a payment made long before the return is found, and looked for no more', async () => {
  const app = await openMatches();
  await app.press(`book-${NEXT_MATCH}`);
  await app.go('/club/reserves');
  // Because the search counts from the opening of the page, a payment ten minutes old is still
  // found. The listener then stops, so the next return asks zero times.
  await payAndSwitchBack(app, { after: 10 * MINUTE });
  expect(await askedIn(app, MINUTE)).toBeLessThanOrEqual(2);
  await app.comeBackLater();
  expect(await askedIn(app, MINUTE)).toBe(0);
});

test('a payment is confirmed although the phone, ten minutes ahead, was set right on the way', async () => {
  let ahead = 10 * MINUTE;
  const app = await startApp(MATCHES, {
    as: 'family',
    prepare({ db, intercept }) {
      db.clubBookings.removeWhere({ status: 'pending_payment' });
      tellTime(intercept, () => Date.now() - ahead);
    },
  });
  await app.press(`book-${NEXT_MATCH}`);

  await device.setAppState('background');
  // Both changes belong together: if the phone goes from 10:10 to 10:00 as its lead drops from ten
  // minutes to zero, the server's time stays 10:00. A page moment kept in phone time would lie ten
  // minutes after the payment and shut it out.
  ahead = 0;
  jest.setSystemTime(Date.now() - 10 * MINUTE);
  await device.setAppState('active');
  await finishHostedPage(app, 'pay');
  await app.sees('checkout-processing');
  await app.wait(6000);
  await app.sees('checkout-confirmed');
});

test('a second session, paid without the link while the payments load slowly, does not stay unpaid', async () => {
  const app = await bookTwoInARow();
  await app.go('/club/reserves');
  // Each answer takes 5 seconds, longer than the 3 between polls, so a poll may find the one
  // before still under way.
  app.intercept('GET', /^\/(payments|subscriptions)$/, async (_, demoAnswer) => {
    const answer = await demoAnswer();
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return answer;
  });
  await device.setAppState('background');
  await device.setAppState('active');
  await app.wait(20_000);
  await expectPaymentNoticed(app);
});
