import { RECOVERY_REQUEST } from '../demo-server/ids';
import { expect, test } from './fixture';

const REQUEST = RECOVERY_REQUEST.nilAwaitingReview;

test('an administrator reads the document, approves the request and proposes sessions', async ({
  page,
  open,
  server: { db },
}) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const row = page.getByTestId(`recovery-request-${REQUEST}`);

  await open('/admin', { as: 'admin' });
  await page.getByTestId('admin-card-Recuperacions').click();
  await row.click();

  await page.getByTestId('view-document').click();
  await expect(page.getByTestId('document-pdf')).toBeVisible();
  await expect(page.getByTestId('document-loading')).toBeHidden();
  await expect(page.getByTestId('protected-file-error')).toBeHidden();
  await page.getByTestId('protected-file-close').click();

  await press('Aprovar manualment');
  await press('Buscar sessions candidates');
  await page.getByRole('checkbox').nth(0).click();
  await page.getByRole('checkbox').nth(2).click();
  const bar = page.getByTestId('recovery-sticky-propose');
  await expect(bar).toBeInViewport({ ratio: 1 });
  await bar.getByRole('button', { name: 'Proposar 2 opcions al guardian' }).click();
  await page.getByTestId('app-dialog-btn-0').click();
  expect(db.recoveryOptions.where({ request_id: REQUEST })).toHaveLength(2);

  await press('Enrere');
  await expect(page.getByText(/^Pendents/)).toBeVisible();
  await expect(row).toBeHidden();
  await page.getByText(/^Amb la família/).click();
  await expect(row).toContainText('Opcions proposades');
});
