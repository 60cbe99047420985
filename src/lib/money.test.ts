/*
 * Checks cents written as euros, and typed euros read back as cents.
 */
import { centsToEurInput, formatEuros, readCents } from './money';

test.each([
  [123456, '1234,56 €', '1234,56'],
  [1250, '12,50 €', '12,5'],
  [0, '0,00 €', '0'],
  [-300, '-3,00 €', '-3'],
  [null, '', ''],
])('%p cents show as %p and are edited as %p', (cents, shown, edited) => {
  expect([formatEuros(cents), centsToEurInput(cents)]).toEqual([shown, edited]);
});

// "12,345" is 1234.5 cents, which rounds to 1235; with a point it would read as thousands.
test.each([
  [' 19,99 ', 1999],
  ['1.99', 199],
  ['12,345', 1235],
  [',5', 50],
  ['0', 0],
])('%p euros are %i cents', (text, value) => {
  expect(readCents(text)).toEqual({ kind: 'number', value });
});

// "1e308" is a finite number, but it overflows once multiplied by 100.
test.each(['1.000', '12.345', '1.000,50', '12 €', '0x10', 'Infinity', '1e308', '-1', ','])(
  '%p is unreadable, not blank',
  (text) => {
    expect(readCents(text)).toEqual({ kind: 'unreadable' });
  },
);

test('spaces are blank, not zero', () => {
  expect(readCents('  ')).toEqual({ kind: 'blank' });
});
