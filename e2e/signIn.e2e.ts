/*
 * Signs a family in by code, step by step, and checks that the session and the chosen child
 * outlive a reload.
 */
import { DEFAULT_SIGN_IN_CODE, DEMO_ACCOUNTS } from '../demo-server/accounts';
import { PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';

test('a family signs in, chooses a child, and finds both again after a reload', async ({
  page,
  open,
}) => {
  await open('/');
  await page.getByTestId('btn-landing-login').click();
  await page.getByTestId('input-email').fill(DEMO_ACCOUNTS.family.email);
  await page.getByTestId('btn-send-code').click();

  // The code's field is off the screen: it takes the keys only because it has the focus.
  await expect(page.getByTestId('input-code')).toBeFocused();
  await page.keyboard.type(DEFAULT_SIGN_IN_CODE);
  await expect(page.getByTestId('code-boxes')).toHaveText(DEFAULT_SIGN_IN_CODE);
  await page.getByTestId('btn-verify-code').click();

  await page.getByTestId(`switcher-player-${PLAYER.laia}`).click();
  await page.getByTestId('tab-index').click();
  await expect(page.getByTestId('tab-jugadors')).toContainText('Laia');

  // A reload empties the page's memory, so whatever is still known afterwards was stored or
  // fetched again.
  await page.reload();
  await expect(page.getByTestId('tab-jugadors')).toContainText('Laia');
  await expect(page.getByTestId('header-player-select')).toBeVisible();
  // The switcher must not ask for a child again.
  await expect(page.getByTestId(`switcher-player-${PLAYER.pau}`)).toBeHidden();
});
