/*
 * Checks the gift rules as plain functions first, then the whole screen in the running app against
 * the demo server. The screen tests enter through the player's hub, press controls by test id and
 * compare the requests sent or the stored rows. Several of them hold, drop or alter an answer to
 * reach states that depend on timing.
 */
import type { Plan, PlanPrice } from '@/api-client';
import { startApp } from '@test/startApp';

import { GROUP, PLAN, PLAYER, priceId, SUBSCRIPTION } from '../../../../demo-server/ids';
import { grantBody, type Offer, optionsOf, partialDiscountBody, potAplicar } from './giftRules';

const HUB = `/admin/jugadors/${PLAYER.pau}`;
const GRANT = '/admin/subscriptions/grant';

/**
 * Goes in by the hub rather than straight to the screen, so that there is a screen to return to
 * after a gift.
 */
async function openGifts() {
  const app = await startApp(HUB, { as: 'admin' });
  await app.press('hub-grant');
  return app;
}

/**
 * Holds just the fields the rules read, cast to the full types. Its groupIds are empty, so whether
 * a gift is complete depends on the enrolment mode alone.
 */
function offerOf(price: Partial<PlanPrice>): Offer {
  return { plan: { id: 1 } as Plan, price: { id: 11, ...price } as PlanPrice, groupIds: [] };
}

describe('the rules', () => {
  test('options run from the cheapest, ties by id', () => {
    // The 500 goes first, and the two at 900 are listed as 3 and 1 to prove that the id breaks the
    // tie.
    const prices = [
      [3, 900],
      [2, 500],
      [1, 900],
    ].map(([id, amount_cents]) => ({ id, amount_cents }) as PlanPrice);
    expect(optionsOf({ prices }).map(({ id }) => id)).toEqual([2, 1, 3]);
  });

  test('only an option that enrols needs a group', () => {
    // With no groups, mode 'all' is incomplete and gives null, while 'none' gives a body with an
    // empty list.
    expect(grantBody(7, offerOf({ enrollment_mode: 'all' }))).toBeNull();
    expect(grantBody(7, offerOf({ enrollment_mode: 'none' }))).toMatchObject({ schedule_ids: [] });
  });

  // 0 is allowed because it removes the discount. The empty text is not, although Number('') is 0
  // as well.
  test.each([
    ['', false],
    ['0', true],
    ['100', true],
    ['101', false],
  ])('a subscription takes the percentage "%s": %s', (text, allowed) =>
    expect(potAplicar(text)).toBe(allowed),
  );

  // Null and undefined differ here: a blank removes the discount, while 0, 100, 12.5 and abc
  // cannot be sent.
  test.each([
    [' ', null],
    ['1', 1],
    [' 99 ', 99],
    ['0', undefined],
    ['100', undefined],
    ['12.5', undefined],
    ['abc', undefined],
  ])('a partial discount of "%s" sends %s', (percent, sent) => {
    // For a refused text the whole body is null, and ?. turns that into the undefined of the
    // table.
    const draft = { percent, expires: false, expiryDate: '' };
    expect(partialDiscountBody(7, offerOf({}), draft)?.percent).toBe(sent);
  });
});

test('an activity is given with its groups in the order picked, also after a failure', async () => {
  const app = await openGifts();
  await app.press(`grant-plan-${PLAN.goalkeeping}`);
  await app.press(`grant-price-${priceId(PLAN.goalkeeping)}`);
  await app.press(`grant-schedule-${GROUP.keepersFriday}`);
  // A second option of the same plan. The group picked under the first no longer counts, so the
  // gift is incomplete again.
  await app.press(`grant-price-${priceId(PLAN.goalkeeping, 2)}`);
  expect(await app.sees('grant-submit')).toBeDisabled();
  await app.seesNo('partial-percent');

  // Wednesday before Monday on purpose: the body must keep the order of the presses.
  await app.press(`grant-schedule-${GROUP.keepersWednesday}`);
  await app.press(`grant-schedule-${GROUP.keepersMonday}`);
  await app.type('grant-reason', ' Beca ');
  // Makes the first POST fail. The second press then sends the same choice without anything being
  // picked again.
  const lift = app.drop('POST', GRANT);
  await app.press('grant-submit');
  await app.sees("No s'ha pogut regalar l'activitat.");
  await app.press("D'acord");
  lift();
  await app.press('grant-submit');

  await app.sees("Pau Ferrer Puig ja té l'activitat. La veurà Marta Puig Serra a la seva app.");
  await app.isAt(HUB);
  await app.press("D'acord");
  await app.sees(/ \+2$/);
  // Reads the last request, the one made after the failure. The reason was typed with spaces
  // around it and arrives trimmed.
  expect(app.sent('POST', GRANT).at(-1)).toEqual({
    player_id: PLAYER.pau,
    plan_id: PLAN.goalkeeping,
    plan_price_id: priceId(PLAN.goalkeeping, 2),
    schedule_ids: [GROUP.keepersWednesday, GROUP.keepersMonday],
    discount_percent: 100,
    reason: 'Beca',
  });
});

test('a picked group that a refresh takes away is not given', async () => {
  const app = await openGifts();
  await app.press(`grant-plan-${PLAN.goalkeeping}`);
  await app.press(`grant-price-${priceId(PLAN.goalkeeping)}`);
  await app.press(`grant-schedule-${GROUP.keepersFriday}`);
  // Takes the picked group out of the next answer, as if it had been removed on the server.
  app.edit<{ data: { id: number }[] }>('GET', /schedules$/, (body) => {
    body.data = body.data.filter(({ id }) => id !== GROUP.keepersFriday);
  });
  await app.comeBackLater();
  await app.seesNo(`grant-schedule-${GROUP.keepersFriday}`);
  // The picked id must go along with its row, or the button would stay enabled for a group nobody
  // can see.
  expect(await app.sees('grant-submit')).toBeDisabled();

  await app.press(`grant-schedule-${GROUP.keepersMonday}`);
  await app.press('grant-submit');
  // An array in toMatchObject must match in length too, so this also proves that a single gift was
  // sent and that Friday is not in it.
  expect(app.sent('POST', GRANT)).toMatchObject([{ schedule_ids: [GROUP.keepersMonday] }]);
});

// An empty group list stands for all groups. Merely dropping the lost id would widen a discount
// for one group to everybody.
test('a discount for a group that is taken away does not become one for all groups', async () => {
  const app = await openGifts();
  await app.pressAll([`grant-plan-${PLAN.campus}`, `grant-price-${priceId(PLAN.campus)}`]);
  // Takes the test id from the row on screen, so the test does not depend on which group the plan
  // has.
  const group = String((await app.sees(/^grant-schedule-/)).props.testID);
  await app.press(group);
  await app.type('partial-percent', '50');
  app.edit<{ data: { id: number }[] }>('GET', /schedules$/, (body) => {
    body.data = body.data.filter(({ id }) => group !== `grant-schedule-${id}`);
  });
  await app.comeBackLater();
  await app.seesNo(group);

  // The button may be gone or still there. Either will do, as long as no discount is sent.
  if (app.all('partial-apply').length > 0) await app.press('partial-apply');
  expect(app.sent('POST', /plan-discount$/)).toEqual([]);
});

test("a subscription's discount is removed by a typed 0 or its own control, never by a stray press", async () => {
  const app = await openGifts();
  const sub = `sub-${SUBSCRIPTION.pauTraining}`;
  // Each change ends in an alert that has to be closed before the next press.
  async function press(control: string, outcome: string) {
    await app.press(`${sub}-${control}`);
    await app.sees(outcome);
    await app.press("D'acord");
  }

  await app.seesNo(`${sub}-clear`);
  await app.type(`${sub}-pct-input`, '3');
  // The letter is cleaned away as it is typed, and below "3a5" becomes 35 in the same way.
  await app.type(`${sub}-pct-input`, '3a');
  expect(await app.sees(`${sub}-pct-input`)).toHaveDisplayValue('3');
  await app.type(`${sub}-pct-input`, '3a5');
  await press('pct-apply', 'Descompte aplicat');
  await app.sees(/ € · 35 % de descompte$/);
  // The stored 35 has emptied the field, so this press must do nothing. The list of requests at
  // the end has no entry for it.
  await app.press(`${sub}-pct-apply`);
  await press('clear', 'Descompte tret');
  await app.type('grant-reason', 'Germans');
  await press('set-50', 'Descompte aplicat');
  await app.type(`${sub}-pct-input`, '0');
  await press('pct-apply', 'Descompte tret');

  // The reason is typed after the second change, so it goes with the last two only. The typed 0
  // arrives as null.
  expect(app.sent('PATCH', `/admin/subscriptions/${SUBSCRIPTION.pauTraining}/discount`)).toEqual([
    { percent: 35 },
    { percent: null },
    { percent: 50, reason: 'Germans' },
    { percent: null, reason: 'Germans' },
  ]);
});

test('a typed discount stays when a colleague sets another, and when the press is ignored as the row has just moved', async () => {
  const app = await openGifts();
  const sub = `sub-${SUBSCRIPTION.pauTraining}`;
  await app.type(`${sub}-pct-input`, '35');
  // 10 differs from the typed 35, so the field must keep its text when the new value arrives.
  app.db.subscriptions.update(SUBSCRIPTION.pauTraining, { discount_percent: 10 });
  // Puts a copy with another id on top, which moves the row under test down.
  app.edit<{ data: { id: number }[] }>('GET', /of-player/, ({ data }) =>
    data.unshift({ ...data[0], id: 999 }),
  );
  await app.comeBackLater();
  // Ignored because the row has just moved. After a second's wait the same press counts, still
  // with 35 in the field.
  await app.press(`${sub}-pct-apply`);
  expect(app.sent('PATCH', /discount$/)).toEqual([]);
  await app.wait(1000);
  await app.press(`${sub}-pct-apply`);
  expect(app.sent('PATCH', /discount$/)).toEqual([{ percent: 35 }]);
});

test('100 % of discount, and at once 25 %, ends at 25 % also when the first request arrives last', async () => {
  const app = await openGifts();
  const { promise, resolve } = Promise.withResolvers<void>();
  // Holds back the request for 100 until resolve is called, while the one for 25 may pass at once.
  app.intercept('PATCH', /discount$/, async ({ body }, answer) => {
    if ((body as { percent: number }).percent === 100) await promise;
    return answer();
  });
  const quick = `sub-${SUBSCRIPTION.pauTraining}-set`;
  await app.pressAll([`${quick}-100`, `${quick}-25`]);
  await app.letThrough(resolve);
  await app.sees(/ · 25 % de descompte$/);
  // The screen could be right while the server is wrong, so the stored row is checked as well.
  expect(app.db.subscriptions.get(SUBSCRIPTION.pauTraining).discount_percent).toBe(25);
});

test('a plan discount waits for the one that an earlier visit sent', async () => {
  const app = await openGifts();
  const release = app.hold('POST', /plan-discount$/);
  async function discount(percent: string) {
    await app.pressAll([`grant-plan-${PLAN.campus}`, `grant-price-${priceId(PLAN.campus)}`]);
    await app.type('partial-percent', percent);
    await app.press('partial-apply');
  }
  // The 90 stays unanswered while the screen is left and opened again, so the new screen has to
  // know of a request it did not send itself.
  await discount('90');
  await app.goBack();
  await app.press('hub-grant');
  await discount('25');
  // The press for 25 has sent nothing yet, so only the 90 is counted.
  expect(app.requests('POST', /plan-discount$/)).toHaveLength(1);

  await app.letThrough(release);
  // Once the 90 is answered and its alert closed, the button works again, and the 25 replaces it.
  await app.pressAll(["D'acord", 'partial-apply']);
  expect(app.db.planDiscounts.where({ plan_id: PLAN.campus })).toMatchObject([{ percent: 25 }]);
});

test('what is chosen while a gift or a discount is on its way stays chosen', async () => {
  const app = await openGifts();
  const releases = [app.hold('POST', GRANT), app.hold('POST', /plan-discount$/)];
  const choose = (plan: number) =>
    app.pressAll([`grant-plan-${plan}`, `grant-price-${priceId(plan)}`]);
  // The discount goes out for the whole plan and the gift for one group. Choosing another plan
  // before either answer makes both sent bodies differ from the current ones.
  await choose(PLAN.campus);
  await app.type('partial-percent', '40');
  await app.press('partial-apply');
  await app.press(await app.sees(/^grant-schedule-/));
  await app.press('grant-submit');
  await choose(PLAN.clinic);
  for (const release of releases) await app.letThrough(release);
  await app.pressAll(["D'acord", "D'acord"]);
  // Neither answer may touch the new choice: the 40 is not emptied, and the field being there
  // shows that the gift did not leave the screen.
  expect(await app.sees('partial-percent')).toHaveDisplayValue('40');
  expect(app.sent('POST', GRANT)).toHaveLength(1);
});

test('a one-off option takes a partial discount that may expire, and an empty field removes it', async () => {
  const app = await openGifts();
  await app.press(`grant-plan-${PLAN.campus}`);
  await app.press(`grant-price-${priceId(PLAN.campus)}`);
  await app.sees(/^S'aplicarà a: .+ · tots els grups$/);
  await app.type('partial-percent', '40');
  await app.press('partial-expires-toggle');
  await app.sees('Val fins al 18/12/2026, inclòs');
  await app.press('partial-apply');
  await app.sees(/li sortirà amb un 40 % de descompte/);
  await app.press("D'acord");

  // The success has emptied the percentage, so this second press sends null. With the box
  // unticked, no expiry goes along.
  await app.press('partial-expires-toggle');
  await app.press('partial-apply');
  await app.sees(/^Li has tret el descompte/);

  const choice = {
    player_id: PLAYER.pau,
    plan_id: PLAN.campus,
    plan_price_id: priceId(PLAN.campus),
    schedule_ids: [],
  };
  expect(app.sent('POST', '/admin/subscriptions/plan-discount')).toEqual([
    { ...choice, percent: 40, expires_at: '2026-12-18' },
    { ...choice, percent: null },
  ]);
});

test('a discount that has just slid under the finger is not given', async () => {
  const app = await startApp(`/admin/jugadors/${PLAYER.pau}`, { as: 'admin' });
  // Holds the subscriptions back so that the plans are drawn first. Their late arrival then pushes
  // the page down.
  const arrive = app.hold('GET', /of-player/);
  await app.press('hub-grant');
  await app.sees(/^grant-plan-/);
  await app.letThrough(arrive);
  const discount = `sub-${SUBSCRIPTION.pauTraining}-set`;
  // Pressed right after the block appeared, so it must not count. The same control takes a press a
  // second later.
  await app.press(`${discount}-100`);
  expect(app.sent('PATCH', /discount$/)).toEqual([]);

  await app.wait(1000);
  await app.press(`${discount}-25`);
  expect(app.sent('PATCH', /discount$/)).toEqual([{ percent: 25 }]);
});
