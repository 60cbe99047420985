/*
 * Drives the wizard through the whole app against a demo server and a fake device. The tests open
 * a route, press what a family would press, and then check the screen, the requests sent and the
 * addresses opened. Several hold an answer back, drop the connection or edit the server's data
 * between two presses, because much of what is checked depends on the order of events. A held
 * answer arrives only once the test releases it.
 */
import { screen } from '@testing-library/react-native';

import type { Plan, PlanSchedule } from '@/api-client';
import { deepLinkTo } from '@/platform/links';
import { usePlayerStore } from '@/store/player.store';
import { device } from '@test/fakes';
import { finishHostedPage } from '@test/hostedPage';
import { type App, startApp } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';

import { GROUP, PLAN, PLAYER, priceId } from '../../../../demo-server/ids';

/**
 * The button of a paid plan; on a free one it reads "Inscriure gratis".
 */
const PAY = 'Anar a pagar';
const CHECKOUT = '/subscriptions/checkout';
const GENERIC_ERROR = 'Hi ha hagut un error. Torna-ho a provar.';
const RETURN_LINK = deepLinkTo('checkout-retorn');
const WIZARD = `/inscripcio/${PLAYER.laia}`;
/**
 * Preselects the price for two days a week, so the wizard opens on the groups with room for two
 * picks.
 */
const KEEPERS = `?plan_id=${PLAN.goalkeeping}&price_id=${priceId(PLAN.goalkeeping, 2)}`;

type Prepare = NonNullable<Parameters<typeof startApp>[1]>['prepare'];

const openWizard = (query = '', prepare?: Prepare) =>
  startApp(WIZARD + query, { as: 'family', prepare });
const payButton = () => screen.getByRole('button', { name: PAY });

/**
 * Fits the first payment of a visit. Once the data is confirmed, a press on the button sends the
 * order at once and there is no confirmation left to press.
 */
async function confirmAndPay(app: App, button = PAY) {
  await app.press(button);
  await app.press('confirmacio-confirmar');
}

describe('enrolling', () => {
  test('a monthly plan: two groups, the data confirmed, the hosted page and back', async () => {
    const app = await openWizard();
    await app.press(`plan-row-${PLAN.goalkeeping}`);
    await app.press('2 dies a la setmana');
    expect(payButton()).toBeDisabled();
    // Friday is the third press and exceeds the limit of two, so it is ignored. The request
    // further down carries Wednesday and Monday, in the order in which they were pressed.
    for (const group of [/Porters dimecres/, /Porters dilluns/, /Porters divendres/])
      await app.press(group);
    await app.sees(/no pagues res avui\. El primer cobrament \(68,00 €\) serà el 01\/12\/2026/);

    await app.press(PAY);
    // The first press only opens the confirmation; nothing may be sent before the data is
    // confirmed.
    expect(app.sent('POST', CHECKOUT)).toEqual([]);
    await app.press('confirmacio-confirmar');
    expect(app.sent('POST', CHECKOUT)).toEqual([
      {
        player_id: PLAYER.laia,
        plan_id: PLAN.goalkeeping,
        plan_price_id: priceId(PLAN.goalkeeping, 2),
        schedule_ids: [GROUP.keepersWednesday, GROUP.keepersMonday],
        success_url: RETURN_LINK,
        cancel_url: `${RETURN_LINK}?cancel=1`,
      },
    ]);
    await app.sees('En procés…');

    await finishHostedPage(app, 'pay');
    await app.sees('checkout-processing');
    await app.wait(3000);
    await app.sees('checkout-confirmed');
    await app.press('Veure els meus pagaments');
    expect(app.texts(`subs-group-${PLAYER.laia}`)).toContain('Escola de porters');

    // The plan that has just been bought must now show as owned in the list.
    await app.go(WIZARD);
    expect(app.texts(`plan-row-${PLAN.goalkeeping}`)).toContain(
      'Ja inscrit · Gestionar la subscripció',
    );
  });

  test('a family back from the page without its link finds what it has paid', async () => {
    const app = await startApp('/compte/pagaments', { as: 'family' });
    await app.go(WIZARD + KEEPERS);
    await app.press(/Porters dilluns/);
    await confirmAndPay(app);
    // Pays by calling the hosted page directly, so no return link ever reaches the app. It has to
    // find the payment by its own watch.
    const page = new Request(device.openedUrls[0] ?? '', {
      method: 'POST',
      body: '{"outcome":"pay"}',
    });
    await app.server.fetch(page);
    // Leaves the watch time to notice the payment.
    await app.wait(10_000);
    await app.press('Veure els meus pagaments');
    await app.sees('Escola de porters');
  });

  test('the league: a role, an open mode and the kit, then the offer to form a group', async () => {
    const app = await openWizard(`?plan_id=${PLAN.league}`);
    await app.press('enroll-league-role-goalkeeper');
    await app.sees('enroll-league-gk-full');
    await app.sees('No en queda cap de lliure de 8');
    expect(await app.sees('enroll-league-bar-field-omplert')).toHaveStyle({ width: '80%' });
    await app.sees('Ara mateix hi caben fins a 5');
    await app.sees(/Ja no queda cap equip amb 10 llocs seguits a Benjamí/);
    // The season mode is blocked because no team has ten places in a row left, while the other
    // mode can still be chosen.
    expect(await app.sees('enroll-league-mode-temporada')).toBeDisabled();

    await app.press('enroll-league-mode-carrera');
    // A mode alone does not complete a league order: the kit add-on is still unticked.
    expect(payButton()).toBeDisabled();
    await app.press(`addon-${priceId(PLAN.league, 2)}`);
    await app.sees('Total: 120,00 €');

    // Looking at the standings and coming back must not lose the choices, which the request below
    // still has to carry.
    await app.press('enroll-league-standings-link');
    await app.sees('public-standings-table');
    await app.press(screen.getAllByLabelText('Enrere').at(-1) ?? '');
    await app.seesNo('public-league');

    await confirmAndPay(app);
    // No group is picked and so no week is counted, yet the order goes out as one unit.
    expect(app.sent('POST', '/payments/checkout')).toMatchObject([
      {
        success_url: `${RETURN_LINK}?league=1`,
        weeks: 1,
        league_mode: 'carrera',
        league_is_goalkeeper: true,
        addon_price_ids: [priceId(PLAN.league, 2)],
      },
    ]);
    // The notification concerns another child. The offer to form a group must still be for the one
    // whose place was paid, as the player id of the last request shows.
    await device.tapNotification({ screen: '/(app)/compte', playerId: PLAYER.pau });
    await finishHostedPage(app, 'pay');
    await app.wait(3000);
    await app.press('Formar el meu grup');
    await app.isAt('/league/grup');
    await app.sees('league-group-name');
    expect(app.requests('GET', '/league/groups/mine').at(-1)?.query.player_id).toBe(
      `${PLAYER.laia}`,
    );
  });

  test('a weekly camp sells whole weeks at the discounted price', async () => {
    const app = await openWizard(`?plan_id=${PLAN.skillsCamp}`);
    // 75,00 € less 10% is 67,50 € a week, and two weeks make 135,00 €.
    await app.press('75,00 € 67,50 € · pagament únic');
    await app.press('week-1');
    await app.press('week-2');
    await app.sees('Setmanes: 2');
    await app.sees('Total: 135,00 €');

    await confirmAndPay(app);
    // A press on a week picks all of its groups, so two weeks give six consecutive ids.
    const schedule_ids = [0, 1, 2, 3, 4, 5].map((day) => GROUP.skillsCamp + day);
    expect(app.sent('POST', '/payments/checkout')).toMatchObject([{ weeks: 2, schedule_ids }]);
  });

  test('a price that came without its amount is never totalled as zero', async () => {
    const camp = `?plan_id=${PLAN.skillsCamp}&price_id=${priceId(PLAN.skillsCamp)}`;
    // Every price of every plan loses its amount, as if the server had sent none. The week can
    // still be picked and counted, but the subtotal is null and no total may appear.
    const app = await openWizard(camp, ({ edit }) =>
      edit<{ data: Plan[] }>('GET', '/plans', ({ data }) =>
        data
          .flatMap(({ prices }) => prices ?? [])
          .forEach((price) => Object.assign(price, { amount_cents: null })),
      ),
    );
    await app.press('week-1');
    await app.sees('Setmanes: 1');
    await app.seesNo('weeks-total');
  });

  test('a free plan ends on the payments, with no page', async () => {
    const app = await openWizard(`?plan_id=${PLAN.openDay}&price_id=${priceId(PLAN.openDay)}`);
    await app.press('Portes obertes');
    await confirmAndPay(app, 'Inscriure gratis');

    await app.isAt('/compte/pagaments');
    expect(app.sent('POST', '/subscriptions/free')).toHaveLength(1);
    // A free plan goes to its own endpoint, so no address is opened on the device.
    expect(device.openedUrls).toEqual([]);
  });

  test('a free enrolment is of what is on screen, which cannot change until it is answered', async () => {
    const app = await openWizard(`?plan_id=${PLAN.openDay}&price_id=${priceId(PLAN.openDay)}`);
    const group = () => screen.getByRole('checkbox', { name: /Portes obertes/ });
    const answer = app.hold('POST', '/subscriptions/free');
    await app.press(group());
    await confirmAndPay(app, 'Inscriure gratis');
    // Would untick the group if it were accepted. While a free enrolment is unanswered the wizard
    // refuses any action but stepping back, so the group stays checked.
    await app.press(group());
    expect(group()).toBeChecked();
    await app.letThrough(answer);
    await app.isAt('/compte/pagaments');
  });

  test('a free plan that is answered after the wizard was left says so', async () => {
    const app = await openWizard(`?plan_id=${PLAN.openDay}&price_id=${priceId(PLAN.openDay)}`);
    const answer = app.hold('POST', '/subscriptions/free');
    await app.press('Portes obertes');
    await confirmAndPay(app, 'Inscriure gratis');
    await app.go('/agenda');
    // Released after the family has moved on. The success is told in an alert and must not
    // navigate away from the agenda.
    answer();
    await app.sees(/^Inscripció completada/);
    expect(app.path()).toBe('/agenda');
  });
});

describe('while the wizard is open', () => {
  const CAMP = `?plan_id=${PLAN.skillsCamp}&price_id=${priceId(PLAN.skillsCamp)}`;

  /** The lists reload when the app comes back to the foreground. */
  async function lookAway(app: App) {
    await app.comeBackLater();
  }

  test('a price that changes reaches the total', async () => {
    const app = await openWizard(CAMP);
    await app.press('week-1');
    await app.sees('Total: 67,50 €');
    // The price goes up to 90,00 € while a week is picked. Less 10% that makes 81,00 €, which the
    // total must show without another press.
    app.edit<{ data: Plan[] }>('GET', '/plans', ({ data }) =>
      data
        .flatMap(({ prices }) => prices ?? [])
        .forEach((price) => Object.assign(price, { amount_cents: 9000 })),
    );
    await lookAway(app);
    await app.sees('Total: 81,00 €');
  });

  test('a picked group that is withdrawn makes room for another before anything is paid', async () => {
    const app = await openWizard(KEEPERS);
    await app.press(/Porters dilluns/);
    await app.press(/Porters divendres/);
    await app.press(PAY);
    // Monday disappears while the confirmation is open. Confirming then finds other picks than
    // those it was opened with, so it sends nothing.
    app.edit<{ data: PlanSchedule[] }>('GET', /schedules$/, (body) => {
      body.data = body.data.filter(({ id }) => id !== GROUP.keepersMonday);
    });
    await lookAway(app);
    await app.press('confirmacio-confirmar');
    expect(app.sent('POST', CHECKOUT)).toEqual([]);

    // Only Friday is left of the two picks, so Wednesday fits within the limit again.
    await app.press(/Porters dimecres/);
    // The data was confirmed before, so this press sends the order directly.
    await app.press(PAY);
    expect(app.sent('POST', CHECKOUT)).toMatchObject([
      { schedule_ids: [GROUP.keepersFriday, GROUP.keepersWednesday] },
    ]);
  });
});

describe('a failed submission', () => {
  // Each case has a name, a function that causes the failure and returns the way to undo it, and
  // the message expected. A conflict without a text falls back to the wizard's own wording, while
  // one with a text shows the server's.
  const cases: [string, (app: App) => () => unknown, string][] = [
    [
      'an answer without a page',
      (app) => app.answer('POST', CHECKOUT, { data: {} }),
      GENERIC_ERROR,
    ],
    [
      'an address that is not a web page',
      (app) => app.answer('POST', CHECKOUT, { data: { url: 'intent://pay' } }),
      GENERIC_ERROR,
    ],
    [
      'a browser that does not open',
      () => {
        device.opensUrls = false;
        // Sets the flag back, or the retry could not open its page either.
        return () => (device.opensUrls = true);
      },
      GENERIC_ERROR,
    ],
    ['a silent conflict', (app) => app.fail('POST', CHECKOUT, 409, {}), 'Ja inscrit/a'],
    ['an explained conflict', (app) => app.fail('POST', CHECKOUT, 409, 'Grup ple'), 'Grup ple'],
  ];

  test.each(cases)(
    '%s alerts, and the next press sends the same choice once',
    async (_, cause, message) => {
      const app = await openWizard(KEEPERS);
      await app.press(/Porters dilluns/);
      const recover = cause(app);
      await confirmAndPay(app);

      await app.sees(message);
      await app.press("D'acord");
      await app.seesNo('En procés…');
      await app.isAt(WIZARD);
      // An address that could not be opened does not count as opened, and the family stays in the
      // wizard.
      expect(device.openedUrls).toEqual([]);

      recover();
      // The answer is held so that the second press falls within the submission started by the
      // first.
      const answer = app.hold('POST', CHECKOUT);
      await app.press(PAY);
      await app.press(PAY);
      answer();
      await app.sees('En procés…');
      const [first, ...retries] = app.sent('POST', CHECKOUT);
      // Besides the failed request there must be exactly one more, with the same body, although
      // the button was pressed twice.
      expect(retries).toEqual([first]);
    },
  );

  test('a missing participation consent opens its sheet and no alert', async () => {
    const app = await openWizard(KEEPERS);
    // Removes the consent just before the server handles the checkout, so the wizard opens
    // normally and only the submission is refused.
    app.intercept('POST', CHECKOUT, (_, demoAnswer) => {
      app.db.consentAnswers.removeWhere({ player_id: PLAYER.laia });
      return demoAnswer();
    });
    await app.press(/Porters dilluns/);
    await confirmAndPay(app);

    expect(app.sent('POST', CHECKOUT)).toHaveLength(1);
    await app.sees('confirmacio-dades');
    await app.seesNo('Error');
  });
});

describe('a checkout that is answered late', () => {
  const ONE_DAY = `?plan_id=${PLAN.goalkeeping}&price_id=${priceId(PLAN.goalkeeping)}`;

  // Leaves the checkout sent but unanswered, for each test to decide what happens before the
  // answer.
  async function payingSlowly(query = KEEPERS) {
    const app = await openWizard(query);
    const answer = app.hold('POST', CHECKOUT);
    await app.press(/Porters dilluns/);
    await confirmAndPay(app);
    return { app, answer };
  }

  // Leaving the screen once is enough to withdraw the page. Returning to the wizard, as in the
  // second case, does not bring it back.
  test.each([
    ['elsewhere', ['/agenda']],
    ['back in the wizard', ['/agenda', WIZARD]],
    ['enrolling another child', [`/inscripcio/${PLAYER.pau}`]],
  ])('opens no page over a family that is %s by then', async (_, visits) => {
    const { app, answer } = await payingSlowly();
    for (const path of visits) await app.go(path);
    await app.letThrough(answer);
    expect(device.openedUrls).toEqual([]);
    await app.seesNo('En procés…');
  });

  test('opens its page once the family is back in the app', async () => {
    const { app, answer } = await payingSlowly();
    await device.setAppState('background');
    // The answer arrives in the background, where the submission waits. The page may open only
    // when the app is active again.
    await app.letThrough(answer);
    await app.seesNo('En procés…');
    await device.setAppState('active');
    await app.sees('En procés…');
    expect(device.openedUrls).toHaveLength(1);
  });

  test('opens no page once a notification has brought the family back elsewhere', async () => {
    const { app, answer } = await payingSlowly();
    await device.setAppState('background');
    await app.letThrough(answer);
    // The move to the agenda takes the focus from the wizard and withdraws the order before the
    // app is active, so the waiting submission finds nothing left to open.
    await device.tapNotification({ screen: '/agenda' });
    await device.setAppState('active');
    await app.isAt('/agenda');
    expect(device.openedUrls).toEqual([]);
  });

  test('opens no page for a choice that was changed meanwhile', async () => {
    const { app, answer } = await payingSlowly();
    // Swapping Monday for Wednesday changes the picks, which withdraws the page of the first
    // order.
    await app.press(/Porters dilluns/);
    await app.press(/Porters dimecres/);
    await app.letThrough(answer);
    expect(device.openedUrls).toEqual([]);

    await app.press(PAY);
    expect(app.sent('POST', CHECKOUT)[1]).toMatchObject({ schedule_ids: [GROUP.keepersWednesday] });
    // One page in all, and it belongs to the second order, since none was open before this press.
    expect(device.openedUrls).toHaveLength(1);
  });

  test('leaves the family free to choose a plan without charge', async () => {
    const app = await openWizard();
    // Never released: the paid submission stays pending to the end of the test.
    app.hold('POST', CHECKOUT);
    await app.pressAll([`plan-row-${PLAN.goalkeeping}`, '1 dia a la setmana', /Porters dilluns/]);
    await confirmAndPay(app);
    // Whether choices are frozen depends on the plan that was sent, a paid one here, and not on
    // the free plan now chosen. Otherwise the last press would be refused.
    await app.pressAll(['Enrere', 'Enrere', `plan-row-${PLAN.openDay}`, /pagament únic/]);
    await app.sees('Tria els grups');
  });

  test('opens no page over another choice of a later visit', async () => {
    const { app, answer } = await payingSlowly();
    await app.go('/agenda');
    await app.go(WIZARD + KEEPERS);
    // Makes a different choice in a new visit before the first order is answered. That answer must
    // not open its page over this one.
    await app.press(/Porters dimecres/);
    await app.letThrough(answer);
    expect(device.openedUrls).toEqual([]);
  });

  test('opens its page after a press that changed nothing', async () => {
    const { app, answer } = await payingSlowly(ONE_DAY);
    // The price allows one group and Monday is already picked, so the state stays deeply equal and
    // the pending page is not withdrawn.
    await app.press(/Porters dimecres/);
    await app.letThrough(answer);
    expect(device.openedUrls).toHaveLength(1);
  });

  test('opens nothing for the next account', async () => {
    const { app, answer } = await payingSlowly();
    // The next account must see neither the payment page nor a dialog from the previous family's
    // order.
    await switchAccount(app, 'singleChildFamily', '/agenda');
    answer();
    await app.settle();
    expect(device.openedUrls).toEqual([]);
    await app.seesNo('app-dialog');
  });
});

describe('the trial note', () => {
  const PREVIEW = /trial-preview$/;

  test('stands in for a pending preview, and goes for good once that has failed', async () => {
    const app = await openWizard(KEEPERS);
    app.fail('GET', PREVIEW, 500);
    await app.press(/Porters dilluns/);
    // Until the preview is answered, the note is worked out from the start dates of the picked
    // groups.
    await app.sees('enroll-trial-note');

    // Long enough for the preview to count as failed, after which the estimate may no longer be
    // shown.
    await app.wait(8000);
    await app.seesNo('enroll-trial-note');
    // A new attempt that is still pending must not bring the note back.
    app.hold('GET', PREVIEW);
    await app.wait(7000);
    await app.seesNo('enroll-trial-note');
  });

  test('does not deny a fee that it has shown while the next preview is pending', async () => {
    const app = await openWizard(KEEPERS);
    app.answer('GET', PREVIEW, { data: { trial_end: '2027-01-01', matricula_cents: 3000 } });
    await app.press(/Porters dilluns/);
    // The second pick asks for a new preview, which stays pending. The fee of 30,00 € known for
    // the same plan has to remain in the note meanwhile.
    app.hold('GET', PREVIEW);
    await app.press(/Porters dimecres/);
    await app.sees(/només la matrícula \(30,00 €\)/);
  });

  test('follows the server, on the fee and on there being no trial, and outlasts an outage', async () => {
    const app = await openWizard(KEEPERS);
    app.answer('GET', PREVIEW, { data: { trial_end: '2027-01-01', matricula_cents: 3000 } });
    await app.press(/Porters dilluns/);
    await app.sees(/només la matrícula \(30,00 €\).* el 01\/01\/2027/);

    // Reloads fail from here on, but the preview received earlier still stands, so the note stays.
    const reconnect = app.drop('GET', /./);
    await app.comeBackLater();
    await app.wait(8000);
    await app.sees('enroll-trial-note');
    reconnect();

    // An answer without a trial overrides the local estimate, even if the picked groups start in a
    // later month.
    app.answer('GET', PREVIEW, { data: { trial_end: null } });
    await app.press(/Porters dimecres/);
    await app.seesNo('enroll-trial-note');
  });
});

describe('what is on offer', () => {
  test('a paid plan leads to the payments, and a members-only one nowhere', async () => {
    const app = await openWizard('', ({ answer, edit }) => {
      // Without a membership the family's club status is not active, which locks the members-only
      // seat.
      answer('GET', '/club/membership', { data: [] });
      // Being paid is enough to count as owned, even without a subscription id.
      edit<{ data: Plan[] }>('GET', '/plans', ({ data }) =>
        Object.assign(data.find(({ id }) => id === PLAN.clinic) ?? {}, {
          already_paid: true,
          owned_subscription_id: null,
        }),
      );
    });
    expect(await app.sees(`plan-row-${PLAN.clubSeat}`)).toBeDisabled();
    await app.press(`plan-owned-${PLAN.clinic}`);
    await app.isAt('/compte/pagaments');
  });

  test('full, joined and other-level groups cannot be picked, and a trial is asked by WhatsApp', async () => {
    // Given out by position, one to each of the first three groups. A later group would get
    // undefined, which changes nothing.
    const obstacles = [{ is_full: true }, { already_enrolled: true }, { nivell_match: false }];
    const app = await openWizard(KEEPERS, ({ edit }) =>
      edit<{ data: PlanSchedule[] }>('GET', /schedules$/, ({ data }) =>
        data.map((group, index) => Object.assign(group, obstacles[index])),
      ),
    );
    // Each mark is pressed, and the button must stay disabled because none of the presses picks a
    // group.
    for (const mark of ['Ple', 'Ja inscrit/a', 'Cal fer una prova']) await app.press(mark);
    expect(payButton()).toBeDisabled();

    await app.press('avis-nivell-wizard-whatsapp');
    const text = encodeURIComponent('Hola! Voldríem demanar una prova per a Escola de porters.');
    expect(device.openedUrls).toEqual([`https://wa.me/34600000000?text=${text}`]);
  });
});

describe('the frame', () => {
  test('an invalid id requests nothing', async () => {
    // The wizard reports an id of 0 as invalid before it asks for plans or league data.
    const app = await startApp('/inscripcio/0', { as: 'family' });
    await app.sees('Jugador no vàlid.');
    expect(app.requests('GET', /^\/(plans|league)/)).toEqual([]);
  });

  test.each([
    ['enroll-perfil-pendent', true],
    ['enroll-falta-participacio', false],
  ])('%s takes the place of the steps', async (notice, pending_validation) => {
    const app = await openWizard(KEEPERS, ({ db }) => {
      db.players.update(PLAYER.laia, { pending_validation });
      // The consent is missing in both cases, so the first one also shows that a profile pending
      // validation takes precedence over it.
      db.consentAnswers.removeWhere({ player_id: PLAYER.laia });
    });
    await app.sees(notice);
    await app.seesNo('enroll-wizard');
  });

  test('back retraces the steps, and then follows the return path', async () => {
    const app = await openWizard('?from=/compte/pagaments');
    await app.press(`plan-row-${PLAN.goalkeeping}`);
    await app.press('1 dia a la setmana');
    // Each pass checks the step and then goes back from it. The third press, on the list of plans,
    // leaves for the path given in the address.
    for (const heading of ['Tria fins a 1 grup.', 'Tria una opció', 'Tria un servei']) {
      await app.sees(heading);
      await app.press('Enrere');
    }
    await app.isAt('/compte/pagaments');
  });

  test('coming back starts again from the preselection', async () => {
    const app = await openWizard(KEEPERS);
    await app.press(/Porters dilluns/);
    // Visits another child's wizard and returns. The first child must be selected again, with the
    // preselected plan in place but Monday no longer picked.
    await app.go(`/inscripcio/${PLAYER.pau}`);
    await app.goBack();

    expect(usePlayerStore.getState().selectedPlayer?.id).toBe(PLAYER.laia);
    await app.sees('Tria els grups');
    expect(payButton()).toBeDisabled();
  });

  test.each([
    ['confirmation', KEEPERS, [/Porters dilluns/, PAY], 'confirmacio-dades'],
    ['league page', `?plan_id=${PLAN.league}`, ['enroll-league-standings-link'], 'public-league'],
  ])('a %s that was left open is gone from the next visit', async (_, query, presses, open) => {
    const app = await openWizard(query);
    await app.pressAll(presses);
    await app.sees(open);
    await device.tapNotification({ screen: '/compte/pagaments' });
    // Opens the wizard again with another plan: what was left open belongs to the earlier visit
    // and must not come up over this one.
    await app.go(`${WIZARD}?plan_id=${PLAN.nutrition}`);
    await app.seesNo(open);
  });

  test('it selects its child, and gives way to the file of another from the switcher', async () => {
    const app = await openWizard(KEEPERS);
    expect(usePlayerStore.getState().selectedPlayer?.id).toBe(PLAYER.laia);
    await app.press(/Porters dilluns/);
    await app.pressAll(['header-player-select', `switcher-player-${PLAYER.pau}`]);
    await app.isAt(`/jugadors/${PLAYER.pau}`);

    await app.goBack();
    await app.isAt(`/inscripcio/${PLAYER.laia}`);
    // Back in the wizard, the family lands on the list of plans rather than on the groups that
    // were preselected at first.
    await app.sees('Tria un servei');
  });
});

test('the data can be confirmed once a short outage is over', async () => {
  const app = await openWizard(KEEPERS);
  await app.press(/Porters dilluns/);
  // Drops every read just before the confirmation opens, so that it cannot load what it needs.
  const recover = app.drop('GET', /./);
  await app.press(PAY);
  await app.wait(10_000);
  await app.sees('confirmacio-error-estat');
  recover();
  // Gives the confirmation time to recover by itself, with no press to retry.
  await app.wait(60_000);
  expect(await app.sees('confirmacio-confirmar')).toBeEnabled();
});

test('a free enrolment stays of what is on screen after a notification', async () => {
  const app = await openWizard(
    `?plan_id=${PLAN.openDay}&price_id=${priceId(PLAN.openDay)}`,
    ({ edit }) =>
      edit<{ data: PlanSchedule[] }>('GET', /schedules$/, ({ data }) => {
        // Adds a copy of the first group under another id, so that there is a second one to try to
        // pick.
        if (data[0]) data.push({ ...data[0], id: 9999, name: 'Segon torn' });
      }),
  );
  const group = (name: RegExp) => screen.getByRole('checkbox', { name });
  const answer = app.hold('POST', '/subscriptions/free');
  await app.press(group(/Portes obertes/));
  await app.pressAll(['Inscriure gratis', 'confirmacio-confirmar']);
  // Leaves and comes back while the enrolment is unanswered. The choices must still be frozen, so
  // neither of the next two presses may change a checkbox.
  await device.tapNotification({ screen: '/agenda' });
  await app.goBack();
  await app.press(group(/Portes obertes/));
  await app.press(group(/Segon torn/));
  expect(group(/Portes obertes/)).toBeChecked();
  expect(group(/Segon torn/)).not.toBeChecked();
  await app.letThrough(answer);
  await app.sees(/^Inscripció completada/);
});

test('a second press on what is chosen already does not call the payment off', async () => {
  const app = await openWizard(`?plan_id=${PLAN.league}`);
  await app.pressAll(['enroll-league-mode-carrera', `addon-${priceId(PLAN.league, 2)}`]);
  const answer = app.hold('POST', '/payments/checkout');
  await confirmAndPay(app);
  // Chooses the mode that is chosen already. The state stays equal, the order stands, and its page
  // opens once the answer is released.
  await app.press('enroll-league-mode-carrera');
  await app.letThrough(answer);
  expect(device.openedUrls).toHaveLength(1);
});
