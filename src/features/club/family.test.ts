/*
 * Follows a family through the club from the home to paying, waiting, cancelling and being
 * refused, in a running app against the demo server. Most tests open a path as the same family
 * and, where needed, change the back end's data first. Payments go through a hosted page and come
 * back to the app for confirmation. Requests are held open to test double presses and late
 * answers, and the request log then shows how often something was really sent.
 */
import { fireEvent } from '@testing-library/react-native';

import type { ClubMembership, ClubReservations } from '@/api-client';
import type { BackEnd } from '@test/backEnd';
import { makePauMember } from '@test/clubMember';
import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, GROUP, PLAN, PLAYER, sessionId } from '../../../demo-server/ids';

const HOME = '/(app)/club';
const MATCHES = `${HOME}/activitats/${ACTIVITY.clubMatches}`;
const FITNESS = `${HOME}/activitats/${ACTIVITY.clubFitness}`;
const BOOKINGS = `${HOME}/reserves`;
const LOAD_ERROR = "Alguna dada no s'ha pogut carregar.";
/**
 * Matched by their endings alone, so the tests do not depend on what comes before. The query
 * parameter is what tells a cancelled payment from a finished one.
 */
const RETURN_LINKS = {
  success_url: expect.stringMatching(/checkout-retorn$/),
  cancel_url: expect.stringMatching(/checkout-retorn\?cancel=1$/),
};

const match = (week: number) => sessionId(GROUP.clubMatches, week);
/**
 * Four weeks of the same group, each in its own state in the demo data: one to wait for, one to
 * book, one already offered to PLAYER.pau and one too far ahead for a non-member.
 */
const [FULL, FREE, OFFERED, EARLY] = [match(0), match(1), match(3), match(4)];

const open = (path: string, prepare?: (backEnd: BackEnd) => void) =>
  startApp(path, { as: 'family', prepare });

/**
 * Finishes the hosted page and lets six seconds pass before looking for the confirmation, which
 * need not be there on return. A test that calls this must already have started a checkout.
 */
async function pay(app: App) {
  await finishHostedPage(app, 'pay');
  await app.wait(6000);
  await app.sees('checkout-confirmed');
}

describe('the home', () => {
  test('is closed to a coach', async () => {
    const app = await startApp(BOOKINGS, { as: 'coach' });
    await app.isAt('/');
    // The redirect alone would not show this: the reservations must not even be requested for a
    // coach.
    expect(app.requests('GET', '/club/reservations')).toEqual([]);
  });

  test('asks a family without children to add one', async () => {
    const app = await startApp(HOME, { as: 'newFamily' });
    await app.sees('club-add-first-player');
    await app.seesNo('member-status');
    await app.press(`activity-${ACTIVITY.clubMatches}`);
    // The activity can be looked at without a child, but there is nobody to book for, so both ways
    // to buy stay disabled.
    expect(await app.sees(`book-${FREE}`)).toBeDisabled();
    expect(await app.sees(/^buy-seat-/)).toBeDisabled();
  });

  // The status decides first and the subscription id second: overdue goes to the payments page
  // although it has id 10, while active opens subscription 10, or the payments page when it has
  // none. Joining is the one case that carries a plan.
  test.each([
    ['none', null, 'Fer-me soci', `/inscripcio/${PLAYER.pau}`, String(PLAN.club)],
    ['overdue', 10, 'Posar-me al dia', '/compte/pagaments', undefined],
    ['active', 10, 'Gestionar la subscripció', '/compte/subscripcio/10', undefined],
    ['active', null, 'Gestionar la subscripció', '/compte/pagaments', undefined],
  ] as const)('%s, subscription %s: "%s" opens %s', async (status, id, button, path, planId) => {
    // The first membership is active with subscription 13 in each case, so a screen that took the
    // first one instead of the selected child's would open the wrong page.
    const memberships: ClubMembership[] = [
      { player_id: PLAYER.laia, player_name: 'Laia', status: 'active', subscription_id: 13 },
      { player_id: PLAYER.pau, player_name: 'Pau', status, subscription_id: id },
    ];
    const app = await open(HOME, ({ answer }) => answer('GET', '/club/membership', memberships));
    await app.press(button);
    await app.isAt(path);
    expect(app.params().plan_id).toBe(planId);
  });

  // The plan is a convenience for the wizard: when it cannot be looked up, the parameter is left
  // out and the child is still passed.
  test('joining still opens the wizard when the plans cannot be read', async () => {
    const app = await open(HOME, ({ fail }) => fail('GET', '/plans', 403));
    await app.press('join-cta');
    await app.isAt(`/inscripcio/${PLAYER.pau}`);
    expect(app.params()).not.toHaveProperty('plan_id');
  });

  test('a slow join does not pull the family away from where it has gone', async () => {
    const app = await open(HOME, ({ answer }) => answer('GET', '/club/membership', []));
    // Joining waits for the plans before it navigates. Holding them lets the family move on first,
    // and the late answer must then be ignored.
    const answer = app.hold('GET', '/plans');
    await app.press('join-cta');
    await app.go('/agenda');
    answer();
    // Gives a late navigation the time to happen; without it the path would be checked too early
    // to catch one.
    await app.settle();
    expect(app.path()).toBe('/agenda');
  });

  test('an activity that is sold as a plan goes straight to the wizard', async () => {
    // With its groups inactive the activity has no sessions to offer, which leaves the plan as the
    // way in.
    const app = await open(HOME, ({ db }) =>
      db.schedules
        .where({ activity_id: ACTIVITY.clubFitness })
        .forEach((group) => (group.is_active = false)),
    );
    await app.press('Des de 18,00 €');
    await app.isAt(`/inscripcio/${PLAYER.pau}`);
    expect(app.params()).toMatchObject({ plan_id: String(PLAN.clubPlus), from: HOME });
  });

  test('a failed load is not taken for no membership or no bookings', async () => {
    // A refused request and an empty list have to look different. Otherwise a member could be
    // invited to join again, or a family with bookings told that it has none.
    const app = await open(HOME, ({ fail }) => fail('GET', /^\/club\/(membership|reserv)/, 403));
    await app.sees(LOAD_ERROR);
    await app.seesNo('join-cta');
    await app.go(FITNESS);
    expect(app.texts('plus-card')).toContain(LOAD_ERROR);
    await app.seesNo('plus-join-first');
    await app.go(BOOKINGS);
    expect(app.texts()).toContain(LOAD_ERROR);
    await app.seesNo(/No tens cap reserva/);
  });

  test('each return reloads it, and what it had stays when that fails', async () => {
    const app = await open(HOME);
    await app.press('my-bookings-link');
    // The log is emptied so that the three requests counted below are those of the return, not of
    // the first load.
    app.log.length = 0;
    // The failure starts after the first load, so the membership and the offer seen at the end are
    // the data from before.
    app.fail('GET', /^\/club\//, 403);
    await app.goBack();
    expect(app.requests('GET', /^\/club\//)).toHaveLength(3);
    await app.sees('No soci');
    await app.sees('offer-banner');
  });
});

test('a paid session is booked once, confirmed on return, and freed by cancelling', async () => {
  const app = await open(MATCHES);
  const answer = app.hold('POST', /book$/);
  const button = await app.sees(`book-${FREE}`);
  // Both presses hit the same button while the answer is held. The single body expected below
  // shows that the second one was dropped.
  await fireEvent.press(button);
  await app.press(button);
  // The lock covers the other sessions too, not just the one being booked.
  expect(await app.sees(`join-${FULL}`)).toBeDisabled();
  answer();
  await app.settle();
  expect(app.sent('POST', /book$/)).toEqual([{ player_id: PLAYER.pau, ...RETURN_LINKS }]);
  await pay(app);

  await app.go(MATCHES);
  expect(app.texts(`session-${FREE}`)).toContain('Reservat');
  // The booking also has to count outside the club: the session's own page now lets the child
  // answer.
  await app.go(`/sessions/${FREE}`);
  await app.press('Vindrà');
  await app.goBack();
  await app.press(`cancel-${FREE}`);
  await app.press('No, deixa-la');
  // Turning down the confirmation must send nothing.
  expect(app.requests('DELETE', /bookings/)).toEqual([]);

  await app.go(BOOKINGS);
  // The server made up the id of the booking, so it is read from the database to find the row.
  const booking = app.db.clubBookings.first({ session_id: FREE, player_id: PLAYER.pau });
  expect(await app.sees(`booking-player-${booking?.id}`)).toHaveTextContent('Pau');
  await app.press(`cancel-${booking?.id}`);
  await app.press('Sí, cancel·la la reserva');
  await app.goBack();
  await app.sees(`book-${FREE}`);
  await app.go(`/sessions/${FREE}`);
  // Cancelling must undo the enrolment as well, not just remove the row from the list.
  await app.sees('El jugador seleccionat no està inscrit a aquesta sessió.');
});

test('a member waits for a full session, accepts its freed place and declines another', async () => {
  const app = await open(MATCHES, (backEnd) => {
    makePauMember(backEnd);
    // Empties the list of the full session, so that the entry made below is the only one in it.
    backEnd.db.clubWaitlist.removeWhere({ session_id: FULL });
  });
  await app.press(`join-${FULL}`);
  await app.sees(/T’avisarem quan et toqui/);
  await app.press("D'acord");
  expect(app.texts(`session-${FULL}`)).toContain("A la llista d'espera");

  // Looks up the child's entry for a session. A missing entry falls back to id 0, so the lookup
  // always gets a number.
  const entryOf = (session_id: number) =>
    app.db.clubWaitlist.get(
      app.db.clubWaitlist.first({ session_id, player_id: PLAYER.pau })?.id ?? 0,
    );
  // Writes the offer straight onto the stored entry, as if a place had been freed, so the app
  // learns of it at its next load.
  const freed = Object.assign(entryOf(FULL), {
    status: 'offered',
    offer_expires_at: '2026-11-18T10:30:00+01:00',
  });
  await app.goBack();
  // An hour or more is told in hours and minutes, less than that in minutes and seconds. The freed
  // place has only half an hour, so this is the time of another offer.
  expect(await app.sees('offer-countdown')).toHaveTextContent('Caduca en 4 h 29 min');
  await app.press('offer-banner');
  // The last digit is left open because the clock keeps running during the test.
  expect(await app.sees(`countdown-${freed.id}`)).toHaveTextContent(/^Caduca en 29:5\d$/);

  await app.press(`accept-${freed.id}`);
  await app.sees('Reservat');
  expect(app.sent('POST', `/club/waitlist/${freed.id}/accept`)).toEqual([RETURN_LINKS]);
  // The return links are sent in case a payment is needed. A member has none to make, so no page
  // is opened and the place is booked at once.
  expect(device.openedUrls).toEqual([]);
  await app.press("D'acord");
  await app.wait(1000);

  await app.press(`leave-${entryOf(OFFERED).id}`);
  await app.sees(/La plaça passarà al següent/);
  await app.press('Rebutjar');
  // One entry was accepted and the other declined, so the whole section is gone and not just a
  // row.
  await app.seesNo('Llista d’espera');
});

test('an offer runs out on the server’s clock, and keeps its buttons', async () => {
  const app = await startApp(BOOKINGS, {
    as: 'family',
    dayOffset: 1,
    // The offer ends five seconds past the hour on the shifted day, so the countdown starts below
    // ten seconds.
    prepare: ({ db }) =>
      db.clubWaitlist.update(1, { offer_expires_at: '2026-11-19T10:00:05+01:00' }),
  });
  expect(await app.sees('countdown-1')).toHaveTextContent(/^Caduca en 0:0\d$/);
  // Seven seconds are more than the five that were left.
  await app.wait(7000);
  expect(await app.sees('waiting-1')).toHaveTextContent("A la llista d'espera · Posició 1");
  // The status is still offered, and the server has the last word on whether accepting is too
  // late.
  await app.sees('accept-1');
});

test('a member chooses a day, buys its fixed seat, releases a session and takes it back', async () => {
  const saturday = sessionId(GROUP.clubFitness);
  const app = await open(FITNESS, makePauMember);
  // The seat belongs to a weekday, so buying stays disabled until one is chosen, and a day that is
  // not available cannot be chosen.
  expect(await app.sees('buy-plus')).toBeDisabled();
  expect(await app.sees('plus-day-2')).toBeDisabled();
  await app.press('plus-day-6');
  await app.press('buy-plus');
  expect(app.sent('POST', /plus\/checkout$/)).toEqual([
    { player_id: PLAYER.pau, day_of_week: 6, ...RETURN_LINKS },
  ]);
  await pay(app);

  await app.go(FITNESS);
  await app.sees('plus-active');
  await app.press(`release-${saturday}`);
  await app.press('No vindré');
  await app.press(`unrelease-${saturday}`);
  // The child is sent in the body, since the path names just the session.
  expect(app.sent('DELETE', /seat-release$/)).toEqual([{ player_id: PLAYER.pau }]);
  await app.sees(`release-${saturday}`);
});

test('a fixed seat paid in the browser is not sold again to a family that switches back', async () => {
  const app = await open(FITNESS, makePauMember);
  await app.pressAll(['plus-day-6', 'buy-plus']);
  await device.setAppState('background');
  const body = JSON.stringify({ outcome: 'pay' });
  // Pays directly on the server, as a separate browser would, so the app gets no return from the
  // hosted page.
  await app.server.fetch(new Request(device.openedUrls[0] ?? '', { method: 'POST', body }));
  await app.wait(20_000);
  // Coming back to the foreground is the only sign the app gets. It has to load the reservations
  // again, or the seat would still be for sale.
  await device.setAppState('active');
  await app.sees('plus-active');
});

test('a fixed seat that the back end assigns a moment after its payment is not sold again', async () => {
  const app = await open(FITNESS, makePauMember);
  await app.pressAll(['plus-day-6', 'buy-plus']);
  // Hides the seat from the reservations while the payment itself is confirmed, which imitates a
  // back end that assigns it a little later.
  const assign = app.edit<{ data: ClubReservations }>('GET', '/club/reservations', ({ data }) => {
    data.plus = [];
  });
  await pay(app);
  // From here on the seat is in the answers, and the app has to find it without another payment.
  assign();
  await app.wait(4000);
  await app.press('tab-club');
  await app.sees('plus-active');
});

test('two released sessions taken back in a row both go, each once', async () => {
  const [first, second] = [sessionId(GROUP.clubFitness), sessionId(GROUP.clubFitness, 1)];
  const player_id = PLAYER.pau;
  // Both releases belong to the same child, so the requests differ in nothing but their session.
  const app = await open(FITNESS, ({ answer }) =>
    answer('GET', '/club/reservations', {
      data: {
        bookings: [],
        waitlist: [],
        plus: [
          { player_id, activity_id: ACTIVITY.clubFitness, subscription_id: 1, status: 'active' },
        ],
        seat_releases: [first, second].map((session_id) => ({ player_id, session_id })),
      },
    }),
  );
  const answer = app.hold('DELETE', /seat-release$/);
  // The first session is pressed twice and the second once, with the first answer still held. The
  // repeat must be dropped and the other session must not be, which gives one request for each.
  for (const id of [first, first, second]) await app.press(`unrelease-${id}`);
  answer();
  await app.settle();
  for (const id of [first, second])
    expect(app.requests('DELETE', `/club/sessions/${id}/seat-release`)).toHaveLength(1);
});

test('a month’s seat books that month', async () => {
  const app = await open(MATCHES, makePauMember);
  // A seat for a later month is announced with its opening time and is not yet for sale.
  await app.sees(/^El seient de gener s’obre el 01\/12\/2026 a les/);
  await app.press('Comprar seient de novembre · 20,00 €');
  await pay(app);
  await app.go(MATCHES);
  await app.sees(`cancel-${FREE}`);
  // The session in the month bought can now be cancelled, while a later one can still be booked,
  // so the seat reaches no further than its month.
  await app.sees(`book-${match(2)}`);
});

describe('refusals', () => {
  test('a non-member who is too early is offered the waiting list', async () => {
    const app = await open(MATCHES);
    await app.press(`book-${EARLY}`);
    await app.sees(/a partir de tres setmanes abans/);
    await app.press("Entrar a la llista d'espera");
    // Joining the list costs nothing, so unlike a booking it sends no return links.
    expect(app.sent('POST', `/club/sessions/${EARLY}/waitlist`)).toEqual([
      { player_id: PLAYER.pau },
    ]);
  });

  test('a non-member who wants a month’s seat is invited to join', async () => {
    const app = await open(MATCHES);
    await app.press('buy-seat-2026-12');
    await app.sees(/^El seient mensual és per a socis/);
    await app.press('Fer-me soci');
    await app.isAt('/club');
  });

  // A refusal may come as an object with a reason or as a plain sentence, and both forms about
  // membership lead to the same offer. A lack of seats offers a notice instead of an invitation to
  // join.
  test.each([
    [{ reason: 'plus_capacity_full' }, 'Avisa’m quan s’alliberi', 'T’avisarem! 🎯'],
    [{ reason: 'club_membership_required' }, 'Fer-me soci', 'member-status'],
    ['Només per a socis actius', 'Fer-me soci', 'member-status'],
  ])('a fixed seat refused with %j offers "%s"', async (error, button, outcome) => {
    const app = await open(FITNESS, makePauMember);
    // The child is a member here, so each refusal comes from this forced answer and not from the
    // demo server's own rules.
    app.fail('POST', /plus\/checkout$/, 409, error);
    await app.press('plus-day-4');
    await app.press('buy-plus');
    await app.press(button);
    await app.sees(outcome);
  });

  test('missing consent opens its sheet, and no dialog', async () => {
    const app = await open(MATCHES, ({ db }) =>
      db.consentAnswers.removeWhere({ player_id: PLAYER.pau }),
    );
    await app.sees('club-falta-participacio');
    await app.press(`book-${FREE}`);
    await app.sees('Autoritzacions pendents');
    // This is the button that closes a dialog; its absence shows that the sheet is not competing
    // with an error message.
    await app.seesNo("D'acord");
  });

  test.each([
    [MATCHES, `book-${FREE}`],
    [BOOKINGS, 'accept-1'],
  ])('%s opens no checkout that is not a web page', async (path, button) => {
    const app = await open(path);
    // The answer succeeds but its address is not a web one. Nothing may be opened, the error must
    // not be mistaken for a booked place, and the button has to work again afterwards.
    app.answer('POST', /(book|accept)$/, { data: { checkout_url: 'intent://pagar' } });
    await app.press(button);
    await app.sees("No s'ha pogut completar l'acció. Torna-ho a provar.");
    await app.seesNo(/Ja tens la plaça/);
    expect(device.openedUrls).toEqual([]);
    await app.press("D'acord");
    expect(await app.sees(button)).toBeEnabled();
  });
});
