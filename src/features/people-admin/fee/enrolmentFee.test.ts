/*
 * Checks the labels of the fee types, then the hub's two actions: marking a fee by hand and adding
 * an owed one to the next invoice. The state in the demo server carries over within a test, so the
 * order of steps matters: the second mark changes nothing because the first one stands.
 */
import { screen } from '@testing-library/react-native';

import { type App, startApp } from '@test/startApp';

import { PLAYER } from '../../../../demo-server/ids';
import { matriculaOptions } from './feeRules';

const MARK = /^\/admin\/players\/\d+\/matricula$/;
const RECHARGE = /\/matricula\/recharge$/;
const CONFIRM = 'Sí, afegir-ho a la propera quota';

/**
 * Each call also checks that the sheet opens with no type chosen, as its button is disabled until
 * one is picked.
 */
async function mark(app: App, type: string) {
  await app.press('hub-matricula');
  expect(screen.getByRole('button', { name: 'Marcar' })).toBeDisabled();
  await app.press('matricula-type');
  await app.press(`matricula-type-option-${type}`);
  await app.press('Marcar');
}

// 900 cents read as 9,00 €. The text "500" is not a number and reincorporation has no parameter
// here, so both stand without an amount. The 0 € of the last type belongs to its label.
test('a type shows its amount only when its parameter holds a number', () => {
  const options = matriculaOptions([
    { param_key: 'matricula_alta_cents', value: 900 },
    { param_key: 'matricula_renewal_cents', value: '500' },
  ]);
  expect(options.map(({ label }) => label)).toEqual([
    'Alta nova · 9,00 €',
    'Reincorporació',
    'Renovació',
    'Sense matrícula (0 €)',
  ]);
});

test('the first mark of the season stays, and a refused one keeps the sheet', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.laia}`, {
    as: 'admin',
    // Sets the amount to 950 cents, so the 9,50 € in the messages must come from this parameter.
    prepare: ({ db }) =>
      Object.assign(db.configParameters.first({ param_key: 'matricula_alta_cents' }) ?? {}, {
        value: 950,
      }),
  });
  await app.seesNo('hub-matricula-recharge');
  await mark(app, 'enrollment_new');
  await app.sees("S'ha registrat la matrícula (9,50 €).");
  await app.press("D'acord");
  // This is answered as a success that created nothing: the message names the first type and its
  // amount, not the renewal asked for.
  await mark(app, 'renewal');
  await app.sees(/ja tenia la matrícula marcada com a «Alta nova» \(9,50 €\)/);
  await app.press("D'acord");

  // A 409 is a real failure. The screen shows its own sentence for it instead of the server's
  // "conflict", and the enabled button shows that the chosen type was kept.
  app.fail('POST', MARK, 409, { message: 'conflict' });
  await mark(app, 'renewal');
  await app.sees(/^No hi ha temporada activa/);
  await app.press("D'acord");
  expect(screen.getByRole('button', { name: 'Marcar' })).toBeEnabled();
});

test('an owed fee goes on the next invoice once it is confirmed', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.nil}`, { as: 'admin' });
  await app.press('hub-matricula-recharge');
  await app.sees(/^S'afegiran 30,00 € a la propera quota de «.+»/);
  await app.press('Cancel·lar');
  // Cancelling the question must send nothing.
  expect(app.requests('POST', RECHARGE)).toEqual([]);

  // The reason in the answer selects the message. The row remains after this failure, so the
  // charge can be tried again once the fault is lifted.
  const lift = app.fail('POST', RECHARGE, 409, { reason: 'already_attached' });
  await app.press('hub-matricula-recharge');
  await app.press(CONFIRM);
  await app.sees(/^La matrícula ja està programada/);
  await app.press("D'acord");
  lift();

  await app.press('hub-matricula-recharge');
  await app.press(CONFIRM);
  await app.sees(/^30,00 € aniran a la propera factura de «.+»/);
  await app.seesNo('hub-matricula-recharge');
});
