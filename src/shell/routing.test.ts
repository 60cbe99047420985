/*
 * Checks the route builders and the parameter readers against odd and malformed input, calling
 * them directly with no router running.
 */
import { backTarget, parseId } from './routeParams';
import { routes } from './routes';

test('no value can add a segment or a parameter to a route', () => {
  // Parentheses pass through encodeURIComponent unchanged, so the group's name stays readable in
  // the expected text.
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
  // Number would accept 1e3, 0x10 and ' 4', so the digits test must turn them away; twenty nines
  // pass that test and fail as an unsafe integer.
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
