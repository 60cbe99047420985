import type { Page } from '@playwright/test';

import { expect, test } from './fixture';

const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

async function goToHostedPage(page: Page) {
  await page.getByRole('button', { name: 'Anar a pagar' }).click();
  await page.getByTestId('confirmacio-confirmar').click();
  await expect(page).toHaveTitle('Pagament de demostració');
}

test('a family pays for a monthly plan, and then gives up on a second purchase', async ({
  page,
  open,
}) => {
  await open('/compte/pagaments', { as: 'family' });
  await page.getByRole('button', { name: 'Nova inscripció' }).click();
  await shown(page, 'Escola de porters').click();
  await shown(page, '2 dies a la setmana').click();
  await shown(page, /Porters dilluns/).click();
  await shown(page, /Porters dimecres/).click();
  await expect(page.getByTestId('enroll-trial-note')).toContainText(
    'El primer cobrament (68,00 €)',
  );

  await goToHostedPage(page);
  await page.getByRole('button', { name: 'Pagar' }).click();
  await expect(page.getByTestId('checkout-confirmed')).toBeVisible();
  await page.getByRole('button', { name: 'Veure els meus pagaments' }).click();
  await expect(
    page.getByTestId(/^sub-row-/).filter({ hasText: 'Escola de porters' }),
  ).toBeVisible();

  await page.getByRole('button', { name: 'Nova inscripció' }).click();
  await shown(page, 'Nutrició esportiva').click();
  await shown(page, 'Consulta individual · 45 min').click();
  await goToHostedPage(page);
  await page.getByRole('button', { name: 'Cancel·lar' }).click();
  await expect(page.getByTestId('checkout-canceled')).toBeVisible();
});
