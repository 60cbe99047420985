/*
 * Drives the app over a network that is slow, fails or loses answers, and checks that what people
 * entered is neither lost, undone nor sent twice. A test usually disturbs one request with `hold`,
 * `drop`, `loseAnswer` or `intercept`, acts on the screen meanwhile, then lets the network
 * recover. The results are read from the screen, from the requests sent or from the demo server's
 * data. The cases cover evaluations, session edits, make-up days, attendance and a family's
 * notice.
 */
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { json } from '@test/backEnd';
import { type App, startApp } from '@test/startApp';

import { EVALUATION, PLAYER, SESSION } from '../../../demo-server/ids';

/**
 * After this wait a dropped load has settled as failed, so the test sees the final state and not a
 * retry under way.
 */
const UNTIL_RETRIES_END_MS = 8000;

const EVALUATIONS = routes.admin.playerEvaluations(PLAYER.pau);
const LATEST = `/players/${PLAYER.pau}/evaluations/${EVALUATION.pauLatest}`;
const WEDNESDAY = `/sessions/${SESSION.wednesday}`;
/**
 * The same session has a roll on the coach's route and on the shared one, and both must behave
 * alike.
 */
const ROLLS = [routes.coach.session(SESSION.wednesday), `/(app)${WEDNESDAY}`];
const NEXT_WEEK = `/(app)/sessions/${SESSION.nextWednesday}`;
const PAU = `session-player-${PLAYER.pau}`;

/**
 * It needs the second word, because the scope dialog has a plain `Cancel·lar` button.
 */
const CANCEL_SESSION = /^Cancel·lar aquesta/;

const delay = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * `fetch` rejects with a `TypeError` when the network fails. Chained after `answer`, it makes a
 * request that the server has handled look unanswered.
 */
function loseAnswer(): never {
  throw new TypeError('Failed to fetch');
}

/**
 * Opens the latest evaluation from the list and leaves the mark unsaved.
 */
async function markSpeed(app: App, mark: string) {
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.type('evaluate-skill-speed', mark);
}

async function editWednesday() {
  const app = await startApp(`/(app)${WEDNESDAY}`, { as: 'admin' });
  await app.press('Editar');
  return app;
}

/**
 * The field is found by its placeholder, so this also works when it holds another time. The alert
 * that follows is left to the caller.
 */
async function saveStart(app: App, time: string) {
  await app.type('17:30', time);
  await app.press('Desar canvis');
  await app.press('Només aquest dia');
}

// The danger is a form refilled from the copy that was loaded before the save, which would write
// the old mark back along with the notes.
test.each([
  ['its reload is slow', 'hold', 'GET'],
  ['its reload fails', 'drop', 'GET'],
  ['the save itself is slow', 'hold', 'PATCH'],
] as const)('an evaluation reopened while %s keeps the new mark', async (_, how, method) => {
  const app = await startApp(EVALUATIONS, { as: 'admin' });
  await markSpeed(app, '12');
  const recover = app[how](method, LATEST);
  await app.press('evaluate-save-btn');
  // With the reload disturbed, the save is answered and its alert is closed. With the save itself
  // held there is no alert yet, so the test just goes back.
  await app.press(method === 'GET' ? 'OK' : 'Enrere');
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.wait(UNTIL_RETRIES_END_MS);
  // Until a fresh evaluation has arrived, there must be nothing to save.
  await app.seesNo('evaluate-save-btn');

  recover();
  if (how === 'drop') await app.press('Tornar-ho a provar');
  // The held save is answered only now, so its alert comes up over the reopened evaluation.
  if (method === 'PATCH') await app.press('OK');
  await app.type('evaluate-notes', 'Molt bé');
  await app.press('evaluate-save-btn');
  // The second save changed the notes, and the 12 from the first must still be there.
  expect(app.db.evaluations.get(EVALUATION.pauLatest)).toMatchObject({
    notes: 'Molt bé',
    scores: expect.arrayContaining([{ item_id: 2, score: 12 }]),
  });
});

test('a mark changed while the evaluation is being saved is still there to save', async () => {
  const app = await startApp(EVALUATIONS, { as: 'admin' });
  await markSpeed(app, '12');
  const answer = app.hold('PATCH', LATEST);
  await app.press('evaluate-save-btn');
  await app.type('evaluate-skill-speed', '21');
  await app.letThrough(answer);
  await app.press('OK');
  // The answer belongs to the 12, so it must neither close the form nor replace the 21.
  expect(await app.sees('evaluate-skill-speed')).toHaveDisplayValue('21');

  await app.pressAll(['evaluate-save-btn', 'OK']);
  await app.isAt(`/admin/jugadors/${PLAYER.pau}/avaluacions`);
  expect(app.db.evaluations.get(EVALUATION.pauLatest).scores).toContainEqual({
    item_id: 2,
    score: 21,
  });
});

// Once a creation is on its way the form is locked, because its outcome is unknown until the
// answer. When the answer is lost, the form opens again and can be sent once more.
test('a new evaluation takes no changes on its way, and may be there although its answer was lost', async () => {
  const path = `/players/${PLAYER.pau}/evaluations`;
  const app = await startApp(routes.admin.evaluatePlayer(PLAYER.pau), { as: 'admin' });
  await app.type('evaluate-skill-speed', '12');
  // The half second leaves time to try the fields while the request is under way. The server
  // handles the request before its answer is lost.
  const loseAnswers = app.intercept('POST', path, (_, answer) =>
    delay(500).then(answer).then(loseAnswer),
  );
  await app.press('evaluate-save-btn');
  await app.type('evaluate-skill-speed', '21');
  await app.type('evaluate-notes', 'Molt bé');
  await app.press('evaluate-publish-toggle');
  expect(await app.sees('evaluate-skill-speed')).toHaveDisplayValue('12');
  await app.sees(t('common.errorUnanswered'));
  await app.press("D'acord");
  loseAnswers();
  await app.type('evaluate-skill-speed', '21');
  await app.press('evaluate-save-btn');
  // The first request has no notes and is still published, so neither the typing nor the toggle
  // got through while it was on its way.
  expect(app.sent('POST', path)).toMatchObject([
    { notes: null, is_published: true },
    { items: expect.arrayContaining([{ item_id: 2, score: 21 }]) },
  ]);
});

// A failed connection is not the same as an evaluation without data, so the screen must offer a
// retry.
test('an evaluation that the connection kept from loading can be tried again', async () => {
  const app = await startApp(EVALUATIONS, { as: 'admin' });
  const recover = app.drop('GET', LATEST);
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.wait(UNTIL_RETRIES_END_MS);
  await app.seesNo(t('common.noData'));
  recover();
  await app.press(t('network.retry'));
  await app.sees('evaluate-save-btn');
});

test('a time changed while the session is being saved is still there to save', async () => {
  const app = await editWednesday();
  const answer = app.hold('PATCH', WEDNESDAY);
  await saveStart(app, '17:00');
  await app.type('17:30', '17:15');
  await app.letThrough(answer);
  await app.press("D'acord");
  expect(await app.sees('17:30')).toHaveDisplayValue('17:15');
  await app.type('19:00', '18:45');
  // 17:00 is what the first save stored, so typing it again is no change and only the end is sent.
  await saveStart(app, '17:00');
  expect(app.sent('PATCH', WEDNESDAY).at(-1)).toEqual({
    scope: 'only_this',
    changes: { end_time: '18:45' },
  });
  await app.press("D'acord");
  await app.seesNo('Desar canvis');
});

test('a start that is put back after a save without an answer is saved too', async () => {
  const app = await editWednesday();
  // The reload is held, so the sheet still has 17:30 as the loaded start. Compared with that
  // alone, the restored time would look like no change, and the 17:00 on the server would stay.
  app.hold('GET', WEDNESDAY);
  app.loseAnswer('PATCH', WEDNESDAY);
  await saveStart(app, '17:00');
  await app.press("D'acord");
  await saveStart(app, '17:30');
  expect(app.sent('PATCH', WEDNESDAY).at(-1)).toEqual({
    scope: 'only_this',
    changes: { start_time: '17:30' },
  });
});

test('a session edit waits for the last one to show, and sends only what was typed', async () => {
  const app = await editWednesday();
  const reload = app.hold('GET', WEDNESDAY);
  await saveStart(app, '17:00');
  await app.press("D'acord");
  await app.press('Editar');
  // The previous save is answered but not yet reloaded, and a form filled now would show 17:30.
  await app.seesNo('Desar canvis');

  reload();
  expect(await app.sees('17:30')).toHaveDisplayValue('17:00');
  // Someone else's new end arrives with the refresh. As it was not typed here, it must not appear
  // among the changes.
  app.edit<{ data: { end_time: string } }>(
    'GET',
    WEDNESDAY,
    ({ data }) => (data.end_time = '21:00'),
  );
  await app.pullToRefresh();
  await saveStart(app, '17:15');
  expect(app.sent('PATCH', WEDNESDAY).at(-1)).toEqual({
    scope: 'only_this',
    changes: { start_time: '17:15' },
  });
});

test('what was typed in a session edit survives a failed refresh', async () => {
  const app = await editWednesday();
  await app.type('17:30', '17:15');
  // The refresh fails while the sheet is open. The session already loaded stays on screen, and the
  // typed start with it.
  app.drop('GET', WEDNESDAY);
  await app.pullToRefresh();
  await app.wait(UNTIL_RETRIES_END_MS);
  await app.sees('session-summary');
  expect(await app.sees('17:30')).toHaveDisplayValue('17:15');
});

// The offer has been accepted but the list that would show it is late or fails, and the button
// must stay disabled all the same.
test.each(['hold', 'drop'] as const)('make-up days are offered once (%s)', async (how) => {
  const app = await startApp(`/(app)/sessions/${SESSION.cancelled}`, { as: 'admin' });
  await app.press('cancelled-recovery-pick-days');
  await app.press(/^cancelled-recovery-day-/);
  app[how]('GET', `/admin/sessions/${SESSION.cancelled}/recovery`);
  await app.press('cancelled-recovery-send');
  await app.press("D'acord");
  await app.wait(UNTIL_RETRIES_END_MS);
  expect(await app.sees('cancelled-recovery-pick-days')).toBeDisabled();
});

test('a make-up offer whose answer was lost is not offered again', async () => {
  const offers = `/admin/sessions/${SESSION.cancelled}/recovery`;
  const app = await startApp(`/(app)/sessions/${SESSION.cancelled}`, { as: 'admin' });
  await app.press('cancelled-recovery-pick-days');
  await app.press(/^cancelled-recovery-day-/);
  // The server has taken the offer, so the screen has to show it as made although the app got no
  // answer.
  app.loseAnswer('POST', offers);
  await app.press('cancelled-recovery-send');
  await app.press("D'acord");
  expect(app.texts('cancelled-session-recovery')).toContain('Opcions proposades');
});

/**
 * Receives the function that passes the request to the server, and decides when to call it, or
 * whether to.
 */
type FirstAnswers = (answer: () => Promise<Response>) => Promise<Response>;
// The number says how many of the first requests are treated this way. It is 2 for the expired
// token because both taps are sent before the refresh is let through, and neither reaches the
// server the first time.
test.each<[string, number, FirstAnswers]>([
  ['is slower', 1, (answer) => delay(3000).then(answer)],
  ['is slower and loses its answer', 1, (answer) => delay(3000).then(answer).then(loseAnswer)],
  ['began the refresh of a token', 2, async () => json({ error: 'expired' }, 401)],
])('a corrected mark stands when the mark before it %s', async (_, count, firstAnswers) => {
  const app = await startApp(`/(app)${WEDNESDAY}`, { as: 'coach' });
  // `sent` already includes the current request, so the first one counts as 1.
  app.intercept('POST', `${WEDNESDAY}/attendance`, (__, answer) =>
    app.sent('POST', `${WEDNESDAY}/attendance`).length <= count ? firstAnswers(answer) : answer(),
  );
  // Holding the refresh keeps both marks waiting for the same token, where their order could be
  // lost.
  const refresh = app.hold('POST', '/auth/refresh');
  await app.press(`${PAU}-present`);
  await app.press(`${PAU}-absent`);
  refresh();
  await app.wait(5000);
  expect(await app.sees(`${PAU}-absent`)).toBeSelected();
  // The screen alone could hide a late `present` that overwrote the correction, so the stored
  // attendance is checked too.
  expect(
    app.db.attendance.has({
      player_id: PLAYER.pau,
      session_id: SESSION.wednesday,
      status: 'absent',
    }),
  ).toBe(true);
});

test('a family that changes its mind on another visit is taken at its last word', async () => {
  const app = await startApp(NEXT_WEEK, { as: 'family' });
  // Only the first answer is delayed, by three seconds, so without an order between the two visits
  // the earlier "yes" would reach the server last.
  app.intercept('POST', /declare-intent$/, (_, answer) =>
    app.requests('POST', /declare-intent$/).length === 1 ? delay(3000).then(answer) : answer(),
  );
  await app.pressAll(['Vindrà', 'Enrere']);
  await app.go(NEXT_WEEK);
  await app.pressAll(['No vindrà', 'No vindrà sense motiu (no recuperable)', 'app-dialog-btn-1']);
  // Five seconds outlast the delayed request, so both have ended before the check.
  await app.wait(5000);
  await app.sees('Has avisat que no vindrà');
});

test.each(ROLLS)('the roll of %s shows a mark although its answer was lost', async (path) => {
  const app = await startApp(path, { as: 'coach' });
  // The mark is stored, and only its answer is missing. The roll must not fall back to unmarked.
  app.loseAnswer('POST', `${WEDNESDAY}/attendance`);
  await app.press(`${PAU}-present`);
  expect(await app.sees(`${PAU}-present`)).toBeSelected();
});

test('the roll shows a mark whose answer was lost after the coach had left', async () => {
  const app = await startApp(routes.coach.home, { as: 'coach' });
  await app.press(`coach-session-${SESSION.wednesday}`);
  const answerLost = Promise.withResolvers<void>();
  // Waiting for both promises ensures that the server has stored the mark, and lets the test
  // choose the moment of the failure: after the coach is back on the list.
  app.intercept('POST', `${WEDNESDAY}/attendance`, (_, answer) =>
    Promise.all([answer(), answerLost.promise]).then(loseAnswer),
  );
  await app.pressAll([`${PAU}-present`, 'Enrere']);
  answerLost.resolve();
  // The alert appears on the list, away from the roll, and has to be closed before the session is
  // opened again.
  await app.pressAll(["D'acord", `coach-session-${SESSION.wednesday}`]);
  expect(await app.sees(`${PAU}-present`)).toBeSelected();
});

test.each(ROLLS)('the roll of %s shows a mark although its reload failed', async (path) => {
  const app = await startApp(path, { as: 'coach' });
  // The mark itself is accepted and only the reload after it fails, which leaves the old roll as
  // the last one loaded.
  const recover = app.drop('GET', WEDNESDAY);
  await app.press(`${PAU}-present`);
  await app.wait(UNTIL_RETRIES_END_MS);
  recover();
  await app.wait(6000);
  expect(await app.sees(`${PAU}-present`)).toBeSelected();
});

// Taps come a second apart, while a reload takes a second and a half, so each reload is older than
// the latest tap when it arrives. The count of marks must neither drop nor stand still until the
// tapping ends.
test.each(ROLLS)('the roll of %s moves on under steady tapping, and never back', async (path) => {
  const app = await startApp(path, { as: 'coach' });
  app.intercept('POST', `${WEDNESDAY}/attendance`, (_, answer) => delay(400).then(answer));
  app.intercept('GET', WEDNESDAY, async (_, answer) => {
    // The answer is taken at once and delivered later, so it shows the roll as it was when asked
    // for.
    const asItWasAsked = await answer();
    return delay(1500).then(() => asItWasAsked);
  });
  // Without a line ending in `marcats` this is `NaN`, which fails the comparisons with the number
  // of chips.
  const marked = () => parseInt(app.texts().find((text) => text.endsWith(' marcats')) ?? '');
  const chips = app.all(/^session-player-.*-present$/);

  const shown: number[] = [];
  for (const chip of chips) {
    // The count is read 100 ms before the next tap is due, whatever time the press itself took.
    const nextTap = Date.now() + 1000;
    await app.press(chip);
    await app.wait(nextTap - Date.now() - 100);
    shown.push(marked());
  }
  expect(shown).toEqual([...shown].sort((a, b) => a - b));
  // The display may trail by up to three marks during the tapping; three quiet seconds later none
  // may be missing.
  expect(shown.at(-1)).toBeGreaterThanOrEqual(chips.length - 3);

  await app.wait(3000);
  expect(marked()).toBe(chips.length);
});

/**
 * The whole body is compared, so a `status` sent along with the new end would fail the test.
 */
const NEW_END_FOR_ALL = { scope: 'all', changes: { end_time: '18:45' } };

// Each case disturbs the cancellation and returns the function that restores the network. The
// first two wait ten seconds before the next edit. The last holds the session's load and goes on
// at once, so the refusal alone has to tell that nothing was cancelled.
test.each<[string, (app: App) => () => void, number]>([
  ['refused', (app) => app.fail('PATCH', WEDNESDAY, 409), 10_000],
  ['lost on its way', (app) => app.drop('PATCH', WEDNESDAY), 10_000],
  [
    'refused a moment ago',
    (app) => {
      app.hold('GET', WEDNESDAY);
      return app.fail('PATCH', WEDNESDAY, 409);
    },
    0,
  ],
])('a cancellation that was %s and given up is not undone on all the days', async (_, fail, ms) => {
  const app = await editWednesday();
  const lift = fail(app);
  await app.pressAll([CANCEL_SESSION, 'Desar canvis', 'Només aquest dia', "D'acord"]);
  lift();
  await app.wait(ms);

  // Unticks the cancellation. If the app still took it for stored, it would send `scheduled` to
  // all the days and bring back others that had been cancelled.
  await app.press(CANCEL_SESSION);
  await app.type('19:00', '18:45');
  await app.pressAll(['Desar canvis', 'Tots els dies']);
  expect(app.sent('PATCH', WEDNESDAY).at(-1)).toEqual(NEW_END_FOR_ALL);
});

test('a start saved for one day is not sent again for all of them', async () => {
  const app = await editWednesday();
  const answer = app.hold('PATCH', WEDNESDAY);
  await app.type('17:30', '17:00');
  await app.pressAll(['Desar canvis', 'Només aquest dia']);
  // Typed while the start is being saved, so the answer leaves the sheet open.
  await app.type('19:00', '18:45');
  // With the reload held, the loaded session still says 17:30. Only the memory of the stored 17:00
  // keeps the start out of the second save, which would otherwise move it on every day.
  app.hold('GET', WEDNESDAY);
  await app.letThrough(answer);
  await app.pressAll(["D'acord", 'Desar canvis', 'Tots els dies']);
  expect(app.sent('PATCH', WEDNESDAY).at(-1)).toEqual(NEW_END_FOR_ALL);
});

test('an evaluation that a colleague has hidden and corrected is not published again as it was', async () => {
  const app = await startApp(routes.admin.playerEvaluations(PLAYER.pau), { as: 'admin' });
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.sees('evaluate-notes');
  const { scores } = app.db.evaluations.get(EVALUATION.pauLatest);
  // Changes the server's data directly, so the open form learns of it only from the reload on
  // coming back.
  app.db.evaluations.update(EVALUATION.pauLatest, {
    is_published: false,
    scores: scores.map((mark) => (mark.item_id === 2 ? { ...mark, score: 13 } : mark)),
  });
  await app.comeBackLater();

  await app.type('evaluate-notes', 'Molt bé');
  await app.press('evaluate-save-btn');
  // The request carries fields that were not typed here, and these must hold the colleague's
  // values: hidden, and 13 for the mark.
  expect(app.sent('PATCH', /evaluations\/\d+$/)).toMatchObject([
    { is_published: false, items: expect.arrayContaining([{ item_id: 2, score: 13 }]) },
  ]);
});

test('a tap on a roll whose rows have just moved marks nobody', async () => {
  const app = await startApp(routes.coach.session(SESSION.wednesday), { as: 'coach' });
  // The first row will leave the roll, the second is marked, and the third is tapped right
  // afterwards.
  const [leaver, marked, next] = app
    .all(/^session-player-\d+$/)
    .map(({ props }) => String(props.testID));
  // From now on the server's roll lacks the first player, so the reload that follows the mark
  // moves the other rows up.
  app.edit<{ data: { attendance: { player: { id: number } }[] } }>('GET', WEDNESDAY, ({ data }) => {
    data.attendance = data.attendance.filter(
      ({ player }) => leaver !== `session-player-${player.id}`,
    );
  });
  await app.press(`${marked}-present`);
  await app.press(`${next}-absent`);
  // The second tap lands just as the rows have moved, when it may have been meant for another
  // player, so it must send nothing.
  expect(app.sent('POST', /attendance/)).toHaveLength(1);
});

test('a start put back after a lost answer is saved, though an older session lands in between', async () => {
  const app = await editWednesday();
  // This load is asked for before the save and delivered after it, so it still brings 17:30 and
  // says nothing about the save.
  const deliver = app.holdAnswers('GET', WEDNESDAY);
  await app.comeBackLater();

  app.loseAnswer('PATCH', WEDNESDAY);
  await app.type('17:30', '17:00');
  await app.pressAll(['Desar canvis', 'Només aquest dia', "D'acord"]);
  // Holds the later loads, so the older session is the only one to arrive.
  app.hold('GET', WEDNESDAY);
  await app.letThrough(deliver);

  await app.type('17:30', '17:30');
  await app.pressAll(['Desar canvis', 'Només aquest dia']);
  // If the older load had cleared the memory of the unanswered 17:00, the restored 17:30 would
  // have counted as no change and the server would have kept 17:00.
  expect(app.db.sessions.get(SESSION.wednesday).start_time).toMatch(/^17:30/);
});
