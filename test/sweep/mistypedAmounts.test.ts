/*
 * Guards the amount fields of the administration against "1.000", which could be read as one or as
 * a thousand. Each case opens its form, types that text and tries to save, then types a readable
 * amount and saves again. Only the second attempt may reach the back end, so the log must hold
 * exactly one write, with the readable amount in it. Prices and whole numbers are listed apart
 * because they differ in the text typed and in how it is sent.
 */
import { type App, startApp } from '@test/startApp';

import { ACTIVITY, COIN_REASON, LOCATION, PLAN, PLAYER, priceId } from '../../demo-server/ids';

/**
 * One field to try. `field` only names the case in the test's title, `open` brings the field on
 * screen where the page doesn't show it at once, and `input` is what finds it. `save` lists the
 * buttons to press in order, and `sent` needs just the part of the request body that matters.
 */
type Case = {
  field: string;
  path: string;
  open?: (app: App) => Promise<unknown>;
  input: string;
  /** A parameter is saved on leaving its field. */
  save?: string[];
  /** For a price of 1.99 or for 12 coins. */
  sent: object;
};

/**
 * Prices are typed in units and sent in cents: 1.99 must arrive as 199.
 */
const PRICES: Case[] = [
  {
    field: 'a guided fare',
    path: '/admin/nova-activitat',
    async open(app) {
      await app.pressAll(['form-analisi', 'wizard-next']);
      await app.type('wizard-name', 'Seguiment');
      await app.press('wizard-next');
      // The other three fares get a valid amount with a decimal comma, sent as 450 cents, so that
      // only fare 0 can hold the wizard back.
      for (const fare of [1, 2, 3]) await app.type(`fare-amount-${fare}`, '4,5');
    },
    input: 'fare-amount-0',
    save: ['wizard-next', 'wizard-create'],
    sent: { prices: [199, 450, 450, 450].map((amount_cents) => ({ amount_cents })) },
  },
  {
    field: "a plan's price",
    path: `/admin/cataleg/${PLAN.clinic}`,
    open: (app) => app.press(`price-row-${priceId(PLAN.clinic, 1)}`),
    input: '0,00',
    save: ['Desar'],
    sent: { amount_cents: 199 },
  },
  {
    field: "a club activity's price",
    path: '/admin/club/activitats',
    open: (app) => app.press(`edit-prices-${ACTIVITY.clubMatches}`),
    input: 'sheet-nonmember-price',
    save: ['save-prices'],
    sent: { schedule: { non_member_price_cents: 199 } },
  },
  {
    field: 'the price of a new club activity',
    path: '/admin/club/activitats/nova',
    async open(app) {
      await app.type('input-name', 'Ioga');
      await app.pressAll([/^club-type-/, `loc-${LOCATION.pavilion}`, 'day-2']);
    },
    input: 'input-member-price',
    save: ['create-club-activity'],
    sent: { schedule: { member_price_cents: 199 } },
  },
];

/**
 * Whole numbers, sent as typed. The parameter in cents belongs here and not among the prices,
 * because 12 stands for 12 cents and must not become 1200. In the scale only the first step is
 * edited, and the other five must be sent along unchanged.
 */
const COINS: Case[] = [
  {
    field: 'coins for a child',
    path: `/admin/jugadors/${PLAYER.nil}`,
    open: (app) => app.press('hub-coins'),
    input: 'coin-amount',
    save: ['Aplicar'],
    sent: { amount: 12 },
  },
  {
    field: 'the coins of a reason',
    path: '/admin/monedes-motius',
    open: (app) => app.press(`coin-reason-row-${COIN_REASON.fairPlay}`),
    input: 'coin-reason-amount',
    save: ['Desar'],
    sent: { default_amount: 12 },
  },
  {
    field: "the league's coins",
    path: '/admin/monedes',
    input: 'league-amount',
    save: ['league-apply'],
    sent: { amount: 12 },
  },
  {
    field: 'a parameter in cents',
    path: '/admin/parametres',
    input: 'param-input-matricula_alta_cents',
    sent: { value: 12 },
  },
  {
    field: 'a scale of rewards',
    path: '/admin/parametres',
    input: 'param-scale-standing_reward_scale-0',
    sent: { value: [12, 80, 60, 40, 30, 20] },
  },
];

// Adds to each case the text that must be accepted, which depends only on the list it comes from.
test.each([
  ...PRICES.map((price) => ({ ...price, readable: '1.99' })),
  ...COINS.map((coins) => ({ ...coins, readable: '12' })),
])('in $field a thousands point blocks the save', async (testCase) => {
  const { path, open, input, save = [], readable, sent } = testCase;
  const app = await startApp(path, { as: 'admin' });
  await open?.(app);
  // Drops what opening the form has logged. The array is emptied in place because the back end and
  // the app object share it; a new array would go unnoticed by the back end.
  app.log.length = 0;

  // The order matters: the ambiguous text comes first, so the second round also proves that a
  // blocked form recovers once the amount is corrected.
  for (const text of ['1.000', readable]) {
    // A dialog left by the refused first round would be in the way of the second. In the first
    // round there is usually none, and the loop does nothing.
    for (const dismiss of app.all('app-dialog-btn-0')) await app.press(dismiss);
    await app.fire(input, 'focus');
    await app.type(input, text);
    // Leaving the field is the only save for cases without buttons, so it has to happen in both
    // rounds.
    await app.fire(input, 'blur');
    // A blocked step keeps later buttons off the screen: when `wizard-next` refuses "1.000",
    // `wizard-create` isn't there to press, and that is no failure.
    for (const button of save) if (app.all(button).length > 0) await app.press(button);
  }
  const writes = app.log.filter(({ method }) => method !== 'GET');
  // `toMatchObject` ignores extra fields in a body but not extra items in the list, so a write
  // from the first round fails the test even if the second is right.
  expect(writes.map(({ body }) => body)).toMatchObject([sent]);
});
