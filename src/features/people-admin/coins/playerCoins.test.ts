/*
 * Checks the coin rules on their own, then the player's hub through the demo server: giving,
 * taking, failing, editing a note and paging. The screen tests compare the bodies that were sent
 * as well as the texts shown. Steps within a test build on each other, as the withdrawal does on
 * the 10 coins given before it.
 */
import { screen } from '@testing-library/react-native';

import { json } from '@test/backEnd';
import { startApp } from '@test/startApp';

import { COIN_REASON, PLAYER, WALLET } from '../../../../demo-server/ids';
import { BLANK_COIN_DRAFT, coinsBody, withReason } from './coinRules';

const MOVEMENTS = /^\/admin\/coins\/players\/\d+\/movements$/;
const NOTES = /^\/admin\/coins\/movements\/\d+\/observations$/;

const openHub = (playerId: number) => startApp(`/admin/jugadors/${playerId}`, { as: 'admin' });

// Several of these would pass through Number: two spaces give 0, "1.000" gives 1, and "Infinity"
// is a number too. 0 and -0 are falsy, which is what coinsBody tests for.
test.each(['', '  ', '0', '-0', 'abc', '1,5', '1.000', '-', 'Infinity'])(
  '"%s" is no amount',
  (amount) => {
    expect(coinsBody({ ...BLANK_COIN_DRAFT, amount })).toBeNull();
  },
);

// A usual amount of 0 replaces the typed text as -10 does, because ?? falls through for null and
// undefined only. Just the reason without an amount leaves "+7" alone.
test.each([
  [-10, '-10'],
  [0, '0'],
  [null, '+7'],
])('a reason whose usual amount is %s leaves a typed +7 as %s', (default_amount, amount) => {
  const draft = { ...BLANK_COIN_DRAFT, amount: '+7' };
  expect(withReason(draft, { id: 3, default_amount })).toEqual({ amount, reasonId: 3, note: '' });
});

test('coins are given by reason, and a withdrawal larger than the balance is clipped', async () => {
  const app = await openHub(PLAYER.nil);
  await app.sees(/^Encara no hi ha moviments/);
  // The reasons are queried only while the sheet is open, so the hub by itself must not have asked
  // for them.
  expect(app.requests('GET', '/admin/coins/reasons')).toEqual([]);

  await app.press('hub-coins');
  await app.press('coin-reason');
  await app.press('Joc net');
  await app.type('coin-note', 'Bon gest');
  // Holding the answer back makes the second press land while the first save is still under way.
  // The list of sent bodies further down has the +10 only once.
  const release = app.hold('POST', MOVEMENTS);
  const apply = await app.sees('Aplicar');
  await app.press(apply);
  await app.press(apply);
  release();
  await app.sees('+10 TC a Nil. Saldo: 10 TC.');
  await app.press("D'acord");
  expect(await app.sees('player-coin-balance')).toHaveTextContent('10 TC');

  // The sheet opens on a blank draft again: the withdrawal below is sent without the reason and
  // note of the first movement.
  await app.press('hub-coins');
  await app.type('coin-amount', 'abc');
  expect(screen.getByRole('button', { name: 'Aplicar' })).toBeDisabled();
  await app.type('coin-amount', '-30');
  await app.press('Aplicar');
  // 30 were asked for and 10 applied, so appliedMessage reports max(0, 30 - 10) = 20 coins as
  // missing and picks the longer text.
  await app.sees(/^-10 TC a Nil. Saldo: 0 TC.\s+.*treure 30 .* havia 10. Han quedat 20 TC/);
  expect(app.sent('POST', MOVEMENTS)).toEqual([
    { amount: 10, reason_id: COIN_REASON.fairPlay, observations: 'Bon gest' },
    { amount: -30 },
  ]);
});

test('a failed movement tells its real cause and keeps the sheet', async () => {
  const app = await openHub(PLAYER.nil);
  await app.press('hub-coins');
  await app.press('+15');

  // A text from the server is shown as it came. Without one, 422 points at the amount and 500
  // gives the general message. The loop presses save again each time without reopening the sheet.
  for (const [status, error, message] of [
    [422, { message: 'El màxim és 12.' }, 'El màxim és 12.'],
    [403, 'Sense permís.', 'Sense permís.'],
    [422, undefined, 'Cal un import diferent de zero.'],
    [500, undefined, 'Hi ha hagut un error. Torna-ho a provar.'],
  ] as const) {
    app.fail('POST', MOVEMENTS, status, error);
    await app.press('Aplicar');
    await app.sees(message);
    await app.press("D'acord");
  }
  // The chip reads "+15" but writes String(15), so the kept draft shows no sign.
  expect(await app.sees('coin-amount')).toHaveDisplayValue('15');
});

test('only a manual movement has its note edited, and the movements come in pages', async () => {
  const app = await openHub(PLAYER.pau);
  const movements = app.db.coinMovements.where({ wallet_id: WALLET.pau });
  const latest = (origin: string) => movements.findLast((row) => row.origin === origin)?.id;

  // A movement with an origin that cannot be edited gets no onPress, so this press must open
  // nothing.
  await app.press(`coin-movement-${latest('attendance')}`);
  await app.seesNo('coin-edit-note');
  await app.press(`coin-movement-${latest('manual')}`);
  expect(await app.sees('coin-edit-note')).toHaveDisplayValue("Ampolla de l'acadèmia.");
  await app.type('coin-edit-note', '  ');
  await app.press('Desar');
  await app.sees('Observacions desades.');
  await app.press("D'acord");
  // Two spaces trim to an empty string, which is sent as null to clear the note.
  expect(app.sent('PATCH', NOTES)).toEqual([{ observations: null }]);
  await app.seesNo("Ampolla de l'acadèmia.");

  await app.press('coin-next');
  await app.sees(`21–${movements.length} de ${movements.length}`);
  await app.sees(`coin-movement-${latest('welcome')}`);
});

test('a later page that fails to load hides neither the wallet nor the way back', async () => {
  const app = await openHub(PLAYER.pau);
  const [latest] = app.texts(/^coin-movement-/);
  // The handler reads this variable at each request for offset 20, so assigning it again changes
  // how the same page answers.
  let failure = Promise.resolve(json({}, 404));
  app.intercept('GET', /wallet$/, ({ query }, answer) =>
    query.offset === '20' ? failure : answer(),
  );

  await app.press('coin-next');
  await app.sees("Alguna dada no s'ha pogut carregar.");
  // A promise that never settles leaves the refresh unanswered. The rows must be gone by then, yet
  // the balance stays because it comes from the query for the first page.
  failure = new Promise(() => {});
  await app.pullToRefresh();
  await app.seesNo(/^coin-movement-/);
  await app.sees('player-coin-balance');

  await app.press('coin-prev');
  expect(app.texts(/^coin-movement-/)[0]).toBe(latest);
});
