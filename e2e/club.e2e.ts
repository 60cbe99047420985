import { ACTIVITY, GROUP, PLAYER, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';

const SESSION = sessionId(GROUP.clubMatches, 2);

test('a family pays for a club session, finds it booked and gives it up', async ({
  page,
  open,
  server,
}) => {
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true });
  const activity = shown(`activity-${ACTIVITY.clubMatches}`);

  await open('/', { as: 'family' });
  await shown('tab-club').click();
  await expect(activity).toContainText('No soci: 8,00 €');
  await activity.click();
  await shown(`book-${SESSION}`).click();

  await expect(page).toHaveTitle('Pagament de demostració');
  await page.getByRole('button', { name: 'Pagar' }).click();
  await expect(shown('checkout-confirmed')).toBeVisible();

  await shown('tab-club').click();
  await activity.click();
  await expect(shown(`state-${SESSION}`)).toHaveText('Reservat');

  await page.goBack();
  await shown('my-bookings-link').click();
  const booking = server.db.clubBookings.first({ session_id: SESSION, player_id: PLAYER.pau });
  expect(booking?.status).toBe('confirmed');
  await shown(`cancel-${booking?.id}`).click();
  await page.getByRole('button', { name: 'Sí, cancel·la la reserva' }).click();
  await expect(shown(`cancel-${booking?.id}`)).toBeHidden();

  await page.goBack();
  await activity.click();
  await expect(shown(`book-${SESSION}`)).toBeEnabled();
});
