/*
 * Exercises the confirmation sheet that the participation store opens for one child: its
 * questions, the saving, and what the family is told afterwards. Most tests open it straight
 * through the store, one gets there by a refused booking, and the last renders the notice card
 * alone and looks at the store. The usual setup starts the app with nothing owed and then changes
 * the status answer, so the sheet has to fetch the status again to find its questions. Saves are
 * dropped or held to test failures and late replies.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { MeProfile } from '@/api-client';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { startApp, type App } from '@test/startApp';

import { ACTIVITY, CONSENT, GROUP, PLAYER, sessionId } from '../../../demo-server/ids';
import { AvisFaltaParticipacio } from './childNotices';

const STATUS_PATH = '/me/consent-status';
const CONSENT_PATH = `/players/${PLAYER.laia}/consent`;
const VERSIONS = [
  {
    consent_version_id: CONSENT.participation,
    consent_type: 'participation',
    title: 'Participació',
  },
  { consent_version_id: CONSENT.images, consent_type: 'images', title: 'Imatges' },
];

/** The app has cached a status that owes nothing; since then both children have come to owe. */
async function startOwing() {
  // The app must start before the status is replaced, or it would cache the owing status and the
  // sheet could pass without a new request.
  const app = await startApp('/(app)', { as: 'family' });
  const pending_by_player = [PLAYER.pau, PLAYER.laia].map((player_id) => ({
    player_id,
    versions: VERSIONS,
  }));
  // Calling stopOwing takes this replacement away, so the next status read owes nothing again.
  const stopOwing = app.answer('GET', STATUS_PATH, {
    data: { complete: false, pending_by_player },
  });
  return { app, stopOwing };
}

/**
 * The store is changed from outside the components, hence act; settling afterwards lets the
 * sheet's requests finish before a test looks at it.
 */
async function openFor(app: App, playerId: number, message?: string) {
  await act(() => useConfirmacioParticipacio.getState().obre(playerId, message));
  await app.settle();
}

test('the answers are saved one by one, and the family is told to carry on', async () => {
  const { app, stopOwing } = await startOwing();
  await openFor(app, PLAYER.laia);
  expect(await app.sees('confirmacio-dades')).toHaveTextContent(/Laia.*familia@example\.com/);

  // With both questions answered, the button is disabled because of the refused participation
  // alone. The no to images is kept and is sent as false below.
  await app.press('confirmacio-participation-no');
  await app.press('confirmacio-images-no');
  await app.sees('confirmacio-cal-participacio');
  expect(await app.sees('confirmacio-confirmar')).toBeDisabled();

  await app.press('confirmacio-participation-si');
  // Comes before the confirmation, so that a status read after the save no longer lists the
  // questions just answered.
  stopOwing();
  await app.press('confirmacio-confirmar');
  expect(app.sent('POST', CONSENT_PATH)).toEqual([
    { consent_version_id: CONSENT.participation, accepted: true },
    { consent_version_id: CONSENT.images, accepted: false },
  ]);
  await app.seesNo('confirmacio-dades');
  await app.sees('Autorització desada');
  await app.press("D'acord");
  await app.seesNo('Error');
});

test('a booking refused for participation goes through once the family has agreed', async () => {
  const session = sessionId(GROUP.clubMatches, 1);
  const app = await startApp(`/(app)/club/activitats/${ACTIVITY.clubMatches}`, {
    as: 'family',
    prepare: ({ db }) =>
      db.consentAnswers.removeWhere({
        player_id: PLAYER.pau,
        consent_version_id: CONSENT.participation,
      }),
  });
  await app.sees('club-falta-participacio');
  await app.press(`book-${session}`);
  await app.press('confirmacio-participation-si');
  await app.press('confirmacio-confirmar');
  await app.sees('Autorització desada');
  await app.press("D'acord");
  await app.seesNo('club-falta-participacio');

  // The refused booking is not repeated by itself: the family presses again, and the database
  // shows that the second try was accepted.
  await app.press(`book-${session}`);
  expect(app.db.clubBookings.has({ session_id: session, player_id: PLAYER.pau })).toBe(true);
});

test('a failed save keeps the sheet and its answers, which another child does not inherit', async () => {
  const { app } = await startOwing();
  await openFor(app, PLAYER.laia);
  await app.press('confirmacio-participation-si');
  await app.press('confirmacio-images-si');
  app.drop('POST', CONSENT_PATH);
  await app.press('confirmacio-confirmar');
  // Next to the button: above the questions it would be scrolled out of sight.
  expect(await app.sees('confirmacio-dades')).toHaveTextContent(
    /abans de continuar\.Confirmo que és correcte$/,
  );
  expect(await app.sees('confirmacio-confirmar')).toBeEnabled();

  // The same sheet is reused for Pau, so answers not tied to the child would show Laia's yes here.
  await openFor(app, PLAYER.pau);
  expect(await app.sees('confirmacio-participation-si')).not.toBeChecked();
});

// The two halves close the sheet during the save in the same way and differ in the outcome: a
// failure needs a dialog, as there is no sheet left to show it, while a success stays silent.
test('a save that ends after its sheet was closed still reports a failure, and only that', async () => {
  const { app, stopOwing } = await startOwing();
  async function saveAndClose() {
    await openFor(app, PLAYER.laia);
    await app.press('confirmacio-participation-si');
    await app.press('confirmacio-images-si');
    // The hold makes sure that the save is still under way when the sheet closes. The returned
    // function lets the reply through.
    const answer = app.hold('POST', CONSENT_PATH);
    await app.press('confirmacio-confirmar');
    await act(() => useConfirmacioParticipacio.getState().tanca());
    return answer;
  }

  const recover = app.drop('POST', CONSENT_PATH);
  // The first call waits until the sheet is closed, the second releases the reply at once, and the
  // drop set above turns it into a failure.
  (await saveAndClose())();
  await app.sees(/^No hem pogut desar les autoritzacions/);
  await app.press("D'acord");
  recover();

  const answer = await saveAndClose();
  // Laia's sheet is open again when the first save succeeds. That late reply belongs to the closed
  // sheet, so it must not close this one.
  await openFor(app, PLAYER.laia);
  stopOwing();
  answer();
  await app.settle();
  await app.seesNo('app-dialog');
  expect(await app.sees('confirmacio-confirmar')).toBeEnabled();
});

// The family owes nothing here, so opening the sheet has no question to show. The message passed
// in appears instead, or a general one when there is none.
test.each([
  ['No es pot inscriure', 'No es pot inscriure'],
  [undefined, 'Hi ha hagut un error. Torna-ho a provar.'],
])('with nothing to ask, the refusal %j is shown instead', async (message, shown) => {
  const app = await startApp('/(app)', { as: 'family' });
  await openFor(app, PLAYER.laia, message);
  await app.sees(shown);
  await app.seesNo('confirmacio-dades');
});

test('nothing can be confirmed without a fresh status; missing data only warns', async () => {
  const app = await startApp('/(app)', { as: 'family' });
  // Set after the start, so an earlier status may be in the cache; the button must stay disabled
  // all the same.
  app.fail('GET', STATUS_PATH, 404);
  // Clearing the address brings up the warning about missing data next to the status error.
  app.edit('GET', '/me', (me: MeProfile) => (me.address_line = null));
  await openFor(app, PLAYER.laia);

  await app.sees('confirmacio-error-estat');
  await app.sees('confirmacio-falten-dades');
  expect(await app.sees('confirmacio-confirmar')).toBeDisabled();
});

// Opening without a message leaves missatge null in the store.
test('the notice card opens the sheet for its child, and has no button without one', async () => {
  await render(<AvisFaltaParticipacio playerId={PLAYER.nil} />);
  await fireEvent.press(screen.getByTestId('avis-falta-participacio-cta'));
  expect(useConfirmacioParticipacio.getState()).toMatchObject({
    playerId: PLAYER.nil,
    missatge: null,
  });

  // NaN is of type number, so this covers the finite check and not just the type check.
  await screen.rerender(<AvisFaltaParticipacio playerId={NaN} />);
  expect(screen.queryByRole('button')).toBeNull();
});
