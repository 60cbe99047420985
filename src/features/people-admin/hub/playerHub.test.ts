/*
 * Checks the hub from the summary of evaluations up to the running app. The first test calls the
 * pure function; the others start the app as an admin on a player's page, press rows by test ID
 * and look at the texts, the path or the requests sent.
 */
import { startApp } from '@test/startApp';

import { PLAYER, USER } from '../../../../demo-server/ids';
import { evaluationSummary } from './evaluationSummary';

const HUB = `/admin/jugadors/${PLAYER.pau}`;

const scored = (evaluation_date: string, overall_score: number | null) => ({
  evaluation_date,
  overall_score,
});

// Covers no evaluations, a latest one without a score, which shows a dash, and an unsorted list
// with two on the latest date.
test.each([
  [[], { sub: 'Encara no hi ha avaluacions' }],
  [[scored('2026-10-01', null)], { sub: '1 avaluació', badge: '– OVR' }],
  [
    [scored('2026-09-01', 50), scored('2026-11-01', 72.4), scored('2026-11-01', 60)],
    { sub: '3 avaluacions', badge: '72,4 OVR' },
  ],
])('the evaluations %j are summed up as %j', (evaluations, summary) => {
  expect(evaluationSummary(evaluations)).toEqual(summary);
});

test('the hub names the guardians and leads to every screen about the player', async () => {
  const app = await startApp(HUB, { as: 'admin' });
  // Read from the database so that the expected line follows the demo data.
  const { email } = app.db.users.get(USER.family);
  expect(app.texts(`player-guardian-${USER.family}`)).toEqual(
    expect.arrayContaining(['Marta Puig Serra', 'PRINCIPAL', `Mare · ${email}`]),
  );
  expect(app.all('PRINCIPAL')).toHaveLength(1);

  for (const [row, path] of Object.entries({
    'hub-edit-data': `${HUB}/editar`,
    'hub-evaluations': `${HUB}/avaluacions`,
    'hub-comments': `${HUB}/comentaris`,
    'hub-media': `${HUB}/galeria`,
    'hub-grant': `${HUB}/regalar`,
    [`player-guardian-${USER.family}`]: `/admin/usuaris/${USER.family}`,
  })) {
    // Each row is pressed from the hub, so the loop has to go back before the next one.
    await app.press(row);
    await app.isAt(path);
    await app.goBack();
  }
});

test('a player without guardians or wallet shows neither, and a refused activation says why', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.inactive}`, {
    as: 'admin',
    // The guardian links go and the update is set to fail before the test presses anything.
    prepare({ db, fail }) {
      db.guardianLinks.removeWhere({ player_id: PLAYER.inactive });
      fail('PATCH', /^\/admin\/players\//, 409, { message: 'No té cap tutor.' });
    },
  });
  await app.press('hub-toggle-active');
  // The first press only raises the question; this one answers it and sends the request.
  await app.press('Activar');

  await app.sees('No té cap tutor.');
  // The refused request still counts as sent, which proves that the target state was asked for.
  expect(app.sent('PATCH', /^\/admin\/players\//)).toEqual([{ is_active: true }]);
  await app.seesNo('Pares / Tutors');
  await app.seesNo('player-coin-balance');
});
