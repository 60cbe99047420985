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
  const dateOf = (id: number) => db.sessions.get(id).session_date;
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await open(`/agenda?m=${dateOf(MISSED)}`, { as: 'family' });
  await page.getByTestId(`day-${dateOf(MISSED)}`).click();
  await page.getByTestId('day-sheet').getByTestId(`session-nowill-${MISSED}`).click();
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

  // The academy reviews the request and proposes a session.
  db.recoveryRequests.update(sent.id, { status: 'options_proposed' });
  const option = db.recoveryOptions.insert({
    request_id: sent.id,
    session_id: OFFERED,
    selected_at: null,
  });

  await open(`/jugadors/${PLAYER.pau}/sessions/recuperacio/${sent.id}`);
  await page.getByTestId(`recovery-option-${option.id}`).click();
  await press('Sí, escollir');
  await page.getByTestId('app-dialog-btn-0').click();
  await expect(page.getByText('Recuperació programada', { exact: true })).toBeVisible();

  await open(`/agenda?m=${dateOf(OFFERED)}`);
  await page.getByTestId(`day-${dateOf(OFFERED)}`).click();
  await expect(page.getByTestId('day-sheet')).toContainText('↻ Recuperació');
});
