/*
 * Drives the running app through the form against a demo server, then checks the requests sent,
 * the player store, the texts shown and the route reached. Most tests fill the form with `fillIn`,
 * which leaves it ready to send, and press the create button themselves. Several first make a
 * request fail, hang or lose its answer, to pin down what the screen does then.
 */
import { usePlayerStore } from '@/store/player.store';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';
import { switchAccount } from '@test/switchAccount';
import { switchChild } from '@test/switchChild';

import { CONSENT, GENDER, PLAYER, SCHOOL } from '../../../../demo-server/ids';

const ROUTE = '/(onboarding)/create-player';
/**
 * The id is left open because the server gives it to the child during the test.
 */
const CONSENT_PATH = /^\/players\/\d+\/consent$/;

async function fillIn(app: App) {
  await app.type('input-player-first-name', 'Aina');
  await app.type('input-player-last-name', 'Roig');
  await app.press('DD/MM/AAAA');
  await device.pickDate('2017-03-04');
  await app.press('chip-gender-femeni');
  await app.press('consent-participation-si');
  await app.press('consent-marketing-no');
  // All but the images consent is filled in by now, so this shows that a single open answer keeps
  // the button disabled.
  expect(await app.sees('btn-create-player')).toBeDisabled();
  await app.press('consent-images-si');
}

test('a child is created with its consents, and the home opens once the wait is explained', async () => {
  const app = await startApp(ROUTE, {
    as: 'newFamily',
    prepare: (backEnd) =>
      backEnd.edit('GET', '/consent/current', (versions: unknown[]) => versions.reverse()),
  });
  await fillIn(app);
  await app.seesNo('chip-gender-mixt');
  // The form starts with `'father'`, so this press is what puts `'mother'` in the body below.
  await app.press('Mare');
  await app.type('input-player-dni', '  ');
  await app.type('input-player-school-cycle', ' 3r ');
  await app.press('select-player-school');
  await app.press(`select-player-school-option-${SCHOOL.laRiera}`);
  await app.press('btn-create-player');

  expect(app.sent('POST', '/players')).toEqual([
    {
      first_name: 'Aina',
      last_name: 'Roig',
      birth_date: '2017-03-04',
      gender_id: GENDER.femeni,
      relationship_type: 'mother',
      dni: null,
      school_id: SCHOOL.laRiera,
      school_cycle: '3r',
      important_notes: null,
    },
  ]);
  // A "no" is sent too, as `accepted: false`, with one request for each version.
  expect(app.sent('POST', CONSENT_PATH)).toEqual([
    { consent_version_id: CONSENT.participation, accepted: true },
    { consent_version_id: CONSENT.marketing, accepted: false },
    { consent_version_id: CONSENT.images, accepted: true },
  ]);
  expect(usePlayerStore.getState()).toMatchObject({
    selectedPlayer: { first_name: 'Aina' },
    players: [{ first_name: 'Aina' }],
  });

  // The dialog opens over the form, and the home follows only when it is confirmed.
  await app.sees('Perfil creat correctament');
  await app.isAt('/create-player');
  await app.press("D'acord");
  expect(app.segments()).toEqual(['(app)']);
});

test('a family that adds a child finds its home open for that child', async () => {
  // This family already has children, so the check at the end shows that the new one replaces an
  // earlier selection.
  const app = await startApp('/(app)', { as: 'family' });
  await app.go(`${ROUTE}?mode=add`);
  await fillIn(app);
  await app.pressAll(['btn-create-player', "D'acord"]);
  await app.isAt('/');
  expect(usePlayerStore.getState().selectedPlayer?.first_name).toBe('Aina');
});

test('a no to participation is warned about, but does not block', async () => {
  const app = await startApp(ROUTE, { as: 'newFamily' });
  await fillIn(app);
  // `fillIn` says yes to participation, so there is no warning until that answer changes.
  await app.seesNo('consent-participation-required');
  await app.press('consent-participation-no');

  await app.sees('consent-participation-required');
  expect(await app.sees('btn-create-player')).toBeEnabled();
});

test('failures after the creation neither stop it nor lose the new child', async () => {
  const app = await startApp(ROUTE, { as: 'newFamily' });
  await fillIn(app);
  // Both steps after the creation are lost: storing the consents and loading the children again.
  app.drop('POST', CONSENT_PATH);
  app.drop('GET', '/guardians/me/players');
  await app.press('btn-create-player');

  // One lost consent does not stop the next, so all three are tried. The pending consents are told
  // of first, and the success dialog comes after.
  expect(app.sent('POST', CONSENT_PATH)).toHaveLength(3);
  await app.sees('Perfil creat, autoritzacions pendents');
  await app.press("D'acord");
  await app.sees('Perfil creat correctament');
  // The list could not be loaded, so the selected child has to come from the answer to the
  // creation.
  expect(usePlayerStore.getState().selectedPlayer).toMatchObject({ first_name: 'Aina' });
});

test('what is being created is what the form shows until the answer', async () => {
  const app = await startApp(ROUTE, { as: 'newFamily' });
  await fillIn(app);
  // While the answer is held, the edits below must have no effect: the name stays Aina and the
  // images consent stays yes.
  app.hold('POST', '/players');
  await app.press('btn-create-player');
  await app.type('input-player-first-name', 'Ona');
  await app.press('consent-images-no');
  expect(await app.sees('input-player-first-name')).toHaveDisplayValue('Aina');
  expect(await app.sees('consent-images-si')).toBeChecked();
});

test("a refusal shows the server's words, and a second try goes through", async () => {
  const app = await startApp(ROUTE, { as: 'newFamily' });
  await fillIn(app);
  const lift = app.fail('POST', '/players', 422, 'Aquest document ja existeix');
  await app.press('btn-create-player');
  await app.sees('Aquest document ja existeix');
  // After a refusal there is no child to attach consents to, so none may be sent.
  expect(app.sent('POST', CONSENT_PATH)).toEqual([]);

  lift();
  // With `pending_validation` false there is no wait to explain, and the home opens without a
  // dialog to confirm.
  app.edit(
    'POST',
    '/players',
    (child: { pending_validation: boolean }) => (child.pending_validation = false),
  );
  await app.press('btn-create-player');
  expect(app.segments()).toEqual(['(app)']);
});

// In both rows the server creates the child but its answer is lost; they differ in whether the
// form is still open at that moment.
test.each([
  ['still open', () => {}],
  ['already left', (app: App) => app.goBack()],
])('a form %s tells of a creation without an answer, and the child is found', async (_, leave) => {
  const app = await startApp('/(app)', { as: 'family' });
  await app.go(`${ROUTE}?mode=add`);
  await fillIn(app);
  // `cut` lets the test decide when the connection breaks. The demo server answers first, so the
  // child exists, and the error is thrown only after `loseAnswer`, which leaves time for `leave`
  // to close the form.
  const { promise: cut, resolve: loseAnswer } = Promise.withResolvers<void>();
  app.intercept('POST', '/players', async (_request, demoAnswer) => {
    await demoAnswer();
    await cut;
    throw new TypeError('Failed to fetch');
  });
  await app.press('btn-create-player');
  await leave(app);
  loseAnswer();
  await app.sees(/pot ser que s'hagi fet igualment/);
  // The creation's answer never arrived, so the child can be here only because the list was loaded
  // again.
  expect(usePlayerStore.getState().players.at(-1)?.first_name).toBe('Aina');
});

test('lookups that fail say so, and the genders can be loaded again', async () => {
  // Starting on the login screen puts both failures in place before the form asks for its lookups.
  const app = await startApp('/(auth)/login', { as: 'newFamily' });
  app.drop('GET', '/consent/current');
  const lift = app.fail('GET', '/reference/genders', 404);
  await app.go(ROUTE);
  // Long enough for the cache to have given up and to be trying again.
  await app.wait(15_000);
  await app.sees('consent-load-error');

  lift();
  await app.press('gender-retry');
  await app.sees('chip-gender-masculi');
});

test('adding a child can be backed out of; a first one can be left for later', async () => {
  const app = await startApp('/(app)/consentiment', { as: 'singleChildFamily' });
  await app.go(`${ROUTE}?mode=add`);
  await app.press('Enrere');
  await app.isAt('/consentiment');

  // Without `mode=add` the same button is labelled for leaving until later, and it opens the home
  // instead of going back.
  await app.go(ROUTE);
  await app.press('Ho faré més tard');
  expect(app.segments()).toEqual(['(app)']);
});

test('a visitor is sent to the landing', async () => {
  const app = await startApp(ROUTE);
  await app.sees('landing-title');
});

test('a creation that outlasts its session sends, shows and selects nothing for the next', async () => {
  const app = await startApp(ROUTE, { as: 'newFamily' });
  await fillIn(app);
  // Holding the first consent keeps the creation unfinished while the account changes.
  const answer = app.hold('POST', CONSENT_PATH);
  await app.press('btn-create-player');
  await switchAccount(app, 'singleChildFamily', '/agenda');
  answer();
  await app.settle();

  // One request and not three: the consents go out one after another, and the other two are
  // dropped once the session has changed.
  expect(app.requests('POST', CONSENT_PATH)).toHaveLength(1);
  expect(usePlayerStore.getState().selectedPlayer?.first_name).toBe('Nil');
  await app.seesNo('app-dialog');
});

test('a child created on a bad connection can be chosen again after a sibling', async () => {
  const app = await startApp('/(app)', { as: 'family' });
  await app.go(`${ROUTE}?mode=add`);
  await fillIn(app);
  // With the list lost, the app knows of the new child only from the creation's answer, and
  // switching to a sibling must not drop her from the switcher.
  app.drop('GET', '/guardians/me/players');
  await app.pressAll(['btn-create-player', "D'acord"]);
  await switchChild(app, PLAYER.pau);
  await app.press('header-player-select');
  expect(app.texts('player-switcher')).toContain('Aina Roig');
});
