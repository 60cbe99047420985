/*
 * Checks the review of make-up requests, first as a table of the rules and then through the
 * running app. The app tests follow a request from approval to proposed options, then a refused
 * proposal, a change made by somebody else, a check that broke down and a document that failed to
 * load. Several of them hold or fail a server answer, because what they test happens between two
 * requests.
 */
import { startApp } from '@test/startApp';

import { RECOVERY_REQUEST } from '../../../../demo-server/ids';
import { awaitsOptions, bucketOf, decisionsFor } from './reviewRules';

const { nilAwaitingReview, checkBrokeDown, validated, approved, optionSelected } = RECOVERY_REQUEST;

const review = (id: number | string) => startApp(`/admin/recuperacions/${id}`, { as: 'admin' });

// Each row gives a status, its bucket, the decisions in button order, and whether candidates may
// be searched for. An unknown status counts as closed with nothing to do, and document_requested
// no longer offers to ask for a document.
test.each([
  ['pending_ai', 'pending', ['approve', 'request_document', 'reject'], false],
  ['ai_rejected', 'pending', ['approve', 'request_document', 'reject'], false],
  ['ai_validated', 'pending', [], true],
  ['admin_approved', 'pending', [], true],
  ['document_requested', 'withOption', ['approve', 'reject'], false],
  ['options_proposed', 'withOption', [], false],
  ['admin_rejected', 'closed', [], false],
  ['unheard_of', 'closed', [], false],
])('%s is %s and offers %j', (status, bucket, decisions, findsCandidates) => {
  expect([bucketOf(status), decisionsFor(status), awaitsOptions(status)]).toEqual([
    bucket,
    decisions,
    findsCandidates,
  ]);
});

test('an approved request gets its options, and moves to the family', async () => {
  const app = await startApp('/admin/recuperacions', { as: 'admin' });
  await app.press('Nil Casals Homs');
  await app.sees('62%');

  await app.press('Aprovar manualment');
  expect(app.sent('PATCH', /review$/)).toEqual([{ decision: 'approve' }]);
  // Approving does not search for sessions by itself; that waits for the button pressed next.
  expect(app.requests('GET', /candidate-sessions$/)).toEqual([]);

  await app.press('Buscar sessions candidates');
  expect(await app.sees('recovery-propose')).toBeDisabled();
  await app.seesNo('recovery-sticky-propose');
  // Nine cards are one more than the limit of eight. Reversed, they are pressed from the ninth up
  // to the first, so the first card is the press that must be ignored.
  const nine = app
    .all(/^recovery-candidate-/)
    .slice(0, 9)
    .reverse();
  const cards = nine.map(({ props }) => String(props.testID));
  for (const card of cards) await app.press(card);
  await app.sees('8 sessions triades');
  await app.press('Proposar 8 opcions al guardian');

  // The ids are expected in the order of the presses, not that of the list: the ninth card comes
  // first and the second card last.
  const session_ids = cards.slice(0, 8).map((card) => Number(card.split('-').at(-1)));
  expect(app.sent('POST', /options$/)).toEqual([{ session_ids }]);
  await app.sees('Opcions proposades al guardian.');
  await app.press('app-dialog-btn-0');
  await app.seesNo('recovery-sticky-propose');
  await app.seesNo('Buscar sessions candidates');

  await app.press('Enrere');
  // The list is still filtered on pending, and options_proposed belongs to withOption, so the row
  // is gone here and turns up under the other chip.
  await app.seesNo('Nil Casals Homs');
  await app.press(/^Amb la família/);
  expect(app.texts(`recovery-request-${nilAwaitingReview}`)).toContain('Opcions proposades');
});

test('a refused proposal keeps the selection, until its session is no longer a candidate', async () => {
  const app = await review(validated);
  app.fail('POST', /options$/, 409, 'La sessió és plena.');

  await app.press('Buscar sessions candidates');
  await app.press(/^recovery-candidate-/);
  await app.press('Proposar 1 opció al guardian');

  await app.sees('La sessió és plena.');
  await app.sees('1 sessió triada');

  await app.press('app-dialog-btn-0');
  // After the next attempt the candidates come back empty, so the chosen session drops out of the
  // selection and the sticky bar goes with it.
  app.answer('GET', /candidate-sessions$/, { data: [] });
  await app.press('recovery-propose');
  await app.press('app-dialog-btn-0');
  await app.seesNo('recovery-sticky-propose');
});

test('once somebody else has proposed options, no others are offered', async () => {
  const app = await review(validated);
  await app.press('Buscar sessions candidates');
  await app.press(/^recovery-candidate-/);
  await app.sees('recovery-sticky-propose');
  // Changes the status without the app knowing. Only the refresh brings it in, while a day is
  // still selected.
  app.db.recoveryRequests.update(validated, { status: 'options_proposed' });
  await app.pullToRefresh();
  await app.seesNo('recovery-sticky-propose');
});

test('a check that broke down leaves the decision to the administrator, one at a time', async () => {
  const app = await review(checkBrokeDown);
  await app.sees('La IA no ha pogut validar el justificant');
  await app.sees('0%');

  // Keeps the first decision under way, so that the rejection pressed next falls on a busy request
  // and is not sent.
  const release = app.hold('PATCH', /review$/);
  await app.press('Demanar un altre justificant');
  await app.press('Confirmar rebuig');
  // Holds the reload as well. Between the answer to the write and the new status the old buttons
  // are still on screen, and pressing approve must send nothing.
  const reload = app.hold('GET', `/recovery-requests/${checkBrokeDown}`);
  release();
  await app.settle();
  await app.press('Aprovar manualment');
  reload();
  await app.seesNo('La IA no ha pogut validar el justificant');

  // The second tap of a double tap: the rejection has moved up to where the first one landed.
  await app.press('Confirmar rebuig');
  await app.seesNo('Rebutjada per admin');
  // Once the short pause after the move is over, the same press counts, and the rejection becomes
  // the second and last request sent.
  await app.wait(700);
  await app.press('Confirmar rebuig');
  await app.sees('Rebutjada per admin');
  expect(app.sent('PATCH', /review$/)).toEqual([
    { decision: 'request_document' },
    { decision: 'reject' },
  ]);
});

test('a document that fails to load is tried again on the next opening', async () => {
  const app = await review(checkBrokeDown);
  // The returned function lifts the failure; it is called between the two openings, so only the
  // first one fails.
  const mend = app.fail('GET', /document$/, 404);

  await app.press('view-document');
  await app.sees('protected-file-error');
  await app.press('protected-file-close');
  mend();
  await app.press('view-document');

  await app.sees('document-picture');
  // The latest read belongs to the second opening, and must carry the bearer token.
  expect(
    app
      .requests('GET', /document$/)
      .at(-1)
      ?.headers.get('Authorization'),
  ).toMatch(/^Bearer /);
});

test("marks the family's choice, and offers no document where there is none", async () => {
  const app = await review(optionSelected);
  expect(app.all('Seleccionada per la família')).toHaveLength(1);

  await app.go(`/admin/recuperacions/${approved}`);
  await app.sees(`RR-${approved}`);
  await app.seesNo('view-document');
});
