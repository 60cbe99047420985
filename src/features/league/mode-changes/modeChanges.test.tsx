/*
 * Runs the admin's mode change screen in the app and checks how decisions on two pending requests
 * affect each other. It covers notes, double taps, a refused rejection and an acceptance that is
 * slow to finish.
 */
import { startApp } from '@test/startApp';

import { MODE_CHANGE } from '../../../../demo-server/ids';

const FITS = `mode-change-${MODE_CHANGE.fits}`;
const TOO_BIG = `mode-change-${MODE_CHANGE.doesNotFit}`;

const open = () => startApp('/admin/league/canvis-modalitat', { as: 'admin' });

test('each request keeps its own note, and a decided one moves to the resolved', async () => {
  const app = await open();
  expect(app.texts(`${TOO_BIG}-capacity`)).toEqual([
    'Places de la Tavmir League · Benjamí',
    '8 de jugador/a de camp · 0 de porter/a',
    'El grup més gran que hi cap: 5 jugadors/es',
    'Ja no hi cap',
  ]);

  await app.type(`${TOO_BIG}-note`, 'No hi ha lloc.');
  await app.press(`${FITS}-accept`);
  // The second tap of a double tap: the next request has moved up to where the first one landed.
  await app.press(`${TOO_BIG}-accept`);
  // After this pause a press counts as a new decision, so the rejection below must go through.
  await app.wait(700);
  await app.press(`${TOO_BIG}-reject`);

  // Two accept presses, one request: the second tap was ignored. The body is empty because no note
  // was typed for the accepted request.
  expect(app.sent('POST', /accept$/)).toEqual([{}]);
  expect(app.texts(FITS)).toEqual(['Èric Font Alsina', 'Jugador → Carrera', 'Acceptada']);
  expect(app.texts(TOO_BIG).slice(-2)).toEqual(['Rebutjada', 'No hi ha lloc.']);
  // With both requests decided, the pending heading must go too.
  await app.seesNo('Pendents');
});

test("a rejection without a note is the server's to refuse", async () => {
  const app = await open();
  await app.press(`${FITS}-reject`);
  await app.sees('Cal un motiu per rebutjar la sol·licitud.');
  expect(app.sent('POST', /reject$/)).toEqual([{ note: '' }]);
  // A refused decision leaves the request pending, so the button must be usable again.
  expect(await app.sees(`${FITS}-reject`)).toBeEnabled();
});

test('an acceptance under way holds back the other acceptances only', async () => {
  const app = await open();
  const release = app.hold('POST', /accept$/);
  await app.press(`${FITS}-accept`);
  expect(await app.sees(`${TOO_BIG}-accept`)).toBeDisabled();
  expect(await app.sees(`${TOO_BIG}-reject`)).toBeEnabled();
  release();
  // The accept button disappears because the request is now drawn as a resolved card.
  await app.seesNo(`${FITS}-accept`);
});
