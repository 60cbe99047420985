/*
 * Runs the account screens against a demo server while single requests are held back, dropped or
 * failed, and checks what the screens show and send meanwhile. A test starts the app on a route,
 * spoils a request, acts as the family would, and then mostly lets the network recover. Both hold
 * and drop return a function that ends the disturbance, called directly or handed to letThrough.
 * The proof is in the bodies that were sent, in the demo database or in what is on screen.
 */
import { t } from '@/i18n';
import { startApp, type App } from '@test/startApp';

import { PLAN, priceId, SUBSCRIPTION, USER } from '../../../demo-server/ids';

const ACCOUNT = '/(app)/compte';
const PHONE = /^\/me\/phones\/\d+$/;
const ID = SUBSCRIPTION.pauTraining;
const DETAIL = `${ACCOUNT}/subscripcio/${ID}`;

/**
 * Replaces the family's phones with the given ones, none of them primary. Called without numbers
 * it leaves the account with no phone at all, the state in which the next one added becomes
 * primary.
 */
function startWithPhones(...phones: string[]) {
  return startApp(ACCOUNT, {
    as: 'family',
    prepare({ db }) {
      db.phones.removeWhere({ user_id: USER.family });
      for (const phone of phones)
        db.phones.insert({ user_id: USER.family, phone, label: null, is_primary: false });
    },
  });
}

describe('the profile', () => {
  // Each row spoils one request and returns the function that ends the trouble, so the same steps
  // run for a reload that hangs, a reload that is lost and a save that hangs.
  test.each<[string, (app: App) => () => void]>([
    ['the reload is slow', (app) => app.hold('GET', '/me')],
    ['the reload is dropped', (app) => app.drop('GET', '/me')],
    ['the save is slow', (app) => app.hold('PATCH', '/me')],
  ])('does not take an old document back when %s', async (_, spoil) => {
    const app = await startApp(ACCOUNT, { as: 'family' });
    await app.press('Editar');
    await app.type('account-dni', '99999999R');
    const recover = spoil(app);
    await app.press('account-save');
    await app.wait(8000);
    // Depending on the row, the form may still be open at this point. Closing it gives every row
    // the same start for the second edit.
    if (app.all('account-save').length > 0) await app.press('Cancel·lar');

    // The form must not open on the profile as it was before the save. Nothing presses the edit
    // link again after the recovery, so typing the city works only if the form opens by itself
    // once the new profile is there.
    await app.press('Editar');
    await app.seesNo('account-save');
    recover();
    await app.wait(8000);
    await app.type('account-city', 'Reus');
    await app.press('account-save');
    // Since profileChanges sends every field, a form filled from the old profile would send the
    // old dni along with the new city and so undo the first save. Both values in the last body
    // show that it did not.
    expect(app.sent('PATCH', '/me').at(-1)).toMatchObject({ dni: '99999999R', city: 'Reus' });
  });
});

test('what is typed during a slow save of the profile is still there to be saved', async () => {
  const app = await startApp(ACCOUNT, { as: 'family' });
  await app.press('Editar');
  await app.type('account-dni', '99999999R');
  const answer = app.hold('PATCH', '/me');
  await app.press('account-save');
  // The city is typed after the first save went out, so that request cannot contain it. When the
  // answer comes, the form has to stay open with the city in it for the second save, and close
  // only after that one.
  await app.type('account-city', 'Reus');
  await app.letThrough(answer);
  await app.press('account-save');
  await app.seesNo('account-save');
  expect(app.sent('PATCH', '/me').at(-1)).toMatchObject({ dni: '99999999R', city: 'Reus' });
});

describe('the phones', () => {
  test('a double tap deletes one, and a deleted one is not offered again', async () => {
    const app = await startWithPhones('601', '602', '603');
    await app.pressAll(['Eliminar', 'Eliminar']);
    expect(app.requests('DELETE', PHONE)).toHaveLength(1);

    await app.wait(1000);
    // With the reload held, the list on screen cannot be refreshed from the server. The next
    // double tap must still reach a phone that exists and add just one request, which makes two in
    // total.
    app.hold('GET', '/me');
    await app.pressAll(['Eliminar', 'Eliminar']);
    expect(app.requests('DELETE', PHONE)).toHaveLength(2);
    // Two of the three phones are gone by now, so this last button has to belong to the third. The
    // empty table at the end proves it.
    await app.press(app.all('Eliminar').at(-1) ?? '');
    expect(app.db.phones.where({ user_id: USER.family })).toEqual([]);
  });

  test('a number typed during a slow save stays, and is not sent as the primary one too', async () => {
    const app = await startWithPhones();
    const answer = app.hold('POST', '/me/phones');
    // Holding the reload as well keeps the loaded profile without phones even after 601 has been
    // stored.
    const reload = app.hold('GET', '/me');
    await app.type('Telèfon', '601');
    await app.press('add-phone');
    await app.type(app.all('Telèfon')[0] ?? '', '602');
    answer();
    await app.settle();
    // The reload is still held here. A body built now from the empty list would get is_primary
    // true from newPhoneBody, so 602 would be sent as a second primary phone. The press after the
    // reload counts one phone and sends false.
    await app.press('add-phone');
    reload();
    await app.settle();
    await app.press('add-phone');

    expect(app.sent('POST', '/me/phones')).toEqual([
      { phone: '601', is_primary: true },
      { phone: '602', is_primary: false },
    ]);
  });

  test('the one that was made primary last stays so, however slow the first choice', async () => {
    const app = await startWithPhones('601', '602');
    const answer = app.hold('PATCH', PHONE);
    const [first = '', second = ''] = app.all('Fer principal');
    await app.press(first);
    // From here on a PATCH gets the demo server's own answer at once, so only the first choice is
    // slow. Its answer is let through last, and 602 must be the primary phone all the same.
    app.intercept('PATCH', PHONE, (_, demoAnswer) => demoAnswer());
    await app.press(second);
    await app.letThrough(answer);
    expect(app.db.phones.first({ is_primary: true, user_id: USER.family })?.phone).toBe('602');
  });
});

describe('a subscription', () => {
  // Each row names a button, the fields that make the detail offer it and the presses that carry
  // its action through. An end_reason, for example, turns the subscription into one that is
  // leaving, which is when detail-resume shows.
  test.each([
    ['detail-cancel', {}, ['end-reason', 'Ho deixa', 'cancel-confirm']],
    ['detail-resume', { end_reason: 'switched' }, ['Continuar amb el servei']],
    [
      'cancel-pending-change',
      { pending_price_id: priceId(PLAN.training, 1) },
      ['Anul·lar el canvi'],
    ],
  ] as const)('does not offer %s again before a good reload', async (button, state, steps) => {
    const app = await startApp(DETAIL, {
      as: 'family',
      prepare: ({ db }) => db.subscriptions.update(ID, state),
    });
    // The action itself succeeds but the list cannot be loaded again, so the screen keeps showing
    // the state from before it.
    const recover = app.drop('GET', '/subscriptions');
    await app.pressAll([button, ...steps, "D'acord"]);
    await app.wait(8000);
    // Leaving and coming back shows that the lock outlives the visit to the screen: the old data
    // still offers the button, but it must be disabled until the list has been loaded.
    await app.go(ACCOUNT);
    await app.go(DETAIL);
    expect(await app.sees(button)).toBeDisabled();

    recover();
    await app.wait(15_000);
    await app.seesNo(button);
    expect(await app.sees('detail-change-plan')).toBeEnabled();
  });

  test('newer than the loaded list is awaited, not called missing', async () => {
    const app = await startApp(`${ACCOUNT}/pagaments`, { as: 'family' });
    // The copy gets an id of its own because the old one is blanked out. It is inserted after the
    // app has started, so the list loaded at the start does not contain it.
    const { id } = app.db.subscriptions.insert({ ...app.db.subscriptions.get(ID), id: undefined });
    await app.wait(30_000);
    const answer = app.hold('GET', '/subscriptions');
    await app.go(`${ACCOUNT}/subscripcio/${id}`);
    await app.seesNo("No s'ha trobat la subscripció.");
    await app.letThrough(answer);
    await app.sees('subscription-detail');
  });

  test('is awaited, not called missing, when its list loads again after an outage', async () => {
    const app = await startApp(DETAIL, {
      as: 'family',
      prepare: ({ fail }) => fail('GET', '/subscriptions', 503),
    });
    await app.wait(8000);
    // After the failed load the not-found text is accepted. Once a new load is under way, as after
    // the second visit below, it has to be gone again.
    await app.sees("No s'ha trobat la subscripció.");
    await app.go(ACCOUNT);
    app.hold('GET', '/subscriptions');
    await app.go(DETAIL);
    await app.seesNo("No s'ha trobat la subscripció.");
  });

  test('changes to the plan that is chosen on screen, also while it is sent', async () => {
    const app = await startApp(`${ACCOUNT}/canviar-pla/${ID}`, { as: 'family' });
    app.hold('POST', /change-plan$/);
    const [sent, other] = [3, 1].map((days) => `plan-choice-${priceId(PLAN.training, days)}`);
    // The last press picks the one-day plan while the change to three days is still being sent. It
    // must have no effect, or the screen would show another plan than the one in the request.
    await app.pressAll([sent ?? '', 'confirm-change', 'Confirmar el canvi', other ?? '']);
    expect(await app.sees(sent ?? '')).toBeChecked();
  });

  test('a late change of plan is reported, and closes its form but no other screen', async () => {
    const app = await startApp(DETAIL, { as: 'family' });
    await app.press('detail-change-plan');
    const answer = app.hold('POST', /change-plan$/);
    await app.pressAll([`plan-choice-${priceId(PLAN.training, 3)}`, 'confirm-change']);
    await app.press('Confirmar el canvi');
    // The family moves on to the payments before the answer is in. The message has to appear there
    // without changing the path.
    await app.go('/compte/pagaments');
    answer();
    await app.sees('Canvi programat');
    await app.press("D'acord");
    expect(app.path()).toBe('/compte/pagaments');
    // Going back lands on the detail and not on the plan form, so the form was taken out of the
    // history from behind the payments screen.
    await app.goBack();
    await app.sees('detail-pending-change');
  });
});

// Without an answer the app cannot know whether the phone was stored, so the message must be the
// one for unanswered requests and not a plain failure.
test('a new phone without an answer is said to be there perhaps', async () => {
  const app = await startApp('/(app)/compte', { as: 'family' });
  app.drop('POST', '/me/phones');
  await app.type('Telèfon', '600111222');
  await app.press('add-phone');
  await app.sees(t('common.errorUnanswered'));
});
