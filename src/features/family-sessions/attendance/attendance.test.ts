/*
 * Runs the app from the family home and checks both answers to a session, the sheet of reasons
 * behind a refusal and the make-up offer that may follow. A test steers the server through `hold`,
 * `fail` and `answer`, taps as a family would, then compares the screen with the bodies that were
 * sent. Replies are set up before the tap that asks for them, since they apply to requests made
 * afterwards.
 */
import { fireEvent } from '@testing-library/react-native';

import { startApp, type App } from '@test/startApp';

import { GROUP, JUSTIFICATION, PLAYER, SESSION } from '../../../../demo-server/ids';

const DECLARE = `/sessions/${SESSION.wednesday}/attendance/declare-intent`;
const REASONS = `/sessions/${SESSION.wednesday}/attendance/justification-types`;
const NO_REASON = 'No vindrà sense motiu (no recuperable)';
const OFFER = 'Vols sol·licitar la recuperació?';
/**
 * A refusal without a reason carries just these two fields: the hook leaves
 * `justification_type_id` undefined, and `toEqual` treats an undefined property as absent.
 */
const ABSENT = { player_id: PLAYER.pau, will_attend: false };

/** The family home, where Pau's session of this afternoon awaits an answer. */
function startAtHome(prepare?: NonNullable<Parameters<typeof startApp>[1]>['prepare']) {
  return startApp('/(app)', { as: 'family', prepare });
}

/**
 * The control is found once, so both taps land on the same element even when the first one locks
 * it.
 */
async function doubleTap(app: App, target: string) {
  const control = await app.sees(target);
  await fireEvent.press(control);
  await app.press(control);
}

describe('"Vindrà"', () => {
  test('is sent once, locks both buttons, and shows only when the server has it', async () => {
    const app = await startAtHome();
    const answer = app.hold('POST', DECLARE);

    await doubleTap(app, 'Vindrà');
    // With the answer still held, the other button has to be locked too, so no sheet may open.
    await app.press('No vindrà');
    await app.seesNo('absence-sheet');
    await app.seesNo('Has confirmat que vindrà');

    answer();
    await app.sees('Has confirmat que vindrà');
    // A list of exactly one body shows that the second tap sent nothing.
    expect(app.sent('POST', DECLARE)).toEqual([{ player_id: PLAYER.pau, will_attend: true }]);
  });

  // A refusal with a message shows that message; one without a body falls back to the text of
  // `common.saveError`.
  test.each([
    [{ message: 'La sessió ja ha començat.' }, 'La sessió ja ha començat.'],
    [undefined, "No s'ha pogut desar."],
  ])('refused with %j says "%s"', async (error, message) => {
    const app = await startAtHome(({ fail }) => fail('POST', DECLARE, 409, error));

    await app.press('Vindrà');

    await app.sees(message);
    await app.seesNo('Has confirmat que vindrà');
  });
});

describe('"No vindrà"', () => {
  test('with a reason is sent once, and leads on to the make-up request', async () => {
    const app = await startAtHome();
    await app.press('No vindrà');
    await app.sees('Preavís 4h · sense doc');
    await app.sees('Preavís 0h · requereix doc');

    const answer = app.hold('POST', DECLARE);
    await doubleTap(app, 'Malaltia');
    answer();

    await app.sees(OFFER);
    await app.seesNo('absence-sheet');
    expect(app.sent('POST', DECLARE)).toEqual([
      { ...ABSENT, justification_type_id: JUSTIFICATION.illness },
    ]);

    await app.press('Sol·licitar ara');
    await app.isAt(`/jugadors/${PLAYER.pau}/sessions/recuperar/${SESSION.wednesday}`);
    // Route params are strings, hence the `String` around the reason id.
    expect(app.params()).toMatchObject({ typeId: String(JUSTIFICATION.illness) });
  });

  test('without a reason asks first, and offers no make-up', async () => {
    const app = await startAtHome();
    await app.press('No vindrà');

    await app.press(NO_REASON);
    await app.press('Tornar i triar un motiu');
    expect(app.sent('POST', DECLARE)).toEqual([]);

    await app.press(NO_REASON);
    await app.press('Ho entenc, sense motiu');
    await app.sees('Has avisat que no vindrà');
    expect(app.sent('POST', DECLARE)).toEqual([ABSENT]);
    await app.seesNo(OFFER);
    await app.seesNo('Sol·licitar recuperació');
  });

  test.each([NO_REASON, 'Malaltia'])(
    'never mentions a make-up where there is none: %s',
    async (choice) => {
      const app = await startAtHome(({ db }) =>
        db.schedules.update(GROUP.aleviWednesday, { allows_recovery: false }),
      );
      await app.press('No vindrà');
      await app.sees("Tria un motiu perquè l'entrenador sàpiga per què no vindrà.");
      await app.seesNo(/Preavís|no es podrà recuperar/);

      // With no make-up to lose, choosing no reason is sent straight away, without the
      // confirmation seen in the previous test.
      await app.press(choice);

      await app.sees('Has avisat que no vindrà');
      await app.seesNo(OFFER);
    },
  );

  test('refused, keeps the sheet and its reasons for another try', async () => {
    const app = await startAtHome();
    const recover = app.fail('POST', DECLARE, 422, 'Ja no hi ets a temps.');
    await app.press('No vindrà');

    await app.press('Malaltia');
    await app.sees('Ja no hi ets a temps.');
    await app.press("D'acord");

    recover();
    // A refusal does not run `onDeclared`, so the sheet is still there and can send another
    // reason.
    await app.press('Lesió');
    await app.sees(OFFER);
  });

  test('a slow declaration does not close a sheet opened after it', async () => {
    const app = await startAtHome();
    const answer = app.hold('POST', DECLARE);
    await app.press('No vindrà');
    await app.press('Malaltia');
    await app.press('Cancel·lar');
    // The first declaration is still waiting while this second sheet opens, so its late success
    // must not reach the new one.
    await app.press('No vindrà');

    answer();
    await app.press('Més endavant');

    await app.sees('absence-sheet');
  });
});

describe('the reasons', () => {
  test('are loaded afresh at each opening, and a late answer is dropped', async () => {
    const app = await startAtHome();
    const lateAnswer = app.hold('GET', REASONS);
    await app.press('No vindrà');
    await app.sees('Carregant motius elegibles…');
    await app.press('Cancel·lar');

    // The second opening gets an empty reply while the first request is still held; released
    // afterwards, the first answer must not replace the empty list.
    app.answer('GET', REASONS, {});
    await app.press('No vindrà');
    lateAnswer();
    // Gives the late answer time to arrive, or the check below could pass too early.
    await app.settle();

    await app.sees('No hi ha motius elegibles per a aquesta sessió.');
    expect(app.requests('GET', REASONS)).toHaveLength(2);
  });

  test('that fail to load are not passed off as none, and the family can still declare', async () => {
    const app = await startAtHome(({ fail }) => fail('GET', REASONS, 404));
    await app.press('No vindrà');

    await app.sees("Alguna dada no s'ha pogut carregar.");
    await app.seesNo(/No hi ha motius/);

    await app.press(NO_REASON);
    await app.press('Ho entenc, sense motiu');
    expect(app.sent('POST', DECLARE)).toEqual([ABSENT]);
  });
});
