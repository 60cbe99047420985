/*
 * Checks the texts for taken and for free places, with and without a capacity.
 */
import { textDePlaces, textDePlacesLliures } from './places';

// Twelve taken of 10 reads as full, not as -2 free, and a capacity of -1 counts as 0.
test.each([
  [3, null, 'Places obertes'],
  [9, 10, 'Queda 1 plaça lliure de 10'],
  [12, 10, 'Complet · 0 places lliures de 10'],
  [0, -1, 'Complet · 0 places lliures de 0'],
])('%p taken of %p reads %p', (taken, capacity, text) => {
  expect(textDePlaces(taken, capacity)).toBe(text);
});

test.each([
  [null, 10, 'Places obertes'],
  [4, 10, 'Queden 4 places lliures de 10'],
  [2, null, 'Queden 2 places lliures'],
  [0, null, 'Complet'],
])('%p free of %p reads %p', (free, capacity, text) => {
  expect(textDePlacesLliures(free, capacity)).toBe(text);
});
