/*
 * Pins down how a club's description and name become badge colours and initials, calling the
 * helpers without rendering anything.
 */
import { clubPalette, colorsDelText } from './clubColors';
import { clubInicials } from './clubInitials';

test.each([
  ['Vermell i blanc', ['#D62828', '#FFFFFF']],
  ['blanc i blau marí', ['#FFFFFF', '#14306B']],
  ['verd fosc amb detalls en verd', ['#14532D']],
  ['blau marí i blau fosc', ['#14306B']],
  ['vermella i groga', ['#D62828']],
  ['morat', ['#5B2A86']],
  ['blava', []],
  [null, []],
])('the description %p names %p', (text, colors) => {
  expect(colorsDelText(text)).toEqual(colors);
});

// With one named colour, the border takes the colour of the initials. Without any, the name picks
// a pair: "abc" hashes to 96354, which modulo 10 selects entry 4.
test.each([
  ['groc i verd', 'UE Nova Era', ['#F2C21B', '#1E8A4C', '#111827']],
  ['groc', 'UE Nova Era', ['#F2C21B', '#111827', '#111827']],
  ['gris', 'UE Nova Era', ['#8A94A6', '#FFFFFF', '#FFFFFF']],
  ['', 'abc', ['#F27321', '#14306B', '#FFFFFF']],
  [null, null, ['#1F5FD0', '#FFFFFF', '#FFFFFF']],
])('the colours %p of the club %p paint %p', (colors, name, [primary, secondary, onPrimary]) => {
  expect(clubPalette(colors, name)).toEqual({ primary, secondary, onPrimary });
});

// "CF" consists only of a stop word, so it falls back to its own letters.
test.each([
  ['CF Estrella', 'ES'],
  ["CE L'Aliança", 'LA'],
  ['Club Natació Costa', 'NC'],
  ['F.C. SantAndreu', 'SA'],
  ['UE Nova Era', 'UN'],
  ['àguiles', 'ÀG'],
  ['CF', 'CF'],
  ['   ', ''],
  [undefined, ''],
])('the initials of %p are %p', (name, initials) => {
  expect(clubInicials(name)).toBe(initials);
});
