/*
 * Checks, as tables of cases, which tabs a set of roles gets, how they are titled, where a press
 * leads and when the tab header shows.
 */
import { buildNavTabs } from './navTabs';
import { showsTabHeader, tabAppearance, tabPressTarget } from './tabRules';

const family = { guardianName: 'Marta', child: { id: 7, first_name: 'Pol' } };
const childless = { guardianName: 'Marta', child: null };

// Missing and empty roles both give the guardian's tabs, while an unknown role gives none. With
// two roles the tabs merge in list order, so coach lands between club and jugadors.
test.each([
  [undefined, 'index agenda biblioteca club jugadors compte'],
  [[], 'index agenda biblioteca club jugadors compte'],
  [['coach'], 'index agenda coach compte'],
  [['admin'], 'index agenda admin compte'],
  [['table_official'], 'index taula compte'],
  [['coach', 'guardian'], 'index agenda biblioteca club coach jugadors compte'],
  [['janitor'], ''],
])('the roles %j have the tabs "%s"', (roles, expected) => {
  const keys = buildNavTabs(roles).map(({ key }) => key);
  expect(keys.join(' ')).toBe(expected);
});

test.each([
  ['a family', family, ['Pol (user)', 'Marta (user)']],
  ['a family without children', childless, ['Els meus fills (users)', 'Marta (user)']],
  ['staff', null, ['Els meus fills (users)', 'Compte (user)']],
])('the last two tabs as %s sees them', (_, viewer, expected) => {
  const tabs = buildNavTabs(['guardian']).map((tab) => tabAppearance(tab, viewer));
  expect(tabs.slice(-2).map(({ title, icon }) => `${title} (${icon})`)).toEqual(expected);
});

// A null target leaves the ordinary tab switch in place. "/admin" lacks the trailing slash of
// "/admin/", so only deeper screens lead home.
test.each([
  ['jugadors', '/agenda', family, '/(app)/jugadors/7'],
  ['jugadors', '/agenda', childless, null],
  ['admin', '/admin/usuaris/4', null, '/(app)/admin'],
  ['admin', '/admin', null, null],
  ['compte', '/compte/pagaments', family, '/(app)/compte'],
  ['compte', '/admin/usuaris/4', null, null],
])('pressing %s on %s', (key, path, viewer, target) => {
  expect(tabPressTarget(key, path, viewer)).toBe(target);
});

// Only the tab's own prefix hides its header, so agenda keeps it on a coach path.
test.each([
  ['coach', '/coach', true],
  ['coach', '/coach/sessions/250', false],
  ['agenda', '/coach/sessions/250', true],
  ['club', '/club', false],
])('the header of the tab %s on %s: %s', (key, path, shown) => {
  expect(showsTabHeader(key, path)).toBe(shown);
});
