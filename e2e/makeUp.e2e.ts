import { pdfFile } from '../demo-server/drawing/pdf';
import { GROUP, PLAYER, SESSION, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';

const MISSED = SESSION.nextWednesday;
const OFFERED = sessionId(GROUP.aleviThursday, 2);

test('an absence for illness becomes a request with its document, and then a make-up', async ({
  page,
  open,
  server: { db },
}) => {
  // The screens beneath the one on show stay in the page, hidden.
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true });
  const card = (id: number) => shown(`upcoming-session-${id}`);
  const openTab = (name: string) =>
    page.getByText(name, { exact: true }).filter({ visible: true }).click();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await open(`/jugadors/${PLAYER.pau}/sessions`, { as: 'family' });
  await card(MISSED).getByRole('button', { name: 'No vindrà' }).click();
  await page.getByTestId('absence-sheet').getByText('Malaltia').click();
  await press('Sol·licitar ara');

  await expect(page.getByRole('radio', { name: /^Malaltia/ })).toBeChecked();
  const note = pdfFile('informe.pdf', [{ title: 'Justificant mèdic', lines: ['Cal repòs.'] }]);
  const buffer = Buffer.from(note.read());
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('recovery-pick-file').click();
  await (await chooser).setFiles({ name: note.name, mimeType: note.type, buffer });
  await expect(page.getByTestId('recovery-doc-name')).toHaveText(note.name);
  await page.getByRole('checkbox').click();
  await press('Enviar sol·licitud');
  await press('OK');

  const sent = db.recoveryRequests.first({ player_id: PLAYER.pau, session_id: MISSED });
  if (!sent?.document) throw new Error('The back end holds no request with a document.');
  expect(Buffer.from(sent.document.read())).toEqual(buffer);

  await openTab('Recuperacions');
  const listed = shown(`recovery-request-${sent.id}`);
  await expect(listed).toContainText('Malaltia');
  await expect(shown(`recoverable-${MISSED}`)).toHaveCount(0);

  // The academy reviews the request and proposes a session.
  db.recoveryRequests.update(sent.id, { status: 'options_proposed' });
  const option = db.recoveryOptions.insert({
    request_id: sent.id,
    session_id: OFFERED,
    selected_at: null,
  });

  await listed.click();
  await page.getByTestId(`recovery-option-${option.id}`).click();
  await press('Sí, escollir');
  await page.getByTestId('app-dialog-btn-0').click();
  await expect(page.getByText('Recuperació programada', { exact: true })).toBeVisible();

  await press('Enrere');
  await expect(listed).toContainText('Opció escollida');
  await openTab('Properes');
  await expect(card(OFFERED)).toContainText('↻ Recuperació');
});
