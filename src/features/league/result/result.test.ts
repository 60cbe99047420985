/*
 * Drives the result form through the started app and checks what it posts, in which order, and
 * what stays on screen. Held, refused, intercepted and lost answers open the gaps in which a user
 * or somebody else changes something. The rule behind most cases is that changed attendance is
 * stored before the result is sent, and that a result goes out whole.
 */
import { t } from '@/i18n';
import { json } from '@test/backEnd';
import { startApp, type App } from '@test/startApp';

import { PLAYER, TEAM } from '../../../../demo-server/ids';

/** Pau's team against its rival: at home in the first round, and away next Saturday. */
const PLAYED = 1;
const COMING = 7;
const RIVAL_PLAYER = 2;
const RESULT = /\/result$/;
const ATTENDANCE = /\/attendance$/;

/**
 * Options are spread last, so a test can replace the admin user as well as add a prepare step.
 */
function openMatch(id: number, options: Parameters<typeof startApp>[1] = {}) {
  return startApp(`/admin/league/partit/${id}`, { as: 'admin', ...options });
}

async function typeScore(app: App, home: string, away: string) {
  await app.type('result-home-score', home);
  await app.type('result-away-score', away);
}

test('a table official saves attendance and then the result as at the press, and then a correction', async () => {
  const app = await startApp('/taula', { as: 'tableOfficial' });
  await app.press(`taula-match-${COMING}`);
  await app.sees('attendance-no-list');
  await app.sees('La família diu que no hi va');
  expect(await app.sees('result-save')).toBeDisabled();

  await typeScore(app, '0', '7');
  // The comma is filtered out, leaving '7'.
  await app.type('result-away-score', '7,');
  expect(await app.sees('result-away-score')).toHaveDisplayValue('7');
  await app.press(`attendance-${PLAYER.pau}-present`);
  await app.press(`attendance-${RIVAL_PLAYER}-absent`);
  await app.type(`result-goals-${PLAYER.pau}`, '3');
  await app.type(`result-minutes-${PLAYER.pau}`, '40');
  // A lone 0 counts as no figures: this player is absent from the players expected below, while
  // Pau's blank assists go out as 0.
  await app.type(`result-goals-${RIVAL_PLAYER}`, '0');
  await app.press('result-mvp');
  await app.press(`result-mvp-option-${PLAYER.pau}`);

  // Holding this answer opens a gap between the two posts. The 9 typed in it must not slip into
  // the first result, which keeps the 7 that was there at the press.
  const answer = app.hold('POST', ATTENDANCE);
  await app.press('result-save');
  await app.type('result-away-score', '9');
  expect(app.sent('POST', RESULT)).toEqual([]);
  answer();
  await app.sees(t('league.result.saved'));
  // The second press sends the 9. The marks are stored by now, so the attendance is posted once in
  // the whole test.
  await app.press('result-save');

  // In ascending order of player id, although Pau was marked first.
  const entries = [
    { player_id: RIVAL_PLAYER, attended: false },
    { player_id: PLAYER.pau, attended: true },
  ];
  expect(app.sent('POST', ATTENDANCE)).toEqual([{ entries }]);
  const result = {
    home_score: 0,
    away_score: 7,
    mvp_player_id: PLAYER.pau,
    players: [{ player_id: PLAYER.pau, goals: 3, assists: 0, minutes: 40 }],
  };
  expect(app.sent('POST', RESULT)).toEqual([result, { ...result, away_score: 9 }]);
  await app.isAt('/taula');
  await app.settle();
  await app.scrollToEnd();
  expect(app.texts(`taula-match-${COMING}`)).toContain('0–9');
});

test('refused attendance holds the result back; once saved, it is not sent again', async () => {
  const app = await openMatch(COMING);
  await typeScore(app, '1', '1');
  await app.press('attendance-mark-all');

  // The call returned by fail lifts the refusal again.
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
  // Three presses, two posts of each kind: the first press has its attendance refused, the second
  // has it accepted but the result refused, and the third sends the result alone.
  expect(app.sent('POST', ATTENDANCE)).toHaveLength(2);
  expect(app.sent('POST', RESULT)).toHaveLength(2);
});

test('a refusal that comes while the list of matches is in view is told there', async () => {
  const app = await startApp('/taula', { as: 'tableOfficial' });
  await app.press(`taula-match-${COMING}`);
  await typeScore(app, '1', '1');
  // The refusal arrives three seconds late, when the tab press has already left the form, so it
  // has to be shown over the list of matches.
  app.intercept('POST', RESULT, async () => {
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return json({ error: { message: 'Massa gols.' } }, 422);
  });
  await app.pressAll(['result-save', 'tab-taula']);
  await app.wait(3000);
  await app.sees('Massa gols.');
});

test('a saved result is sent again whole, with its released player and without an unchanged list', async () => {
  const app = await openMatch(PLAYED);
  // Taken from the database before anything is pressed: a new save replaces the figures, so the
  // untouched ones must come back exactly as stored, the released player's included.
  const saved = app.db.matchStats
    .where({ match_id: PLAYED })
    .map(({ player_id, goals, assists, minutes }) => ({ player_id, goals, assists, minutes }));
  await app.sees('result-resave-warn');
  expect(await app.sees(`result-released-${PLAYER.inactive}`)).toHaveTextContent(
    'Va plegar el 02/11/2026',
  );

  // The mark ends where it started, so nothing differs from the stored list and no attendance is
  // posted.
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

  // No mark is made again after the refusal, so the second save can only succeed with the marks
  // that were kept.
  accept();
  await app.press('attendance-save');
  await app.sees('Llista desada i monedes al dia.');
  await app.seesNo('attendance-no-list');
  // Six times true shows that marking everybody also overwrote Pau's earlier absent.
  expect(
    app.db.matchAttendance.where({ match_id: COMING }).map(({ attended }) => attended),
  ).toEqual(Array(6).fill(true));
});

test('a squad that failed to load blocks the save, which would erase its figures', async () => {
  // One squad out of two is enough to block: the result is sent whole, and would go out without
  // the lines of the team that did not load.
  const app = await openMatch(PLAYED, {
    prepare: (backEnd) => backEnd.fail('GET', `/admin/teams/${TEAM.rival}/assignments`, 403),
  });
  await app.sees('result-squads-error');
  await app.seesNo('result-mvp');
  expect(await app.sees('result-save')).toBeDisabled();
});

test('a result can be saved without squads and without attendance', async () => {
  const app = await openMatch(COMING, {
    // An empty squad is a valid answer and blocks nothing, unlike a failed one. Failed attendance
    // does not block either, as there are no marks to send first.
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

/** The marks and the results that reached the server, in order. */
function savedInOrder(app: App, playerId: number) {
  // Gives, for example, [false, 'result'] for a list that marked the player absent followed by a
  // result. A list without the player gives undefined.
  return app.log
    .filter(({ method, path }) => method === 'POST' && (ATTENDANCE.test(path) || RESULT.test(path)))
    .map(({ path, body }) => {
      if (RESULT.test(path)) return 'result';
      const { entries } = body as { entries: { player_id: number; attended: boolean }[] };
      return entries.find(({ player_id }) => player_id === playerId)?.attended;
    });
}

test('a mark corrected while the token is refreshed reaches the server last, and then the result', async () => {
  const app = await openMatch(COMING);
  // The handler removes itself before it answers 401, so only the first attempt is turned away and
  // the repeat goes through.
  const acceptToken = app.intercept('POST', ATTENDANCE, async () => {
    acceptToken();
    return json({ error: 'expired' }, 401);
  });
  // While the refresh is held, the first save stays unfinished, and the mark is corrected and the
  // result requested behind it.
  const refresh = app.hold('POST', '/auth/refresh');
  await app.pressAll([`attendance-${PLAYER.pau}-absent`, 'attendance-save']);
  await typeScore(app, '1', '0');
  await app.pressAll([`attendance-${PLAYER.pau}-present`, 'result-save']);
  await app.letThrough(refresh);
  // False appears twice because the first save is repeated with the new token. The corrected mark
  // has to follow it, or the older one would win on the server.
  expect(savedInOrder(app, PLAYER.pau)).toEqual([false, false, true, 'result']);
});

test('a mark taken back after the answer to its save was lost goes out before the result', async () => {
  const app = await openMatch(PLAYED);
  // The app cannot tell whether the absent mark was stored. Going back to present matches what the
  // screen first loaded, yet it must still be sent, or the server could keep the absent.
  const restore = app.loseAnswer('POST', ATTENDANCE);
  await app.pressAll([`attendance-${PLAYER.pau}-absent`, 'attendance-save', "D'acord"]);
  restore();
  await app.pressAll([`attendance-${PLAYER.pau}-present`, 'result-save']);
  expect(savedInOrder(app, PLAYER.pau)).toEqual([false, true, 'result']);
});

test('what somebody else corrects meanwhile is not undone by a save that did not touch it', async () => {
  const app = await openMatch(PLAYED);
  const [line] = app.db.matchStats.where({ match_id: PLAYED });
  const attendance = app.db.matchAttendance.first({ match_id: PLAYED, attended: true });
  if (!line || !attendance) throw new Error('The match has no figures.');
  await app.type('result-away-score', '1');
  await app.type(`result-minutes-${line.player_id}`, '12');

  // Three changes made behind the app's back, each in a spot the user did not edit: the goals of a
  // line whose minutes were typed, the home score, and another player's mark.
  Object.assign(line, { goals: 5 });
  app.db.leagueMatches.update(PLAYED, { home_score: 6 });
  Object.assign(attendance, { attended: false });
  await app.comeBackLater();

  // Marking a rival gives the list something to save. The post then carries the other player's
  // mark too, which must be the new false and not the true loaded at first.
  await app.pressAll([`attendance-${RIVAL_PLAYER}-absent`, 'result-save']);
  expect(savedInOrder(app, attendance.player_id)).toEqual([false, 'result']);
  // Home 6 and goals 5 come from the other person, away 1 and minutes 12 from this user, merged
  // field by field.
  expect(app.sent('POST', RESULT)).toMatchObject([
    {
      home_score: 6,
      away_score: 1,
      players: expect.arrayContaining([
        { player_id: line.player_id, goals: 5, assists: line.assists, minutes: 12 },
      ]),
    },
  ]);
});

test('half of a new score never joins half of one that somebody else saves meanwhile', async () => {
  const app = await openMatch(COMING);
  await app.type('result-home-score', '2');
  app.db.leagueMatches.update(COMING, { home_score: 4, away_score: 4 });
  await app.comeBackLater();
  await app.sees('result-resave-warn');
  expect(await app.sees('result-home-score')).toHaveDisplayValue('2');
  // Blank rather than 4: a 2–4 would be a score that neither person entered.
  expect(await app.sees('result-away-score')).toHaveDisplayValue('');
});

test('a mark made while the result is being saved stays on screen to be saved', async () => {
  const app = await openMatch(COMING);
  await typeScore(app, '2', '1');
  const answer = app.hold('POST', RESULT);
  // The mark comes after the press, so the result under way does not include it.
  await app.pressAll(['result-save', `attendance-${PLAYER.pau}-present`]);
  await app.letThrough(answer);
  await app.pressAll(["D'acord", 'result-save']);
  // The first save sends the result alone; the second finds the new mark, stores it and sends the
  // result again.
  expect(savedInOrder(app, PLAYER.pau)).toEqual(['result', true, 'result']);
  // With nothing left unsaved, the screen closes this time.
  await app.seesNo('league-match-result');
});
