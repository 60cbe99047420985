/*
 * Drives the coin reasons screen against the demo server, and judges it by the texts shown and the
 * requests sent. The tests cover the rows, saving a new reason, editing an amount and deleting.
 * The first one starts the app by itself, since it has to change the stored data beforehand.
 */
import { startApp } from '@test/startApp';

import { COIN_REASON } from '../../../../demo-server/ids';

const REASONS = '/admin/coins/reasons';
/**
 * Matches whichever single reason is patched or deleted, but not the list path, which has no
 * number at the end.
 */
const ONE_REASON = /^\/admin\/coins\/reasons\/\d+$/;
const row = (id: number) => `coin-reason-row-${id}`;
const start = () => startApp('/admin/monedes-motius', { as: 'admin' });

test('rows say whom a reason is for and what it suggests', async () => {
  const app = await startApp('/admin/monedes-motius', {
    as: 'admin',
    // 'club' is not a subject the form knows, so the row must fall back to the label of 'user',
    // "Adult". The amount of 0 must still give a badge.
    prepare: ({ db }) =>
      Object.assign(db.coinReasons.get(COIN_REASON.effort), { subject: 'club', default_amount: 0 }),
  });

  for (const [id, ...texts] of [
    [COIN_REASON.teamAward, '+5 TC', "Equip · L'import és per jugador"],
    [COIN_REASON.summer, '+25 TC', 'Jugador · Desactivat'],
    [COIN_REASON.lateness, '-5 TC'],
    [COIN_REASON.effort, '0 TC', 'Adult'],
  ] as const) {
    expect(app.texts(row(id))).toEqual(expect.arrayContaining(texts));
  }
  // A reason without an amount has no badge, and a locked one has no delete button.
  await app.seesNo(`coin-reason-amount-${COIN_REASON.shop}`);
  await app.seesNo(`${row(COIN_REASON.monthlyBonus)}-delete`);
});

test('a new reason needs a name, and a refusal keeps what was typed', async () => {
  const app = await start();
  await app.press('Nou motiu');
  await app.type('coin-reason-label', '  ');
  await app.press('Desar');
  expect(app.sent('POST', REASONS)).toEqual([]);

  await app.type('coin-reason-label', ' Puntualitat ');
  await app.press('Equip');
  await app.type('coin-reason-amount', ' -2.5 ');
  // The refusal lasts until lift is called, so the same form goes out twice: answered with 422
  // first, then accepted without retyping.
  const lift = app.fail('POST', REASONS, 422);
  await app.press('Desar');
  await app.sees('Cal un nom.');

  lift();
  await app.press('Desar');
  // The last POST is the accepted one: ' Puntualitat ' is trimmed and ' -2.5 ' has become a
  // number.
  expect(app.sent('POST', REASONS).at(-1)).toEqual({
    label: 'Puntualitat',
    subject: 'team',
    default_amount: -2.5,
    per_player: false,
    is_active: true,
  });
  await app.sees('Puntualitat');
});

test('a mistyped amount cannot erase the stored one, and an emptied one does', async () => {
  const app = await start();
  await app.press(row(COIN_REASON.fairPlay));
  for (const amount of ['2,5', '1o', ' ']) {
    await app.type('coin-reason-amount', amount);
    // This runs before the press, so it judges the earlier rounds: by the time ' ' has been typed,
    // neither '2,5' nor '1o' may have sent anything.
    expect(app.sent('PATCH', ONE_REASON)).toEqual([]);
    await app.press('Desar');
  }
  // One request in all, from the round with ' ': a blank amount is readable and clears the stored
  // one.
  expect(app.sent('PATCH', ONE_REASON)).toMatchObject([{ default_amount: null }]);
});

test('only a reason that has never been used can be deleted', async () => {
  const app = await start();
  await app.press(`${row(COIN_REASON.lateness)}-delete`);
  await app.press('Eliminar');
  await app.sees('Motiu esborrat.');
  await app.seesNo(row(COIN_REASON.lateness));
  await app.press("D'acord");

  await app.press(`${row(COIN_REASON.fairPlay)}-delete`);
  await app.sees(/^Aquest motiu ja s'ha fet servir \d+ vegades/);
  // The one DELETE belongs to the first reason. The used one is stopped in the app, before a
  // request.
  expect(app.requests('DELETE', ONE_REASON)).toHaveLength(1);
});
