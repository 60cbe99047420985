/*
 * Runs the make-up screens inside the whole app against a fake back end, as a signed-in family.
 * Each test opens a link, can first change the stored data or make requests hang or fail, then
 * presses what a family would press and checks both the texts shown and the requests sent. Picked
 * files come from a queue on the fake device, so they must be queued before the button is pressed.
 */
import type { RecoveryRequest } from '@/api-client';
import type { BackEnd } from '@test/backEnd';
import { device } from '@test/fakes';
import { startApp, type App } from '@test/startApp';

import {
  GROUP,
  JUSTIFICATION,
  RECOVERY_REQUEST,
  SESSION,
  sessionId,
} from '../../../../demo-server/ids';

/**
 * 3 MB counted in units of 1,048,576 bytes, so 3,145,728 bytes. It is the largest size accepted.
 */
const MAX_BYTES = 3 * 1_048_576;
const LOAD_ERROR = "Alguna dada no s'ha pogut carregar.";
const SEND = 'Enviar sol·licitud';
const CONSENT = /^Accepto que el document/;
const CREATE = `/sessions/${SESSION.pauAbsent}/recovery-requests`;
const TYPES = /justification-types$/;

const newRequest = (playerId = 7) =>
  `/jugadors/${playerId}/sessions/recuperar/${SESSION.pauAbsent}`;
/**
 * A link that arrives with the illness type already chosen.
 */
const FOR_ILLNESS = `${newRequest()}?typeId=${JUSTIFICATION.illness}`;
const PROPOSED = `/jugadors/7/sessions/recuperacio/${RECOVERY_REQUEST.pauOptionsProposed}`;
const PROPOSED_API = `/recovery-requests/${RECOVERY_REQUEST.pauOptionsProposed}`;

const open = (path: string, prepare?: (backEnd: BackEnd) => unknown) =>
  startApp(path, { as: 'family', prepare });

/** Opens a screen over the agenda, whose lists stay in use and so show what gets refreshed. */
async function openOverAgenda(path: string, prepare?: (backEnd: BackEnd) => unknown) {
  const app = await open('/agenda', prepare);
  await app.go(path);
  // Forgets the requests made while opening, so that reloaded() sees only those made afterwards.
  app.log.length = 0;
  return app;
}

const reloaded = (app: App, path: string) => app.requests('GET', path).length > 0;

describe('a new request', () => {
  test('asks for a type, a document that fits and the consent, and then sends them once', async () => {
    const app = await openOverAgenda(newRequest());
    await app.sees('Tria primer el tipus de justificant.');
    await app.press('Malaltia');

    // One pick is taken per press. The first is over the limit and must be refused without being
    // kept. The second is exactly at the limit, and has neither name nor type, so the app has to
    // supply both.
    device.picks = [{ size: 4.2 * 1_048_576 }, { name: null, type: null, size: MAX_BYTES }];
    await app.press('recovery-pick-photo');
    await app.sees(/fa 4\.2 MB i el màxim són 3 MB/);
    await app.press('app-dialog-btn-0');
    await app.sees(/necessita un document/);

    await app.press('recovery-pick-photo');
    await app.sees('Marca la casella per poder validar el document.');
    // The document is held but the consent is missing, so this press must send nothing.
    await app.press(SEND);
    expect(app.sent('POST', CREATE)).toEqual([]);

    await app.press(CONSENT);
    // Holding the answer keeps the first request open, so the second press lands while it is still
    // being sent. Exactly one request may result.
    const release = app.hold('POST', CREATE);
    await app.press(SEND);
    await app.press(SEND);
    release();
    await app.sees('Sol·licitud rebuda');
    await app.settle();
    const document = { name: expect.stringMatching(/^justificant-\d+\.jpg$/), type: 'image/jpeg' };
    expect(app.sent('POST', CREATE)).toEqual([
      { player_id: '7', justification_type_id: '3', document },
    ]);

    await app.press('app-dialog-backdrop');
    await app.isAt('/jugadors/7/sessions');
    // The agenda underneath was mounted all along, so a new GET for its requests shows that
    // sending made the list stale.
    await app.press('Enrere');
    await app.isAt('/agenda');
    expect(reloaded(app, '/recovery-requests')).toBe(true);
  });

  test('leaves out a document held for a type that is no longer the chosen one', async () => {
    // With no notice hours asked for, the school type can be sent here without the notice period
    // playing a part.
    const app = await open(FOR_ILLNESS, ({ db }) =>
      db.justificationTypes.update(JUSTIFICATION.school, { min_notice_hours: 0 }),
    );
    device.picks = [{ name: 'informe.pdf' }];
    await app.press('recovery-pick-file');
    await app.sees('informe.pdf');

    await app.press('Activitat escolar');
    await app.press(SEND);
    // The body carries type 2 and no document, although informe.pdf was picked while illness was
    // selected.
    expect(app.sent('POST', CREATE)).toEqual([{ player_id: '7', justification_type_id: '2' }]);
  });

  test('left unfinished, takes the reason that the family gives afterwards', async () => {
    const app = await open('/');
    // The first round leaves the form with illness chosen and goes to another tab. The second
    // gives the school reason for the absence, and the request must carry type 2, not the 3 left
    // behind.
    await app.pressAll(['No vindrà', 'Malaltia', 'Sol·licitar ara', 'tab-index']);
    await app.pressAll(['No vindrà', 'Activitat escolar', 'Sol·licitar ara', SEND]);
    expect(app.sent('POST', /recovery-requests$/)).toEqual([
      { player_id: '7', justification_type_id: '2' },
    ]);
  });

  test('cannot be sent, and blames nobody, while the types load', async () => {
    // The types never arrive in this test, so the form must show that it is loading, without
    // claiming that no types exist, and must not send even the preselected one.
    const app = await open(FOR_ILLNESS, ({ hold }) => hold('GET', TYPES));
    await app.sees('recovery-types-loading');
    await app.seesNo(/Cap tipus disponible/);
    await app.press(SEND);
    expect(app.sent('POST', CREATE)).toEqual([]);
  });

  test('says that the types failed, and still sends a preselected one', async () => {
    const app = await open(FOR_ILLNESS, ({ fail }) => fail('GET', TYPES, 404));
    await app.sees(LOAD_ERROR);
    await app.seesNo(/Cap tipus disponible/);
    // Without the list, the form asks for no document, so the preselected type 3 goes out alone.
    await app.press(SEND);
    expect(app.sent('POST', CREATE)).toEqual([{ player_id: '7', justification_type_id: '3' }]);
  });

  test("is judged by the child's own attendance, not by a sibling's", async () => {
    const app = await open(newRequest(8), ({ db }) => {
      // Gives the sibling, player 8, a copy of Pau's attendance at the same session, but marked
      // present. The id is left out so that the copy doesn't carry the original's.
      const pau = db.attendance.first({ session_id: SESSION.pauAbsent, player_id: 7 });
      const { id: _id, ...row } = db.attendance.get(pau?.id ?? 0);
      db.attendance.insert({ ...row, player_id: 8, status: 'present' });
    });
    await app.sees('not-recoverable');
    await app.seesNo('recovery-missing');

    // Moves between the two children within one running app, so a verdict kept from player 8 would
    // show up here as a wrong block.
    await app.go(newRequest(7));
    await app.sees('Malaltia');
    await app.seesNo('not-recoverable');
  });

  test('explains a denied library and a picker that fails', async () => {
    const app = await open(FOR_ILLNESS);
    // A refused permission and a picker that throws are separate cases, and each must end in a
    // message of its own.
    device.permissions.library = 'denied';
    await app.press('recovery-pick-photo');
    await app.sees(/Cal donar permís d'accés a les fotos/);
    await app.press('app-dialog-btn-0');

    device.picks = [new Error('')];
    await app.press('recovery-pick-file');
    await app.sees("No s'ha pogut obrir el selector de documents.");
  });
});

describe('a request', () => {
  test('books the chosen session after a confirmation, and refreshes the lists', async () => {
    const app = await openOverAgenda(PROPOSED);
    await app.press('Dijous 26/11/2026');
    await app.sees(/^Recuperar a la sessió del Dijous 26\/11\/2026 a /);
    await app.press('Sí, escollir');

    // Nothing is sent until the dialog is confirmed, and then the body holds just the option's id.
    expect(app.sent('POST', `${PROPOSED_API}/select-option`)).toEqual([{ option_id: 1 }]);
    await app.press('app-dialog-btn-0');
    await app.sees('Recuperació programada');

    await app.go('/agenda');
    // Booking changes both the request and the child's sessions, so both lists have to be fetched
    // again. The agenda then marks the new session as a recovery.
    expect([reloaded(app, '/recovery-requests'), reloaded(app, '/sessions')]).toEqual([true, true]);
    await app.press('day-2026-11-26');
    expect(app.texts(`agenda-session-${sessionId(GROUP.aleviThursday, 1)}`)).toContain(
      '↻ Recuperació',
    );
  });

  test('says why each option can no longer be chosen', async () => {
    // Changes the answer and not the stored data, so that each option gets a chosen reason:
    // position 0 is already booked, and the others are too late.
    const app = await open(PROPOSED, ({ edit }) =>
      edit<{ data: RecoveryRequest }>('GET', PROPOSED_API, ({ data }) =>
        data.options?.forEach((option, position) =>
          Object.assign(option, { selectable: false, already_booked: position === 0 }),
        ),
      ),
    );
    await app.sees(/^Cap opció és seleccionable/);
    expect(app.texts('recovery-option-1')).toContain('Ja té aquest dia');
    expect(app.texts('recovery-option-2')).toContain('Ja no es pot seleccionar (menys de 48 h)');
    expect(await app.sees('recovery-option-2')).toBeDisabled();
  });

  test('takes a new document, and can then be cancelled', async () => {
    const app = await openOverAgenda(PROPOSED, ({ db }) =>
      db.recoveryRequests.update(RECOVERY_REQUEST.pauOptionsProposed, {
        status: 'document_requested',
        admin_review_notes: 'Falta el segell.',
      }),
    );
    await app.sees("Nota de l'acadèmia: Falta el segell.");

    // The first file is one byte over the limit and is refused. The second has no type and is sent
    // as application/octet-stream, unlike a photo in the new request, which falls back to
    // image/jpeg. Only the second may reach the server.
    device.picks = [{ size: MAX_BYTES + 1 }, { name: 'informe.pdf', type: null }];
    await app.press('resubmit-document');
    await app.sees('El fitxer és massa gran');
    await app.press('app-dialog-btn-0');
    await app.press('resubmit-document');
    await app.sees('Justificant rebut');
    await app.press('app-dialog-btn-0');
    expect(app.sent('POST', `${PROPOSED_API}/resubmit-document`)).toEqual([
      { document: { name: 'informe.pdf', type: 'application/octet-stream' } },
    ]);

    // Cancelling follows on the same screen, so the busy state from the resubmission must have
    // ended by now.
    await app.press('Cancel·lar sol·licitud');
    await app.press('Sí, cancel·lar');
    await app.sees('Cancel·lada');
    await app.press('Enrere');
    expect(reloaded(app, '/recovery-requests')).toBe(true);
  });

  test('tells of a cancellation that failed', async () => {
    // The server's own explanation has to reach the dialog, not just a general error title.
    const app = await open(PROPOSED, ({ fail }) => fail('PATCH', /cancel$/, 409, 'Massa tard.'));
    await app.press('Cancel·lar sol·licitud');
    await app.press('Sí, cancel·lar');
    expect(app.texts('app-dialog')).toEqual(expect.arrayContaining(['Error', 'Massa tard.']));
  });

  test('that failed to load keeps its way back while it is tried again', async () => {
    const app = await open(PROPOSED, ({ fail }) => fail('GET', PROPOSED_API, 500));
    await app.wait(8000);
    // While a further try hangs unanswered, the error and the back button must both stay visible.
    // Once it is released, the request appears without leaving the screen.
    const release = app.hold('GET', PROPOSED_API);
    await app.wait(6000);
    await app.sees(LOAD_ERROR);
    await app.sees('Enrere');

    release();
    await app.sees('Opcions proposades');
  });

  test("of another family's child shows the failure and a way back", async () => {
    // The path names player 7 but the request belongs to another child, so the load fails, and
    // going back leads to player 7's sessions.
    const app = await open(
      `/jugadors/7/sessions/recuperacio/${RECOVERY_REQUEST.nilAwaitingReview}`,
    );
    await app.sees(LOAD_ERROR);
    await app.press('Enrere');
    await app.isAt('/jugadors/7/sessions');
  });
});

// Ids must be plain positive digits. Number('1e3') would give 1000, and ..%2Fadmin decodes to
// ../admin, so a loose reading could put either into a request path.
test.each([
  '/jugadors/7/sessions/recuperar/1e3',
  '/jugadors/7/sessions/recuperacio/-1',
  '/jugadors/..%2Fadmin/sessions/recuperar/149',
  '/jugadors/..%2Fadmin/sessions/recuperacio/1',
])('the link %s loads no session and no request', async (link) => {
  const app = await open(link);
  // Counts only requests for a single session or request: the pattern needs a further path
  // segment, and the lookahead lets paths starting with recoverable through.
  expect(app.requests('GET', /^\/(sessions|recovery-requests)\/(?!recoverable)/)).toEqual([]);
});
