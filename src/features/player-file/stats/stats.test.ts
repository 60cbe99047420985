/*
 * Runs the statistics tab inside the whole app, against a demo server whose answers a test can
 * hold back, fail, edit or replace. The tests press and read by test ID, as staff or as family,
 * and mostly check the mark on the card to learn which evaluation is shown. Since that mark counts
 * up, it is read through a helper that first waits for the count to end.
 */
import { startApp, type App } from '@test/startApp';

import { EVALUATION, OBSERVATION, PLAYER } from '../../../../demo-server/ids';

const { pau, nil } = PLAYER;
const STATS = `/(app)/jugadors/${pau}/stats`;
/**
 * Matches the request for a single evaluation but not the one for the list, which has no number at
 * its end.
 */
const DETAIL = /evaluations\/\d+$/;
const NO_EVALUATIONS = 'Encara no hi ha avaluacions';

/**
 * Opens the select first, then presses the option for the evaluation.
 */
async function choose(app: App, select: 'a' | 'b', evaluationId: number) {
  await app.press(`stats-eval-${select}`);
  await app.press(`stats-eval-${select}-option-${evaluationId}`);
}

/**
 * The entrance lasts 800 ms, so 900 ms is enough to read the final mark and not one on the way to
 * it.
 */
async function countedMark(app: App) {
  await app.wait(900);
  return app.texts('stats-overall-score').join();
}

test('a rise in tier is celebrated once, and two evaluations are compared', async () => {
  const app = await startApp(STATS, { as: 'coach' });
  await app.sees('OR!');
  // Less than the final 66 shows that the count is still running. The list holds one text, which
  // Number turns into its value.
  expect(Number(app.texts('stats-overall-score'))).toBeLessThan(66);
  expect(await countedMark(app)).toBe('66');
  await app.wait(1500);
  await app.seesNo('tier-up');
  // The latest mark of 66 less the 58 before it.
  expect(app.texts('stats-trend')).toContain('+8.0');

  await choose(app, 'b', EVALUATION.pauPrevious);
  // The first skill went from 65 to 71.
  expect(app.texts('skill-1')).toEqual(['Acceleració', '+6', '71']);

  // A now takes the evaluation that B held, so B has to fall back to no comparison.
  await choose(app, 'a', EVALUATION.pauPrevious);
  expect(await countedMark(app)).toBe('58');
  expect(app.texts('stats-eval-b')).toContain('Cap');
  // Back on the evaluation that was celebrated at the start, which must not set the celebration
  // off again.
  await choose(app, 'a', EVALUATION.pauLatest);
  expect(app.all('tier-up')).toEqual([]);
});

test('a private comment survives a refusal, and stays among the staff', async () => {
  const app = await startApp(STATS, { as: 'coach' });
  await app.press('stats-comment-cta');
  // The spaces at both ends are typed on purpose: the request has to carry the text without them.
  await app.type('comentari-body', '  Parlar amb la família. ');
  await app.press('comentari-categoria-mental');
  await app.press('comentari-privat');
  // The refusal lasts until mend is called. The second save then goes through without anything
  // being typed again, which proves that the sheet kept its contents.
  const mend = app.fail('POST', /observations$/, 422, { message: 'Ara no es pot.' });
  await app.press('Desar');
  await app.sees('Ara no es pot.');
  await app.press("D'acord");
  mend();
  await app.press('Desar');

  // The refused attempt was sent too, so the last request is the one to look at.
  expect(app.sent('POST', /observations$/).at(-1)).toEqual({
    player_id: pau,
    body: 'Parlar amb la família.',
    category: 'mental',
    is_private: true,
    observation_date: '2026-11-18',
  });
  expect(app.texts(/^obs-comment-/)).toEqual(
    expect.arrayContaining(['Mental', '· Privada', 'Parlar amb la família.']),
  );
});

test('a family gets neither private comments nor the staff controls', async () => {
  const app = await startApp(STATS, { as: 'family' });
  // Waiting for the public comment first makes sure the feed has loaded, or the absence of the
  // private one would prove nothing.
  await app.sees(`obs-comment-${OBSERVATION.pauTechnical}`);
  await app.seesNo(`obs-comment-${OBSERVATION.pauPrivate}`);
  // One pattern covers the evaluate button and both test IDs of the comment button.
  await app.seesNo(/^stats-(evaluate|comment)-cta/);
});

test('a link selects its evaluation, or highlights its comment, when the data comes late', async () => {
  // Starts as an empty function because the real one is only handed over while the app is being
  // prepared.
  let release = () => {};
  const app = await startApp(`${STATS}?eval=${EVALUATION.pauFlat}`, {
    as: 'family',
    prepare: ({ hold }) => (release = hold('GET', /evaluations$/)),
  });
  // Three seconds without the list, so the link has to wait for its evaluation instead of giving
  // up.
  await app.wait(3000);
  release();
  await app.sees('radar-technical');
  expect(await countedMark(app)).toBe('44');

  // This evaluation has a comment but no mark, so its row is highlighted and the selection stays
  // on the 44 from before.
  await app.go(`${STATS}?eval=${EVALUATION.pauCommentOnly}`);
  await app.sees('row-highlight');
  await app.wait(10_000);
  await app.seesNo('row-highlight');
  expect(await countedMark(app)).toBe('44');
});

test('an evaluation opened from the timeline after another, and a comment, is selected', async () => {
  // The index becomes the id of each event, and so the number in its test ID. The comment stands
  // between two evaluations to check that it doesn't block the selection that follows.
  const data = [
    { event_type: 'evaluation', event_params: { evaluation_id: EVALUATION.pauPrevious } },
    { event_type: 'note', event_params: { observation_id: OBSERVATION.pauTechnical } },
    { event_type: 'evaluation', event_params: { evaluation_id: EVALUATION.pauLatest } },
  ].map((event, id) => ({ ...event, id, title: 'Pau' }));
  const app = await startApp(`/(app)/jugadors/${pau}/timeline`, {
    as: 'family',
    prepare: ({ answer }) => answer('GET', /timeline$/, { data }),
  });
  await app.press('timeline-open-0');
  expect(await countedMark(app)).toBe('58');
  for (const id of [1, 2]) await app.pressAll(['tab-profile-timeline', `timeline-open-${id}`]);
  expect(await countedMark(app)).toBe('66');
});

test('coming back to the tab loads newer evaluations, and keeps the one shown', async () => {
  const app = await startApp(STATS, { as: 'family' });
  await app.press('tab-profile-health');
  const latest = app.db.evaluations.get(EVALUATION.pauLatest);
  const scores = [{ item_id: 1, score: 90 }];
  // A copy of the latest evaluation with a later date. Its id is blanked, or it would carry that
  // of the evaluation it was copied from.
  app.db.evaluations.insert({ ...latest, id: undefined, evaluation_date: '2026-11-18', scores });
  await app.press('tab-profile-stats');
  await app.sees('10 avaluacions');
  // The list has grown, but the evaluation on the screen is still the one with 66.
  expect(await countedMark(app)).toBe('66');
});

test('a mark that has been counted up is not counted again on the way back from another screen', async () => {
  const app = await startApp(STATS, { as: 'coach' });
  expect(await countedMark(app)).toBe('66');
  await app.press('stats-evaluate-cta');
  await app.goBack();
  // Read at once, without the waiting helper: a count that had started over would show a lower
  // number here.
  expect(app.texts('stats-overall-score')).toEqual(['66']);
});

test('only a child without a mark is said to have no evaluations', async () => {
  let release = () => {};
  const app = await startApp(STATS, {
    as: 'admin',
    // The detail of the older evaluation fails and that of the latest is held back, which gives
    // both the loading state and the load error in one run.
    prepare({ fail, hold }) {
      fail('GET', `/players/${pau}/evaluations/${EVALUATION.pauPrevious}`, 404);
      release = hold('GET', `/players/${pau}/evaluations/${EVALUATION.pauLatest}`);
    },
  });
  await app.sees('stats-loading');
  release();
  await choose(app, 'a', EVALUATION.pauPrevious);
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo(NO_EVALUATIONS);

  // Counted before the switch to a player without scored evaluations, for whom no detail may be
  // requested.
  const details = app.requests('GET', DETAIL).length;
  await app.go(`/(app)/jugadors/${nil}/stats`);
  await app.sees(NO_EVALUATIONS);
  await app.sees('stats-comment-cta-empty');
  expect(app.requests('GET', DETAIL)).toHaveLength(details);
});

test('a position without a short name has no chip', async () => {
  const app = await startApp(STATS, {
    as: 'family',
    // Replaces the position with one that has a name but no short name. The details can still show
    // it, while the chip on the card has nothing to print.
    prepare: ({ edit }) =>
      edit<object>('GET', `/players/${pau}`, (body) =>
        Object.assign(body, { position: { id: 1, name: 'Extrem' } }),
      ),
  });
  await app.sees('Extrem');
  await app.seesNo('stats-position-chip');
});
