/*
 * Runs the bulk comment through the whole app against a demo back end, checking both what the
 * screen shows and which requests leave. The tests cover the usual path, refused and unanswered
 * requests, choices made before the permissions arrive, a change of session, the search limits and
 * the role guard. Several expected numbers depend on the demo data, such as the 8 recipients of a
 * session.
 */
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { startApp } from '@test/startApp';

import { PLAYER, SESSION } from '../../../../demo-server/ids';

const FROM_SESSION = routes.sessions.publish({ sessionId: SESSION.wednesday });
const CANDIDATES = '/observations/bulk/candidates';
const NOT_YOURS = 'No és dels teus grups: no li pots publicar.';

test("one comment goes to the session's children less one, plus one searched", async () => {
  const app = await startApp(routes.sessions.detail(SESSION.wednesday), { as: 'coach' });
  await app.go(FROM_SESSION);
  // The id is the third part of the test ID: 'publicar-player-12' splits into 'publicar', 'player'
  // and '12', which gives 12.
  const childIds = app
    .all(/^publicar-player-/)
    .map(({ props }) => Number(props.testID.split('-')[2]));
  await app.press('publicar-player-1');

  // Pau is one of the session's children, so he is filtered out of the suggestions and the list is
  // empty.
  await app.type('publicar-search', 'Pau Ferrer');
  await app.sees('Cap jugador amb aquest nom.');
  // The spaces around the name check that the search works on trimmed text.
  await app.type('publicar-search', ' Laia ');
  await app.press(`publicar-add-${PLAYER.laia}`);
  await app.seesNo(/^publicar-add-/);

  // A body of spaces alone counts as empty, even with recipients selected.
  await app.type('publicar-body', '  ');
  expect(await app.sees('publicar-send')).toBeDisabled();
  await app.type('publicar-body', ' Bona pressió alta. ');
  await app.press('publicar-categoria-tactical');
  // The answer is held back so that the second press falls while the first request is still
  // pending; only one request may result.
  const release = app.hold('POST', '/observations/bulk');
  await app.press('publicar-send');
  await app.press('publicar-send');
  release();

  // One child was unticked and one player added, so the total equals the number of children at the
  // start.
  await app.sees(`S'ha publicat a ${childIds.length} jugadors.`);
  expect(app.sent('POST', '/observations/bulk')).toEqual([
    {
      player_ids: [...childIds.filter((id) => id !== 1), PLAYER.laia],
      category: 'tactical',
      body: 'Bona pressió alta.',
      is_private: false,
      observation_date: '2026-11-18',
    },
  ]);
  expect(app.db.observations.has({ player_id: PLAYER.laia, body: 'Bona pressió alta.' })).toBe(
    true,
  );
  await app.isAt(`/sessions/${SESSION.wednesday}`);
});

test('a child who is not allowed is never sent, and a failure keeps the form', async () => {
  const app = await startApp(FROM_SESSION, {
    as: 'coach',
    // Only Pau is allowed, so the other children stay listed but can never be selected.
    prepare(backEnd) {
      backEnd.answer('GET', CANDIDATES, { data: [{ id: PLAYER.pau }] });
      backEnd.fail('POST', '/observations/bulk', 422, { message: 'Massa curt.' });
    },
  });
  expect(app.texts('publicar-player-1')).toContain(NOT_YOURS);
  await app.type('publicar-body', 'Bé');
  await app.press('Desmarcar tots');
  expect(app.texts('publicar-send')).toEqual(['Publicar a 0 jugadors']);
  expect(await app.sees('publicar-send')).toBeDisabled();

  // Ticking all empties the exclusions, yet only Pau becomes selected: the count goes from 0 to 1.
  await app.press('Marcar tots');
  await app.press('Publicar a 1 jugador');
  await app.sees('Massa curt.');
  expect(app.sent('POST', '/observations/bulk')).toMatchObject([{ player_ids: [PLAYER.pau] }]);
  expect(await app.sees('publicar-body')).toHaveDisplayValue('Bé');

  // After the refusal, the same form is sent again over a dropped connection, which must give the
  // message for an unanswered request.
  app.drop('POST', '/observations/bulk');
  await app.pressAll(["D'acord", 'publicar-send']);
  await app.sees(t('common.errorUnanswered'));
});

test('"Desmarcar tots" holds when it is pressed before it is known who is allowed', async () => {
  let answer = () => {};
  const app = await startApp(FROM_SESSION, {
    as: 'coach',
    prepare: ({ hold }) => (answer = hold('GET', CANDIDATES)),
  });
  // The candidates request is still held, so this press excludes children of whom it is not yet
  // known whether they are allowed.
  await app.press('Desmarcar tots');
  await app.sees('Marcar tots');
  await app.letThrough(answer);
  await app.sees('Publicar a 0 jugadors');
  await app.press('Marcar tots');
  await app.sees('Publicar a 8 jugadors');
});

test("a comment stays with its session when another session's form opens in its place", async () => {
  const app = await startApp(routes.coach.publish({ sessionId: SESSION.wednesday }), {
    as: 'coach',
  });
  await app.type('publicar-body', 'Bona pressió alta.');
  await app.press('Desmarcar tots');
  // The form stays mounted behind the other tab; only the new session id in the next step replaces
  // it.
  await app.press('tab-agenda');
  await app.go(routes.coach.publish({ sessionId: SESSION.nextWednesday }));
  expect(await app.sees('publicar-body')).toHaveDisplayValue('');
  await app.sees('Publicar a 8 jugadors');
});

test('without a session nothing is asked for until two letters have been typed', async () => {
  const app = await startApp(routes.coach.players, { as: 'coach' });
  await app.press('coach-publicar-diversos');
  await app.sees(/^Encara no hi ha cap jugador/);
  // Trimmed, this is one letter, below the minimum of two; the wait lets the typing pause run out
  // before the requests are counted.
  await app.type('publicar-search', ' a ');
  await app.wait(300);
  expect(app.requests('GET', CANDIDATES)).toEqual([]);

  // Nine matches are answered, one more than the list offers, so that the cap of eight shows.
  const data = Array.from({ length: 9 }, (_, index) => ({ id: index + 1, full_name: 'Arnau' }));
  app.answer('GET', CANDIDATES, { data });
  await app.type('publicar-search', 'ar');
  await app.wait(300);
  expect(app.all(/^publicar-add-/)).toHaveLength(8);
});

// The guard must act before the form mounts, as its queries would otherwise start.
test('a family is sent home before anything is loaded', async () => {
  const app = await startApp(routes.sessions.publish({ sessionId: SESSION.pauAbsent }), {
    as: 'family',
  });
  await app.isAt('/');
  expect(app.requests('GET', `/sessions/${SESSION.pauAbsent}`)).toEqual([]);
  expect(app.requests('GET', CANDIDATES)).toEqual([]);
});
