/*
 * Drives the evaluation screens through the whole app against the demo back end, acting as a
 * coach, an administrator or a family. Each test starts the app on a route, works the controls by
 * test id or visible Catalan text, then checks the requests sent, the rows in app.db or the screen
 * reached. The prepare hook alters data or answers before the app opens, while changes to app.db
 * halfway through a test imitate somebody else's action. Much of the suite concerns whether marks
 * travel by item id or by name.
 */
import { statsApi } from '@/api-client';
import { routes } from '@/shell/routes';
import { type App, startApp } from '@test/startApp';

import { EVALUATION, EVALUATION_ITEM, PLAYER, SESSION } from '../../../../demo-server/ids';

const ITEMS = '/reference/evaluation-items';
const { pau, laia } = PLAYER;

const editPath = (playerId: number, evalId: number) =>
  routes.admin.evaluatePlayer(playerId, { evalId });

/**
 * Presses save and returns the body of the latest PATCH to a single evaluation. The cast hides
 * that at(-1) gives undefined when no such request was sent, so callers must have a form open that
 * edits an existing evaluation.
 */
async function savedChanges(app: App) {
  await app.press('evaluate-save-btn');
  return app.sent('PATCH', /\/evaluations\/\d+$/).at(-1) as { items: { item_id: number }[] };
}

// Letters are stripped while typing, so '7a1' becomes 71. The 150 is clamped to 100 for the mean,
// (71 + 100) / 2 = 85.5, yet it still blocks saving. Once it is replaced by 0, two skills count as
// rated, and the 0 must travel as 0, not as null. Notes made of spaces are trimmed away to null.
test('a coach marks some skills, and the blank ones travel as null', async () => {
  const app = await startApp(routes.coach.session(SESSION.wednesday), { as: 'coach' });
  await app.go(routes.coach.evaluate(pau));
  expect(app.texts('evaluate-player-name')).toEqual(['Pau Ferrer Puig']);
  await app.sees('evaluate-empty-hint');
  expect(await app.sees('evaluate-save-btn')).toBeDisabled();

  await app.type('evaluate-skill-speed', '7');
  await app.type('evaluate-skill-speed', '7a');
  expect(await app.sees('evaluate-skill-speed')).toHaveDisplayValue('7');
  await app.type('evaluate-skill-speed', '7a1');
  await app.type('evaluate-skill-duels', '150');
  expect(app.texts('evaluate-overall')).toEqual(['85.5']);
  await app.sees('evaluate-out-of-range');
  expect(await app.sees('evaluate-save-btn')).toBeDisabled();

  await app.type('evaluate-skill-duels', '0');
  await app.sees(/^Es desaran 2 de \d+ aspectes/);
  await app.type('evaluate-notes', '  ');
  await app.press('evaluate-save-btn');
  const scores: Record<number, number> = { 2: 71, 4: 0 };
  expect(app.sent('POST', `/players/${pau}/evaluations`)).toEqual([
    {
      player_id: pau,
      evaluation_date: '2026-11-18',
      season_id: 0,
      items: app.db.evaluationItems
        .where({ is_active: true })
        .map(({ id }) => ({ item_id: id, score: scores[id] ?? null })),
      notes: null,
      is_published: true,
    },
  ]);
  await app.sees('Avaluació creada');
  await app.press('OK');
  await app.isAt(`/coach/sessions/${SESSION.wednesday}`);
});

// Saving must carry the switched publish flag, and the row in the list must then show the new
// state. A long press and the delete button both lead to a confirmation, and cancelling it must
// send no DELETE at all.
test('an administrator publishes a draft from the list, and then deletes it', async () => {
  const app = await startApp(routes.admin.playerEvaluations(laia), { as: 'admin' });
  const row = `eval-row-${EVALUATION.laiaDraft}`;
  expect(app.texts(row)).toEqual(
    expect.arrayContaining(['ESBORRANY', 'Marc Soler Vives · 10 ítems']),
  );
  await app.press(row);
  await app.press('evaluate-publish-toggle');
  expect(await savedChanges(app)).toEqual({
    items: expect.any(Array),
    notes: null,
    is_published: true,
  });
  await app.press('OK');
  expect(app.texts(row)).toContain('PUBLICADA');

  await app.fire(row, 'longPress');
  await app.sees(/^L'avaluació del 16\/11\/2026/);
  await app.press('Cancel·lar');
  expect(app.requests('DELETE', /evaluations/)).toEqual([]);
  await app.press(`eval-delete-${EVALUATION.laiaDraft}`);
  await app.press('Eliminar');
  await app.seesNo(row);
});

// The answer is given oldest first, so the expected order proves that the list sorts by itself.
// The score 39.96 is shown rounded, as 40, and the missing one as a dash, both in the same red.
test('the list is newest first, and names an unknown evaluator by id', async () => {
  const app = await startApp(routes.admin.playerEvaluations(pau), {
    as: 'admin',
    prepare: (backEnd) =>
      backEnd.answer('GET', `/players/${pau}/evaluations`, [
        { id: 1, evaluation_date: '2026-01-05', overall_score: '39.96', evaluated_by: 4 },
        { id: 2, evaluation_date: '2026-03-01', overall_score: null },
      ]),
  });
  expect(app.all(/^eval-row-/).map(({ props }) => props.testID)).toEqual([
    'eval-row-2',
    'eval-row-1',
  ]);
  expect(app.texts('eval-row-1')).toContain('#4');
  for (const overall of ['40', '–'])
    expect(await app.sees(overall)).toHaveStyle({ color: '#EF4444' });
});

// The mark has a real id but no offered item, so skillRows adds an inactive row for it. As every
// row still has a positive id, the body goes by item id, and leaving this row out would lose the
// 42.
test('the mark of an item since deactivated is shown as such and sent back', async () => {
  const app = await startApp(editPath(1, EVALUATION.withInactiveItem), { as: 'admin' });
  await app.sees('Resistència · desactivat');
  expect((await savedChanges(app)).items).toContainEqual({
    item_id: EVALUATION_ITEM.stamina,
    score: 42,
  });
});

// Marks without a usable id are matched to the items by name, and each row then takes the item's
// own id, so the save can go by id. A leftover mark would show as an inactive row, hence the check
// that there is none. Vision has no saved mark and goes out as null.
test('an evaluation in the older shape fills the real items, once each', async () => {
  const app = await startApp(editPath(pau, EVALUATION.pauFlat), { as: 'admin' });
  const { scores } = app.db.evaluations.get(EVALUATION.pauFlat);
  await app.seesNo(/desactivat/);
  expect((await savedChanges(app)).items).toEqual([
    ...scores,
    { item_id: EVALUATION_ITEM.vision, score: null },
  ]);
});

// A mark with neither an id nor an offered item leaves its row without a positive id, which turns
// the whole body to names. The academy's own skill has no named field there, so its row is locked
// and left out. The final comparison proves that only item 2 changed, to 61, and that the omitted
// marks kept their values.
test.each([
  ['in the older shape', EVALUATION.pauFlat],
  ['without its id', EVALUATION.pauLatest],
])(
  "a mark %s on an item since deactivated sends all by name, and locks the academy's items",
  async (_, id) => {
    const app = await startApp(editPath(pau, id), {
      as: 'admin',
      // Item 2 is withdrawn, and the id of its mark is blanked in the answer to the form, not in
      // the database. An answer without items gets the empty default and passes unchanged.
      prepare({ db, edit }) {
        db.evaluationItems.update(2, { is_active: false });
        edit<{ items?: { item_id: number | null }[] }>(
          'GET',
          /evaluations\/\d+$/,
          ({ items = [] }) => {
            for (const mark of items) if (mark.item_id === 2) mark.item_id = null;
          },
        );
      },
    });
    const { scores } = app.db.evaluations.get(id);
    await app.sees('Velocitat · desactivat');
    expect(await app.sees('evaluate-skill-visio')).toBeDisabled();
    await app.type('evaluate-skill-speed', '61');
    expect(await savedChanges(app)).not.toHaveProperty('items');
    await app.sees('Avaluació actualitzada');
    expect(app.db.evaluations.get(id).scores).toEqual(
      scores.map((mark) => (mark.item_id === 2 ? { ...mark, score: 61 } : mark)),
    );
  },
);

// Calls the API directly, because evaluationBody yields either items or names and the form cannot
// produce this mixture. It pins the rule of the demo server on which the other tests lean.
test('the demo back end refuses marks that come both ways', async () => {
  await startApp(routes.admin.home, { as: 'admin' });
  const mixture = { items: [], speed: 61, notes: null, is_published: true };
  await expect(statsApi.updateEvaluation(pau, EVALUATION.pauFlat, mixture)).rejects.toMatchObject({
    response: { status: 422 },
  });
});

// The PATCH is held until the user is back on the list. The alert for a late success has a plain
// OK button without onDone, so pressing it must not navigate a second time.
test('a save that is answered after the user has left closes no other screen', async () => {
  const app = await startApp(routes.admin.playerEvaluations(laia), { as: 'admin' });
  await app.press(`eval-row-${EVALUATION.laiaDraft}`);
  const answer = app.hold('PATCH', /evaluations/);
  await app.press('evaluate-save-btn');
  await app.press('Enrere');
  answer();
  await app.press('OK');
  await app.isAt(`/admin/jugadors/${laia}/avaluacions`);
});

// With the items missing, the factory ones stand in with negative ids, so the body goes by name.
// The academy's own mark becomes a locked row: it is counted in the 11 of 11, but stays out of the
// request, and the stored 77 must survive the save.
test("without the items, the marks are saved by name, and the academy's own is left as it was", async () => {
  const own = { item_id: EVALUATION_ITEM.vision, score: 77 };
  const app = await startApp(editPath(pau, EVALUATION.pauLatest), {
    as: 'admin',
    prepare({ db, fail }) {
      fail('GET', ITEMS, 404);
      db.evaluations.get(EVALUATION.pauLatest).scores.push(own);
    },
  });
  expect(app.texts('evaluate-rated-count')).toEqual(['11 de 11 aspectes avaluats']);
  expect(await app.sees('evaluate-skill-visio')).toBeDisabled();
  await app.type('evaluate-skill-speed', '99');
  const acceleration = app.db.evaluations.get(EVALUATION.pauLatest).scores[0]?.score;
  const body = await savedChanges(app);
  expect(body).toMatchObject({ acceleration, speed: 99 });
  expect(body).not.toHaveProperty('items');
  expect(app.db.evaluations.get(EVALUATION.pauLatest).scores).toContainEqual(own);
});

// The evaluation vanishes from the server after the list, or the form, has opened on it. The
// failed request must refresh the list all the same. The save case needs the extra 'Enrere', since
// a failed save does not call onDone.
test.each([
  ['deletion', `eval-delete-${EVALUATION.pauLatest}`, ['Eliminar', "D'acord"]],
  ['save', `eval-row-${EVALUATION.pauLatest}`, ['evaluate-save-btn', "D'acord", 'Enrere']],
])('an evaluation that a %s finds gone leaves the list', async (_, start, steps) => {
  const app = await startApp(routes.admin.playerEvaluations(pau), { as: 'admin' });
  await app.press(start);
  app.db.evaluations.remove(EVALUATION.pauLatest);
  await app.pressAll(steps);
  await app.seesNo(`eval-row-${EVALUATION.pauLatest}`);
});

// The first save still lists the deleted item and is refused. That failure also invalidates the
// evaluation items, so the form rebuilds its rows without it, and the second save passes with no
// retyping.
test('a save refused for an item since deleted can be sent again without it', async () => {
  const app = await startApp(routes.coach.evaluate(pau), { as: 'coach' });
  await app.type('evaluate-skill-speed', '64');
  app.db.evaluationItems.remove(EVALUATION_ITEM.vision);
  await app.press('evaluate-save-btn');
  await app.press("D'acord");
  await app.press('evaluate-save-btn');
  await app.sees('Avaluació creada');
});

// The first wait lets the form fall back on the factory items, and the second lets the real ones
// load. The vision field exists only among the real items, so its appearance proves the swap. The
// 64 is kept because typed text is stored by skill name, not by id.
test('what was typed survives when the items arrive after an outage', async () => {
  const app = await startApp(routes.coach.home, { as: 'coach' });
  const recover = app.fail('GET', ITEMS, 503);
  await app.go(routes.coach.evaluate(pau));
  await app.wait(8000);
  await app.type('evaluate-skill-speed', '64');
  recover();
  await app.wait(6000);
  await app.sees('evaluate-skill-visio');
  expect(await app.sees('evaluate-skill-speed')).toHaveDisplayValue('64');
});

// No evaluation is expected under id 999, so the screen must show its title and the empty text,
// with no save button.
test('an evaluation that fails to load leaves a way back and no form', async () => {
  const app = await startApp(routes.admin.playerEvaluations(pau), { as: 'admin' });
  await app.go(editPath(pau, 999));
  await app.sees('Editar avaluació');
  await app.sees('Sense dades');
  await app.seesNo('evaluate-save-btn');
  await app.press('Enrere');
  await app.isAt(`/admin/jugadors/${pau}/avaluacions`);
});

test("a family is led to the child's stats instead", async () => {
  const app = await startApp(routes.sessions.evaluate(pau), { as: 'family' });
  await app.isAt(`/jugadors/${pau}/stats`);
  await app.seesNo('evaluate-save-btn');
});
