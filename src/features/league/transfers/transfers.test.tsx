/*
 * Drives the page of a market window in the running app and checks the quote helpers directly.
 * openWindow lands on the open window, and draftMoveOfPau goes on to a draft that can be previewed
 * but has not been quoted. Several tests hold or fail a request to fix the order of the answers,
 * then compare what was sent with what is on screen.
 */
import { choose } from '@test/choose';
import { startApp } from '@test/startApp';

import { MARKET_WINDOW, PLAYER, TEAM, USER } from '../../../../demo-server/ids';
import { readQuoteBlock, settlementCheck } from './quoteRules';

const TRANSFERS = '/admin/league/transfers';
const PREVIEW = `${TRANSFERS}/preview`;

/**
 * The same wallet is used throughout because only the amounts matter: lines(80, 40) gives two
 * lines that add up to 120.
 */
const lines = (...amounts: number[]) => amounts.map((amount) => ({ wallet_id: 1, amount }));

function openWindow() {
  return startApp(`/admin/league/mercat/${MARKET_WINDOW.open}`, { as: 'admin' });
}

/**
 * Fills in just the two ids that a player's payload needs. The origin stays empty, so the finished
 * rows begin with "— →", and the kind stays 'transfer' with the duration 'full'.
 */
async function draftMoveOfPau() {
  const app = await openWindow();
  await app.press('market-transfer-new');
  await choose(app, 'market-transfer-player', PLAYER.pau);
  await choose(app, 'market-transfer-to', TEAM.short);
  return app;
}

// Each side is compared with the cost by itself: 80 + 30 is 110 and fails although 120 was
// received. A cost of 0 without lines passes, because an empty sum is 0.
test.each([
  [120, [80, 40], [100, 20], true],
  [120, [80, 30], [120], false],
  [120, [120], [100], false],
  [0, [], [], true],
])('a cost of %i paid as %j and received as %j adds up: %s', (cost, paid, received, ok) => {
  expect(settlementCheck(cost, lines(...paid), lines(...received)).ok).toBe(ok);
});

test('a quote is read nested or not, and "recipients" wins over "receivers"', () => {
  const quote = { final_cost: 5, transfer_kind: 'transfer', duration_type: 'full' } as const;
  const block = { quote, payers: [], receivers: lines(5), extras: [] };
  const both = { recipients: lines(5), receivers: lines(1) };
  // The settlement has receivers only, so the missing payers and extras must come back as empty
  // lists.
  expect(readQuoteBlock({ quote, settlement: { receivers: lines(5) } })).toEqual(block);
  expect(readQuoteBlock({ preview: { quote, settlement: both } })).toEqual(block);
  // A settlement without a quote gives no block at all.
  expect(readQuoteBlock({ settlement: both })).toBeNull();
});

test('a transfer is saved only as it was quoted, even when the quote comes late', async () => {
  const app = await draftMoveOfPau();
  // Holds the quote's answer so that the draft can change while the request is under way.
  const release = app.hold('POST', PREVIEW);
  await app.press('market-transfer-preview');
  await choose(app, 'market-transfer-kind', 'loan_half');
  await choose(app, 'market-transfer-duration', 'match');
  release();
  await app.settle();
  // The answer has arrived but belongs to the earlier draft, so it must neither appear nor allow
  // saving.
  await app.seesNo('market-new-quote');
  expect(await app.sees('market-transfer-save')).toBeDisabled();

  // Leaving the loan also resets the duration from 'match' to 'full', so the draft equals the
  // quoted one again. The quote appears without a second request, as the single preview body below
  // proves.
  await choose(app, 'market-transfer-kind', 'transfer');
  expect(await app.sees('market-new-quote-final')).toHaveTextContent('60 TC');
  await app.sees('market-new-sum-ok');
  await app.press('market-transfer-save');

  const body = {
    market_window_id: MARKET_WINDOW.open,
    player_id: PLAYER.pau,
    to_team_id: TEAM.short,
    transfer_kind: 'transfer',
    duration_type: 'full',
  };
  expect(app.sent('POST', PREVIEW)).toEqual([body]);
  // The same body as in the preview, so what was saved is exactly what was quoted.
  expect(app.sent('POST', TRANSFERS)).toEqual([body]);
  await app.seesNo('market-transfer-sheet');
  await app.sees(/^— → .+ · Aleví · Traspàs definitiu · Tota la competició · 60 TC · Proposada$/);
});

test('a refused quote stays until a field changes, and only the chosen subject is sent', async () => {
  const app = await draftMoveOfPau();
  // The origin is now the same team as the destination, and the server refuses to quote that.
  await choose(app, 'market-transfer-from', TEAM.short);
  await app.press('market-transfer-preview');
  await app.sees('market-transfer-preview-error');
  // Switching to the coach counts as a change of the draft, which clears the error.
  await app.press('Entrenador');
  await app.seesNo('market-transfer-preview-error');

  await choose(app, 'market-transfer-coach', USER.coach);
  await app.press('market-transfer-preview');
  // The last preview is the one for the coach; the refused one for the player came before it.
  const sent = app.sent('POST', PREVIEW).at(-1);
  expect(sent).toMatchObject({ coach_user_id: USER.coach, from_team_id: TEAM.short });
  expect(sent).not.toHaveProperty('player_id');
});

test('a bad sum warns without blocking, and a double tap approves once', async () => {
  const app = await openWindow();
  // The payers add up to 1 and the missing receivers to 0, and those two can never both equal one
  // price, whatever it is.
  app.edit<{ data: { preview: { settlement: object } } }>('GET', `${TRANSFERS}/1`, ({ data }) => {
    data.preview.settlement = { payers: lines(1) };
  });
  await app.press('market-transfer-row-1');
  await app.sees('market-detail-sum-bad');

  // Held so that the second press falls while the first approval is still running.
  const release = app.hold('POST', /approve$/);
  await app.press('market-detail-approve');
  await app.press('market-detail-approve');
  release();
  await app.sees('Fitxatge completat. Monedes mogudes.');
  await app.seesNo('market-detail-sheet');
  expect(app.sent('POST', /approve$/)).toHaveLength(1);
  expect(await app.sees('market-transfer-meta-1')).toHaveTextContent(/Completada$/);
});

test("an approval shows in the squad of the team's screen that lies beneath", async () => {
  const app = await startApp(`/admin/league/${TEAM.pau}`, { as: 'admin' });
  // The team's screen was opened first and stays mounted beneath this one, so its squad was loaded
  // before the approval and has to be refreshed to show the arrival.
  await app.go(`/admin/league/mercat/${MARKET_WINDOW.open}`);
  await app.press('market-transfer-row-1');
  await app.press('market-detail-approve');
  await app.press("D'acord");
  await app.goBack();
  // The assignment comes into being with the approval, so its id is looked up afterwards. If it
  // were missing, the row id would end in "undefined" and the next check would fail.
  const arrival = app.db.teamAssignments.first({ team_id: TEAM.pau, player_id: 2 });
  await app.sees(`league-squad-row-${arrival?.id}`);
});

test('a slow creation lands in the list without closing the next draft', async () => {
  const app = await draftMoveOfPau();
  await app.press('market-transfer-preview');
  // The creation is held while its sheet is closed and a new draft opened, so its success arrives
  // when another draft is on screen.
  const release = app.hold('POST', TRANSFERS);
  await app.press('market-transfer-save');
  await app.press('market-transfer-sheet-close');
  await app.press('market-transfer-new');
  release();
  await app.settle();
  // The late success must not close the sheet that now belongs to the next draft.
  await app.sees('market-transfer-sheet');
  await app.press('market-transfer-sheet-close');
  await app.sees(/^— → .+ 60 TC · Proposada$/);
});

test('a transfer that fails to load says so, and cannot be decided', async () => {
  const app = await openWindow();
  // Only the request for the single transfer fails; the list still loads, so there is a row to
  // press.
  app.fail('GET', `${TRANSFERS}/1`, 404);
  await app.press('market-transfer-row-1');
  await app.sees("Alguna dada no s'ha pogut carregar.");
  await app.seesNo('market-detail-reject');
  expect(await app.sees('market-detail-approve')).toBeDisabled();
});

test('approving what was completed meanwhile informs, and shows the real status', async () => {
  const app = await openWindow();
  await app.press('market-transfer-row-3');
  const parts = ['final', 'base', 'kind', 'duration', 'mode', 'freedom'];
  // These texts follow the order of parts and cover the joined values, including a surcharge of 0
  // that is still shown.
  expect(parts.flatMap((part) => app.texts(`market-detail-quote-${part}`))).toEqual([
    '120 TC',
    '80 TC · 3è classificat',
    'Carta de llibertat · 1',
    'Tota la competició · 1',
    '0 TC · Per jugador',
    '1.5',
  ]);
  await app.sees('market-detail-extra-0');
  await app.sees('market-detail-sum-ok');

  // Changes the stored transfer after the sheet has loaded it, so the screen still offers approval
  // for something already completed.
  app.db.marketTransfers.update(3, { status: 'completed' });
  await app.press('market-detail-approve');
  // The refusal is shown as information and not as an error, and the status below is the real one,
  // which takes away both decisions.
  await app.sees('market-detail-info');
  await app.seesNo('market-detail-error');
  await app.seesNo('market-detail-reject');
  expect(await app.sees('market-detail-status')).toHaveTextContent('Completada');
  expect(await app.sees('market-detail-approve')).toBeDisabled();
});

// A reason of spaces only is left out of the body instead of being sent empty, and any other is
// trimmed.
test.each([
  ['  ', {}],
  [' Fora de termini ', { reason: 'Fora de termini' }],
])('a rejection with the reason %j sends %j', async (reason, body) => {
  const app = await openWindow();
  await app.press('market-transfer-row-1');
  await app.type('market-detail-reject-reason', reason);
  await app.press('market-detail-reject');
  await app.sees('Proposta rebutjada.');
  expect(app.sent('POST', /reject$/)).toEqual([body]);
});
