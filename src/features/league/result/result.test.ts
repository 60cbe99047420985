import { t } from '@/i18n';
import { startApp, type App } from '@test/startApp';

import { PLAYER, TEAM } from '../../../../demo-server/ids';

/** Pau's team against its rival: at home in the first round, and away next Saturday. */
const PLAYED = 1;
const COMING = 7;
const RIVAL_PLAYER = 2;
const RESULT = /\/result$/;
const ATTENDANCE = /\/attendance$/;

function openMatch(id: number, options: Parameters<typeof startApp>[1] = {}) {
  return startApp(`/admin/league/partit/${id}`, { as: 'admin', ...options });
}

async function typeScore(app: App, home: string, away: string) {
  await app.type('result-home-score', home);
  await app.type('result-away-score', away);
}

test('a table official saves attendance and then the result, as they stood at the press', async () => {
  const app = await startApp('/taula', { as: 'tableOfficial' });
  await app.press(`taula-match-${COMING}`);
  await app.sees('attendance-no-list');
  await app.sees('La família diu que no hi va');
  expect(await app.sees('result-save')).toBeDisabled();

  await typeScore(app, '0', '7');
  await app.type('result-away-score', '7,');
  expect(await app.sees('result-away-score')).toHaveDisplayValue('7');
  await app.press(`attendance-${PLAYER.pau}-present`);
  await app.press(`attendance-${RIVAL_PLAYER}-absent`);
  await app.type(`result-goals-${PLAYER.pau}`, '3');
  await app.type(`result-minutes-${PLAYER.pau}`, '40');
  await app.type(`result-goals-${RIVAL_PLAYER}`, '0');
  await app.press('result-mvp');
  await app.press(`result-mvp-option-${PLAYER.pau}`);

  const answer = app.hold('POST', ATTENDANCE);
  await app.press('result-save');
  await app.type('result-away-score', '9');
  expect(app.sent('POST', RESULT)).toEqual([]);
  answer();
  await app.sees(t('league.result.saved'));

  const entries = [
    { player_id: RIVAL_PLAYER, attended: false },
    { player_id: PLAYER.pau, attended: true },
  ];
  expect(app.sent('POST', ATTENDANCE)).toEqual([{ entries }]);
  expect(app.sent('POST', RESULT)).toEqual([
    {
      home_score: 0,
      away_score: 7,
      mvp_player_id: PLAYER.pau,
      players: [{ player_id: PLAYER.pau, goals: 3, assists: 0, minutes: 40 }],
    },
  ]);
  await app.isAt('/taula');
  await app.settle();
  await app.scrollToEnd();
  expect(app.texts(`taula-match-${COMING}`)).toContain('0–7');
});

test('refused attendance holds the result back; once saved, it is not sent again', async () => {
  const app = await openMatch(COMING);
  await typeScore(app, '1', '1');
  await app.press('attendance-mark-all');

  const acceptAttendance = app.fail('POST', ATTENDANCE, 422, { message: 'Llista tancada.' });
  await app.press('result-save');
  expect(app.texts('result-save-error')).toContain('Llista tancada.');
  expect(app.sent('POST', RESULT)).toEqual([]);

  acceptAttendance();
  const acceptResult = app.fail('POST', RESULT, 422, { message: 'Massa gols.' });
  await app.press('result-save');
  expect(app.texts('result-save-error')).toContain('Massa gols.');

  acceptResult();
  await app.press('result-save');
  await app.sees(t('league.result.saved'));
  expect(app.sent('POST', ATTENDANCE)).toHaveLength(2);
  expect(app.sent('POST', RESULT)).toHaveLength(2);
});

test('a saved result is sent again whole, with its released player and without an unchanged list', async () => {
  const app = await openMatch(PLAYED);
  const saved = app.db.matchStats
    .where({ match_id: PLAYED })
    .map(({ player_id, goals, assists, minutes }) => ({ player_id, goals, assists, minutes }));
  await app.sees('result-resave-warn');
  expect(await app.sees(`result-released-${PLAYER.inactive}`)).toHaveTextContent(
    'Va plegar el 02/11/2026',
  );

  await app.press(`attendance-${PLAYER.pau}-absent`);
  await app.press(`attendance-${PLAYER.pau}-present`);
  await app.press('result-mvp');
  await app.press('Sense MVP');
  await app.press('result-save');

  expect(app.sent('POST', ATTENDANCE)).toEqual([]);
  expect(app.sent('POST', RESULT)).toEqual([
    { home_score: 3, away_score: 2, mvp_player_id: null, players: saved },
  ]);
});

test('the list is saved by its own button, and a refusal keeps the marks', async () => {
  const app = await openMatch(COMING);
  expect(await app.sees('attendance-save')).toBeDisabled();
  await app.press(`attendance-${PLAYER.pau}-absent`);
  await app.press('attendance-mark-all');

  const accept = app.fail('POST', ATTENDANCE, 409, { message: 'Llista tancada.' });
  await app.press('attendance-save');
  await app.sees('Llista tancada.');
  await app.press("D'acord");

  accept();
  await app.press('attendance-save');
  await app.sees('Llista desada i monedes al dia.');
  await app.seesNo('attendance-no-list');
  expect(
    app.db.matchAttendance.where({ match_id: COMING }).map(({ attended }) => attended),
  ).toEqual(Array(6).fill(true));
});

test('a squad that failed to load blocks the save, which would erase its figures', async () => {
  const app = await openMatch(PLAYED, {
    prepare: (backEnd) => backEnd.fail('GET', `/admin/teams/${TEAM.rival}/assignments`, 403),
  });
  await app.sees('result-squads-error');
  await app.seesNo('result-mvp');
  expect(await app.sees('result-save')).toBeDisabled();
});

test('a result can be saved without squads and without attendance', async () => {
  const app = await openMatch(COMING, {
    prepare(backEnd) {
      backEnd.answer('GET', /\/assignments$/, { data: [] });
      backEnd.fail('GET', ATTENDANCE, 403);
    },
  });
  await app.sees('result-no-squad');
  await app.sees('attendance-error');
  await typeScore(app, '1', '0');
  await app.press('result-save');
  expect(app.sent('POST', RESULT)).toEqual([
    { home_score: 1, away_score: 0, mvp_player_id: null, players: [] },
  ]);
});
