/*
 * Buys a monthly plan through to payment, then starts a second purchase and cancels it on the
 * payment page. Both begin from the family's payments screen, so the button pressed after the
 * first payment also prepares the second.
 */
import { expect, test } from './fixture';
import { chooseEnrolment, goToHostedPage, payOnHostedPage } from './steps';

test('a family pays for a monthly plan, and then gives up on a second purchase', async ({
  page,
  open,
}) => {
  await open('/compte/pagaments', { as: 'family' });
  // Two days a week take two groups, hence two patterns; the consultation further down takes none.
  await chooseEnrolment(
    page,
    'Escola de porters',
    '2 dies a la setmana',
    /Porters dilluns/,
    /Porters dimecres/,
  );
  await expect(page.getByTestId('enroll-trial-note')).toContainText(
    'El primer cobrament (68,00 €)',
  );

  await goToHostedPage(page);
  await payOnHostedPage(page);
  await page.getByRole('button', { name: 'Veure els meus pagaments' }).click();
  await expect(
    page.getByTestId(/^sub-row-/).filter({ hasText: 'Escola de porters' }),
  ).toBeVisible();

  await chooseEnrolment(page, 'Nutrició esportiva', 'Consulta individual · 45 min');
  await goToHostedPage(page);
  await page.getByRole('button', { name: 'Cancel·lar' }).click();
  await expect(page.getByTestId('checkout-canceled')).toBeVisible();
});
