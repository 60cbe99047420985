/*
 * Checks that a visitor's choice of activity survives signing in: the family, which has a single
 * child, lands on that child's enrolment with the activity already in the address.
 */
import { ACTIVITY, PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { signIn } from './steps';

test('a visitor finds an activity, signs in and goes on to enrol in it', async ({ page, open }) => {
  await open('/');
  await page.getByTestId('btn-landing-activities').click();
  await page.getByTestId('catalog-filter-puntual').click();
  // Shows that the filter has taken effect before the clinic is chosen.
  await expect(page.getByTestId(`public-activity-${ACTIVITY.training}`)).toBeHidden();
  await page.getByTestId(`public-activity-${ACTIVITY.clinic}`).click();
  await page.getByTestId('public-activity-login').click();
  await signIn(page, 'singleChildFamily');

  // The landing lies beneath all this, and must not send the family home instead.
  await expect(page).toHaveURL(`/inscripcio/${PLAYER.nil}?activity_id=${ACTIVITY.clinic}`);
  await expect(page.getByText('Clínic de porters').filter({ visible: true }).first()).toBeVisible();
});
