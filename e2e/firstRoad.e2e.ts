import type { Page } from '@playwright/test';

import { DEFAULT_SIGN_IN_CODE, DEMO_ACCOUNTS, type DemoAccount } from '../demo-server/accounts';
import { PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';

async function signInFromLanding(page: Page, account: DemoAccount) {
  await page.goto('/');
  await page.getByTestId('btn-landing-login').click();
  await page.getByTestId('input-email').fill(DEMO_ACCOUNTS[account].email);
  await page.getByTestId('btn-send-code').click();
  await page.getByTestId('input-code').fill(DEFAULT_SIGN_IN_CODE);
  await page.getByTestId('btn-verify-code').click();
}

test('a family confirms a session, then declares an absence and is offered a make-up', async ({
  page,
}) => {
  // A tab that was left stays in the page, with buttons of the same names.
  const home = page.getByTestId('home');
  const button = (name: string) => home.getByRole('button', { name, exact: true });

  await signInFromLanding(page, 'family');
  await page.getByTestId(`switcher-player-${PLAYER.laia}`).click();
  await expect(page.getByTestId('player-file-title')).toHaveText('Laia');
  await page.getByTestId('tab-index').click();

  await button('Vindrà').click();
  await expect(home).toContainText('Has confirmat que vindrà');

  await button('No vindrà').click();
  await page.getByTestId('absence-sheet').getByText('Malaltia').click();
  await expect(page.getByText('Vols sol·licitar la recuperació?')).toBeVisible();
  await page.getByText('Més endavant', { exact: true }).click();
  await expect(home).toContainText('Has avisat que no vindrà');

  await page.reload();
  await expect(home).toContainText('Has avisat que no vindrà');
  await button('Sol·licitar recuperació').click();
  await expect(page).toHaveURL(new RegExp(`/jugadors/${PLAYER.laia}/sessions/recuperar/\\d+`));
});

for (const [account, landmark] of [
  ['coach', 'Pròxima sessió assignada'],
  ['admin', 'Perfils a validar'],
] as const) {
  test(`the ${account} lands on a home of their own`, async ({ page }) => {
    await signInFromLanding(page, account);
    await expect(page.getByText(landmark)).toBeVisible();
  });
}
