/*
 * Takes a waiting make-up request through the administrator's review, from reading its document to
 * proposing two sessions, and checks both the stored options and the list.
 */
import { GROUP, RECOVERY_REQUEST, SESSION, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';
import { approveAndPropose, press, readDocument } from './steps';

const REQUEST = RECOVERY_REQUEST.nilAwaitingReview;

test('an administrator reads the document, approves the request and proposes sessions', async ({
  page,
  open,
  server: { db },
}) => {
  const row = page.getByTestId(`recovery-request-${REQUEST}`);

  await open('/admin', { as: 'admin' });
  await page.getByTestId('admin-card-Recuperacions').click();
  await row.click();

  await readDocument(page);
  await approveAndPropose(page, [SESSION.wednesday, sessionId(GROUP.aleviMonday, 1)]);
  expect(db.recoveryOptions.where({ request_id: REQUEST })).toHaveLength(2);

  await press(page, 'Enrere');
  await expect(page.getByText(/^Pendents/)).toBeVisible();
  // The request must leave the pending list before it is looked for under the family's.
  await expect(row).toBeHidden();
  await page.getByText(/^Amb la família/).click();
  await expect(row).toContainText('Opcions proposades');
});
