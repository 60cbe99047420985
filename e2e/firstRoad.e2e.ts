/*
 * Signs in from the landing page with different accounts and checks what their home offers. The
 * family's road goes on to confirm a session, replace that answer with an absence and reach the
 * page for making it up.
 */
import { PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { declareIllness, press, signInFromLanding } from './steps';

test('a family confirms a session, then declares an absence and is offered a make-up', async ({
  page,
  open,
}) => {
  // A tab that was left stays in the page, with buttons of the same names.
  const home = page.getByTestId('home');

  await open('/');
  await signInFromLanding(page, 'family');
  // The choice of child must hold across tabs: the home then acts for Laia, and the last address
  // carries her id.
  await page.getByTestId(`switcher-player-${PLAYER.laia}`).click();
  await expect(page.getByTestId('player-file-title')).toHaveText('Laia');
  await page.getByTestId('tab-index').click();

  await press(home, 'Vindrà');
  await expect(home).toContainText('Has confirmat que vindrà');

  await declareIllness(home);
  await page.getByText('Més endavant', { exact: true }).click();
  await expect(home).toContainText('Has avisat que no vindrà');

  // The reload drops what the page held in memory, so the notice must come back from what was
  // stored.
  await page.reload();
  await expect(home).toContainText('Has avisat que no vindrà');
  await press(home, 'Sol·licitar recuperació');
  await expect(page).toHaveURL(new RegExp(`/jugadors/${PLAYER.laia}/sessions/recuperar/\\d+`));
});

for (const [account, landmark] of [
  ['coach', 'Pròxima sessió assignada'],
  ['admin', 'Perfils a validar'],
] as const) {
  test(`the ${account} lands on a home of their own`, async ({ page, open }) => {
    await open('/');
    await signInFromLanding(page, account);
    await expect(page.getByText(landmark)).toBeVisible();
  });
}
