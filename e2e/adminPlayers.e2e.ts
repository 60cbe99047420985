/*
 * Takes an administrator through the player list: loading more rows, searching, editing a profile
 * and deactivating the player. The row locators are made once but looked up afresh at each use, so
 * they serve before the search and again on the return to the list.
 */
import { CUSTOM_FIELD, PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { press } from './steps';

test('an administrator finds a player, edits the profile and deactivates them', async ({
  page,
  open,
  server,
}) => {
  const rows = page.getByTestId(/^player-row-/);
  const pau = page.getByTestId(`player-row-${PLAYER.pau}`);
  await open('/admin/jugadors', { as: 'admin' });
  await expect(rows.first()).toBeVisible();

  // Emma is on the second page, which loads as the list nears its end.
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded();
    // The short wait makes the block try again soon, and each try scrolls to whichever row is last
    // by then.
    await expect(page.getByText('Vergés Comas, Emma')).toBeVisible({ timeout: 500 });
  }).toPass();

  await page.getByTestId('admin-players-search').fill('Pau Ferrer');
  await expect(rows).toHaveCount(1);
  await pau.click();

  await page.getByTestId('hub-edit-data').click();
  await press(page, 'Infantil');
  await page.getByTestId('admin-edit-custom-club_federat').fill('CE Riera');
  await page.getByTestId('player-save-btn').click();

  await page.getByTestId('hub-toggle-active').click();
  await press(page, 'Desactivar');
  await expect(page.getByText('Inactiu', { exact: true })).toBeVisible();
  await page
    .getByRole('button', { name: /enrere/i })
    .filter({ visible: true })
    .click();

  // Back on the list, the row must show both changes without a reload.
  await expect(pau).toBeVisible();
  await expect(pau).toContainText('INACTIU');
  await expect(pau).toContainText('Infantil');
  const ownField = { player_id: PLAYER.pau, field_id: CUSTOM_FIELD.club };
  // Reads the demo server's own table, which shows that the field was stored and not just
  // displayed.
  expect(server.db.customFieldValues.first(ownField)?.value).toBe('CE Riera');
});
