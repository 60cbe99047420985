/*
 * Checks who gets the media-fab button in a player's gallery: the family with can_manage_media but
 * not without it, a coach not without it, an admin even without it.
 */
import { startApp } from '@test/startApp';

test.each([
  ['family', false, false],
  ['family', true, true],
  ['coach', false, false],
  ['admin', false, true],
] as const)(
  'the %s, with can_manage_media %s, manages: %s',
  async (as, can_manage_media, manages) => {
    const app = await startApp('/(app)/jugadors/7/galeria?asset=12', {
      as,
      prepare: ({ edit }) =>
        edit<object>('GET', '/players/7', (body) => Object.assign(body, { can_manage_media })),
    });
    await app.press('media-individual');
    expect(app.all('media-fab').length > 0).toBe(manages);
  },
);
