/*
 * Has a coach mark two children of a session, then opens the same session as the family to see the
 * result. It follows the marks through the counter and the progress bar to the family's card,
 * which then offers no buttons.
 */
import { PLAYER, SESSION } from '../demo-server/ids';
import { expect, test } from './fixture';
import { mark, openMarkingList } from './steps';

const COMING = SESSION.nextWednesday;

test('a coach marks two children, and the family sees it', async ({ page, open }) => {
  const rows = page.getByTestId(/^session-player-\d+$/);
  const pau = page.getByTestId(`session-player-${PLAYER.pau}`);
  const teammate = rows.filter({ hasNotText: 'Pau Ferrer Puig' }).first();

  await open('/', { as: 'coach' });
  await openMarkingList(page, COMING);
  await expect(pau).toBeVisible();
  // count() does not wait, so a row must be visible before this.
  const total = await rows.count();
  await expect(page.getByText(`0/${total} marcats`)).toBeVisible();

  await mark(pau, 'Present');
  await mark(teammate, 'Absent');

  await expect(page.getByText(`2/${total} marcats`)).toBeVisible();
  // Two marked children as a rounded percentage: with 12 on the list, 200 / 12 gives 17.
  await expect(page.getByTestId('session-progress')).toHaveAttribute(
    'aria-valuenow',
    String(Math.round(200 / total)),
  );

  await open(`/sessions/${COMING}`, { as: 'family' });
  const card = page.getByTestId('guardian-attendance');
  await expect(card.getByText('Present', { exact: true })).toBeVisible();
  await expect(card).toContainText('El coach ja ha passat llista.');
  await expect(card.getByRole('button')).toHaveCount(0);
});
