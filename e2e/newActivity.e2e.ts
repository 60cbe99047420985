/*
 * Walks through the guided set-up of a monthly activity, with two groups and two fares, then looks
 * for the result in the list. The steps of the wizard share one button to go on, and each has to
 * be filled in before it is pressed.
 */
import { ACTIVITY_TYPE, LOCATION } from '../demo-server/ids';
import { expect, test } from './fixture';
import { press } from './steps';

const NAME = 'Futbol de tarda';

test('an administrator sets up a monthly activity, and finds it with its plan and groups', async ({
  page,
  open,
  server,
}) => {
  const next = page.getByTestId('wizard-next');
  await open('/admin/activitats', { as: 'admin' });
  await page.getByText('Nova activitat guiada').click();
  await page.getByTestId('form-mensual').click();
  await next.click();

  await page.getByTestId('wizard-name').fill(NAME);
  await page.getByTestId(`wizard-type-${ACTIVITY_TYPE.training}`).click();
  await page.getByRole('button', { name: 'Entrenament en grup' }).click();
  await next.click();

  await page.getByTestId('input-group-name-0').fill('Tarda de dilluns');
  await page.getByTestId('group-start-date-0').click();
  // Counted from the demo server's clock, so the date keeps its distance from the server's today.
  await page.getByTestId('native-date-picker').fill(server.db.clock.day(-1));
  await page.getByTestId('group-start-time-0').fill('17:30');
  await page.getByTestId('group-end-time-0').fill('19:00');
  await page.getByTestId('group-location-0').click();
  await page.getByTestId(`group-location-0-option-${LOCATION.pavilion}`).press('Enter');
  await page.getByRole('button', { name: 'Afegir un grup' }).click();
  await page.getByTestId('input-group-name-1').fill('Tarda de dimarts');
  await next.click();

  // Waits for the step of prices to be in view before its fields are filled.
  await expect(page.getByText('Els preus')).toBeInViewport();
  await page.getByTestId('fare-amount-0').fill('45');
  await page.getByTestId('fare-amount-1').fill('79,50');
  await next.click();

  // The second fare, index 1, is the one for two days, and its decimal comma has to survive as
  // typed.
  await expect(page.getByTestId('wizard-review')).toContainText('2 dies — 79,50 €');
  await page.getByTestId('wizard-create').click();
  await press(page, 'OK');

  // Matches part of a text, and leaves out hidden copies.
  const shown = (text: string | RegExp) => page.getByText(text).filter({ visible: true });
  await shown(/^Temporada/)
    .first()
    .click();
  await shown(NAME).first().click();
  await expect(shown('Tarda de dilluns')).toBeVisible();
  await expect(shown('Tarda de dimarts')).toBeVisible();
  await expect(page.getByTestId(/plan/).filter({ visible: true, hasText: NAME })).toBeVisible();
});
