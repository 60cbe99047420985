/*
 * Follows a club session from booking and payment to its cancellation, and ends by checking that
 * it can be booked again. The steps go through the screens, with one look into the demo server's
 * table midway.
 */
import { ACTIVITY, GROUP, PLAYER, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';
import { payOnHostedPage, shown } from './steps';

const SESSION = sessionId(GROUP.clubMatches, 2);

test('a family pays for a club session, finds it booked and gives it up', async ({
  page,
  open,
  server,
}) => {
  const activity = shown(page, `activity-${ACTIVITY.clubMatches}`);

  await open('/', { as: 'family' });
  await shown(page, 'tab-club').click();
  await expect(activity).toContainText('No soci: 8,00 €');
  await activity.click();
  await shown(page, `book-${SESSION}`).click();
  await payOnHostedPage(page);

  await shown(page, 'tab-club').click();
  await activity.click();
  await expect(shown(page, `state-${SESSION}`)).toHaveText('Reservat');

  await page.goBack();
  await shown(page, 'my-bookings-link').click();
  // The cancel button is named by the booking's id, which is created during the test and so has to
  // be read from the server.
  const booking = server.db.clubBookings.first({ session_id: SESSION, player_id: PLAYER.pau });
  expect(booking?.status).toBe('confirmed');
  await shown(page, `cancel-${booking?.id}`).click();
  await page.getByRole('button', { name: 'Sí, cancel·la la reserva' }).click();
  await expect(shown(page, `cancel-${booking?.id}`)).toBeHidden();

  await page.goBack();
  await activity.click();
  await expect(shown(page, `book-${SESSION}`)).toBeEnabled();
});
