import { registraRuta, reiniciaHistorialA, rutaActual, rutaAnterior } from './routeHistory';
import { backTarget, parseId } from './routeParams';
import { normalitzaRuta, rutaDeSotaDeLaPila } from './routePaths';
import { routes } from './routes';

test('no value can add a segment or a parameter to a route', () => {
  expect(routes.public.page('../admin?x=1', { from: '/(app)/compte?a=1&b=2' })).toBe(
    '/(public)/pagines/..%2Fadmin%3Fx%3D1?from=%2F(app)%2Fcompte%3Fa%3D1%26b%3D2',
  );
  expect(routes.enroll(7, { plan_id: null, price_id: undefined, activity_id: 42 })).toBe(
    '/(app)/inscripcio/7?activity_id=42',
  );
  expect(routes.enroll(7, { from: null })).toBe('/(app)/inscripcio/7');
});

test('only a positive whole number is an id', () => {
  expect(parseId('12')).toBe(12);
  expect(parseId(['3', '4'])).toBe(3);
  const notIds = [undefined, [], '', '0', '-1', '1.5', '1e3', '0x10', ' 4', '4/x', '9'.repeat(20)];
  expect(notIds.filter((value) => parseId(value) !== null)).toEqual([]);
});

test.each([
  ['/(app)/admin/avui', '/(app)/admin/avui'],
  [['/agenda', '/club'], '/agenda'],
  ['league', null],
  ['//example.com', null],
  ['https://example.com', null],
  [undefined, null],
])('the return path of %j is %j', (from, expected) => {
  expect(backTarget(from)).toBe(expected);
});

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
    visited.forEach(registraRuta);
    expect([rutaAnterior(), rutaActual()]).toEqual(lastTwo);
  });

  test('reaches back thirty paths', () => {
    for (let page = 1; page <= 31; page += 1) registraRuta(`/page-${page}`);
    for (let path = rutaAnterior(); path !== null; path = rutaAnterior()) registraRuta(path);
    expect(rutaActual()).toBe('/page-2');
  });
});
