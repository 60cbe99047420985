import { routes } from '@/shell/routes';
import { type App, startApp } from '@test/startApp';

import { EVALUATION, PLAYER, SESSION } from '../../../demo-server/ids';

const UNTIL_RETRIES_END_MS = 8000;

const EVALUATIONS = routes.admin.playerEvaluations(PLAYER.pau);
const LATEST = `/players/${PLAYER.pau}/evaluations/${EVALUATION.pauLatest}`;
const WEDNESDAY = `/sessions/${SESSION.wednesday}`;

const delay = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function markSpeed(app: App, mark: string) {
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.type('evaluate-skill-speed', mark);
}

async function saveStart(app: App, time: string) {
  await app.type('17:30', time);
  await app.press('Desar canvis');
  await app.press('Només aquest dia');
}

test.each([
  ['its reload is slow', 'hold', 'GET'],
  ['its reload fails', 'drop', 'GET'],
  ['the save itself is slow', 'hold', 'PATCH'],
] as const)('an evaluation reopened while %s keeps the new mark', async (_, how, method) => {
  const app = await startApp(EVALUATIONS, { as: 'admin' });
  await markSpeed(app, '12');
  const recover = app[how](method, LATEST);
  await app.press('evaluate-save-btn');
  await app.press(method === 'GET' ? 'OK' : 'Enrere');
  await app.press(`eval-row-${EVALUATION.pauLatest}`);
  await app.wait(UNTIL_RETRIES_END_MS);
  await app.seesNo('evaluate-save-btn');

  recover();
  if (how === 'drop') await app.press('Tornar-ho a provar');
  if (method === 'PATCH') await app.press('OK');
  await app.type('evaluate-notes', 'Molt bé');
  await app.press('evaluate-save-btn');
  expect(app.db.evaluations.get(EVALUATION.pauLatest)).toMatchObject({
    notes: 'Molt bé',
    scores: expect.arrayContaining([{ item_id: 2, score: 12 }]),
  });
});

test('a session edit waits for the last one to show, and sends only what was typed', async () => {
  const app = await startApp(`/(app)${WEDNESDAY}`, { as: 'admin' });
  await app.press('Editar');
  const reload = app.hold('GET', WEDNESDAY);
  await saveStart(app, '17:00');
  await app.press("D'acord");
  await app.press('Editar');
  await app.seesNo('Desar canvis');

  reload();
  expect(await app.sees('17:30')).toHaveDisplayValue('17:00');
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

test.each([routes.coach.session(SESSION.wednesday), `/(app)${WEDNESDAY}`])(
  'the roll of %s moves on under steady tapping, and never back',
  async (path) => {
    const app = await startApp(path, { as: 'coach' });
    app.intercept('POST', `${WEDNESDAY}/attendance`, (_, answer) => delay(400).then(answer));
    app.intercept('GET', WEDNESDAY, async (_, answer) => {
      const asItWasAsked = await answer();
      return delay(1500).then(() => asItWasAsked);
    });
    const marked = () => parseInt(app.texts().find((text) => text.endsWith(' marcats')) ?? '');
    const chips = app.all(/^session-player-.*-present$/);

    const shown: number[] = [];
    for (const chip of chips) {
      const nextTap = Date.now() + 1000;
      await app.press(chip);
      await app.wait(nextTap - Date.now() - 100);
      shown.push(marked());
    }
    expect(shown).toEqual([...shown].sort((a, b) => a - b));
    expect(shown.at(-1)).toBeGreaterThanOrEqual(chips.length - 3);

    await app.wait(3000);
    expect(marked()).toBe(chips.length);
  },
);
