/*
 * Runs the change-plan screen against a demo server whose records each test adjusts before the app
 * starts. Together the tests pin down which prices are offered, when a group must be kept, and how
 * confirming behaves while the child's groups are loading or have failed to load. The request
 * body, or its absence, is checked where a wrong pick could otherwise be sent.
 */
import { startApp } from '@test/startApp';

import { GROUP, PLAN, PLAYER, priceId, SUBSCRIPTION } from '../../../../demo-server/ids';

const SCREEN = `/(app)/compte/canviar-pla/${SUBSCRIPTION.pauTraining}`;
const CHANGE = `/subscriptions/${SUBSCRIPTION.pauTraining}/change-plan`;
const CHILD = `/players/${PLAYER.pau}`;

const choice = (plan: number, position?: number) => `plan-choice-${priceId(plan, position)}`;
const ONE_DAY = choice(PLAN.training, 1);
const THREE_DAYS = choice(PLAN.training, 3);

test('only other monthly prices of the same category, billed by card, are offered', async () => {
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare({ db }) {
      // Each edit breaks one condition of planChoices: the first fails the billing type, the
      // second the monthly interval.
      db.plans.update(PLAN.combo, { billing_type: 'external' });
      db.planPrices.update(priceId(PLAN.technique, 2), { billing_interval: null });
    },
  });
  expect(app.texts(ONE_DAY)).toEqual(['Escola de futbol', '1d · 39,00 € · al mes']);
  await app.sees(choice(PLAN.technique, 1));
  for (const excluded of [
    choice(PLAN.training, 2),
    choice(PLAN.technique, 2),
    choice(PLAN.combo),
    choice(PLAN.club),
  ]) {
    await app.seesNo(excluded);
  }
  expect(await app.sees('confirm-change')).toBeDisabled();
});

test('a group is asked for only when some no longer fit, and each choice forgets it', async () => {
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare({ db }) {
      // A limit of 2 still holds the child's two groups, so THREE_DAYS asks for none. The
      // end_reason below adds the second paragraph to the confirmation.
      db.planPrices.update(priceId(PLAN.training, 3), { max_schedules: 2 });
      db.subscriptions.update(SUBSCRIPTION.pauTraining, { end_reason: 'switched' });
    },
  });
  const monday = `keep-group-${GROUP.aleviMonday}`;
  await app.press(ONE_DAY);
  expect(app.all(/^keep-group-/)).toHaveLength(2);
  await app.press(monday);
  // Pressing the price already chosen also replaces the picks, so the kept group is dropped.
  await app.press(ONE_DAY);
  expect(await app.sees(monday)).not.toBeChecked();

  for (const roomy of [choice(PLAN.technique, 1), THREE_DAYS]) {
    await app.press(roomy);
    await app.seesNo(monday);
  }
  app.fail('POST', CHANGE, 409, 'No hi ha places.');
  await app.press('confirm-change');
  await app.sees(/Segur que vols continuar\?\s+Tens la baixa programada/);
  await app.press('Confirmar el canvi');
  await app.sees('No hi ha places.');
  // The body carries no keep_schedule_id, although a group was pressed earlier in the test.
  expect(app.sent('POST', CHANGE)).toEqual([{ new_plan_price_id: priceId(PLAN.training, 3) }]);
});

test("while the child's groups load, or load again, only a choice that needs them waits", async () => {
  const app = await startApp('/(app)/compte', { as: 'family' });
  // The first visit covers groups that were never loaded; the second covers a reload with earlier
  // data still present, where isSuccess alone would not make the button wait.
  for (let visit = 0; visit < 2; visit += 1) {
    const release = app.hold('GET', CHILD);
    await app.go(SCREEN);
    await app.press(ONE_DAY);
    expect(await app.sees('confirm-change')).toBeDisabled();
    await app.press(choice(PLAN.technique, 1));
    expect(await app.sees('confirm-change')).toBeEnabled();

    await app.letThrough(release);
    await app.press(ONE_DAY);
    expect(await app.sees('confirm-change')).toBeEnabled();
    await app.goBack();
    await app.wait(30_000);
  }
});

test("when the child's groups failed to load, a choice that needs them is not sent", async () => {
  const app = await startApp(SCREEN, {
    as: 'family',
    prepare: ({ fail }) => fail('GET', CHILD, 404),
  });
  await app.press(ONE_DAY);
  // The button can be pressed after the failed load; confirm then shows the error and fetches
  // again instead of sending.
  await app.press('confirm-change');
  await app.sees("No s'ha pogut canviar de pla. Torna-ho a provar.");
  expect(app.sent('POST', CHANGE)).toEqual([]);
});
