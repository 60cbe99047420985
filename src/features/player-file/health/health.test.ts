/*
 * Runs the health screen in the started app, from the pressed chips to the body of the PUT
 * request. The cases cover an injury that reaches the timeline, a fit status that drops injury
 * data, the date used after midnight and a load that fails.
 */
import { startApp } from '@test/startApp';

import { HEALTH_STATUS, PLAYER } from '../../../../demo-server/ids';

const FILE = `/(app)/jugadors/${PLAYER.laia}`;
const HEALTH = `/players/${PLAYER.laia}/health`;

test('a recorded injury reaches the timeline, which leads back to its row', async () => {
  const app = await startApp('/(app)/jugadors', { as: 'family' });
  await app.go(FILE);
  await app.press('tab-profile-health');
  await app.sees(/^Sense registre de salut/);
  await app.press('Canviar estat');
  await app.press('Lesionat');
  await app.type('health-injury-type', 'Cop al genoll');
  await app.press('Desar estat');
  expect(app.sent('PUT', HEALTH)).toEqual([
    {
      health_status_id: HEALTH_STATUS.injured,
      injury_type: 'Cop al genoll',
      injury_date: '2026-11-18',
    },
  ]);
  await app.sees('Des del 18/11/2026');

  await app.press('tab-profile-timeline');
  await app.press('Estat de salut: Lesionat');
  await app.isAt(`/jugadors/${PLAYER.laia}/salut`);
  await app.sees('row-highlight');
  // The row is highlighted, yet the health parameter that pointed to it is already gone from the
  // route.
  expect(app.params().health).toBeUndefined();

  // Back leads to the players list, not through the timeline again.
  await app.press('Enrere');
  await app.isAt('/jugadors');
});

test('a fit child is saved without the injury typed before, also after a refusal', async () => {
  const app = await startApp(`${FILE}/salut`, { as: 'coach' });
  await app.press('Canviar estat');
  // The unknown status counts as injured-like, so the injury field is there to type in before the
  // switch to fit hides it.
  await app.press('Desconegut');
  await app.type('health-injury-type', 'Febre');
  await app.press('En forma');
  await app.type('health-notes', 'Tot bé');
  const mend = app.fail('PUT', HEALTH, 422, { message: 'Ara no es pot.' });
  await app.press('Desar estat');
  await app.sees('Ara no es pot.');

  // Lifts the refusal; the second save sends the draft that the sheet kept, and at(-1) picks that
  // request.
  mend();
  await app.press('Desar estat');
  expect(app.sent('PUT', HEALTH).at(-1)).toEqual({
    health_status_id: HEALTH_STATUS.fit,
    notes: 'Tot bé',
  });
  await app.sees('Canviat per: Marc Soler Vives');
});

test('an injury recorded on a screen left open overnight is dated today', async () => {
  const app = await startApp(`${FILE}/salut`, { as: 'coach' });
  // Moves the clock after the screen has rendered: a date fixed at render would give the 18th, not
  // the 19th.
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await app.pressAll(['Canviar estat', 'Lesionat', 'Desar estat']);
  expect(app.sent('PUT', HEALTH).at(-1)).toMatchObject({ injury_date: '2026-11-19' });
});

test('a failed load does not say that there is no record', async () => {
  const app = await startApp(`${FILE}/salut`, {
    as: 'family',
    prepare: ({ fail }) => fail('GET', HEALTH, 403),
  });
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo(/^Sense registre de salut/);
});
