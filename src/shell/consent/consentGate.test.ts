/*
 * Runs the whole app against the demo server to pin down who is held at the consent gate, what
 * lets them out, and what is sent. Some tests use the imported demo family with its real flow;
 * others replace the status answer to reach one exact case. Button test IDs are built from player
 * id, version id and "si" or "no", so they show which answer is being given. Failures are
 * simulated per method and path, and undone through the function that the simulation returns.
 */
import type { ConsentStatus } from '@/api-client';
import { usePlayerStore } from '@/store/player.store';
import { startApp } from '@test/startApp';

import type { DemoAccount } from '../../../demo-server/accounts';
import { CONSENT, PLAYER } from '../../../demo-server/ids';

const STATUS_PATH = '/me/consent-status';
/**
 * Both flags are needed to be held: the cases below take one away at a time, or keep both and
 * change the account.
 */
const OWED = { complete: false, comes_from_import_excel: true };

/**
 * The status is replaced in prepare, before the app makes its first request, so the gate does not
 * first act on the demo account's own status.
 */
function startWithStatus(path: string, status: ConsentStatus, as: DemoAccount = 'family') {
  return startApp(path, {
    as,
    prepare: (backEnd) => backEnd.answer('GET', STATUS_PATH, { data: status }),
  });
}

test('an imported family is held on the consent screen until it has answered', async () => {
  const app = await startApp('/(app)', { as: 'importedFamily' });
  await app.isAt('/consentiment');
  await app.press('tab-index');
  await app.isAt('/consentiment');
  // The cover goes away as soon as the path is the consent screen's own; if it stayed, it would
  // hide the questions.
  await app.seesNo('consent-gate-overlay');

  for (const version of Object.values(CONSENT))
    await app.press(`consent-${PLAYER.ona}-${version}-si`);
  await app.press('consent-accept');
  await app.sees('Autoritzacions completades. Ja pots continuar.');
  await app.press('Continuar');
  await app.isAt('/');
});

// In the first case the save reports an error though the server has kept the answers, so the way
// out has to come from reloading the status and the children.
test.each([
  ['the answer to them is lost', 'POST', '/me/accept-terms'],
  ['the new status does not load', 'GET', STATUS_PATH],
] as const)('the saved answers open the gate although %s at first', async (_, method, path) => {
  const app = await startApp('/consentiment', { as: 'importedFamily' });
  for (const version of Object.values(CONSENT))
    await app.press(`consent-${PLAYER.ona}-${version}-si`);
  const restore = app.loseAnswer(method, path);
  await app.press('consent-accept');
  await app.wait(8000);
  restore();
  await app.wait(6000);
  await app.sees('Autoritzacions completades. Ja pots continuar.');
  // The children in the store must be reloaded too, or the screens behind the gate would still
  // treat participation as missing.
  expect(usePlayerStore.getState().players).toMatchObject([{ participation_missing: false }]);
});

// In order: no import flag, no word on completeness (which counts as complete), and a role for
// which the family gate is not mounted at all.
test.each<[string, ConsentStatus, DemoAccount]>([
  ['a family that registered by itself', { complete: false }, 'family'],
  ['an imported family whose status does not say', { comes_from_import_excel: true }, 'family'],
  ['a coach', OWED, 'coach'],
])('%s is not held', async (_, status, account) => {
  const app = await startWithStatus('/(app)', status, account);
  await app.isAt('/');
  await app.seesNo('consent-gate-overlay');
});

test('every child needs every answer, and a yes to participation', async () => {
  const versions = [
    { consent_version_id: 1, consent_type: 'participation', title: 'Participació' },
    { consent_version_id: 3, consent_type: 'images', title: 'Imatges' },
  ];
  // Laia, with id 8, comes before Pau, with id 7, so the expected request below shows that the
  // order of the status is kept and not sorted by id.
  const pending_by_player = [
    { player_id: 8, player_name: 'Laia', versions },
    { player_id: 7, player_name: 'Pau', versions },
  ];
  const app = await startWithStatus('/(app)/consentiment', { ...OWED, pending_by_player });
  expect(await app.sees('consent-7-3-no')).toHaveAccessibleName('Imatges: No');
  // Three of four answers, one of them a refused participation: the hint still asks for the
  // missing answer first.
  for (const answer of ['7-1-no', '7-3-no', '8-1-si']) await app.press(`consent-${answer}`);
  expect(await app.sees('consent-hint')).toHaveTextContent(/^Cal respondre Sí o No/);

  // Now all four are given, and Pau's 7-1 is the one that blocks. His no to images, 7-3, does not.
  await app.press('consent-8-3-si');
  expect(await app.sees('consent-hint')).toHaveTextContent(/cal autoritzar-ne la participació/);
  expect(await app.sees('consent-accept')).toBeDisabled();

  // A second press replaces the earlier no, so the request carries one answer for this pair.
  await app.press('consent-7-1-si');
  app.drop('POST', '/me/accept-terms');
  await app.press('consent-accept');
  expect(app.sent('POST', '/me/accept-terms')).toEqual([
    {
      answers: [
        { player_id: 8, consent_version_id: 1, accepted: true },
        { player_id: 8, consent_version_id: 3, accepted: true },
        { player_id: 7, consent_version_id: 1, accepted: true },
        { player_id: 7, consent_version_id: 3, accepted: false },
      ],
    },
  ]);
  // After a failed save the answers are still there and the button works again, so the family can
  // retry without starting over.
  expect(await app.sees('consent-accept')).toBeEnabled();
});

// No questions means nothing is unanswered or refused, so the button is ready from the start and
// the list sent is empty.
test('documents that only need reading are accepted without answers', async () => {
  const pending = [{ consent_version_id: 1, title: 'Condicions', content: 'El text sencer.' }];
  const app = await startWithStatus('/(app)/consentiment', { ...OWED, pending });
  await app.sees('El text sencer.');
  await app.press('consent-accept');
  expect(app.sent('POST', '/me/accept-terms')).toEqual([{ answers: [] }]);
});

test('a status that cannot be loaded is not called complete, and holds nobody', async () => {
  const app = await startApp('/(app)/consentiment', {
    as: 'importedFamily',
    prepare: (backEnd) => backEnd.drop('GET', STATUS_PATH),
  });
  await app.wait(8000);
  // The message stays while the cache tries again.
  app.hold('GET', STATUS_PATH);
  await app.wait(7000);
  await app.sees(/^No hem pogut carregar les autoritzacions/);
  await app.seesNo(/Autoritzacions completades/);
  // Without a status the gate does not redirect, so the button really leads home instead of back
  // to this screen.
  await app.press('Continuar');
  await app.isAt('/');
});

// The answers are held in the consent screen's own state until they are sent, so this fails if a
// tab press and the redirect back mount the screen afresh.
test.each(['tab-index', 'tab-jugadors', 'tab-compte'])(
  'the answers given at the consent gate are still there when %s has led back to it',
  async (tab) => {
    const app = await startApp('/(app)', { as: 'importedFamily' });
    const yes = `consent-${PLAYER.ona}-${CONSENT.participation}-si`;
    await app.press(yes);
    await app.press(tab);
    await app.isAt('/consentiment');
    expect(await app.sees(yes)).toBeChecked();
  },
);
