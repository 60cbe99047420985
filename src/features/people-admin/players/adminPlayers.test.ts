/*
 * Checks the activity summary on its own, then the player list through the started app: paging,
 * searching, inactive players and image consent marks.
 */
import type { PageBody, Player } from '@/api-client';
import { startApp } from '@test/startApp';

import { PLAYER } from '../../../../demo-server/ids';
import { activitiesSummary } from './playerSummary';

const LIST = '/admin/jugadors';

// Missing names are skipped and repeated ones counted once. In the last case null is dropped,
// Porters comes first and two others follow, hence +2.
test.each([
  [[], ''],
  [['Campus'], 'Campus'],
  [['Campus', 'Campus', 'Porters'], 'Campus +1'],
  [[null, 'Porters', 'Campus', 'Lliga'], 'Porters +2'],
])('the activities %j read "%s"', (names, summary) => {
  const player = { enrollments: names.map((activity_name) => ({ activity_name })) };
  expect(activitiesSummary(player as Player)).toBe(summary);
});

test('the list pages, searches, and shows a player deactivated in the hub as inactive', async () => {
  const app = await startApp(LIST, { as: 'admin' });
  await app.sees(`${app.db.players.all().length} jugadors`);
  await app.fire('admin-players-list', 'endReached');
  // A search starts again from offset 0, although the list had already reached 20.
  await app.type('admin-players-search', 'Pau Ferrer');
  await app.sees('1 jugadors');
  expect(app.requests('GET', '/admin/players').map(({ query }) => query)).toEqual([
    { limit: '20', offset: '0' },
    { limit: '20', offset: '20' },
    { limit: '20', offset: '0', search: 'Pau Ferrer' },
  ]);

  await app.press('Ferrer Puig, Pau');
  // The first press is cancelled and the second confirmed, so the single PATCH expected below also
  // shows that cancelling sends nothing.
  await app.press('hub-toggle-active');
  await app.press('Cancel·lar');
  await app.press('hub-toggle-active');
  await app.press('Desactivar');
  expect(app.sent('PATCH', `/admin/players/${PLAYER.pau}`)).toEqual([{ is_active: false }]);
  await app.sees('Inactiu');
  await app.sees('Tornarà a estar visible a les llistes actives');

  await app.goBack();
  await app.sees('INACTIU');
  expect(await app.sees(`player-row-${PLAYER.pau}`)).toHaveStyle({ opacity: 0.5 });
});

test('only a refused or unanswered image consent marks a row', async () => {
  const consents = ['no', 'unanswered', 'yes', 'constructor', null];
  const app = await startApp(LIST, {
    as: 'admin',
    prepare: ({ edit }) =>
      edit<PageBody<Player>>('GET', '/admin/players', (page) => {
        // Gives the first five players one consent each and the ids 1 to 5, so the test ids can be
        // foretold. The value 'constructor' stands for a name every plain object inherits.
        page.data = page.data
          ?.slice(0, consents.length)
          .map((player, index) => ({ ...player, id: index + 1, image_consent: consents[index] }));
      }),
  });

  expect(app.all(/^player-image-/).map(({ props }) => props.testID)).toEqual([
    'player-image-no-1',
    'player-image-unanswered-2',
  ]);
  expect(await app.sees('player-row-1')).toHaveStyle({ borderLeftWidth: 3 });
  expect(await app.sees('player-row-2')).not.toHaveStyle({ borderLeftWidth: 3 });
});
