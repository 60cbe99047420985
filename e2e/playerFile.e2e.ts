/*
 * Takes a guardian through one child's file: editing, a new photo, an invitation and finally
 * unlinking. Unlinking comes last because it ends this family's access to the child, and the name
 * edited at the start is the one looked for at the end.
 */
import type { Locator } from '@playwright/test';

import { pitchPhoto } from '../demo-server/drawing/pitch';
import { PLAYER } from '../demo-server/ids';
import { expect, test } from './fixture';
import { pickFiles, press } from './steps';

const NEW_PHOTO = Buffer.from(pitchPhoto('nova.png', 1).read());

/** The size in bytes of the picture that an avatar has on screen. */
function shownBytes(avatar: Locator) {
  // Fetches the image's own source and measures what comes back. A failure gives null, which
  // equals none of the expected sizes.
  return avatar
    .locator('img')
    .last()
    .evaluate(async (image: HTMLImageElement) => (await (await fetch(image.src)).blob()).size)
    .catch(() => null);
}

test('a guardian edits the profile, changes the photo, invites another and unlinks', async ({
  page,
  open,
}) => {
  await open(`/jugadors/${PLAYER.pau}`, { as: 'family' });
  const pill = page.getByTestId('header-player-select').last();

  await press(page, 'Editar');
  await page.getByTestId('edit-player-first-name').fill('Paulet');
  await page.getByTestId('edit-custom-club_federat').fill('CE Marina');
  await page.getByRole('button', { name: 'Desar' }).click();
  await expect(page.getByTestId('player-file-title')).toHaveText('Paulet');
  await expect(page.getByTestId('section-custom')).toContainText('CE Marina');

  // The new photo has the same address as the one it replaces.
  await expect.poll(() => shownBytes(pill)).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Canviar foto' }).click();
  await pickFiles(page.getByRole('button', { name: 'Triar de la galeria' }), {
    name: 'nova.png',
    mimeType: 'image/png',
    buffer: NEW_PHOTO,
  });
  // The size tells the new picture from the old, and both the avatar and the header have to change
  // without a reload.
  await expect.poll(() => shownBytes(page.getByTestId('player-avatar'))).toBe(NEW_PHOTO.length);
  await expect.poll(() => shownBytes(pill)).toBe(NEW_PHOTO.length);

  await page.getByRole('button', { name: 'Afegir pare/mare/tutor' }).click();
  await page.getByTestId('add-guardian-email').fill('nova@example.com');
  await page.getByTestId('add-guardian-save').click();
  await expect(page.getByTestId('section-guardians')).toContainText('Pere Llobet Arnau');

  await page.getByRole('button', { name: 'Desvincular-me' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByText('Desvinculat')).toBeVisible();
  await expect(page).toHaveURL(/\/jugadors$/);
  await expect(page.getByText('Laia Ferrer Puig')).toBeVisible();
  // Pau became Paulet above, so this is the name that must be gone, while his sister stays listed.
  await expect(page.getByText('Paulet Ferrer Puig')).toHaveCount(0);
});
