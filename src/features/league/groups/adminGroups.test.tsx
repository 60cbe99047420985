/*
 * Checks the sentence for a group's state on its own, then the administrator's screen with the
 * demo groups and with none.
 */
import { startApp } from '@test/startApp';

import { LEAGUE_GROUP, PLAYER } from '../../../../demo-server/ids';
import { groupStateLine } from './groupTexts';

const GROUPS = '/admin/league/groups';
const ALL_CLEAR = 'Tothom qui ha pagat un mode de grup ja hi és.';

// The first case is full and still misses 2, which proves that fullness is tested before the
// count. The next two cover the singular and the plural.
test.each([
  [true, 2, 'El grup és complet.'],
  [false, 1, 'En falta 1 per arribar al mínim.'],
  [false, 3, 'En falten 3 per arribar al mínim.'],
  [false, 0, 'Ja teniu el mínim. Podeu seguir afegint gent fins a 9.'],
])('a group that is full (%s) and misses %i', (is_full, missing_to_min, line) => {
  expect(groupStateLine({ is_full, missing_to_min, max_players: 9 })).toBe(line);
});

test('the groups with their codes, and whom to remind', async () => {
  const app = await startApp('/admin/league/grups', { as: 'admin' });
  expect(app.texts(`admin-group-${LEAGUE_GROUP.short}`)).toEqual(
    expect.arrayContaining(['2 de 9', 'Mode Carrera · de 3 a 9 jugadors/es', 'R4T9BD']),
  );
  expect(await app.sees(`admin-group-unassigned-${PLAYER.nil}`)).toHaveTextContent(
    '· Nil Casals Homs Carrera',
  );
});

// Both cases answer with the same empty body, so the status alone decides which sentence appears.
// Each also rules out the other's sentence: a refusal must not pass for good news.
test.each([
  [200, ALL_CLEAR, "Alguna dada no s'ha pogut carregar."],
  [403, "Alguna dada no s'ha pogut carregar.", ALL_CLEAR],
])('with nobody listed, a %i says "%s"', async (status, shown, hidden) => {
  const app = await startApp('/admin/league/grups', {
    as: 'admin',
    prepare: ({ answer }) => answer('GET', GROUPS, {}, status),
  });
  await app.sees('admin-groups-empty');
  await app.sees(shown);
  await app.seesNo(hidden);
});
