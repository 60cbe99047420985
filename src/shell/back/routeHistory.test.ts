/*
 * Checks the path helpers and the history that back relies on: how a route is reduced to a plain
 * path, which screen lies below in a stack, and which visits the history keeps.
 */
import { registraRuta, reiniciaHistorialA, rutaActual, rutaAnterior } from './routeHistory';
import { normalitzaRuta, rutaDeSotaDeLaPila } from './routePaths';

test.each([
  ['/(app)', '/'],
  ['/(app)/jugadors/12?from=/x', '/jugadors/12'],
  ['agenda//#dia', '/agenda'],
])('%s is reported as %s', (path, expected) => {
  expect(normalitzaRuta(path)).toBe(expected);
});

describe('the screen below in the stack', () => {
  const index = { name: 'index' };
  const user = { name: 'usuaris/[id]', params: { id: 4 } };

  // Without an `index` the last route counts as the one in view. Path 44 must not pass for user 4.
  test.each([
    ['an index', { routes: [index, user] }, '/admin/usuaris/4', '/admin'],
    ['a dynamic route', { routes: [user, index] }, '/admin', '/admin/usuaris/4'],
    ['nothing beneath', { index: 0, routes: [user, index] }, '/admin/usuaris/4', null],
    ['tabs', { type: 'tab', routes: [index, user] }, '/admin/usuaris/4', null],
    ['another navigator’s path', { routes: [index, user] }, '/admin/usuaris/44', null],
    ['a missing parameter', { routes: [{ name: '[...rest]' }, index] }, '/admin', null],
  ])('%s', (_, state, path, expected) => {
    expect(rutaDeSotaDeLaPila(state, path)).toBe(expected);
  });
});

describe('the history', () => {
  // The history is shared by the whole module, so it is reset to the home alone.
  beforeEach(() => reiniciaHistorialA('/(app)'));

  test.each([
    ['a repeated path counts once', ['/a', '/a', ''], ['/', '/a']],
    ['returning drops the screen left', ['/a', '/b', '/a'], ['/', '/a']],
    ['the payment return is skipped', ['/a', '/checkout-retorn'], ['/', '/a']],
    [
      'player files are one entry',
      ['/jugadors/3', '/jugadors/3/salut', '/jugadors/5'],
      ['/', '/jugadors/5'],
    ],
    [
      'a page inside a player tab is its own entry',
      ['/jugadors/3/sessions', '/jugadors/3/sessions/baixa/1'],
      ['/jugadors/3/sessions', '/jugadors/3/sessions/baixa/1'],
    ],
  ])('%s', (_, visited, lastTwo) => {
    for (const path of visited) registraRuta(path);
    expect([rutaAnterior(), rutaActual()]).toEqual(lastTwo);
  });

  test('reaches back thirty paths', () => {
    for (let page = 1; page <= 31; page += 1) registraRuta(`/page-${page}`);
    for (let path = rutaAnterior(); path !== null; path = rutaAnterior()) registraRuta(path);
    // Thirty paths are kept, the current one included: 31 down to 2. Registering an earlier path
    // drops the one left, which ends the loop.
    expect(rutaActual()).toBe('/page-2');
  });
});
