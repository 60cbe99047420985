/*
 * Follows a make-up from the family's side: the absence is declared, the request sent with its
 * document, and a proposed session chosen. The academy's part is written straight into the
 * server's data between the two halves, so no administrator signs in.
 */
import { GROUP, PLAYER, SESSION, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';
import {
  chooseMakeUp,
  declareIllness,
  DOCTORS_NOTE,
  press,
  requestMakeUp,
  shown,
  shownText,
} from './steps';

const MISSED = SESSION.nextWednesday;
const OFFERED = sessionId(GROUP.aleviThursday, 2);

test('an absence for illness becomes a request with its document, and then a make-up', async ({
  page,
  open,
  server: { db },
}) => {
  const card = (id: number) => shown(page, `upcoming-session-${id}`);
  const openTab = (name: string) => shownText(page, name).click();

  await open(`/jugadors/${PLAYER.pau}/sessions`, { as: 'family' });
  await declareIllness(card(MISSED));
  await requestMakeUp(page);

  const sent = db.recoveryRequests.first({ player_id: PLAYER.pau, session_id: MISSED });
  if (!sent?.document) throw new Error('The back end holds no request with a document.');
  // Comparing bytes proves that the upload arrived whole, not just that a file was named.
  expect(Buffer.from(sent.document.read())).toEqual(DOCTORS_NOTE.buffer);

  await openTab('Recuperacions');
  const listed = shown(page, `recovery-request-${sent.id}`);
  await expect(listed).toContainText('Malaltia');
  await expect(shown(page, `recoverable-${MISSED}`)).toHaveCount(0);

  // The academy reviews the request and proposes a session.
  db.recoveryRequests.update(sent.id, { status: 'options_proposed' });
  // The option starts unchosen, and its id is needed to find it on the page.
  const option = db.recoveryOptions.insert({
    request_id: sent.id,
    session_id: OFFERED,
    selected_at: null,
  });

  await listed.click();
  await chooseMakeUp(shown(page, `recovery-option-${option.id}`));

  await press(page, 'Enrere');
  await expect(listed).toContainText('Opció escollida');
  await openTab('Properes');
  await expect(card(OFFERED)).toContainText('↻ Recuperació');
});
